import { count, type Described, describeRequests, flag, type Loose, request } from './core'
import type { Reward } from './rewards'

export const requests = describeRequests({
  /** With `share` the day's gift is claimed a second time. */
  GetSignReward: request({ day: count.optional(), share: flag }).reply<Reward>(),
})

declare module './index' {
  interface Requests extends Described<typeof requests> {}
  interface Pushes {
    PUSH_ACTIVITY_STATE: Loose
    PUSH_ONE_ACTIVITY: Loose
    EVERYDAYREWARD_UPDATE_PUSH: Loose
  }
}
