import type { LoginReply } from '.'
import { type Described, describeRequests, flag, id, int, request, text, z } from './core'
import type { Profile } from './profile'
import type { Reward } from './rewards'

/** A character of the account. */
export interface Character {
  serverId: number
  uid: number
  level: number
  userName: string
  isUnion?: number
}

/** Another game that pays gold for a try. `app_name` and `dialogId` are text ids. */
export interface Promotion {
  id: number
  appid: string
  path: string
  app_name: string
  dialogId: string
  icon: string
  image?: string
  status: number
  /** Minutes between the try and the reward. */
  time_limit: number
  diamond_reward: number
  /** A row of "reward". */
  rewardId?: number
}

/** Several subjects keep entries here. */
export interface UserStats {
  /** 1 once the reward for binding the account is taken. */
  appBindReward?: number
  /** "uid,name,avatar" of each blocked player, joined by ";". */
  chatBlock?: string
}

export const requests = describeRequests({
  /** The login's parameters. Each platform adds keys of its own. */
  LOGIN: request(
    z.looseObject({
      token: text.optional(),
      lang: text.optional(),
      platform: text.optional(),
      gaid: text.optional(),
      /** Tells the runs of the account's clients apart: each has sequence numbers of its own. */
      run: text.optional(),
      /** A developer's account, and his mark to start its character anew. */
      uuid: text.optional(),
      kill: text.optional(),
    }),
  ).reply<LoginReply>(),
  LOGIN_OVER: request(),
  /** The server's time in milliseconds. */
  HEART: request().reply<{ t: number }>(),
  /** 1 when the account is bound to the app. */
  GetBindAppState: request().reply<{ bindAppStats?: number }>(),
  SyncAppPushToken: request({ platform: text, platformToken: text, channelId: text }),
  /** Which notices the player wants while he is away: 0 turns one off. */
  SyncPushSwitch: request({ pushSwitch: z.record(text, z.number()) }),

  GET_USER_SERVERLIST: request({ isApp: flag.optional() }).reply<{ serverList: Character[] }>(),
  /** A `uid` of "0" asks for a new character. After a success the client logs in at that server. */
  CHANGE_SERVER: request({ serverId: int, uid: text, deviceType: text, isUnion: flag.optional() }),
  /** `result` is a `DeleteResult`. */
  CHARACTER_DELETE: request({ targetUID: text }).reply<{ result: number }>(),
  /** The outcome comes as `PUSH_BIND_ACCOUNT`. */
  BindUserAccount: request({ code: text, platform: text }),
  /** 1 when the reward was granted. */
  BindAccountReward: request().reply<{ result: number }>(),
  /** `op` is a `PromotionOp`: the list, or the claim or the try of entry `id`. */
  PromotionOP: request({ op: int, id: id.optional() }).reply<{ promotion?: Promotion[] } & Reward>(),
  /** Claims the reward of a share entry. */
  ShareId: request({ id }),
})

declare module './index' {
  interface Requests extends Described<typeof requests> {}
  interface Pushes {
    /** The reply that a login would get now. It comes unasked when a new day begins. */
    LOGIN: LoginReply
    /** `data` is the text id of the reason. With `type` 1 the player is offered help. */
    PUSH_KICK_OUT: { data?: string; type?: number }
    PUSH_BIND_ACCOUNT: {
      status: number
      serverInfoToken?: string
      userInfo?: Profile | string
      hasBindRole?: number
    }
  }
  interface LoginReply {
    gameUid: number
    /** In seconds. */
    serverTime?: number
    /** The server's id. */
    k?: number
    userStats: UserStats
    unionid: string
    deviceId: string
    regTime: number
    /** There on an account's first login, with what the platform is to be told. */
    isRegister?: number | boolean
  }
}
