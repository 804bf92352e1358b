import { LOCAL } from '@/core/local'
import type { RowOf } from '@/core/table'
import { GameTools } from '@/core/tools'
import { type Label, type Node, stopAllActions } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { UI } from '@/ui'
import { turnCard } from '@/ui/effects'
import type { PropItem } from '@/ui/items'

export interface BuildingHandbookData {
  BuildingData: RowOf<'building'>
  GroupId: number
  /** The player owns one of the family. */
  Open: boolean
}

/** A card of the handbook; a tap turns it over. */
export class BuildingHandbookItem extends ComponentBase {
  FrontNode!: Node
  /** Lies over the front of a family that the player doesn't own. */
  LockNode!: Node
  icon!: PropItem
  labelName!: Label
  BackNode!: Node
  LabBackName!: Label
  LabBackContent!: Label
  BtnInfo!: Node
  private HandbookData!: BuildingHandbookData
  private turned!: Set<number>

  /** `turned` holds the families whose card shows its back. */
  UpdateItem(entry: BuildingHandbookData, turned: Set<number>): void {
    this.HandbookData = entry
    this.turned = turned
    const { id, name, quality } = entry.BuildingData
    this.icon.UpdateBuildingItem(id)
    this.labelName.text = this.LabBackName.text = LOCAL.getText(name)
    this.labelName.node.color = GameTools.getColorByQuality(quality)
    this.LabBackContent.text = GameTools.getBuildingDesc(id)
    this.LockNode.active = !entry.Open
    this.BtnInfo.active = entry.Open
    const shown = turned.has(entry.GroupId) ? this.BackNode : this.FrontNode
    for (const side of [this.FrontNode, this.BackNode]) {
      stopAllActions(side)
      side.setScale(1, 1)
      side.active = side === shown
    }
  }

  OnPageClick(): void {
    this.turned.add(this.HandbookData.GroupId)
    turnCard(this.FrontNode, this.BackNode)
  }

  OnPageBackClick(): void {
    this.turned.delete(this.HandbookData.GroupId)
    turnCard(this.BackNode, this.FrontNode)
  }

  onMoreMessageClick(): void {
    UI.OpenUI('BuildingRecyclePanel', this.HandbookData.BuildingData.id)
  }
}
