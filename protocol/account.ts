import type { Profile } from '@/data/profile/PlayerInfo'
import type { LoginReply } from '@/data/store'
import { type Described, describeRequests, request, text, z } from './core'

export const requests = describeRequests({
  /** Each platform adds keys of its own. */
  LOGIN: request(
    z.looseObject({
      token: text.optional(),
      lang: text.optional(),
      platform: text.optional(),
      gaid: text.optional(),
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
})

declare module './index' {
  interface Requests extends Described<typeof requests> {}
  interface Pushes {
    /** `data` is the text id of the reason. With `type` 1 the player is offered help. */
    PUSH_KICK_OUT: { data?: string; type?: number }
    PUSH_BIND_ACCOUNT: {
      status: number
      serverInfoToken?: string
      userInfo?: Profile | string
      hasBindRole?: number
    }
  }
}
