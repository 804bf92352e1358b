import item from '#/content/tables/goods/item'
import shop from '#/content/tables/shop/shop'
import { spend } from '../bag/stock'
import type { Player } from '../core/Player'
import { must } from '../core/refusals'
import { pay } from '../player/purse'
import { countPurchase } from './limits'

/** Spends one item of this kind: out of the bag, or bought on the spot for its gold price. Returns its row. */
export function useOrBuy(player: Player, itemId: number, kind: number, buy: boolean) {
  const row = item.find(itemId)
  must(row?.type === kind)
  if (buy) {
    const offer = shop.rows.find(({ item_id }) => item_id === itemId)
    must(offer?.is_open)
    countPurchase(player, offer, 1)
    pay(player, { gold: offer.price_shop })
  } else spend(player, 'items', itemId, 1)
  return row
}
