/*
 * Turns a server record of an item into a bag entry, and picks its name and description by the
 * type in its table row.
 */
import type { ItemRecord } from '#/protocol/bag'
import { GameDefine } from '@/core/const'
import { LOCAL, levelText } from '@/core/local'
import type { RowOf } from '@/core/table'
import { BagRecord } from './BagRecord'
import { equipmentDescription, skillBookDescription } from './descriptions'
import { EntryType } from './EntryType'

type Row = RowOf<'item'>

const { ItemType } = GameDefine

export class ItemData extends BagRecord<'item'> {
  readonly Type = EntryType.Item
  protected readonly table = 'item'

  UpdateData({ itemId, amount }: ItemRecord, display = false): void {
    // Replaces the amount instead of adding to it, so `amount` must be the new total.
    this.take(itemId, amount, display)
  }

  protected nameOf({ name, type, level }: Row): string {
    return LOCAL.getText(name) + (type === ItemType.PowerItem ? ` ${levelText(level)}` : '')
  }

  protected descriptionOf(row: Row): string {
    // These two types get composed descriptions; the rest use the row's own text.
    if (row.type === ItemType.PowerItem) return equipmentDescription(row)
    if (row.type === ItemType.HERO_SKILL) return skillBookDescription(row)
    return LOCAL.getText(row.desc)
  }
}
