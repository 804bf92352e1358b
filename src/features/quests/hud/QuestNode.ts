import { EventId, GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { DATA } from '@/data'
import type { QuestData } from '@/data/quests'
import type { Label, Node } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { EVENT, hearing } from '@/framework/events'
import { findService, service } from '@/framework/service'
import { UI } from '@/ui'
import { QuestController } from '../QuestController'

const { UN_FINISHED, CAN_REWARD } = GameDefine.QuestState
/** These show before all others until their reward is taken. */
const quests_Musts = [101101]

/** The quest bubble: shows the next main quest, or the chapter once chapters have begun. A tap claims or leads on. */
export class QuestNode extends ComponentBase {
  static override readonly hears = hearing<QuestNode>({
    StoreRenewed: 'UpdateQuestNode',
    [EventId.Quest_Update]: 'UpdateQuestNode',
    [EventId.UpdateChapterTask]: 'UpdateQuestNode',
    // A new level can begin the chapters.
    [EventId.PlayerLevelUpUpdate]: 'UpdateQuestNode',
  })

  /** All of it. The root stays active, so that it hears when there is something to show again. */
  body!: Node
  questDesc!: Label
  questDescNode!: Node
  questCompleteBg!: Node
  completeNode!: Node
  /** The shine of a quest in progress. */
  effectNode!: Node
  redPoint!: Node
  redCount!: Label
  /** Covers the bubble while it shows the chapter. */
  chapterNode!: Node
  chapterNormal!: Node
  chapterRecived!: Node
  questIcon!: Node
  /** Covers the bubble while the finger points at it for the first time. */
  taskGuideNode!: Node

  CurQuestData: QuestData | null = null

  override cpnEnable(): void {
    this.UpdateQuestNode()
  }

  UpdateQuestNode(): void {
    const isChapter = this.checkChapterTaskState()
    this.chapterNode.active = isChapter
    this.questIcon.active = !isChapter
    if (isChapter) this.showChapterView()
    else this.showQuestView()
  }

  private checkChapterTaskState() {
    const { Level, ChapterTaskList } = DATA.UserData
    return Level >= QuestController.Instance.getChapterQuestLimitLevel() && ChapterTaskList.length > 0
  }

  private showQuestView() {
    const open = QuestController.Instance.getOpenMainQuests()
    const quest = (this.CurQuestData = open.find(({ Id }) => quests_Musts.includes(Id)) ?? open[0] ?? null)
    this.body.active = quest !== null
    if (!quest) return
    const isDone = quest.State === CAN_REWARD
    const waiting = open.filter(({ State }) => State === CAN_REWARD).length
    this.draw(isDone ? LOCAL.getText('112166', quest.discription) : quest.discription, isDone, waiting)
  }

  private showChapterView() {
    const records = DATA.UserData.ChapterTaskList
    const row = TABLE.getTableDataById('chapter_task', DATA.UserData.getChapterData()?.chapter ?? 0)
    const name = row ? LOCAL.getText(row.chapter_name) : ''
    const isDone = records.some(({ state }) => state === CAN_REWARD)
    const done = records.filter(({ type, state }) => type === 1 && state > 0).length
    this.body.active = true
    this.chapterNormal.active = !isDone
    this.chapterRecived.active = isDone
    const progress = `${name}  (${done}/${records.length - 1})`
    this.draw(isDone ? LOCAL.getText('chapter_task_01', name) : progress, isDone, 0)
  }

  private draw(text: string, isDone: boolean, waiting: number) {
    this.questDesc.text = text
    this.completeNode.active = this.questCompleteBg.active = isDone
    this.effectNode.active = !isDone
    this.redPoint.active = waiting > 0
    this.redCount.text = String(waiting)
  }

  // ── taps ──

  /** On the icon. */
  ShowHideQuestDesc(): void {
    if (this.checkChapterTaskState()) return this.openChapterTask()
    EVENT.emit('onShowTaskTips', 1)
    if (this.CurQuestData?.State === CAN_REWARD) this.claim(this.CurQuestData)
    else UI.OpenUI('QuestComponent')
  }

  /** On the text. */
  CompleteTask(): void {
    EVENT.emit('onShowTaskTips', 1)
    const quest = this.CurQuestData
    if (!quest) return
    if (quest.State === CAN_REWARD) return this.claim(quest)
    // The tutorial comes first: until it has ended, the finger finds no button to lead to.
    const tutorial = service('tutorial')
    if (tutorial.IsInGuide && tutorial.checkGuideTips()) return
    findService('taskGuide')?.ResetGuide(quest.Id)
    findService('taskGuide')?.StartTaskGuide(quest.Id)
  }

  GuideCompleteTask(): void {
    this.taskGuideNode.active = false
    this.CompleteTask()
    findService('taskGuide')?.ResetGuide()
    service('analytics').PostUserGuide({ guideid: '7602' })
  }

  openChapterTask(): void {
    EVENT.emit('onShowTaskTips', 1)
    UI.OpenUI('ChapterTaskPanel')
  }

  private claim({ Id }: QuestData) {
    QuestController.Instance.claimMainQuest(Id, this.questDescNode, () => this.isLive() && this.leadOn())
  }

  private leadOn() {
    const finger = findService('taskGuide')
    // The reward may have brought the level at which the chapters take over.
    const next = this.checkChapterTaskState() ? null : this.CurQuestData
    if (next?.State === UN_FINISHED) return finger?.StartTaskGuide(next.Id)
    finger?.ResetGuide()
    EVENT.emit('onShowTaskTips')
  }
}
