import { EventId, type MvcMsgs } from '@/core/const'
import { LOCAL } from '@/core/local'
import type { Label, Node } from '@/engine'
import { MONTHLYCARD_GIFT_ID_1 } from '@/features/offers'
import { ComponentBase } from '@/framework/component'
import { EVENT } from '@/framework/events'
import { service } from '@/framework/service'
import { tip } from '@/ui'
import { Asker } from '@/ui/controls'
import type { CardDescription } from './CardDescription'
import { claimCard, stateOf } from './cards'

/** One monthly card with its days left, its purchase and its daily claim. Both monthly panels are made of it. */
export class MonthlyCard extends ComponentBase {
  description!: CardDescription
  monthlyCardLeftDayLabel!: Label
  /** Stands in for the days left until the card runs. */
  termNode!: Node
  timeLabel!: Label
  /** The advanced card has its buy button outside. */
  buyBtn: Node | null = null
  getRewardBtn!: Node
  getRewardFinishedBtn!: Node
  /** The id of a text before the countdown; empty for none. */
  countdownCaption = ''
  private _giftId = -1
  private readonly asker = new Asker(this)

  show(cardId: number): void {
    const offers = service('exchange')
    this._giftId = cardId
    this.setMonthlyCard()
    // A running card keeps its description after its offer has left the sale.
    const offer = offers.isMonthlyCardInTime(cardId)
      ? offers.getExchangeConfigById(cardId)
      : offers.getCanPayExchangeConfigById(cardId)
    this.description.setDesc(offer)
  }

  override cpnUpdate1000MS(): void {
    this.setMonthlyCard()
  }

  onFMessage_MVC_TIME_CARDS_UPDATE(): boolean {
    this.setMonthlyCard()
    return true
  }

  onFMessage_MVC_PAY_EXCHANGE_RESULT({ data }: MvcMsgs.Message<'MVC_PAY_EXCHANGE_RESULT'>): boolean {
    if (data.isSuc) this.setMonthlyCard()
    return true
  }

  monthlyCardBuyBtnClick(): void {
    const offers = service('exchange')
    if (offers.isMonthlyCardCanBuyById(this._giftId)) offers.payByExchangeId(this._giftId, 'ExBuyMonthlyCard')
  }

  monthlyCardGetRewardBtnClick(): void {
    const offers = service('exchange')
    const card = offers.getMonthlyCard(this._giftId)
    if (!card || !offers.isMonthlyCardShowById(this._giftId)) return
    this.asker.through(
      settled =>
        claimCard(card, isPaid => {
          settled()
          if (isPaid) EVENT.emit(EventId.MonthlyCardRewardUpdate)
        }),
      this._giftId,
    )
  }

  finishBtnClick(): void {
    tip('monthCard_007')
  }

  private setMonthlyCard() {
    const card = service('exchange').getMonthlyCard(this._giftId)
    const { runs, isClaimable, isClaimed, daysLeft, countdown } = stateOf(card)
    if (this.buyBtn) this.buyBtn.active = !runs && this._giftId !== MONTHLYCARD_GIFT_ID_1
    this.getRewardBtn.active = isClaimable
    this.getRewardFinishedBtn.active = isClaimed
    this.termNode.active = !runs
    this.monthlyCardLeftDayLabel.node.active = runs
    if (runs) this.monthlyCardLeftDayLabel.text = LOCAL.getText('101134', daysLeft)
    if (isClaimed)
      this.timeLabel.text = (this.countdownCaption && LOCAL.getText(this.countdownCaption)) + countdown
  }
}
