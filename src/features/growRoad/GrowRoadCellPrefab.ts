/*
 * Fills one row of the stage list and sends the claims made from it. The panel calls init with a
 * table row, while the score, the claimed ids and the pass flag are read from DATA.UserData at
 * that moment, so a row shows newer data only when init runs again. Both reward buttons end in
 * getReward, and a successful claim sends a message with the row's index instead of redrawing the
 * row itself.
 */
import { MvcMsgs } from '@/core/const'
import { LOCAL } from '@/core/local'
import { type RowOf, TABLE } from '@/core/table'
import { DATA } from '@/data'
import { type Button, Label, type Node, type Prefab } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { NET, RequestId } from '@/net'
import { tip } from '@/ui'
import { Asker } from '@/ui/controls'
import { RewardController } from '@/ui/rewards/RewardController'
import { onClaim } from './claims'

const { Names, send } = MvcMsgs

/** A stage of the grow road, with its free reward and its reward for the pass. */
export class GrowRoadCellPrefab extends ComponentBase {
  nameLabel!: Label
  juniorLayoutNode!: Node
  seniorLayoutNode!: Node
  propItemPrefabNode!: Prefab
  selectBg!: Node
  normalBg!: Node
  juniorBtn!: Button
  seniorBtn!: Button
  lockNode!: Node
  private index = -1
  private stage: RowOf<'grow_road_reward'> | null = null
  private readonly asker = new Asker(this)

  init(index: number, stage: RowOf<'grow_road_reward'>, isSelected: boolean): void {
    // The reward items depend only on the table row, so they are rebuilt only when the row gets
    // another stage.
    if (stage !== this.stage) {
      this.showReward(this.juniorLayoutNode, stage.normal_reward)
      this.showReward(this.seniorLayoutNode, stage.super_reward)
    }
    this.index = index
    this.stage = stage
    this.node.name = `stage${stage.id}`
    const { GrowRoad: road, GrowRoadSuperFlag } = DATA.UserData
    const isReached = !!road && road.score >= stage.score
    this.nameLabel.text = stage.score + LOCAL.getText('grow_009')
    this.selectBg.active = isSelected
    this.normalBg.active = !isSelected
    this.lockNode.active = !GrowRoadSuperFlag
    // A claimed stage gets the claimed caption and a dead button, whatever isOpen says. With a
    // stage at 100 and a score of 100 the free button is open, because isReached uses >=, while
    // the other one stays closed without the pass.
    const showButton = (button: Button, caption: string, isOpen: boolean, claimed: number[] = []) => {
      const isClaimed = claimed.includes(stage.id)
      button.interactable = isOpen && !isClaimed
      button.node.getComponentInChildren(Label)!.text = LOCAL.getText(isClaimed ? 'grow_013' : caption)
    }
    showButton(this.juniorBtn, 'grow_011', isReached, road?.normalRewarded)
    showButton(this.seniorBtn, 'grow_012', isReached && !!GrowRoadSuperFlag, road?.superRewarded)
  }

  normalClick(): void {
    this.getReward(0)
  }

  superClick(): void {
    if (DATA.UserData.GrowRoadSuperFlag) this.getReward(1)
    else tip('grow_018')
  }

  choiceBgClick(): void {
    send(Names.MVC_GROW_ROAD_CELL_CLICK, this.index)
  }

  private getReward(isSuper: 0 | 1) {
    const { index, stage } = this
    if (!stage) return
    const claimed = () => send(Names.GROW_ROAD_CELL_STATE_CHANGE, index)
    this.asker.through(
      settled =>
        NET.send(RequestId.AWARD_GROW_ROAD_STAGE, { id: stage.id, isSuper }, onClaim(settled, claimed)),
      [stage.id, isSuper],
    )
  }

  private showReward(area: Node, rewardId: number) {
    const [rewards, row] = [RewardController.Instance, TABLE.getTableDataById('reward', rewardId)]
    // The row may have shown another stage before, so its old items go first. An id without a
    // table row leaves the area empty.
    area.destroyChildren()
    if (row)
      rewards.setRewardComponent(
        area,
        this.propItemPrefabNode,
        rewards.convertClientConfigRewardToCommonReward(row),
      )
  }
}
