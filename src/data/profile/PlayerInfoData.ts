import type { Profile } from '#/protocol/profile'
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import { findService, service } from '@/framework/service'
import { PlayerInfo } from './PlayerInfo'

/** Holds the own profile and adds what the platform knows of the player. */
export class PlayerInfoData {
  readonly playerInfo = new PlayerInfo()
  private hasPlatformAnswered = false

  /** Whether the player need not be asked for his name and picture. On his platform he may have no picture. */
  get authorized(): boolean {
    return this.hasPlatformAnswered || this.playerInfo.authorized
  }

  updateServerData(profile?: Profile | string | null): void {
    this.getPlatformData()
    if (this.playerInfo.update(profile)) this.playerInfo.updatePlayerInfo()
  }

  updatePlatformData(info?: Profile | null): void {
    this.hasPlatformAnswered ||= Boolean(info)
    this.playerInfo.updatePlatformUserInfo(info)
  }

  /** A name with the end of the player's id, and the first of the built-in pictures. */
  initDefaultPlayerInfo(): void {
    const picture = service('platform').getHeadFileNames()[0]!
    const nickname = LOCAL.getText('public126', service('userData').StrUid.slice(-6))
    const headimgurl = GameTools.GetIconURL(picture)
    this.playerInfo.update({ nickname, headimgurl, gender: GameTools.GetIconSex(picture) }, true)
  }

  /** Asks the platform, where it may be asked and the player allows it. The answer comes later or never. */
  getPlatformData(): void {
    const platform = findService('platform')
    if (!platform || platform.disableGetUserInfoApi?.()) return
    const ask = () =>
      platform.getUserInfo({
        success: ({ userInfo }: { userInfo?: Profile }) => this.updatePlatformData(userInfo),
      })
    if (!platform.enableCheckUserAutherBeforeGetUserInfo) return ask()
    platform.getSetting?.({
      success: ({ authSetting }: { authSetting?: Record<string, boolean> }) =>
        authSetting?.['scope.userInfo'] && ask(),
    })
  }
}
