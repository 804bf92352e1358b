import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import type { Button, Label, Node } from '@/engine'
import { ADVANCE_MONTHLYCARD_GIFT_ID_2 as ADVANCED } from '@/features/offers'
import { X } from '@/framework/errors'
import { service } from '@/framework/service'
import { BaseUI, UI } from '@/ui'
import type { MonthlyCard } from './MonthlyCard'

/** A monthly card above the advanced one, for a player who holds either. */
export class PrefabMonthlyAdvanceCard extends BaseUI {
  card!: MonthlyCard
  advancedCard!: MonthlyCard
  advanceBuyBtn!: Button
  btnLabel2!: Label
  /** The advanced card's price with its caption. */
  Text1!: Node
  advancePriceLabel!: Label

  override onShow(para: [cardId: number]): void {
    if (!para?.[0]) {
      X.error('prefabMonthlyAdvanceCard was opened without a card id')
      return this.close()
    }
    super.onShow(para)
    // A purchase also opens its reward, which must not be covered if it has loaded first.
    const reward = UI.getUIByUIData('CommonRewardPanel')
    if (reward) reward.siblingIndex = Math.max(reward.siblingIndex, this.node.siblingIndex)
    this.card.show(para[0])
    this.advancedCard.show(ADVANCED)
    this.drawSale()
    const offers = service('exchange')
    const offer = offers.getCanPayExchangeConfigById(ADVANCED)
    if (!offer) return
    this.advancePriceLabel.text = offers.getPriceWithUnit(offer)
    this.btnLabel2.text = `${LOCAL.getText('100194')}  ${this.advancePriceLabel.text}`
  }

  override cpnUpdate1000MS(): void {
    this.drawSale()
  }

  onFMessage_MVC_TIME_CARDS_UPDATE(): boolean {
    this.drawSale()
    return true
  }

  advanceMonthlyCardBuyBtnClick(): void {
    this.advancedCard.monthlyCardBuyBtnClick()
  }

  private drawSale() {
    this.advanceBuyBtn.node.active = this.Text1.active = GameTools.PlayformPayEnable()
    this.advanceBuyBtn.interactable = !service('exchange').isMonthlyCardInTime(ADVANCED)
  }
}
