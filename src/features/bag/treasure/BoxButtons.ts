import { LOCAL } from '@/core/local'
import { DATA } from '@/data'
import { Component, EventHandler, type Label, type Node } from '@/engine'
import { tip } from '@/ui'
import { ALL, buyBoxes, costOfBoxes, SOME } from './boxes'

/** Offers to open the boxes of one kind that the player holds, or else to buy some. */
export class BoxButtons extends Component {
  openGroup!: Node
  openLabel!: Label
  openAllBtn!: Node
  buyGroup!: Node
  /** One for each of `buyCounts`. */
  costLabels!: Label[]
  buyCounts: number[] = []
  /** The bought boxes show beside the buttons, so only whoever has left meanwhile is told of them. */
  showsBoxes = false
  /** The text id of the open button; it takes the count. */
  openText = ''
  /** Run with the number of boxes to open. */
  openEvents: EventHandler[] = []
  private itemId = 0

  show(itemId: number): void {
    this.itemId = itemId
    const { held } = this
    this.openGroup.active = held > 0
    this.openAllBtn.active = held > SOME
    this.openLabel.text = LOCAL.getText(this.openText, Math.min(held, SOME))
    this.buyGroup.active = held === 0 && costOfBoxes(itemId, 1) >= 0
    for (const [i, count] of this.buyCounts.entries())
      this.costLabels[i]!.text = String(costOfBoxes(itemId, count))
  }

  openSome(): void {
    this.open(SOME)
  }

  openAll(): void {
    this.open(ALL)
  }

  /** The boxes may have gone since the buttons were drawn. */
  private open(most: number) {
    const count = Math.min(this.held, most)
    if (count > 0) return EventHandler.emitEvents(this.openEvents, count)
    tip('102410')
    this.show(this.itemId)
  }

  BuyItem(_: unknown, count: string): void {
    const isSeen = () => this.showsBoxes && this.isValid && this.node.activeInHierarchy
    buyBoxes(this, this.itemId, Number(count), () => isSeen() || tip('100162'))
  }

  private get held(): number {
    return DATA.UserData.getItemAmount(this.itemId)
  }
}
