/*
 * Shows one level of the fund and sends the claim for it. The state of the level and the purchase
 * flag both come from the growthFund service. After a claim the row doesn't redraw itself but
 * sends MVC_GROWTH_FUND_UPDATE, on which the list draws its rows again in their new order.
 */
import { MvcMsgs } from '@/core/const'
import { LOCAL } from '@/core/local'
import type { FundRule } from '@/core/tools/rules/growthFund'
import type { Label, Node } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { EVENT } from '@/framework/events'
import { service } from '@/framework/service'
import { RequestId } from '@/net'
import { UI } from '@/ui'
import { Asker, type KeyButton } from '@/ui/controls'
import { GrowthFundRewardState } from './GrowthFundController'

/** One level of the growth fund. */
export class GrowthFundListCellComponent extends ComponentBase {
  levelLabel!: Label
  goldLabel!: Label
  getButton!: KeyButton
  unfinishedSpriteNode!: Node
  getedNode!: Node
  private level = 0
  private readonly asker = new Asker(this)

  show({ level, gold }: FundRule): void {
    const fund = service('growthFund')
    const state = fund.getRewardStateByLevel(level)
    this.level = level
    this.node.name = `level${level}`
    this.levelLabel.text = LOCAL.getText('101129') + level
    this.goldLabel.text = String(gold)
    // Only gold that can be taken looks like it. The pale button still leads to the offer.
    this.getButton.isPale = !fund.isGrowthFundBuy()
    this.getButton.node.active = state === GrowthFundRewardState.DONE
    this.unfinishedSpriteNode.active = state === GrowthFundRewardState.UNDONE
    this.getedNode.active = state === GrowthFundRewardState.RECEIVED
  }

  getBtnClick(): void {
    // The button also shows for a reached level while the fund isn't bought. The tap then opens
    // the offer and sends no request.
    if (!service('growthFund').isGrowthFundBuy()) return UI.OpenUI('GrowthFundUnBuyTips')
    this.asker.send(RequestId.GROWTH_FUND_GET_REWARD, { level: this.level }).always(({ data }) => {
      if (data) {
        UI.OpenUI('CommonRewardPanel', { serverReward: data })
        MvcMsgs.send(MvcMsgs.Names.MVC_GROWTH_FUND_UPDATE)
      }
      // Stands outside the check, so it is emitted even when the answer brings no data.
      EVENT.emit('CHECK_SHOP_RED_DOT')
    })
  }
}
