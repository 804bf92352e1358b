import { type RowOf, TABLE } from '@/core/table'

/** The open rows of the VIP shop by their id. Of two rows for one item only the later one counts. */
export function getItems(): RowOf<'vip_shop'>[] {
  const rows = Object.values(TABLE.getTableGroup('vip_shop') ?? {})
  const byItem = new Map(rows.map(row => [row.item_id, row]))
  return [...byItem.values()].filter(({ is_open }) => is_open).sort((a, b) => a.id - b.id)
}

/** The column `off` is what is still to pay: in tenths below 10, else in per cent. */
export function discountOf(off: number): [tenthsToPay: number, perCentSaved: number] {
  const perCent = off < 10 ? Math.round(10 * off) : off
  return [perCent / 10, 100 - perCent]
}
