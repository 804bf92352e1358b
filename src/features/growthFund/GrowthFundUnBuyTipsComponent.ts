import type { Label } from '@/engine'
import { service } from '@/framework/service'
import { ReceivingUI } from '@/ui'

/** Tells a player without the fund how much gold buying it would free at once. */
export class GrowthFundUnBuyTipsComponent extends ReceivingUI {
  goldLabel!: Label

  override onShow(_para: []): void {
    this.goldLabel.text = `X${service('growthFund').getGoldNums(true)}`
  }

  buyBtnClick(): void {
    service('growthFund').buyGrowthFund()
  }

  onFMessage_MVC_GROWTH_FUND_UPDATE(): boolean {
    if (service('growthFund').isGrowthFundBuy()) this.close()
    return true
  }
}
