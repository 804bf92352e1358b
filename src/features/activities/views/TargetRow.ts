import type { RewardRow } from '#/protocol/rewards'
import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import { type Button, Label, type Node, type Prefab, type ProgressBar } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { findService, service } from '@/framework/service'
import { Asker } from '@/ui/controls'
import type { ActivityTargetConfig } from '../model/records'
import { leaveHub } from './ActivityView'
import { showRewards } from './drawing'

const { FINISHED, UNFINISHED, REWARDED } = GameDefine.ActivityTargetState
const { GetLargeNumberShow: large } = GameTools

/** What a row shows of its target. Buttons and the mark are text ids; one that is left out is hidden. */
export interface RowLook {
  title: string
  progress: string
  /** A reward row. */
  reward: RewardRow
  /** The claim button is enabled only for a finished target. */
  claim?: string
  go?: string
  mark?: string
}

/**
 * A target with its progress, its rewards and one button. By itself it is a task: "go" has the finger lead to the
 * target. Other kinds of rows override `lookOf` and `onJumpToClick`. The kit's `TargetPlate` is its layout.
 */
export class TargetRow extends ComponentBase {
  titleLabel!: Label
  progressLabel!: Label
  progressBar!: ProgressBar
  rewardLayoutNode!: Node
  cellPrefab!: Prefab
  getButton!: Button
  goButton!: Node
  markLabel!: Label

  protected activityId = -1
  protected target!: ActivityTargetConfig
  private shownReward: RewardRow | null = null
  private readonly asker = new Asker(this)

  UpdateItem(target: ActivityTargetConfig, activityId: number): void {
    this.target = target
    this.activityId = activityId
    const { title, progress, reward, claim, go, mark } = this.lookOf(target)
    this.titleLabel.text = title
    this.progressLabel.text = progress
    this.progressBar.progress = GameTools.getFloatPercent(Math.max(0, target.num), target.target)
    if (reward !== this.shownReward) showRewards(this.rewardLayoutNode, this.cellPrefab, reward)
    this.shownReward = reward
    showCaption(this.getButton.node, claim)
    showCaption(this.goButton, go)
    showCaption(this.markLabel.node, mark)
    this.getButton.interactable = target.state === FINISHED
  }

  onReceiveClick(): void {
    const { activityId, target } = this
    if (target.state !== FINISHED) return
    this.asker.through(
      settled =>
        service('activity').getActivityReward(
          activityId,
          target.id,
          () => this.isLive() && this.claimed(),
          settled,
        ),
      [activityId, target.id],
    )
  }

  /** The claim has brought its reward. */
  protected claimed(): void {}

  onJumpToClick(): void {
    const { guide_id, guide_para } = this.target
    if (guide_id <= 0) return
    leaveHub()
    findService('taskGuide')?.StartSpecialGuide(guide_id, guide_para)
  }

  protected lookOf({ desc, num, target, state, guide_id, rewardXml }: ActivityTargetConfig): RowLook {
    const leadsOn = state === UNFINISHED && guide_id > 0
    return {
      title: LOCAL.getText(desc, large(target)),
      progress: `${large(Math.min(num, target))}/${large(target)}`,
      reward: rewardXml,
      claim: state < REWARDED && !leadsOn ? '101117' : undefined,
      go: leadsOn ? '102385' : undefined,
      mark: state === REWARDED ? '101106' : undefined,
    }
  }
}

function showCaption(node: Node, textId: string | undefined) {
  node.active = textId !== undefined
  if (textId) node.getComponentInChildren(Label)!.text = LOCAL.getText(textId)
}
