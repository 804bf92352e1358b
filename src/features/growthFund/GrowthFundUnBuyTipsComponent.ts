import type { Label } from '@/engine'
import { service } from '@/framework/service'
import { BaseUI } from '@/ui'

/** Tells a player without the fund how much gold buying it would free at once. */
export class GrowthFundUnBuyTipsComponent extends BaseUI {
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
