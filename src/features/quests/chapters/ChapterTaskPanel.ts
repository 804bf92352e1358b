/*
 * Draws the present chapter's header and its sorted tasks, and claims the chapter's reward.
 * UpdateView runs on opening and again on UpdateChapterTask, reading everything afresh from
 * DATA.UserData, so the panel holds no state of its own. A claim goes through QuestController,
 * whose callback opens the reward panel and then closes this one.
 */
import { EventId, GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import type { TaskInfoData } from '@/data/quests'
import type { Button, Label, Node, Prefab, Sprite } from '@/engine'
import { EVENT, hearing } from '@/framework/events'
import { service } from '@/framework/service'
import { UI } from '@/ui'
import { BaseUI } from '@/ui/base'
import type { EntryList } from '@/ui/lists'
import { GetRewardToPanel_New } from '@/ui/rewards/GetRewardToPanel'
import { RewardController } from '@/ui/rewards/RewardController'
import { QuestController } from '../QuestController'
import { ChapterTaskItem } from './ChapterTaskItem'

const { CAN_REWARD } = GameDefine.QuestState
const CHAPTERS = 5

/**
 * The 'task' row is looked up by the entry's chapter field, and an entry without a row counts as
 * order 0. It only decides between equal states: states 0, 1, 2 lie 1, 0, 1 away from 1, so 1
 * leads and the lower state wins the tie.
 */
const orderOf = ({ chapter }: TaskInfoData) => TABLE.getTableDataById('task', chapter)?.order ?? 0
/** Claimable tasks first, then those in progress, then the claimed ones. */
const sortChapterTaskOrder = (a: TaskInfoData, b: TaskInfoData) =>
  Math.abs(a.state - 1) - Math.abs(b.state - 1) || a.state - b.state || orderOf(a) - orderOf(b)

/** The chapter's reward, with the coins that follow the player's income. */
function rewardRowOf(chapter: number) {
  const id = TABLE.getTableDataById('chapter_task', chapter)?.reward_id ?? 0
  const row = TABLE.getTableDataById('reward', id)
  // The spread makes a copy, so the coins are never added to the table's own row. Fractions round
  // up: a base of 100 with 20.3 on top gives 121.
  return row && { ...row, coin: row.coin + Math.ceil(RewardController.Instance.getNewRewardCoin(row)) }
}

/** The present chapter with its reward, and its tasks. */
export class ChapterTaskPanel extends BaseUI {
  static override readonly hears = hearing<ChapterTaskPanel>({ UpdateChapterTask: 'UpdateView' })

  titleLabel!: Label
  chapterLabel!: Label
  descLabel!: Label
  progressLabel!: Label
  icon!: Sprite
  rewardNode!: Node
  rewardCell!: Prefab
  claimBtn!: Button
  list!: EntryList

  override onShow(para: []): void {
    super.onShow(para)
    service('tutorial').checkCurGuideStep()
    this.UpdateView()
  }

  UpdateView(): void {
    // The filter returns a new array, so the in-place sort leaves the order of ChapterTaskList
    // alone.
    const tasks = DATA.UserData.ChapterTaskList.filter(({ type }) => type === 1).sort(sortChapterTaskOrder)
    this.list.show(tasks, ChapterTaskItem, (row, task) => row.UpdateItem(task, this))
    const head = DATA.UserData.getChapterData()
    // Without chapter data the button is locked, and the header keeps what it showed before.
    this.claimBtn.interactable = head?.state === CAN_REWARD
    if (head) this.updateChapterDataView(head.chapter)
  }

  private updateChapterDataView(chapter: number) {
    const row = TABLE.getTableDataById('chapter_task', chapter)
    if (!row) return
    this.titleLabel.text = LOCAL.getText(row.chapter_text)
    this.chapterLabel.text = LOCAL.getText(row.chapter_name)
    this.descLabel.text = LOCAL.getText(row.chapter_discription)
    this.progressLabel.text = `${LOCAL.getText('chapter_task005')}${chapter}/${CHAPTERS}`
    GameTools.setSpriteFrame(row.chapter_icon, this.icon)
    GetRewardToPanel_New(this.rewardNode, rewardRowOf(chapter), this.rewardCell)
  }

  recivedReward(): void {
    const chapter = DATA.UserData.getChapterData()?.chapter
    if (chapter === undefined) return
    // The chapter number is taken before the request, because getChapterData may give the next
    // chapter by the time the callback runs.
    QuestController.Instance.claimChapterEntry(chapter, 0, reward => {
      const row = rewardRowOf(chapter)
      // The coins in the reply win; if they are absent or 0, the amount worked out here is shown.
      UI.OpenUI('ChapterTaskRewardPanel', row && { ...row, coin: reward?.resource?.coin || row.coin })
      // The panel may have been closed while the claim was under way.
      if (this.isLive()) this.onCloseClick()
    })
  }

  onCloseClick(): void {
    this.close()
  }

  override close(): void {
    // onCloseClick ends up here too, so the guide's tips are hidden on either path.
    EVENT.emit(EventId.HideGuideUITips)
    super.close()
  }
}
