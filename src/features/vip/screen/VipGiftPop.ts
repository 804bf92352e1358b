/*
 * Opens with an offer id and a VIP level, lists the offer's reward and price, and on a buy hands
 * the id to the exchange service. The event it then emits makes `VipGiftBlock` remember the
 * purchase, so that `VipMainPanel` can stay on that gift's page once it counts as bought.
 */
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import type { Button, Label, Node, Prefab } from '@/engine'
import { X } from '@/framework/errors'
import { EVENT } from '@/framework/events'
import { service } from '@/framework/service'
import { BaseUI, tip } from '@/ui'
import { GetRewardToPanel_New } from '@/ui/rewards/GetRewardToPanel'

declare module '@/framework/events' {
  interface EventValues {
    BEGIN_BUY_VIP_GIFT: []
  }
}

interface VipGift {
  /** The gift's offer. */
  id: number
  vipLevel: number
  /** Only shows what a locked gift holds. */
  canNotBuy?: boolean
}

/** Shows what the gift of a VIP level holds, and sells it. */
export class VipGiftPop extends BaseUI {
  titleLabel!: Label
  content!: Node
  cellPrefab!: Prefab
  buyBtn!: Button
  buyLabel!: Label
  private _exchangeId = 0
  private _canNotBuy = false

  override onShow(para: [gift: VipGift]): void {
    super.onShow(para)
    const [gift] = para
    if (!gift) {
      X.error('vipGiftPop was opened without a gift')
      return this.close()
    }
    const offers = service('exchange')
    const offer = offers.getExchangeConfigById(gift.id)
    this._exchangeId = gift.id
    this._canNotBuy = !!gift.canNotBuy
    this.titleLabel.text = LOCAL.getText('vip_gift_title', gift.vipLevel)
    GetRewardToPanel_New(
      this.content,
      offer && TABLE.getTableDataById('reward', offer.reward),
      this.cellPrefab,
    )
    // When no offer has this id, the price part stays blank.
    this.buyLabel.text = `${LOCAL.getText('vip021')} ${offer ? offers.getPriceWithUnit(offer) : ''}`
    this.buyBtn.interactable = !this._canNotBuy
  }

  buyClick(): void {
    // Checked here as well as on the button, so a locked gift can't be paid for whichever way this
    // method is called.
    if (this._canNotBuy) return tip('vip_gift_locked')
    service('exchange').payByExchangeId(this._exchangeId)
    // Says that buying has begun, not that it succeeded; `takePurchase` therefore also looks in
    // `AlreadyBuys`.
    EVENT.emit('BEGIN_BUY_VIP_GIFT')
    this.close()
  }
}
