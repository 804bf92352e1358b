/*
 * Looks up the second purchase's pack once, writes its contents, terms and price into fixed
 * labels, and keeps its id for the buy button. Without a pack the labels stay untouched and the
 * button does nothing.
 */
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import type { Label } from '@/engine'
import { coinEstimate } from '@/features/offers'
import { ComponentBase } from '@/framework/component'
import { service } from '@/framework/service'

/** The view of the second purchase's pack. The gift shop has no tab for it at present. */
export class SecondGiftComponent extends ComponentBase {
  secgoldLabel!: Label
  seccoinLabel!: Label
  secitem1Label!: Label
  secitem2Label!: Label
  sectimeLabel!: Label
  secbtnLabel!: Label

  private offerId: number | undefined

  /** Fills the view once; it follows no later change. */
  init(): void {
    const offers = service('exchange')
    const pack = offers.getSecondExchangeConfig()
    if (!pack) return
    this.offerId = pack.id
    const reward = TABLE.getTableDataById('reward', pack.reward)
    if (reward) {
      // `num` holds the item counts parted by bars: "5|10" gives x5 and x10. A missing count
      // leaves its label as the prefab has it.
      const [first, second] = reward.num?.split('|') ?? []
      this.secgoldLabel.text = `x${reward.gold ?? 0}`
      // The coins come from coinEstimate, not from the reward row as the gold does.
      this.seccoinLabel.text = `x${GameTools.GetLargeNumberShow(coinEstimate())}`
      if (first) this.secitem1Label.text = `x${first}`
      if (second) this.secitem2Label.text = `x${second}`
    }
    this.sectimeLabel.text = LOCAL.getText('101135', pack.para1, pack.para2)
    this.secbtnLabel.text = LOCAL.getText('purchase_btn002', offers.getPriceWithUnit(pack))
  }

  secondGiftBtnClick(): void {
    if (this.offerId) service('exchange').payByExchangeId(this.offerId)
  }
}
