import { count, type Described, describeRequests, flag, id, request } from './core'
import type { Reward } from './rewards'

/** `failReason` is a text id with its arguments, empty on success. */
interface Purchase {
  failReason?: string
  reward?: Reward
}

/** Times are server seconds; the ids are rows of "shop_limit", separated by commas. */
export interface LimitedShelf {
  startTime: number
  endTime: number
  shopIds: string
  paidShopIds: string
}

export const requests = describeRequests({
  /** A row of "shop", or with `isVip` of "vip_shop". */
  GoldBuyItem: request({ shopId: id, amount: count, isVip: flag.optional() }).reply<Purchase>(),
  /** A row of "shop_limit". */
  Limit_Shop_Buy: request({ shopId: id, amount: count }).reply<Purchase>(),
  /** Has other goods put on the limited shop's shelf. The counts of refreshes come as a push. */
  LimitedShopRefresh: request({ isPay: flag }).reply<LimitedShelf>(),
})

declare module './index' {
  interface Requests extends Described<typeof requests> {}
  interface Pushes {
    PUSH_SHOP_BUY_LIMIT: { shoplimit?: { shopId: number; buyTimes: number }[] }
    PUSH_SHOP_BUY_LIMIT_TIME: LimitedShelf
    PUSH_VIP_CHANGE: { vipExp?: number; vipLevel?: number; alreadyBuys?: number[] }
    /** The bonus for a first purchase. */
    PUSH_FIRST_CHARGE_BENEFIT_CHANGE: { canClaim?: boolean }
    LIMIT_GIFT_POP: object
  }
  interface LoginReply {
    shoplimit?: { shopId: number; buyTimes: number }[]
    timeLimitShop?: LimitedShelf
    timeLimitShopFreeRefresh?: number
    timeLimitShopTotalRefresh?: number
    vipExp?: number
    vipLevel?: number
    alreadyBuys?: number[]
  }
}
