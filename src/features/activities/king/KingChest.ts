/*
 * Draws the overall progress and the number of chests, then either a countdown or the effects of
 * chests that can be opened. `show` stores the activity, and the getters read everything from it
 * anew. `cpnUpdate1000MS` redraws what depends on the time, and `show` calls it too, so nothing
 * waits for the next tick. A claim's reply goes to the activity service, which replaces its
 * record; this component keeps the old one until `show` is called again.
 */
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import type { Animation, Label, Node, ProgressBar } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { service } from '@/framework/service'
import { RequestId } from '@/net'
import { CONFIRM } from '@/ui'
import { Asker } from '@/ui/controls'
import { MessageInfoPanel } from '@/ui/information/MessageInfoPanel'
import { chestTimeOf } from '../model/kingDays'
import { type ActivityConfig, extraOf } from '../model/records'
import { showOverallProgress } from '../views/drawing'

/** The overall progress of the king's tasks, and the chests that they have earned. */
export class KingChest extends ComponentBase {
  ActivityProgress!: ProgressBar
  LabRewardNum!: Label
  LabBoxNum!: Label
  LabRewardTime!: Label
  ReceiveEnableNode!: Node
  RewardEffectNode!: Node
  RewardBox!: Animation

  private activity: ActivityConfig | null = null
  /**
   * The readiness drawn last, by which the ticks tell a change from a repeat.
   */
  private wasReady = false
  private readonly asker = new Asker(this)

  show(activity: ActivityConfig): void {
    this.activity = activity
    showOverallProgress(this.ActivityProgress, this.LabRewardNum, this.earned)
    this.LabBoxNum.text = this.chests > 0 ? `X${this.chests}` : ''
    this.cpnUpdate1000MS()
  }

  override cpnUpdate1000MS(): void {
    // Seconds until opening, negative afterwards. With `opensAt` 1000 and a server time of 940 the
    // countdown shows 60; at 1000 it is hidden and the chests are ready, if there are any. An
    // `opensAt` of 0 also hides the countdown, but never counts as ready.
    const left = this.opensAt - DATA.ServerTime
    const isReady = this.opensAt > 0 && left <= 0 && this.chests > 0
    this.ReceiveEnableNode.active = this.RewardEffectNode.active = isReady
    this.LabRewardTime.node.active = left > 0
    if (left > 0)
      this.LabRewardTime.text = LOCAL.getText(
        'new_king_receive_time',
        GameTools.getSimpleTimeShow(left, true),
      )
    // Without this return `play` would be called again at each tick.
    if (isReady === this.wasReady) return
    this.wasReady = isReady
    GameTools.setNodeGray(this.RewardBox.node, !isReady)
    if (isReady) this.RewardBox.play('ui_king_task_reward')
    else this.RewardBox.stop()
    // The box starts upright, whatever angle it had when the animation was started or stopped.
    this.RewardBox.node.angle = 0
  }

  /**
   * Does nothing without a reward id. Before the opening time, or without chests, a click only
   * shows what a chest holds; after it, the claim is sent once the player confirms.
   */
  onReceiveBoxRewardClick(): void {
    const rewardId = this.earned?.rewardId ?? 0
    if (rewardId <= 0) return
    if (DATA.ServerTime < this.opensAt || this.chests <= 0)
      return MessageInfoPanel.ShowViewRewardType(rewardId, LOCAL.getText('102534'))
    const claim = () => this.SureSendReceiveRewardBox(rewardId)
    CONFIRM.ShowView(LOCAL.getText('new_king_toast_002'), LOCAL.getText('100127'), this, claim)
  }

  private SureSendReceiveRewardBox(rewardId: number) {
    this.asker
      .send(RequestId.ACTIVITY_KING_BOX_REWARD, { aid: this.activity!.id, rewardId })
      .always(({ data }) => {
        if (data) service('activity').takeActivityClaim(data)
      })
  }

  private get earned() {
    return extraOf('ActivityKingTask', this.activity)
  }

  private get chests(): number {
    return this.earned?.num ?? 0
  }

  private get opensAt(): number {
    return this.activity ? chestTimeOf(this.activity.begintime, this.earned?.chestTime) : 0
  }
}
