import { type Described, describeRequests, id, request } from './core'
import type { ItemAmount } from './rewards'

export interface MineFind extends ItemAmount {
  state: number
}

export interface MineRecipe {
  id: number
  needItems: ItemAmount[]
  rewardItem: ItemAmount
}

export interface MineRecord {
  /** When the current or the last run began, in server seconds. */
  startTime: number
  endTime: number
  /** The run's finds, in the order in which they are mined. */
  rewards: MineFind[]
  /** The index of the last collected find; -1 for none. */
  awardIndex: number
  /** Finds of earlier runs that wait to be collected. */
  minedRewards?: MineFind[]
  miningSpecs?: MineRecipe[]
}

export const requests = describeRequests({
  START_MINE: request().reply<MineRecord>(),
  /** Collects what has been mined so far. */
  AWARD_MINE: request().reply<MineRecord>(),
  /** Makes one of the record's `miningSpecs`. */
  BUILD_IN_MINE: request({ id }).reply<object>(),
})

declare module './index' {
  interface Requests extends Described<typeof requests> {}
  interface Pushes {
    MINE_INFO: MineRecord
  }
  interface LoginReply {
    userMine?: MineRecord
  }
}
