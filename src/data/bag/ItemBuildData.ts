/*
 * Turns a server record of a stored building into a bag entry that also knows its building group,
 * by which `Boxes` finds the best stored level.
 */
import type { BuildBoxRecord } from '#/protocol/bag'
import { GameDefine } from '@/core/const'
import { LOCAL, levelText } from '@/core/local'
import type { RowOf } from '@/core/table'
import { GameTools } from '@/core/tools'
import { BagRecord } from './BagRecord'
import { EntryType } from './EntryType'

type Row = RowOf<'building'>

const { Ornament, OrnamentFloor } = GameDefine.BuildingType
const ORNAMENTS = [Ornament, OrnamentFloor]

/** A stored building, ready to be placed on the home map. */
export class ItemBuildData extends BagRecord<'building'> {
  readonly Type = EntryType.Building
  protected readonly table = 'building'
  GroupId = 0

  UpdateData({ buildId, buildNum }: BuildBoxRecord, display = false): void {
    this.take(buildId, buildNum, display)
    // Must follow `take`, which replaces the row. An id without a row keeps the previous group, or
    // 0 in a new entry.
    this.GroupId = this.Data?.group ?? this.GroupId
  }

  protected nameOf({ name, type, level }: Row): string {
    // Only the two ornament types carry their level in the name.
    return LOCAL.getText(name) + (ORNAMENTS.includes(type) ? levelText(level) : '')
  }

  protected descriptionOf({ id }: Row): string {
    return GameTools.getBuildingDesc(id)
  }
}
