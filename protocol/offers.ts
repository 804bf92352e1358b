import type exchange from '#/content/tables/shop/exchange'
import { type Described, describeRequests, flag, id, int, request, text } from './core'
import type { Reward, RewardRow } from './rewards'

/** An offer that the player may pay for now. Times are "2026-12-31-23-59-59" in the device's time zone. */
export interface CanPayEntry {
  id: number | string
  /** Above 0 while the offer brings a multiple of its gold. */
  multiple?: number
  startTime?: string
  endTime?: string
}

/** A row of "exchange". The client has a default for what is missing. */
export type OfferRow = Partial<(typeof exchange.rows)[number]>

/** A price in each currency. Offers name it by its `id`. */
export interface PriceRow {
  id: number | string
  CNY?: string
  JPY?: string
  RUB?: string
  USD?: string
}

/** What money buys. A part that is missing leaves the client's table as it was. */
export interface Catalogue {
  /** Rows by their ids. */
  exchangeConfig?: Record<string, OfferRow>
  rewardConfig?: Record<string, RewardRow>
  priceConfig?: Record<string, PriceRow>
  /** The sign that stands before a price, by the currency's code. */
  currencyConfig?: Record<string, string>
  /** Always the whole list. */
  exchange?: CanPayEntry[]
}

/** How a payment has ended on the server. */
export interface Confirmation {
  /** A `PayResult`. */
  result?: number
  /** The store's transaction id; empty where no store took part. */
  orderId?: string
  exchangeId?: number
  productId?: string
  resource?: Reward
}

export const requests = describeRequests({
  /** With `type`, a `GiftType`, only the offers of that kind are described. */
  GET_SERVER_EXCHANGE: request({ type: int.optional() }).reply<Catalogue>(),

  // The outcome of each payment comes as `PUSH_PAY_TO_SERVER`.
  /** `data` is the store's receipt, `orderid` its transaction id. */
  SendPayToServer_ios: request({ data: text, orderid: text, exchangeid: id, istest: flag }),
  /** Buys without paying. Only a development run accepts it. */
  DEV_SendPayToServer: request({ exchangeId: id }),
  CRYSTAL_SendPayToServer: request({ exchangeId: id }).reply<{ use?: number; exchangeId?: number }>(),

  /** Claims the bonus for having made a first purchase. */
  FIRST_CHARGE_GET: request({}).reply<{ reward?: Reward }>(),
})

declare module './index' {
  interface Requests extends Described<typeof requests> {}
  interface Pushes {
    PUSH_EXCHANGE: Catalogue
    PUSH_PAY_TO_SERVER: Confirmation
  }
}
