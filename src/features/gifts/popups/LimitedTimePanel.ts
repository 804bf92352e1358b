/*
 * Fills the dialog with the first payable offer of the LIMIT_GIFT kind, or closes it when there is
 * none. The offer is looked up at each draw and not kept, so a redraw can bring up another pack.
 */
import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { DialogContentComponent } from '@/display/component'
import type { Label } from '@/engine'
import type { OfferButton } from '@/features/offers'
import { service } from '@/framework/service'
import { UI } from '@/ui'
import type { EntryList } from '@/ui/lists'
import type { OfferCountdown } from '../widgets/OfferCountdown'
import { contentsOf, discountText } from '../widgets/offerParts'
import { PackEntry } from './PackEntry'

/** Offers the pack that is on sale for a short time. */
export class LimitedTimePanel extends DialogContentComponent {
  nameLabel!: Label
  offLabel!: Label
  countdown!: OfferCountdown
  list!: EntryList
  buyButton!: OfferButton

  override onShow(_: []): void {
    this.updateView()
  }

  /** Whichever offer it was, and however it ended. */
  onFMessage_MVC_PAY_EXCHANGE_RESULT(): boolean {
    UI.CloseUI('LimitTimePanel')
    return true
  }

  private updateView() {
    const [pack] = service('exchange').getCanPayExchangeConfigArrayByType(GameDefine.GiftType.LIMIT_GIFT)
    // This also ends the redraw that the buy button asks for, once no pack is left.
    if (!pack?.id) return void UI.CloseUI('LimitTimePanel')
    this.countdown.show(pack.id)
    this.nameLabel.text = LOCAL.getText(pack.name)
    this.list.show(contentsOf(pack), PackEntry, (entry, thing) => entry.show(thing))
    // `off` counts tenths still to pay: 3 gives the text 3 and 70.
    this.offLabel.text = discountText('exchangeUi001', pack.off)
    this.buyButton.show(pack, { gone: () => this.updateView() })
  }
}
