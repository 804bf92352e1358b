/*
 * Describes the claim of a growth fund reward by level, from 1 up. The reply is the `Reward`
 * itself, not an object with a `reward` field.
 */
import { count, type Described, describeRequests, request } from './core'
import type { Reward } from './rewards'

export const requests = describeRequests({
  GROWTH_FUND_GET_REWARD: request({ level: count }).reply<Reward>(),
})

declare module './index' {
  interface Requests extends Described<typeof requests> {}
  interface Pushes {
    /** `hasGot` lists the player levels that were claimed. */
    PUSH_GROWTH_FUND: { isOpen?: number; hasGot?: number[] }
  }
  interface LoginReply {
    growFund?: { isOpen?: number; hasGot?: number[] }
  }
}
