import { EventId, GameDefine } from '@/core/const'
import { TABLE } from '@/core/table'
import { describeTask, type TaskInfoData } from '@/data/quests'
import { Color, type Label, type Node } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { EVENT } from '@/framework/events'
import { findService, service } from '@/framework/service'
import { QuestController } from '../QuestController'
import { INK, partsOf, type RewardSlots } from '../RewardSlots'
import type { ChapterTaskPanel } from './ChapterTaskPanel'

const { UN_FINISHED, CAN_REWARD, FINISHED } = GameDefine.QuestState
/** The hand shows how a task is claimed on this one. */
const FIRST_TASK = 500101
/** On the dark ground of a task that is done. */
const [GREEN, PALE] = [Color.fromHex('16e726'), Color.fromHex('b8d9fe')]

/** A task of the chapter. */
export class ChapterTaskItem extends ComponentBase {
  descLabel!: Label
  progressLabel!: Label
  rewards!: RewardSlots
  goBtn!: Node
  claimBtn!: Node
  claimedNode!: Node
  checkMark!: Node
  /** The ground of a task that is done, and of one in progress. */
  bgNormal!: Node
  bgRecived!: Node

  private task!: TaskInfoData
  private panel: ChapterTaskPanel | null = null

  UpdateItem(task: TaskInfoData, panel: ChapterTaskPanel): void {
    const { chapter: id, num, state } = task
    this.task = task
    this.panel = panel
    const row = TABLE.getTableDataById('task', id)
    const isDone = state > UN_FINISHED
    this.descLabel.text = row ? describeTask(row) : ''
    this.progressLabel.text = row ? `(${num}/${row.condition_num})` : ''
    this.goBtn.active = state === UN_FINISHED
    this.claimBtn.active = state === CAN_REWARD
    this.claimedNode.active = !this.goBtn.active && !this.claimBtn.active
    this.checkMark.active = state === FINISHED
    this.bgNormal.active = isDone
    this.bgRecived.active = !isDone
    this.progressLabel.node.color = isDone ? GREEN : INK
    this.descLabel.node.color = isDone ? PALE : INK
    // Only the amounts of resources follow the ground. All others keep their colour, which is legible on both.
    this.rewards.show(partsOf(row?.reward_id), isDone ? PALE : INK, Color.WHITE)
    if (id === FIRST_TASK && !this.claimedNode.active)
      EVENT.emit(EventId.ShowGuideUITips, { tag: this.claimBtn, type: 1 })
  }

  /** A deed may have ended the task while the panel was open: then the row offers its reward, and leads nowhere. */
  onClickGo(): void {
    if (this.task.state > UN_FINISHED) return this.panel?.UpdateView()
    findService('taskGuide')?.ResetGuide()
    findService('taskGuide')?.StartTaskGuide(this.task.chapter)
    this.panel?.onCloseClick()
  }

  onClickRecived(): void {
    EVENT.emit(EventId.HideGuideUITips)
    QuestController.Instance.claimChapterEntry(this.task.chapter, 1, reward =>
      service('resFly').Bring(this.claimBtn, reward),
    )
  }
}
