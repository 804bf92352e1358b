import type { TargetChange } from './activities'
import { count, type Described, describeRequests, flag, id, request } from './core'
import type { Reward } from './rewards'

export interface InvitedPlayer {
  /** The profile, as JSON. */
  playerInfo: string
  level: number
}

export interface ShareCounts {
  /** Shares that still count today. */
  todayShareNum: number
  /** The boxes and the gold that wait to be claimed. */
  shareRewardNum: number
  lotteryNum: number
}

export const requests = describeRequests({
  /** `type` 0 opens the box with keys, 1 with gold. The reply's `num` is the keys that are left. */
  GET_SHAREBOX_ACTIVITY_REWARD: request({ aid: id, tid: id, type: flag }).reply<TargetChange>(),
  Activity_FRIEND_DETAIL: request({ aid: id }).reply<{ players?: InvitedPlayer[] }>(),
  EVERYDAYREWARD_GET_DATA: request().reply<ShareCounts>(),
  /** 1 claims the boxes, 2 the gold. */
  EVERYDAYREWARD_GET_REWARD: request({ type: count.max(2) }).reply<Reward>(),
  PublicAddressReweard: request().reply<{ reward: Reward; subWxPubAcctReward: number }>(),
  FavWxReweard: request().reply<{ reward: Reward; favWx: number }>(),
})

declare module './index' {
  interface Requests extends Described<typeof requests> {}
  interface Pushes {
    EVERYDAYREWARD_UPDATE_PUSH: Partial<ShareCounts>
  }
}
