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
  /** Shows the price, or the level required to buy the building. */
  LabContent!: Label
  /** Containers for the price and for the owned count. */
  price!: Node
  owned!: Node
  haveLabel!: Label

  showIcon(row: RowOf<'building'>): void {
    GameTools.UpdateBuildingIcon(row, this.icon)
  }

  /** Fills the card. Owned buildings are placed first and cost nothing. */
  show(row: RowOf<'building'>, text: string, color: Color): void {
    this.level.text = levelText(row.level)
    this.labelName.text = LOCAL.getText(row.name)
    if (row.quality !== 1) this.labelName.node.color = GameTools.getColorByQuality(row.quality)
    const count = boxed(row.id)
    this.price.active = count === 0
    this.owned.active = count > 0
    this.haveLabel.text = String(count)
    this.LabContent.text = text
    this.LabContent.node.color = color
  }
}
