import type { MineRecord } from '@/data/mining'
import { type Described, describeRequests, id, request } from './core'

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
