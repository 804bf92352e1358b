/*
 * Fills one row of the province list with its name and the colours of a chosen or unchosen entry,
 * and reports a tap to the popup by the row's index.
 */
import { LOCAL } from '@/core/local'
import { Color, type Label, type Node } from '@/engine'
import { ComponentBase } from '@/framework/component'
import type { WorldMapChooseAreaComponent } from './WorldMapChooseAreaComponent'

/** One province in the list. */
export class WorldMapChooseAreaCellComponent extends ComponentBase {
  arenaLabel!: Label
  chooseNode!: Node
  private index = -1
  private popup: WorldMapChooseAreaComponent | undefined

  init(index: number, name: string, popup: WorldMapChooseAreaComponent): void {
    const isChosen = index === popup.SelIndex
    this.index = index
    this.popup = popup
    // A nameless entry gets an empty label and no text lookup.
    this.arenaLabel.text = name ? LOCAL.getText(name) : ''
    this.arenaLabel.node.color = isChosen ? Color.BLACK : Color.WHITE
    this.chooseNode.active = isChosen
  }

  onBtnClickChoose(): void {
    this.popup?.setIndex(this.index)
  }
}
