/*
 * Draws a single chest of the add-up recharge and answers its tap. init must run before a tap has
 * any effect, since it stores the target whose state decides between a preview, a claim and
 * nothing. The owning panel calls it again on each update, which brings in the new state.
 */
import { GameDefine } from '@/core/const'
import { GameTools } from '@/core/tools'
import type { Label, Node, Sprite } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { service } from '@/framework/service'
import { UI } from '@/ui'
import { Asker } from '@/ui/controls'
import type { ActivityTargetConfig } from '../model/records'

const { UNFINISHED, FINISHED } = GameDefine.ActivityTargetState

/** A chest on the bar of the add-up recharge: a tap previews it, or claims it once its sum is reached. */
export class ActivityAddUpChargeItem extends ComponentBase {
  boxSprite!: Sprite
  effectNode!: Node
  countsLabel!: Label

  private activityId = -1
  private target: ActivityTargetConfig | null = null
  private readonly asker = new Asker(this)

  init(activityId: number, boxId: number, target: ActivityTargetConfig): void {
    this.activityId = activityId
    this.target = target
    const isClosed = target.state === UNFINISHED || target.state === FINISHED
    this.countsLabel.text = String(target.target)
    // Image 1 is the closed chest, kept until the reward is taken; any state other than unfinished
    // or finished shows image 2.
    GameTools.setSpriteFrame(`image/addUpCharge/Box${boxId}_${isClosed ? 1 : 2}`, this.boxSprite)
    this.effectNode.active = target.state === FINISHED
  }

  boxBtnClick(): void {
    const { activityId, target } = this
    if (target?.state === UNFINISHED) UI.OpenUI('RewardPreviewPanel', { rewardId: target.rewardId, tips: '' })
    // Ends the tap for an unfinished chest after its preview, for an opened one and for a chest
    // without a target.
    if (target?.state !== FINISHED) return
    this.asker.through(
      settled => service('activity').getActivityReward(activityId, target.id, undefined, settled),
      [activityId, target.id],
    )
  }
}
