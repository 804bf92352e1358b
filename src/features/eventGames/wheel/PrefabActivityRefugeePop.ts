/*
 * Shows a box's prizes in a ring and turns the item that is used into a place where the light
 * stops. Starting is purely local; stopping sends the request, and its answer either lands the
 * light or offers the start again. `prizes` links both halves: it is filled in slot order on
 * opening and searched when the answer comes.
 */
import type { Reward } from '#/protocol'
import { TABLE } from '@/core/table'
import type { RewardLine } from '@/data/rewards'
import type { Node } from '@/engine'
import { RequestId } from '@/net'
import { BaseUI, UI } from '@/ui'
import { Asker } from '@/ui/controls'
import { RewardController } from '@/ui/rewards/RewardController'
import type { PrizeRing } from './PrizeRing'

/** Opens one lottery box of the bag. The player starts the light for free; stopping it uses the item. */
export class PrefabActivityRefugeePop extends BaseUI {
  ring!: PrizeRing
  startBtnNode!: Node
  stopBtnNode!: Node

  private itemId = 0
  private prizes: RewardLine[] = []
  private readonly asker = new Asker(this)

  override onShow(para: [itemId?: number]): void {
    super.onShow(para)
    this.itemId = para[0] ?? 0
    // An unknown item, or one without a reward id, leaves the ring empty.
    const rewardId = TABLE.getTableDataById('item', this.itemId)?.para1
    this.prizes = rewardId ? RewardController.Instance.getRewardsArrById(rewardId) : []
    this.ring.show(this.prizes.map(({ type, id, count }) => ({ rewardType: type, configId: id, count })))
    this.offerStart()
  }

  /** The prizes stay the same, and the light runs on. */
  override renew(): void {}

  oneClick(): void {
    this.startBtnNode.active = false
    this.stopBtnNode.active = true
    this.ring.begin()
  }

  onStopClick(): void {
    // Hidden before the request, so that a second click can't use another box.
    this.stopBtnNode.active = false
    this.asker.send(RequestId.ITEM_USE, { itemid: this.itemId, amount: 1 }).draw(
      ({ data }) => (data?.tbox ? this.land(data.tbox) : this.offerStart()),
      ({ data }) => data?.tbox && UI.OpenUI('CommonRewardPanel', { serverReward: data.tbox }),
    )
  }

  private offerStart() {
    this.ring.reset()
    this.startBtnNode.active = true
    this.stopBtnNode.active = false
  }

  private land(box: Reward) {
    // Id and count must both match: with 1 and 5 pieces of item 7 in slots 0 and 1, winning 5
    // gives slot 1. Items that match no slot are dropped; if none is left, the light ends after a
    // lap and the popup still shows the whole box.
    const won = (box.items ?? [])
      .map(item =>
        this.prizes.findIndex(
          ({ id, count }) => id === Number(item.itemId) && count === Number(item.itemCount),
        ),
      )
      .filter(slot => slot >= 0)
    this.ring.finish(won, 0, () => {
      UI.OpenUI('CommonRewardPanel', { serverReward: box })
      this.close()
    })
  }
}
