import items from '#/content/tables/goods/item'
import type { ItemUseReply } from '#/protocol/bag'
import type { Call } from '../core/Feature'
import type { GameServer } from '../core/GameServer'
import type { Player } from '../core/Player'
import { must } from '../core/refusals'
import { spend } from './stock'

export type ItemRow = ReturnType<typeof items.row>

/** Gives the effect of `amount` items, which have left the bag already. A `Refusal` puts them back. */
export type ItemUse = (use: {
  player: Player
  server: GameServer
  item: ItemRow
  amount: number
  /** The player's choice, for an item that offers one. */
  param?: number
}) => ItemUseReply

/** Keyed by the column "type" of the table "item". */
export type ItemUses = Record<number, ItemUse>

/** Hands the items to the feature whose `itemUses` name their kind. */
export function useItem({
  player,
  server,
  params: { itemid, amount, param },
}: Call<'ITEM_USE'>): ItemUseReply {
  spend(player, 'items', itemid, amount)
  const item = items.row(itemid)
  const uses = server.features.flatMap(feature => feature.itemUses?.[item.type] ?? [])
  const [use] = uses
  if (uses.length > 1) throw new Error(`Two features use items of kind ${item.type}`)
  must(use)
  return use({ player, server, item, amount, param: param ?? undefined })
}
