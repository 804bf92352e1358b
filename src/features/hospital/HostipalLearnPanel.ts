/*
 * Shows the price of the next heal queue and buys it through `HealOrders`. `goldNeed` of the price
 * display steers everything: above 0 the gold button replaces the item button, and below 0 a tap
 * only shows a tip.
 */
import type { Button, Label, Node } from '@/engine'
import { hearing } from '@/framework/events'
import { BaseUI, confirmGold, hasGold, tip } from '@/ui'
import type { ItemPrice } from '@/ui/items'
import { HealOrders } from './HealOrders'
import { nextHospitalQueuePrice } from './queuePrice'

/** Sells one more heal queue for items. Missing ones can be paid with gold. */
export class HostipalLearnPanel extends BaseUI {
  /** The next bed is dearer. */
  static override readonly hears = hearing<HostipalLearnPanel>({ HospitalOrderQueueAdd: 'renew' })

  price!: ItemPrice
  addBtn!: Button
  goldBtn!: Node
  goldLabel!: Label
  private readonly orders = new HealOrders()

  override onShow(para: []): void {
    super.onShow(para)
    const price = nextHospitalQueuePrice()
    if (price) this.price.show(price.itemId, price.count)
    else this.close()
  }

  ShowData(): void {
    const { goldNeed, isHeld } = this.price
    // A `goldNeed` of 50 shows the gold button with "50"; at 0 or less the item button shows, and
    // `isHeld` decides whether it reacts.
    this.addBtn.node.active = goldNeed <= 0
    this.addBtn.interactable = isHeld
    this.goldBtn.active = goldNeed > 0
    this.goldLabel.text = String(goldNeed)
  }

  OnLearnClick(): void {
    const { goldNeed } = this.price
    if (goldNeed < 0) return tip('100112')
    // The panel may be gone by the time the callback runs, hence the test before closing.
    const buy = () => this.orders.add(goldNeed > 0, () => this.isLive() && this.close())
    if (hasGold(goldNeed)) confirmGold(() => this.price.goldNeed, this, buy, '100113')
  }
}
