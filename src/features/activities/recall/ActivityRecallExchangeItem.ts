/*
 * Draws one row of the returning player's exchange and sends its purchase or claim. UpdateItem
 * stores the ids and picks between the welcome reward and a trade; the clicks then work from those
 * stored ids. The trade is looked up again on each use, so a click judges the current counts and
 * not those of the last drawing.
 */
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import type { Button, Label, Node, Sprite } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { service } from '@/framework/service'
import { RequestId } from '@/net'
import { tip } from '@/ui'
import { Asker } from '@/ui/controls'
import { chooseTimes, costsIn, timesAffordable } from '../exchange/trades'
import { extraOf } from '../model/records'

/** Stands for the returning reward among the ids of the exchange rows. */
export const WELCOME_BACK = -1

/** A row of the returning player's exchange: a trade, or the reward for coming back. */
export class ActivityRecallExchangeItem extends ComponentBase {
  nameLabel!: Label
  descLabel!: Label
  picture!: Sprite
  rewardNode!: Node
  buyButton!: Button
  costIcon!: Sprite
  priceLabel!: Label
  claimButton!: Node
  claimedMark!: Node

  private activityId = -1
  private targetId = WELCOME_BACK
  /**
   * The reward whose icons are on display, which is also the one that OnReceiveClick claims. 0
   * means none.
   */
  private rewardId = 0
  private readonly asker = new Asker(this)

  UpdateItem(targetId: number, activityId: number): void {
    this.activityId = activityId
    this.targetId = targetId
    // All three are switched off first, because a row may have shown another kind of entry before
    // and each branch turns on just what it needs.
    this.buyButton.node.active = this.claimButton.active = this.claimedMark.active = false
    if (targetId === WELCOME_BACK) this.showWelcome()
    else this.showTrade()
  }

  /**
   * A trade that can be made once is sent straight away, while others ask for a number first. With
   * 3 left and goods for 2, the player can choose at most 2.
   */
  OnExchangeClick(): void {
    const { activityId: aid, targetId: tid } = this
    const { row, cost, left, affordable } = this.trade
    if (!row || left <= 0) return
    if (!cost || affordable <= 0) return tip('100112')
    if (row.times === 1)
      this.asker.through(
        settled => service('activity').requestExchangeActivity(aid, tid, 1, undefined, settled),
        [aid, tid],
      )
    else chooseTimes({ aid, tid, max: Math.min(affordable, left), itemId: cost.itemId })
  }

  OnReceiveClick(): void {
    const { activityId: aid, rewardId } = this
    if (!rewardId) return
    this.asker.send(RequestId.RECALL_ACT_REWARD, { aid, rewardId }).always(({ data }) => {
      if (data) service('activity').takeActivityClaim(data)
    })
  }

  /**
   * Joins the trade's table row with the activity's count of trades made: 5 allowed and 2 made
   * leave 3. If the target is missing, the count is Infinity, so nothing is left and no purchase
   * goes out. Just the first cost is looked at.
   */
  private get trade() {
    const row = service('activity').getExchangeActivityConfigById(this.targetId)
    const made = service('activity').getActivityTargetById(this.activityId, this.targetId)?.num ?? Infinity
    const cost = row && costsIn(row.needItem)[0]
    return { row, cost, left: (row?.times ?? 0) - made, affordable: cost ? timesAffordable(cost) : 0 }
  }

  private showWelcome() {
    const activity = service('activity').getActivityByActivityId(this.activityId)
    const { status, rewardId = 0 } = extraOf('ActivityRecallExchange', activity) ?? {}
    this.showGoods('recall_reward', 'recall_reward_desc', 'icon/gift', rewardId)
    // Status 0 offers the claim; any other value, or no extra data, shows the claimed mark
    // instead.
    this.claimButton.active = status === 0
    this.claimedMark.active = status !== 0
  }

  private showTrade() {
    const { row, cost, left, affordable } = this.trade
    if (!row) return this.showGoods('', '', '', 0)
    this.showGoods(row.name, row.desc, `UI/ko_texture/${row.image}`, row.reward)
    if (cost) GameTools.UpdateItemIcon(cost.itemId, this.costIcon)
    this.priceLabel.text = String(cost?.price ?? 0)
    this.claimedMark.active = left <= 0
    this.buyButton.node.active = left > 0
    this.buyButton.interactable = affordable > 0
  }

  private showGoods(name: string, desc: string, picture: string, rewardId: number) {
    this.nameLabel.text = LOCAL.getText(name)
    this.descLabel.text = LOCAL.getText(desc)
    this.picture.node.active = picture !== ''
    GameTools.setSpriteFrame(picture, this.picture)
    // The icons are rebuilt only when the reward changes, so a redraw of the same row keeps its
    // nodes.
    if (rewardId === this.rewardId) return
    this.rewardId = rewardId
    this.rewardNode.destroyChildren()
    GameTools.AddRewardToNode(this.rewardNode, rewardId, 0, true, true)
  }
}
