/*
 * Reads the local player's name, gender and picture through one PlayerInfoData, and passes it the
 * profile that arrives at login or from another caller.
 */
import type { Profile } from '#/protocol/profile'
import type { GameDefine } from '@/core/const'
import type { LoginSteps, UserData } from '../store'
import { PlayerInfoData } from './PlayerInfoData'

/** The local player's display profile. */
export class OwnProfile {
  PlayerInfoData = new PlayerInfoData()

  get Name(): string {
    // The player's id stands in when there is neither a user name nor a nickname. `StrUid` is not
    // declared here, so this getter needs an object that also carries the members of UserData.
    return this.PlayerInfoData.playerInfo.getDisplayName((this as unknown as UserData).StrUid)
  }

  /** May be empty; `Name` never is. */
  get UserName(): string {
    return this.PlayerInfoData.playerInfo.username
  }

  get Gender(): GameDefine.TPlayerGender {
    return this.PlayerInfoData.playerInfo.gender
  }

  get ICONURL(): string {
    return this.PlayerInfoData.playerInfo.getDisplayAvatarUrl()
  }

  UpdatePlayerInfoData(profile?: Profile | string | null): void {
    this.PlayerInfoData.updateServerData(profile)
  }

  static readonly login: LoginSteps = {
    userInfo: (user, profile) => user.UpdatePlayerInfoData(profile),
  }
}
