/*
 * Keeps a page of fragments in step with the player's open swap. While the page is enabled,
 * exchange and bag events ask for a refresh, and `draw` shows one of two buttons by whether a swap
 * of `swapType` is open. A subclass sets `swapType`, overrides `swappable`, and calls the base
 * when it overrides `draw`.
 */
import { EventId } from '@/core/const'
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { DATA } from '@/data'
import type { ItemAmount } from '@/data/alliance'
import type { Label, Node } from '@/engine'
import { ActivityView } from '@/features/activities'
import { EVENT } from '@/framework/events'
import { withService } from '@/framework/service'
import { tip, UI } from '@/ui'

const EVENTS = ['BEGIN_EXCHANGE', EventId.Item_ADD, EventId.Item_Update_Bag] as const

/**
 * Only the first item gives the name. An empty or missing list, or an id without a table row,
 * gives an empty text.
 */
function nameOf([first]: ItemAmount[] = []): string {
  const row = first && TABLE.getTableDataById('item', first.itemId)
  return row ? LOCAL.getText(row.name) : ''
}

/** The base of the pages that collect fragments. It shows the swap button, or the player's open swap in its place. */
export class FragmentView extends ActivityView {
  exchangeBtn!: Node
  btnexchangeing!: Node
  ingLabel!: Label

  /** The `type` of this page's exchanges. */
  protected readonly swapType: number = 0

  override cpnEnable(): void {
    super.cpnEnable()
    for (const event of EVENTS) EVENT.on(event, this.refresh, this)
  }

  override cpnDisable(): void {
    super.cpnDisable()
    // Mirrors the registration in `cpnEnable` event by event, so that a disabled page no longer
    // refreshes.
    for (const event of EVENTS) EVENT.off(event, this.refresh, this)
  }

  onFMessage_MVC_StrengthenItemExchangeUpdate(): boolean {
    this.refresh()
    return true
  }

  protected override draw(): void {
    const swap = DATA.UserData.getOpenExchange(this.swapType)
    this.exchangeBtn.active = !swap
    this.btnexchangeing.active = Boolean(swap)
    if (swap) this.ingLabel.text = LOCAL.getText('mining010', nameOf(swap.items), nameOf(swap.goalItems))
  }

  exchangeClick(): void {
    const fragments = this.swappable()
    // With the base's own empty list a tap opens nothing.
    if (fragments.length > 0) UI.OpenUI('ChildrenDayExchangePanel', fragments, this.swapType)
  }

  cancelexchange(): void {
    const cancelled = () => tip('mining016')
    withService('strengthen', swaps => swaps.CancelAllianceExchangeHandler(cancelled, this.swapType))
  }

  /** The item ids that the swap popup offers. */
  protected swappable(): number[] {
    return []
  }
}
