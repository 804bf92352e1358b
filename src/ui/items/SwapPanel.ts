/*
 * Lets the player pick one item to give and another to receive, then requests a swap of one for
 * one. A subclass starts it with `offer`, which installs the tap handlers and sets the goods. Taps
 * change only the picks and the slot being filled, and `draw` then repaints everything from that
 * state.
 */
import { tip } from '@/core/local'
import { DATA } from '@/data'
import { DialogContentComponent } from '@/display/component'
import type { Button, Node } from '@/engine'
import { EVENT } from '@/framework/events'
import { withService } from '@/framework/service'
import type { DialogFrameComponent } from '../frame/DialogFrameComponent'
import type { PropItem } from './PropItem'

/**
 * No item has this id, so `UpdateItem_exchange` draws the slot as an empty place.
 */
const EMPTY = -1
const DIMMED = 110

/** The base of the dialogs that offer the alliance one item for another. The kit's `SwapForm` is their layout. */
export class SwapPanel extends DialogContentComponent {
  items!: PropItem[]
  fromItem!: PropItem
  toItem!: PropItem
  /** Mark the slot that the next tap on an item fills. */
  fromMark!: Node
  toMark!: Node
  confirmBtn!: Button

  private goods: number[] = []
  private type = 0
  private selFrom = true
  private given = EMPTY
  private wanted = EMPTY

  /** `type` is that of the exchange. A panel that keeps its picks keeps those that `goods` still has. */
  protected offer(goods: number[], type: number, keepsPicks = false): void {
    this.fromItem.SetClickDel(() => this.selFromOrToItem(true))
    this.toItem.SetClickDel(() => this.selFromOrToItem(false))
    for (const cell of this.items) cell.SetClickDel(this.clickItem, this)
    this.goods = goods
    this.type = type
    // With picks 7 given and 9 wanted, new goods [9, 12] keep the 9 and empty the other slot.
    const kept = (itemId: number) => (keepsPicks && goods.includes(itemId) ? itemId : EMPTY)
    this.wanted = kept(this.wanted)
    this.given = kept(this.given)
    this.selFrom = true
    // A kept item may have run out since it was picked, so this goes through `renew` and not
    // straight to `draw`.
    this.renew()
  }

  override renew(): void {
    if (DATA.UserData.getItemAmount(this.given) <= 0) this.given = EMPTY
    this.draw()
  }

  private get isComplete() {
    return this.given !== EMPTY && this.wanted !== EMPTY && this.given !== this.wanted
  }

  sureexchange(): void {
    const { given, wanted, type } = this
    if (!this.isComplete) return
    const one = (itemId: number) => [{ itemId, itemCount: 1 }]
    // The panel may be gone when this runs, so only closing depends on `isLive`; the tip and the
    // event go out regardless.
    const posted = () => {
      tip('mining021')
      if (this.isLive()) (this.ownerDialogFrame as DialogFrameComponent | null)?.close()
      EVENT.emit('BEGIN_EXCHANGE')
    }
    withService('strengthen', swaps =>
      swaps.RequestAllianceExchangeHandler(one(given), one(wanted), posted, type),
    )
  }

  private selFromOrToItem(selFrom: boolean) {
    this.selFrom = selFrom
    this.draw()
  }

  private clickItem(itemId: number) {
    if (!this.selFrom) this.wanted = itemId
    else if (DATA.UserData.getItemAmount(itemId) <= 0) return tip('101064')
    else {
      this.given = itemId
      // One item can't fill both slots: with 9 wanted, giving 9 empties the wanted slot.
      if (this.wanted === itemId) this.wanted = EMPTY
    }
    this.draw()
  }

  private draw() {
    this.confirmBtn.interactable = this.isComplete
    this.fromMark.active = this.selFrom
    this.toMark.active = !this.selFrom
    this.fromItem.UpdateItem_exchange(this.given)
    this.toItem.UpdateItem_exchange(this.wanted)
    for (const [i, cell] of this.items.entries()) {
      const itemId = this.goods[i]
      cell.node.active = itemId !== undefined
      if (itemId === undefined) continue
      // While giving, the badge is the held amount, red at 0; while receiving, it is a plain 1,
      // since the player needn't own the item.
      cell.UpdateItem_exchange(itemId, this.selFrom ? DATA.UserData.getItemAmount(itemId) : 1, 1)
      cell.setButtonInteractable(itemId !== this.given)
      cell.node.opacity = itemId === this.given ? DIMMED : 255
    }
  }
}
