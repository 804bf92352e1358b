import { type Described, describeRequests, id, request } from './core'
import type { Reward } from './rewards'

/** A card that pays every day until it ends. */
export interface TimeCard {
  cardId: number
  endTime: number
  nextRewardTime: number
}

export const requests = describeRequests({
  /** Claims today's reward. A card has the id of the offer that sold it. */
  GET_TIMECARD_REWARD: request({ cardId: id }).reply<Reward>(),
})

declare module './index' {
  interface Requests extends Described<typeof requests> {}
  interface Pushes {
    PUSH_TIME_CARDS: { timecards?: TimeCard[] }
  }
  interface LoginReply {
    timecards: TimeCard[]
  }
}
