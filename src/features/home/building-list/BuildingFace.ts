import { LOCAL, levelText } from '@/core/local'
import type { RowOf } from '@/core/table'
import { GameTools } from '@/core/tools'
import type { Color, Label, Node, Sprite } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { boxed } from './GetBuildingList'

/** The front of a card in the build bar. */
export class BuildingFace extends ComponentBase {
  icon!: Sprite
  level!: Label
  labelName!: Label
  /** The price, or from which level on it can be paid. */
  LabContent!: Label
  /** All that tells of the price, and all that tells of owned ones. */
  price!: Node
  owned!: Node
  haveLabel!: Label

  showIcon(row: RowOf<'building'>): void {
    GameTools.UpdateBuildingIcon(row, this.icon)
  }

  /** Owned ones are placed first, and cost nothing. */
  show(row: RowOf<'building'>, text: string, color: Color): void {
    this.level.text = levelText(row.level)
    this.labelName.text = LOCAL.getText(row.name)
    const count = boxed(row.id)
    this.price.active = count === 0
    this.owned.active = count > 0
    this.haveLabel.text = String(count)
    this.LabContent.text = text
    this.LabContent.node.color = color
  }
}
