/*
 * Shows the king's gift with his name, level and the rewards, and claims it on a click. `InitItem`
 * reads everything from the store and may run many times on the same card, once for each update
 * while the gift is due.
 */
import { GameDefine } from '@/core/const'
import { LOCAL, levelText } from '@/core/local'
import { TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { GIFT_ARMY } from '@/core/tools/rules/gifts'
import { DATA } from '@/data'
import type { Label, Node } from '@/engine'
import { RequestId } from '@/net'
import { UI } from '@/ui'
import { Asker } from '@/ui/controls'
import { Banner } from './Banner'

/** The king's gift to everybody. */
export class ThroneKingGiftNode extends Banner {
  LabLevel!: Label
  RewardContent!: Node

  private readonly asker = new Asker(this)

  InitItem(): void {
    const { ThroneKingGift, Level } = DATA.UserData
    const king = ThroneKingGift.Playerinfo
    this.showPlayer(king)
    this.LabLevel.text = levelText(king.level)
    this.LabContent.text = LOCAL.getText('kingdom_056', king.getDisplayName())
    // The rewards below are added as children, so without this each further draw would put them
    // there again.
    this.RewardContent.destroyChildren()
    // The unit is chosen by the level of the player who looks, not by the king's. If the table has
    // no such row, only the common reward shows.
    const army = Object.values(TABLE.getTableGroup('army') ?? {}).find(
      row => row.type === GIFT_ARMY && row.level === Level,
    )
    const unit = army && new GameDefine.RewardItemData(GameDefine.ResourceType.Army, 1, army.id)
    if (unit) GameTools.addOnePropItemToTargetNode(unit, this.RewardContent, false, true, true)
    GameTools.AddRewardToNode(this.RewardContent, ThroneKingGift.RewardId, 0, true, true)
  }

  onReceiveGiftClick(): void {
    // A successful answer hides the card; the reward panel opens for whatever data the answer
    // brings.
    this.asker
      .send(RequestId.THRONE_KING_GIFT, {})
      .draw(({ ok }) => ok && (this.node.active = false))
      .always(({ data }) => data && UI.OpenUI('CommonRewardPanel', { serverReward: data.reward }))
  }
}
