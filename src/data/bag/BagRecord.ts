import type { Id } from '#/protocol/core'
import { TABLE, type TableRows } from '@/core/table'

const BACKGROUNDS = [
  'bg_icon',
  'bg_icon_white',
  'bg_icon_green',
  'bg_icon',
  'bg_icon_purple',
  'bg_icon_yellow',
]

/** Something that the bag holds, and how much of it. */
export abstract class BagRecord<Table extends 'item' | 'building' | 'army'> {
  /** Its row in the table of its kind. */
  ItemId = 0
  Amount = 0
  /** The table row. A record without one has no name and shows in no tab. */
  Data: TableRows[Table] | null = null
  /** Came or grew since the player last looked. */
  IsNew = false

  protected abstract readonly table: Table

  protected take(id: Id, amount: number, display: boolean): void {
    this.ItemId = Number(id)
    this.Amount = amount
    this.Data = (TABLE.getTableDataById(this.table, id) as TableRows[Table] | undefined) ?? null
    this.IsNew = display
  }

  GetName(): string {
    return this.Data ? this.nameOf(this.Data) : ''
  }

  GetDes(): string {
    return this.Data ? this.descriptionOf(this.Data) : ''
  }

  protected abstract nameOf(row: TableRows[Table]): string
  protected abstract descriptionOf(row: TableRows[Table]): string

  /** The picture behind the icon. */
  GetBackground(): string {
    return BACKGROUNDS[this.Data?.quality ?? 0] ?? 'bg_icon'
  }
}
