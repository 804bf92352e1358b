/*
 * Turns a server record of stored units into a bag entry, whose name and description are built
 * from its table row on each call.
 */
import type { ArmyBoxRecord } from '#/protocol/bag'
import { LOCAL, levelText } from '@/core/local'
import { type RowOf, TABLE } from '@/core/table'
import { BagRecord } from './BagRecord'
import { EntryType } from './EntryType'

type Row = RowOf<'army'>

const KINDS = ['bag_army_desc', 'bag_navy_desc', 'bag_airforce_desc']

/** Units that wait to be placed on the home map. */
export class ItemArmyData extends BagRecord<'army'> {
  readonly Type = EntryType.Units
  protected readonly table = 'army'
  /** 0 army, 1 navy, 2 air force. */
  armyType = 0

  UpdateData({ armyId, armyNum }: ArmyBoxRecord, display = false): void {
    this.take(armyId, armyNum, display)
    // Needs the row that `take` has just stored. Without a row it looks up class 0, and without a
    // class it falls back to 0.
    this.armyType = TABLE.getTableDataById('army_class', this.Data?.type ?? 0)?.type ?? 0
  }

  protected nameOf({ name }: Row): string {
    return LOCAL.getText(name)
  }

  protected descriptionOf({ desc, level }: Row): string {
    const kind = KINDS[this.armyType]
    // A kind outside the list leaves the second line empty.
    return `${LOCAL.getText(desc, levelText(level))}\n${kind ? LOCAL.getText(kind) : ''}`
  }
}
