import { GameDefine } from '@/core/const'
import { SETTING } from '@/core/const/settings'
import { LOCAL } from '@/core/local'
import { setting } from '@/core/table'
import { DATA } from '@/data'
import type { Label } from '@/engine'
import { BaseUI } from '@/ui'
import type { PropItem } from '@/ui/items'

/** Says what the player's first alliance is good for, and shows the gold that the server has paid for joining it. */
export class AllianceFirstJoinRewardPopup extends BaseUI {
  welcome!: Label
  reward!: PropItem

  override onShow(para: []): void {
    super.onShow(para)
    this.welcome.text = LOCAL.getText('alliance_first_joined', DATA.UserData.Alliance.Name ?? '')
    const gold = setting(SETTING.firstAllianceGold)
    this.reward.node.active = gold > 0
    this.reward.UpdateRes(GameDefine.ResourceType.Gold, gold)
  }
}
