import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { DATA } from '@/data'
import type { MineRecipe } from '@/data/mining'
import { DialogContentComponent } from '@/display/component'
import type { Node } from '@/engine'
import { withService } from '@/framework/service'
import { UI } from '@/ui'
import type { PropItem } from '@/ui/items'

/** The `type` of ores in the table "item". */
const ORE = 39
const EMPTY = -1
const DIMMED = 110

/** Offers the alliance one ore for another. */
export class StrengthenexchangePanel extends DialogContentComponent {
  items!: PropItem[]
  fromItem!: PropItem
  toItem!: PropItem
  /** Mark the slot that the next tap on an ore fills. */
  fromMark!: Node
  toMark!: Node

  private ores: number[] = []
  private selFrom = true
  private given = EMPTY
  private wanted = EMPTY

  override onShow([recipe]: [recipe?: MineRecipe]): void {
    this.fromItem.SetClickDel(() => this.selFromOrToItem(true))
    this.toItem.SetClickDel(() => this.selFromOrToItem(false))
    for (const cell of this.items) cell.SetClickDel(this.clickItem, this)
    const rows = recipe?.needItems?.length ? Object.values(TABLE.getTableGroup('item') ?? {}) : []
    this.ores = rows.filter(({ type }) => type === ORE).map(({ id }) => id)
    this.given = this.wanted = EMPTY
    this.selFromOrToItem(true)
  }

  sureexchange(): void {
    const { given, wanted } = this
    if (given === EMPTY || wanted === EMPTY || given === wanted) return
    const one = (itemId: number) => [{ itemId, itemCount: 1 }]
    withService('strengthen', mine =>
      mine.RequestAllianceExchangeHandler(one(given), one(wanted), () => {
        UI.ShowTips(LOCAL.getText('mining021'))
        UI.CloseUI('StrengthenexchangePanel')
      }),
    )
  }

  private selFromOrToItem(selFrom: boolean) {
    this.selFrom = selFrom
    this.draw()
  }

  private clickItem(itemId: number) {
    if (!this.selFrom) this.wanted = itemId
    else if (DATA.UserData.getItemAmount(itemId) <= 0) return UI.ShowTips(LOCAL.getText('101064'))
    else {
      this.given = itemId
      if (this.wanted === itemId) this.wanted = EMPTY
    }
    this.draw()
  }

  private draw() {
    this.fromMark.active = this.selFrom
    this.toMark.active = !this.selFrom
    this.fromItem.UpdateItem_exchange(this.given)
    this.toItem.UpdateItem_exchange(this.wanted)
    for (const [i, cell] of this.items.entries()) {
      const ore = this.ores[i]
      cell.node.active = ore !== undefined
      if (ore === undefined) continue
      cell.UpdateItem_exchange(ore, this.selFrom ? DATA.UserData.getItemAmount(ore) : 1, 1)
      cell.setButtonInteractable(ore !== this.given)
      cell.node.opacity = ore === this.given ? DIMMED : 255
    }
  }
}
