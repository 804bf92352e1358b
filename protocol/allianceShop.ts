import { count, type Described, describeRequests, id, request } from './core'
import type { Reward } from './rewards'

/** A row of the table "alliance_shop", and the units that the player has bought since the last refresh. */
export interface Bought {
  shopId: number
  buyTimes: number
}

export interface HonourShopRecord {
  /** The next refresh, in server seconds. */
  end_time: number
  /** The player hasn't seen the goods since the last refresh. */
  new: boolean
  items: Bought[]
}

export const requests = describeRequests({
  ALLIANCE_SHOP: request().reply<HonourShopRecord>(),
  ALLIANCE_BUYSHOP: request({ shopId: id, amount: count }).reply<Bought & { reward?: Reward }>(),
  /** Marks the goods as seen. */
  ALLIANCE_SHOP_STATUE: request(),
})

declare module './index' {
  interface Requests extends Described<typeof requests> {}
  interface Pushes {
    PUSH_ALLIANCE_SHOP: HonourShopRecord
  }
}
