import { LOCAL } from '@/core/local'
import type { Label } from '@/engine'
import { service } from '@/framework/service'
import { AnsweringUI } from '@/ui/base'

/** An offer by its id, or coins of the mini-game platform. */
type Goods = number | { coins: number; yuan: number }

function describe(goods: Goods): [name: string, price: string] {
  if (typeof goods !== 'number') return [LOCAL.getText('store_coins', goods.coins), `¥${goods.yuan}`]
  const offers = service('exchange')
  const offer = offers.getExchangeConfigById(goods)
  return [offer ? LOCAL.getText(offer.name) : '', offers.getPriceWithUnit(offer)]
}

/** The sheet of the stand-in store, in the place of a phone's own. Whatever closes it without "Pay" cancels. */
export class StoreSheet extends AnsweringUI {
  nameLabel!: Label
  priceLabel!: Label

  override onShow(para: [goods: Goods, answer: (agrees: boolean) => void]): void {
    super.onShow(para)
    this.answer = para[1]
    ;[this.nameLabel.text, this.priceLabel.text] = describe(para[0])
  }

  pay(): void {
    this.agree()
  }
}
