import { type RowOf, TABLE } from '@/core/table'

type Row = RowOf<'item'>

/** The id of the item that belongs to the same group, at another level; 0 when there is none. */
export function itemOfLevel(item: Row, level: number): number {
  const row = TABLE.getTableByKey('item', 'group', item.group, 'level', level)?.[0]
  return row ? Number(row.id) : 0
}
