/*
 * Shows the pack whose id the opener passes in, and buys it. Names and rewards come from the
 * exchange table, so they appear even if the catalogue lacks the offer. An id without a row leaves
 * the panel unfilled and the button idle.
 */
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import type { Label, Node } from '@/engine'
import { service } from '@/framework/service'
import { BaseUI } from '@/ui'
import { showRewardRow } from '../widgets/offerParts'

/** Offers the pack of patches that a skin is made of. */
export class SkinGiftPanel extends BaseUI {
  nameLabel!: Label
  descLabel!: Label
  buyLabel!: Label
  item!: Node

  private offerId: number | undefined

  override onShow(para: [offerId: number]): void {
    super.onShow(para)
    const offers = service('exchange')
    const row = TABLE.getTableDataById('exchange', para[0])
    this.offerId = row?.id
    if (!row) return
    const offer = offers.getExchangeConfigById(row.id)
    // The catalogue's offer gives the price if there is one, otherwise the row's own price id
    // does.
    this.buyLabel.text = offer
      ? offers.getPriceWithUnit(offer)
      : offers.getPriceTextWithExchageConfigForeignPriceId(row.foreign_price_id)
    showRewardRow(this.item, row.reward)
    this.nameLabel.text = LOCAL.getText(row.name)
    this.descLabel.text = LOCAL.getText(row.desc ?? '')
  }

  onBuyClick(): void {
    // The panel stays open unless the payment call returns a truthy result.
    if (this.offerId && service('exchange').payByExchangeId(this.offerId)) this.close()
  }
}
