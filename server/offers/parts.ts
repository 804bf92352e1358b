import type exchange from '#/content/tables/shop/exchange'
import type { Reward } from '#/protocol'
import type { GiftType } from '@/core/const/offers'
import type { Player } from '../core/Player'

export type Offer = ReturnType<typeof exchange.row>

/** What a price buys as a plain gold pack. */
export const GOLD_PER_CNY = 10

/** The terms on which an offer is on sale now. Times are server seconds. */
export interface Sale {
  start?: number
  end?: number
  /** The offer's column `gold` is given so many times. */
  multiple?: number
}

/** The rules of one kind of offer. */
export interface OfferKind {
  /**
   * Must change nothing. When its answer changes without a payment, call `tellOffers`. A delivery asks for the terms under
   * which the player has ordered, at the second `ordered`.
   */
  onSale(player: Player, offer: Offer, ordered?: number): Sale | boolean
  /**
   * Gives what the offer brings beyond its gold and its reward row; what it returns is shown with them. It must not
   * refuse: the money is taken, even if the offer has left the list meanwhile.
   */
  // biome-ignore lint/suspicious/noConfusingVoidType: most kinds return nothing
  deliver?(player: Player, offer: Offer): Reward | void
}

/** How a feature takes part in offers, under `offers` in its `feature.ts`. */
export interface OffersPart {
  /** An offer of a kind that no feature names can be bought once. */
  kinds?: Partial<Record<GiftType, OfferKind>>
  /**
   * Hears of every purchase, after its delivery and before its confirmation, which also shows a bonus that this has
   * given and returns. `offer.product_id` is the price in CNY.
   */
  // biome-ignore lint/suspicious/noConfusingVoidType: most features return nothing
  paid?(player: Player, offer: Offer): Reward | void
}

declare module '../core/Feature' {
  interface Feature {
    offers?: OffersPart
  }
}

export const partsOf = ({ server }: Player): OffersPart[] =>
  server.features.flatMap(feature => feature.offers ?? [])
