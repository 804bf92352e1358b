/*
 * Draws the gift that nextOnlineReward names and, each second, works out from the server's clock
 * whether it may be taken. Claiming sends a request, shows what was won and stores the new wait,
 * from which the next gift follows.
 */
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import type { Button, Label } from '@/engine'
import { EVENT } from '@/framework/events'
import { service } from '@/framework/service'
import { RequestId } from '@/net'
import { UI } from '@/ui'
import { Asker } from '@/ui/controls'
import type { PropItem } from '@/ui/items'
import { RewardController } from '@/ui/rewards/RewardController'
import { drawRewardPart } from '@/ui/rewards/rewardParts'
import { nextOnlineReward, SupplySection } from './sections'

/** The next free gift for staying online, with the wait for it. */
export class OnlineRewardSection extends SupplySection {
  cell!: PropItem
  getOnlineRewrdButton!: Button
  getOnLineRewrdLabel!: Label

  private readonly asker = new Asker(this)

  /** Shows one thing only: the first item, or else the first resource. */
  override fill(): void {
    const gift = RewardController.Instance.convertClientConfigRewardToCommonRewardById(
      nextOnlineReward()?.reward,
    )
    // The order decides which resource wins: with no items, no gold and 500 coin, the coin is
    // shown.
    const resources = gift ? [gift.gold, gift.coin, gift.exp, gift.wood, gift.oil, gift.energy] : []
    const thing = gift?.items[0] ?? resources.find(({ count }) => count > 0)
    this.cell.node.active = !!thing
    if (thing) drawRewardPart(this.cell, thing)
    this.cpnUpdate1000MS()
  }

  override cpnUpdate1000MS(): void {
    const [row, { timeReward }] = [nextOnlineReward(), DATA.UserData]
    if (!row || !timeReward) return
    // With a wait of 300 counted from 1000, the clock at 1200 leaves 100. At 1300 nothing is left
    // but the button is still off; it turns on past that, at 1301.
    const left = row.time - (DATA.ServerTime - timeReward.rewardTime)
    this.getOnlineRewrdButton.interactable = left < 0
    this.getOnLineRewrdLabel.text = left < 0 ? LOCAL.getText('101117') : GameTools.getSimpleTimeShow(left)
  }

  /** The store announces the new wait, and the column then fills or hides this section. */
  getOnlineRewrdBtnClick(): void {
    this.asker.send(RequestId.GetTimeReward, {}).always(({ data }) => {
      if (!data) return
      if (data.reward) UI.OpenUI('CommonRewardPanel', { serverReward: data.reward })
      // Stored before the event below goes out, so its listeners find the new wait.
      if (data.timeReward) DATA.UserData.updateTimeReward(data.timeReward)
      EVENT.emit('CHECK_SHOP_RED_DOT')
    })
    // Runs at the tap, without waiting for the server's answer.
    service('tutorial').removeNPCTalk('e_PeltoEventType_ResGet')
  }
}
