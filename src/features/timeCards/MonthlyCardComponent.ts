import type { MvcMsgs } from '@/core/const'
import { GameTools } from '@/core/tools'
import type { Label, Sprite } from '@/engine'
import {
  ADVANCE_MONTHLYCARD_GIFT_ID_2,
  MONTHLYCARD_GIFT_ID_1,
  MONTHLYCARD_GIFT_ID_2,
} from '@/features/offers'
import { EVENT } from '@/framework/events'
import { service } from '@/framework/service'
import { BaseUI } from '@/ui'
import { showPrices } from './cards'
import type { MonthlyCard } from './MonthlyCard'

/** Offers a monthly card to a player who holds none. After the purchase it gives way to the panel of both cards. */
export class MonthlyCardComponent extends BaseUI {
  card!: MonthlyCard
  monthlyCardBgSprite!: Sprite
  priceLabel!: Label
  oldPriceLabel!: Label
  btnLabel!: Label
  private _giftId = -1

  override onShow(para: [cardId?: number]): void {
    super.onShow(para)
    const cardId = (this._giftId = para[0] ?? MONTHLYCARD_GIFT_ID_1)
    this.card.show(cardId)
    const offer = service('exchange').getCanPayExchangeConfigById(cardId)
    if (offer) showPrices(offer, this.priceLabel, this.oldPriceLabel, this.btnLabel)
    const picture = cardId === MONTHLYCARD_GIFT_ID_2 ? 'MonthCard2' : 'MonthCard'
    GameTools.setSpriteFrame(`UI/ko_texture/${picture}`, this.monthlyCardBgSprite)
  }

  /** The panel of both cards takes over once one of them runs. */
  onFMessage_MVC_PAY_EXCHANGE_RESULT({ data }: MvcMsgs.Message<'MVC_PAY_EXCHANGE_RESULT'>): boolean {
    if (!data.isSuc) return true
    this.close()
    const offers = service('exchange')
    if ([this._giftId, ADVANCE_MONTHLYCARD_GIFT_ID_2].some(card => offers.isMonthlyCardInTime(card)))
      offers.openMonthlyCardById(this._giftId)
    EVENT.emit('MONTH_CARD_BUY_SUCCESS')
    return true
  }
}
