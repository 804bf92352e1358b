import type { TimeCard } from '@/data/shop/Purchases'
import type { Loose } from './core'

declare module './index' {
  interface Pushes {
    PUSH_SHOP_BUY_LIMIT: { shoplimit?: { shopId: number; buyTimes: number }[] }
    PUSH_SHOP_BUY_LIMIT_TIME: Loose
    PUSH_TIME_CARDS: { timecards?: TimeCard[] }
    PUSH_GROWTH_FUND: { isOpen?: number; hasGot?: number[] }
    PUSH_VIP_CHANGE: { vipExp?: number; vipLevel?: number; alreadyBuys?: number[] }
    PUSH_FIRST_CHARGE_BENEFIT_CHANGE: Loose
    /** The catalogue of offers for money. */
    PUSH_EXCHANGE: Loose
    LIMIT_GIFT_POP: object
  }
}
