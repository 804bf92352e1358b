import type { ItemAmount } from '#/protocol/rewards'
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { DATA } from '@/data'
import type { Label, Node } from '@/engine'
import { ActivityView } from '@/features/activities'
import { hearing } from '@/framework/events'
import { withService } from '@/framework/service'
import { tip, UI } from '@/ui'

function nameOf([first]: ItemAmount[] = []): string {
  const row = first && TABLE.getTableDataById('item', first.itemId)
  return row ? LOCAL.getText(row.name) : ''
}

/**
 * The base of the pages that collect fragments. It shows the swap button, or the player's open swap in its place. A page
 * is drawn anew when it appears, after its own requests and with each new list of swaps; pushes leave it as it is.
 */
export class FragmentView extends ActivityView {
  static override readonly hears = hearing<FragmentView>({ BEGIN_EXCHANGE: 'refresh' })

  exchangeBtn!: Node
  btnexchangeing!: Node
  ingLabel!: Label

  /** The `type` of this page's exchanges. */
  protected readonly swapType: number = 0

  override cpnEnable(): void {
    super.cpnEnable()
    this.refresh()
  }

  protected override draw(): void {
    const swap = DATA.UserData.getOpenExchange(this.swapType)
    this.exchangeBtn.active = !swap
    this.btnexchangeing.active = Boolean(swap)
    if (swap) this.ingLabel.text = LOCAL.getText('mining010', nameOf(swap.items), nameOf(swap.goalItems))
  }

  exchangeClick(): void {
    const fragments = this.swappable()
    if (fragments.length > 0) UI.OpenUI('ChildrenDayExchangePanel', fragments, this.swapType)
  }

  cancelexchange(): void {
    // The server refuses if a member has fulfilled the swap meanwhile: the page has to show that, too.
    const answered = () => this.isLive() && this.refresh()
    withService('strengthen', swaps =>
      swaps.CancelAllianceExchangeHandler(() => tip('mining016'), this.swapType, answered),
    )
  }

  /** The item ids that the swap popup offers. */
  protected swappable(): number[] {
    return []
  }
}
