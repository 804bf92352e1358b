export const MONTHLYCARD_GIFT_ID_1 = 5000
export const MONTHLYCARD_GIFT_ID_2 = 5001
export const ADVANCE_MONTHLYCARD_GIFT_ID_2 = 15001

/** The first purchase, and the pack that follows it. */
export const FIRST_CHARGE_IDS = [13003, 13004] as const
