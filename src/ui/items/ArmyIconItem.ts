/*
 * Looks up the unit's row and draws the cell from it, with the count and the marker that the
 * caller gives.
 */
import { levelText } from '@/core/local'
import { TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import type { Label, Node, Sprite } from '@/engine'
import { ComponentBase } from '@/framework/component'

/** A cell with one kind of unit, for lists of troops. */
export class ArmyIconItem extends ComponentBase {
  level!: Label
  icon!: Sprite
  num: Label | null = null
  showDie!: Node

  updateItem(armyId: string | number, showDie = false, count = 0): void {
    const row = TABLE.getTableDataById('army', armyId)
    // Without a row the level keeps its earlier text.
    if (row) this.level.text = levelText(row.level)
    this.showDie.active = showDie
    // A count of 0 empties the label.
    if (this.num) this.num.text = count > 0 ? `x${count}` : ''
    GameTools.UpdateArmyIcon(row, this.icon)
  }
}
