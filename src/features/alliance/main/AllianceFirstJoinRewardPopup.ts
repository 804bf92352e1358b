import { GameDefine } from '@/core/const'
import { setting } from '@/core/table'
import { BaseUI } from '@/ui'
import type { PropItem } from '@/ui/items'

/** Shows the gold that the server has paid for joining a first alliance. */
export class AllianceFirstJoinRewardPopup extends BaseUI {
  reward!: PropItem

  override onShow(para: []): void {
    super.onShow(para)
    const gold = setting(9904)
    this.reward.node.active = gold > 0
    this.reward.UpdateRes(GameDefine.ResourceType.Gold, gold)
  }
}
