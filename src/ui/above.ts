import type { RowOf } from '@/core/table'
import type { Node, Point } from '@/engine'

/** The map of an island, as others use it through `UI.HomeMap`. */
export interface HomeMapHandle {
  /** Drops what the player is placing and has not confirmed. */
  RemoveAddingItem(): void
  convertContainerToWorldPos(position: Point): Point
}

/** The effect of a rose gift, on its prefab's root. */
export interface ValentineEffect {
  setPlayer(giver: string, receiver: string): void
}

declare module '@/framework/service' {
  interface Services {
    /** Whether the player wants to see gifts of roses. */
    valentineGifts: { CheckShowAnime(): boolean }
    /** Marches are set up in the new battle report. */
    battleReports: { readonly enabled: boolean }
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
    /** Where on the world map a player begins. */
    worldAreas: {
      /** Calls back with the data once the player has a city there. */
      ShowViewMonsterSearching(choice: { data: object; success: (data: any) => void }): void
      /** Calls back with the area that the player has chosen. */
      ShowChangeAreaView(owner: object, chosen: (area: number) => void): void
    }
  }
}

/** A bar that announces something across the screen. */
export interface NoticeBar<Notice> {
  readonly node: Node
  NoticeByNoticeData(notice: Notice): void
}
