import { TABLE } from '@/core/table'

/** What the shop asks for one of an item; undefined when it doesn't sell it. */
export function goldPriceOf(itemId: number): number | undefined {
  const [row] = TABLE.getTableIdByKeyValue('shop', 'item_id', itemId) ?? []
  return row === undefined ? undefined : TABLE.getTableDataById('shop', row)?.price_shop
}
