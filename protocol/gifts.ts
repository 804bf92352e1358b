import { type Described, describeRequests, request } from './core'
import type { Reward } from './rewards'

/** The gifts for staying that were taken, and the server second from which the wait for the next one counts. */
export interface TimeReward {
  times: number
  rewardTime: number
}

export const requests = describeRequests({
  /** Claims the next row of "online_reward". */
  GetTimeReward: request({}).reply<{ reward?: Reward; timeReward?: TimeReward }>(),
})

declare module './index' {
  interface Requests extends Described<typeof requests> {}
  interface LoginReply {
    timeReward?: TimeReward
  }
}
