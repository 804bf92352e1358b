import type { GameDefine } from '@/core/const'

declare module '@/framework/service' {
  interface Services {
    /** The offers for money. */
    exchange: {
      /** The player can pay here. */
      readonly canPay: boolean
      connect(): void
      /** The gift shop's first tab, if there is anything to buy. */
      openBasePayView(): void
      /** Opens the gift shop, if it may show. */
      tryShow(): void
      tryShowByGiftShopTabType(tab: GameDefine.GiftShopTabType): void
      serverExchangeListPush(catalogue: Record<string, any>): void
      /** The offer, while the player can buy it. */
      getCanPayExchangeConfigById(id: number | string): { product_id?: number | string } | undefined
      /** The offers of a kind that can be paid now. */
      getCanPayExchangeConfigArrayByType(type: GameDefine.GiftType): { id: number; reward: number }[]
      getPriceWithUnit(id: number): string
      /** The outcome comes as the message `MVC_PAY_EXCHANGE_RESULT`. `action` names the purchase for analytics. */
      payByExchangeId(id: number, action: string): void
      /** Opens the offer with this id, if it can be bought. */
      tryShowByGiftId(id: number): void
      /** Opens today's offer by itself; false when there is none to show. */
      AutoPopupView(): boolean
      isHeroGiftCanBuy(): boolean
      isWeeklyCardInTime(): boolean
      isMonthlyCardCanBuy(): boolean
      /** Opens the offer of the first monthly card that can be bought. */
      buyMonthlyCard(): void
    }
  }
}
