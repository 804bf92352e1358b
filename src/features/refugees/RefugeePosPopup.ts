/*
 * Shows one row per camp with its coordinates, and a tap on a row sends the world map there and
 * closes the popup.
 */
import type { Position } from '#/protocol/core'
import type { Label } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { FMessage } from '@/framework/messages'
import { BaseUI, UI } from '@/ui'
import type { EntryList } from '@/ui/lists'

/** Lists the player's camps; a tap on one leads to it on the world map. */
export class RefugeePosPopup extends BaseUI {
  list!: EntryList

  override onShow(para: [camps: Partial<Position>[]]): void {
    super.onShow(para)
    // Without a list in the parameters the popup shows no rows.
    this.list.show(para[0] ?? [], RefugeePosCell, (row, camp) => row.init(camp))
  }
}

export class RefugeePosCell extends ComponentBase {
  posLabel!: Label

  private place: Position | undefined

  init({ x, y }: Partial<Position>): void {
    // The loose comparison catches null and undefined but lets 0 through, so a camp at X 0 keeps
    // its place.
    this.place = x == null || y == null ? undefined : { x, y }
    this.posLabel.text = this.place ? `X: ${x} Y:${y}` : ''
  }

  onClick(): void {
    // A row without a place jumps nowhere, but its tap still closes the popup.
    if (this.place) new FMessage('WorldMapJumpToTile', this.place).send()
    UI.CloseUI('RefugeePosPopup')
  }
}
