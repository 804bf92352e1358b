import { LOCAL } from '@/core/local'
import type { Label } from '@/engine'
import { service } from '@/framework/service'
import { AnsweringUI } from '@/ui/base'

/** The sheet of the stand-in store, in the place of a phone's own. Whatever closes it without "Pay" cancels. */
export class StoreSheet extends AnsweringUI {
  nameLabel!: Label
  priceLabel!: Label

  override onShow(para: [offerId: number, answer: (agrees: boolean) => void]): void {
    super.onShow(para)
    const offers = service('exchange')
    const offer = offers.getExchangeConfigById(para[0])
    this.answer = para[1]
    this.nameLabel.text = offer ? LOCAL.getText(offer.name) : ''
    this.priceLabel.text = offers.getPriceWithUnit(offer)
  }

  pay(): void {
    this.agree()
  }
}
