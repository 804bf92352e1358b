import type { LoginReply } from '#/protocol'
import { LOCAL } from '@/core/local'
import { findService, service } from '@/framework/service'
import { RequestId } from '@/net/ids'
import type { LoginSteps, UserData } from '../store'

/** The player data passed to the host platform. It never includes the platform's session key. */
export class PlatformAccount {
  /** Tells the customer service who is asking. */
  getSessionFromData(this: UserData): string {
    const { playerInfo } = this.PlayerInfoData
    return JSON.stringify({
      nickName: playerInfo.getDisplayName() || LOCAL.getText('100524'),
      avatarUrl: playerInfo.getDisplayAvatarUrl(),
      gender: playerInfo.gender,
      game_user_id: this.UID || 0,
      realm: this.ServerId || 0,
      language: 'zh_CN',
      'hs-tags': `s${this.ServerId || 0},vip${this.VipLevel || 0},`,
    })
  }

  /** The server sends notifications to the device by this token, if the platform has one. */
  UserDevicePushTokenSync(): void {
    findService('platform')?.sendDataToServer?.({
      dataType: 'ServerSync_PushToken',
      success: ({ res }) => this.ServerUpdateAppPushToken(res),
    })
  }

  ServerUpdateAppPushToken(platformToken: string): void {
    const platform = findService('launch')?.Platform ?? ''
    const channelId = platform.toLowerCase() === 'ios' ? 'amazon' : 'xinge'
    service('net').send(RequestId.SyncAppPushToken, { platform, platformToken, channelId })
  }

  qnwxLogin(this: UserData): void {
    const { playerInfo } = this.PlayerInfoData
    globalThis.qnwx?.QuillonSDK.loginByWXInfo(
      { wxOpenId: this.OpenId, unionId: this.UnionId },
      {
        nickName: playerInfo.getDisplayName(),
        avatarUrl: playerInfo.getDisplayAvatarUrl(),
        gender: playerInfo.gender,
      },
    )
  }

  /** For editions whose server keeps the whole profile: what only the login reply knew goes into it. */
  updatePlayerInfoFields(this: UserData, { userGender, username }: LoginReply): void {
    if (findService('platform')?.disableOldUpdatePlayerInfo !== false) return
    const { playerInfo } = this.PlayerInfoData
    const newGender = userGender && userGender !== playerInfo.gender
    const newName = typeof username === 'string' && !playerInfo.nickname && playerInfo.username !== username
    if (newGender) playerInfo.updateGender(userGender, false)
    if (newName) playerInfo.initNickName(username, false)
    if (newGender || newName) playerInfo.updatePlayerInfo()
  }

  static readonly login: LoginSteps = {
    profileUpload: (user, _, reply) => user.updatePlayerInfoFields(reply),
    publisher: user => globalThis.isOpenQnSDK && user.qnwxLogin(),
  }
}
