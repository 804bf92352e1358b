import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { DATA } from '@/data'
import type { Label, Node } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { hearing } from '@/framework/events'
import { service } from '@/framework/service'
import { tip, UI } from '@/ui'

/** The exclusive gift of a VIP level. The screen's layout keeps it hidden: these gifts aren't offered at present. */
export class VipGiftBlock extends ComponentBase {
  static override readonly hears = hearing<VipGiftBlock>({ BEGIN_BUY_VIP_GIFT: 'notePurchase' })

  titleLabel!: Label
  levelLabel!: Label
  oldPriceLabel!: Label
  priceLabel!: Label
  /** The buy button, and its grey twin for a gift that is locked or bought. */
  buyBtn!: Node
  greyBtn!: Node
  greyLabel!: Label
  private level = 1
  private offerId = 0
  private _buyVipGift = false

  show(level: number): void {
    const offers = service('exchange')
    this.level = level
    this.offerId = TABLE.getTableDataById('vip', level)?.vip_exchange ?? 0
    const offer = offers.getExchangeConfigById(this.offerId)
    this.titleLabel.text = LOCAL.getText('vip004', level)
    this.levelLabel.text = String(level)
    this.oldPriceLabel.text = offer ? offers.getPriceTextWithExchageConfigForeignPriceId(offer.price) : ''
    this.priceLabel.text = offer ? offers.getPriceWithUnit(offer) : ''
    this.greyBtn.active = this.isLocked || this.isBought
    this.buyBtn.active = !this.greyBtn.active
    this.greyLabel.text = LOCAL.getText(this.isBought ? 'public132' : 'vip021')
  }

  /** True once, when the purchase that the popup started has brought the gift of a level below the player's. */
  takePurchase(): boolean {
    const wasStarted = this._buyVipGift
    this._buyVipGift = false
    return wasStarted && this.isBought && this.level < DATA.UserData.VipLevel
  }

  chargeClick(): void {
    if (this.isBought) tip('vip_gift_bought')
    else if (!this.isLocked) UI.OpenUI('vipGiftPop', { id: this.offerId, vipLevel: this.level })
  }

  lookGiftPop(): void {
    if (this.isLocked) UI.OpenUI('vipGiftPop', { id: this.offerId, vipLevel: this.level, canNotBuy: true })
  }

  notePurchase(): void {
    this._buyVipGift = true
  }

  private get isLocked(): boolean {
    return this.level > DATA.UserData.VipLevel
  }

  private get isBought(): boolean {
    return DATA.UserData.AlreadyBuys.some(id => Number(id) === this.offerId)
  }
}
