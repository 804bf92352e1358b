import { findService } from '@/framework/service'
import { PlayerInfo, type Profile } from './PlayerInfo'

/** Holds the own profile and adds what the platform knows of the player. */
export class PlayerInfoData {
  readonly playerInfo = new PlayerInfo()

  get authorized(): boolean {
    return this.playerInfo.authorized
  }

  updateServerData(profile?: Profile | string | null): void {
    this.getPlatformData()
    if (this.playerInfo.update(profile)) this.playerInfo.updatePlayerInfo()
  }

  updatePlatformData(info?: Profile | null): void {
    this.playerInfo.updatePlatformUserInfo(info)
  }

  /** Asks the platform, where it may be asked and the player allows it. The answer comes later or never. */
  getPlatformData(): void {
    const platform = findService('platform')
    if (!platform || platform.disableGetUserInfoApi?.()) return
    const ask = () =>
      platform.getUserInfo({ success: ({ userInfo }: Profile) => this.updatePlatformData(userInfo) })
    if (!platform.enableCheckUserAutherBeforeGetUserInfo) return ask()
    platform.getSetting?.({
      success: ({ authSetting }: Profile) => authSetting?.['scope.userInfo'] && ask(),
    })
  }
}
