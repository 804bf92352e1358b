/*
 * Shows one task with its progress, and either claims its score or leaves for the target that the
 * task names. The panel calls show with the table row, its index and a callback, and the player's
 * side of the task is looked up by that index. After a claim, onClaim stores the answer first, so
 * the callback redraws the panel from the new data.
 */
import { GameDefine } from '@/core/const'
import { KnownItem } from '@/core/const/items'
import { LOCAL } from '@/core/local'
import type { RowOf } from '@/core/table'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import type { Label, Node, ProgressBar } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { withService } from '@/framework/service'
import { NET, RequestId } from '@/net'
import { tip, UI } from '@/ui'
import { Asker } from '@/ui/controls'
import type { PropItem } from '@/ui/items'
import { onClaim } from './claims'

const { UN_FINISHED, CAN_REWARD, FINISHED } = GameDefine.QuestState
const SCORE_ITEM = KnownItem.growRoadPoint

/** A task of the grow road. Claiming it adds its score. */
export class GrowRoadTaskRow extends ComponentBase {
  scoreCell!: PropItem
  titleLabel!: Label
  progressLabel!: Label
  progressBar!: ProgressBar
  unfinishBtn!: Node
  getRewardBtn!: Node
  finishBtn!: Node
  private task!: RowOf<'grow_road_task'>
  private claimed = () => {}
  private readonly asker = new Asker(this)

  /** The server lists the tasks in the order of their table. `claimed` runs after a successful claim. */
  show(task: RowOf<'grow_road_task'>, index: number, claimed: () => void): void {
    // A task without an entry in the player's data shows as unfinished with a progress of 0.
    const { progress = 0, status = UN_FINISHED } = DATA.UserData.GrowRoadTasks?.[index] ?? {}
    this.task = task
    this.node.name = `task${task.id}`
    this.claimed = claimed
    this.scoreCell.UpdateItem(SCORE_ITEM, task.score)
    this.titleLabel.text = LOCAL.getText(task.condition_desc)
    this.progressLabel.text = `${progress}/${task.condition_num}`
    this.progressBar.progress = GameTools.getFloatPercent(progress, task.condition_num)
    // Each button belongs to one status, so the row never offers a claim and a jump together.
    this.unfinishBtn.active = status === UN_FINISHED
    this.getRewardBtn.active = status === CAN_REWARD
    this.finishBtn.active = status === FINISHED
  }

  getScoreClick(): void {
    // Both are taken at the tap, because the row may be given another task before the answer
    // comes. The tip must still tell the score of the task that was claimed.
    const { task, claimed } = this
    const announce = () => {
      tip('grow_017', task.score)
      claimed()
    }
    this.asker.through(
      settled => NET.send(RequestId.AWARD_GROW_ROAD_TASK, { id: task.id }, onClaim(settled, announce)),
      task.id,
    )
  }

  goClick(): void {
    const { purpose, para } = this.task
    UI.CloseUI('growRoadPrefab')
    withService('jumps', jumps => jumps.jumpTo(purpose, para))
  }
}
