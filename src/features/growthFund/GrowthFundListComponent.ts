import { GameDefine, type MvcMsgs } from '@/core/const'
import { LOCAL } from '@/core/local'
import type { Label, Node } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { hearing } from '@/framework/events'
import { service } from '@/framework/service'
import { CONFIRM, tip } from '@/ui'
import type { EntryList } from '@/ui/lists'
import { GrowthFundListCellComponent } from './GrowthFundListCellComponent'

/** The fund's price and its levels. It stands in the fund's own panel and in a tab of the gift shop. */
export class GrowthFundListComponent extends ComponentBase {
  static override readonly hears = hearing<GrowthFundListComponent>({ PanelsRenewed: 'draw' })

  buyBtn!: Node
  priceLabel!: Label
  allGoldNumLabel!: Label
  list!: EntryList

  override cpnEnable(): void {
    this.draw()
  }

  buyBtnClick(): void {
    service('growthFund').buyGrowthFund()
  }

  onFMessage_MVC_GROWTH_FUND_UPDATE(): boolean {
    this.draw()
    return true
  }

  onFMessage_MVC_PAY_EXCHANGE_RESULT({ data }: MvcMsgs.Message<'MVC_PAY_EXCHANGE_RESULT'>): boolean {
    if (service('exchange').getExchangeTypeById(data.exchangeId) !== GameDefine.GiftType.GROWTH_FUND)
      return true
    if (data.isSuc) CONFIRM.ShowView(LOCAL.getText('100448'), LOCAL.getText('exchange_name_4'))
    // A receipt that was sent again after a lost confirmation counts as no success, although the fund has arrived.
    else if (!service('growthFund').isGrowthFundBuy()) tip('100449')
    this.draw()
    return true
  }

  draw(): void {
    const fund = service('growthFund')
    const [offer] = fund.getGrowthFundCfg()
    this.buyBtn.active = !fund.isGrowthFundBuy()
    if (offer)
      this.priceLabel.text = LOCAL.getText('purchase_btn001', service('exchange').getPriceWithUnit(offer))
    this.allGoldNumLabel.text = String(fund.getGoldNums())
    this.list.show(fund.getDisplayOrder(), GrowthFundListCellComponent, (row, rule) => row.show(rule))
  }
}
