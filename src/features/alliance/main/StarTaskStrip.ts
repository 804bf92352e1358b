/*
 * Shows the alliance's current star task with its progress, stars and countdown, and lets the
 * player collect the reward or go where the task is done. The task data lives in the player's
 * alliance; `getAllianceStarTaskData` draws what is stored there, fetches it anew and draws again.
 * With the feature off or no task at hand, the strip hides and the notice is shown in its place.
 */
import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import type { Label, Node } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { findService } from '@/framework/service'
import { NET, RequestId } from '@/net'
import { UI } from '@/ui'
import { Asker, type Tally } from '@/ui/controls'
import { MessageInfoPanel } from '@/ui/information/MessageInfoPanel'
import { searchRallyBoss } from '@/ui/worldMap/searchRallyBoss'
import type { NoticeBoard } from './NoticeBoard'

export const STARS = 5
/** The `guide_id` of a task that leads to a rally boss. */
const RALLY_BOSS = 1000

const tasks = () => DATA.UserData.Alliance.AllianceStarTaskData

/** The alliance's current star task. While there is one, it takes the place of the notice. */
export class StarTaskStrip extends ComponentBase {
  AllianceStarTaskNode!: Node
  LabStar!: Label
  LabName!: Label
  StarNode!: Tally
  AllianceDismissNode!: Node
  AllianceDismissTime!: Label
  btnReward!: Node
  btnJumpTo!: Node
  notice!: NoticeBoard

  private readonly asker = new Asker(this)

  getAllianceStarTaskData(): void {
    this.UpdateAllianceStarTask()
    if (!isOn()) return
    // Held from before the request, so the answer is stored in the alliance that was asked about.
    // It is stored even if the strip is gone by then; only the drawing needs a live one.
    const { Alliance } = DATA.UserData
    NET.send(RequestId.Get_Alliance_Star_Task, {}, ({ data }) => {
      Alliance.UpdateAllianceTaskData(data)
      if (this.isLive()) this.UpdateAllianceStarTask()
    })
  }

  private UpdateAllianceStarTask() {
    const { Star = 0, Reward, currentTask: task } = tasks()
    const row = isOn() && task?.Data
    this.AllianceStarTaskNode.active = Boolean(row)
    this.notice.node.active = !row
    if (!row) return
    // Folds the hidden notice, which also brings the grid back to 0. Otherwise an unfolded notice
    // would leave the grid pushed down with nothing above it to fill the gap.
    this.notice.onHideNoticeEdit()
    const [done, needed] = [task.Val, row.condition_num].map(count => GameTools.GetLargeNumberShow(count))
    // Names the star being worked on: with 2 stars it is 3, and with all 5 it stays 5.
    this.LabStar.text = LOCAL.getText('alliance_star_task_desc002', Math.min(Star + 1, STARS))
    this.LabName.text = `${LOCAL.getText(row.mission_name)}（${done}/${needed}）`
    // A 1 means a reward to collect, a 0 that the way to the task may be offered. With `Reward`
    // missing, neither button shows.
    this.btnReward.active = Reward === 1
    this.btnJumpTo.active = Reward === 0 && row.guide_id > 0
    this.StarNode.lit = Star
    // Draws the countdown at once instead of at the next tick.
    this.cpnUpdate1000MS()
  }

  override cpnUpdate1000MS(): void {
    // A missing `Dismiss` counts as 0, which lies before the server's time, so the countdown
    // hides.
    const left = (tasks().Dismiss ?? 0) - DATA.ServerTime
    this.AllianceDismissNode.active = left > 0
    if (left > 0) this.AllianceDismissTime.text = GameTools.getSimpleTimeShow(left, true)
  }

  OnAllianceStarTaskInfoClick(): void {
    MessageInfoPanel.ShowView(
      LOCAL.getText('alliance_star_task_desc003'),
      LOCAL.getText('alliance_star_task_title001'),
    )
  }

  onAllianceStarTaskRewardClick(): void {
    this.asker
      .send(RequestId.Get_Alliance_Star_Task_Reward, {})
      .always(({ data }) => {
        if (!data) return
        // Set here without a new fetch, so that the redraw below takes the reward button away.
        tasks().Reward = 0
        UI.OpenUI('CommonRewardPanel', { serverReward: data.reward })
      })
      .draw(() => this.UpdateAllianceStarTask())
  }

  onAllianceStarTaskJumpToClick(): void {
    const guide = tasks().currentTask?.Data?.guide_id
    // A guide of 1000 starts the boss search and other guides go to the guide service. A 0 or a
    // missing task does nothing.
    if (guide === RALLY_BOSS) this.goToRallyBoss()
    else if (guide) findService('taskGuide')?.StartSpecialGuide(guide)
  }

  private goToRallyBoss() {
    this.asker.through(settled => searchRallyBoss(this, settled))
  }
}

const isOn = () => DATA.UserData.FunctionOn(GameDefine.FunctionKey.Alliance_Star_Task)
