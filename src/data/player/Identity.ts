import type { LoginReply } from '#/protocol'
import { SubPackMsgs } from '@/core/const'
import type { LoginSteps } from '../store'

/** Which account this is, and where it lives. */
export class Identity {
  UID = 0
  /** The account as the device or the platform names it. */
  OpenId = ''
  ServerId = 1
  /** Server seconds. */
  RegTime = 0
  /** 0 when the platform gave none. */
  UnionId: string | 0 = 0
  /** The reward for binding the account waits. */
  CanGetBindReward = false
  /** The home camera's zoom while another scene shows. */
  HomeScale = 0

  /** Empty where the login has named no player. */
  get StrUid(): string {
    return Number.isNaN(this.UID) ? '' : String(this.UID)
  }

  UpdateRregTime(time?: number | null): void {
    this.RegTime = time ?? this.RegTime
  }

  static readonly login: LoginSteps = {
    gameUid: (user, uid) => (user.UID = Number(uid)),
    deviceId: (user, id) => (user.OpenId = id),
    unionid: (user, id) => (user.UnionId = id || 0),
    regTime: (user, time) => user.UpdateRregTime(time),
    userStats: (user, stats) => {
      if (stats?.appBindReward !== undefined) user.CanGetBindReward = stats.appBindReward === 0
    },
    unReadPrivateChatNum: (_, unread, reply) => startChat(unread, reply),
    k: (user, server) => (user.ServerId = Number(server ?? user.ServerId)),
  }
}

/** The chat has a store of its own. */
function startChat(unread: number, { chatWorldHistory, chatAllianceHistory, userStats }: LoginReply) {
  const args = [unread, chatWorldHistory, chatAllianceHistory, userStats?.chatBlock || '']
  SubPackMsgs.send(SubPackMsgs.Names.SUBPACK_CHAT_CONTROLLER_CALL, { name: 'initData', args })
}
