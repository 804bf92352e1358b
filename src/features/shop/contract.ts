import type { RowOf } from '@/core/table'

declare module '@/framework/service' {
  interface Services {
    /** What the shop sells for gold. */
    shop: {
      canGoldBuyItem(itemId: number): { config?: RowOf<'shop'> | null; canBuy: boolean }
      /** Checks the player's gold, and shows what he has bought. */
      goldBuyItem(itemId: number, amount: number, showReward?: boolean): void
      /** Lets the player choose how many. Nothing opens for what isn't sold. */
      showByItemIdAndCounts(itemId: number, counts: number): void
      /** The shelf, in its order. */
      getGoldCanBuyItem(): RowOf<'shop'>[]
      /** How often a row of the shop was bought today. */
      getBuyTimes(shopId: number): number
    }
  }
}
