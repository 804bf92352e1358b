import item from '#/content/tables/goods/item'
import rewards from '#/content/tables/goods/reward'
import exchange from '#/content/tables/shop/exchange'
import { CURRENCY_SIGNS, MONEY_PRICES } from '#/content/tables/shop/money'
import type { CanPayEntry, Catalogue } from '#/protocol/offers'
import type { GiftType } from '@/core/const/offers'
import { Str } from '@/framework/tool/FWSTool'
import type { Player } from '../core/Player'
import { seconds } from '../core/time'
import { whyUseless } from '../looks/getting'
import { rewardOfRow } from '../player/rewards'
import { timesPaid } from './ledger'
import { type Offer, type OfferKind, partsOf, type Sale } from './parts'

export const ONCE: OfferKind = { onSale: (player, { id }) => timesPaid(player, id) === 0 }

export const findOffer = (id: number): Offer | undefined => exchange.rows.find(offer => offer.id === id)

export const kindOf = (player: Player, { type }: Offer): OfferKind =>
  partsOf(player).flatMap(({ kinds }) => kinds?.[type as GiftType] ?? [])[0] ?? ONCE

/** Nothing for an offer that the player can't buy now, or couldn't with the order of that second. */
export function saleOf(player: Player, offer: Offer, ordered?: number): Sale | undefined {
  const { items = [] } = rewardOfRow(rewards.row(offer.reward))
  if (items.some(({ itemId }) => whyUseless(player, item.row(itemId)))) return undefined
  const sale = kindOf(player, offer).onSale(player, offer, ordered)
  if (typeof sale === 'boolean') return sale ? {} : undefined
  return sale.end && sale.end <= seconds() ? undefined : sale
}

/** Pushes the list of what the player can buy now. */
export const tellOffers = (player: Player): void =>
  player.push('PUSH_EXCHANGE', { exchange: canPayList(player) })

/** With a kind, only its offers are described; the can-pay list is always whole. */
export function catalogueFor(player: Player, kind?: number): Catalogue {
  const offers = exchange.rows.filter(({ type }) => kind === undefined || type === kind)
  return {
    exchangeConfig: byId(offers),
    rewardConfig: byId(offers.map(({ reward }) => rewards.row(reward))),
    priceConfig: byId(MONEY_PRICES.map(price => ({ id: price.CNY, ...price }))),
    currencyConfig: CURRENCY_SIGNS,
    exchange: canPayList(player),
  }
}

function canPayList(player: Player): CanPayEntry[] {
  return exchange.rows.flatMap(offer => {
    const sale = saleOf(player, offer)
    if (!sale) return []
    const { start, end, multiple } = sale
    return { id: offer.id, multiple, startTime: clockTime(start), endTime: clockTime(end) }
  })
}

/** Empty cells stay out: the client has defaults for them. */
function byId<Row extends { id: number | string }>(rows: readonly Row[]): Record<string, Row> {
  const filled = (row: Row) =>
    Object.fromEntries(Object.entries(row).filter(([, cell]) => cell !== '')) as Row
  return Object.fromEntries(rows.map(row => [row.id, filled(row)]))
}

/** Local time, as the client reads it. */
const clockTime = (second?: number) =>
  second ? Str.dateTimeFormat(new Date(1000 * second), 'yyyy-M-d-h-m-s') : undefined
