/*
 * Lists the festival's tasks above their shared progress and handles the big reward's box. Tasks
 * come from the activity's targets, while the bar, the box and the glow come from its extra
 * record, which may be absent. A claim in a row calls back into `refresh`, so that the bar and box
 * follow the tasks.
 */
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import type { Label, Node, ProgressBar, Sprite } from '@/engine'
import { service } from '@/framework/service'
import { RequestId } from '@/net'
import { tip } from '@/ui'
import { Asker } from '@/ui/controls'
import { MessageInfoPanel } from '@/ui/information/MessageInfoPanel'
import type { EntryList } from '@/ui/lists'
import { type ActivityConfig, extraOf } from '../model/records'
import { ActivityView } from '../views/ActivityView'
import { showOverallProgress } from '../views/drawing'
import { SummerTaskRow } from './SummerTaskRow'

const TAKEN = 1

/** The festival's daily tasks, which fill a bar towards one big reward. */
export class ActivitySummerPrefab extends ActivityView {
  list!: EntryList
  progress!: ProgressBar
  progressLabel!: Label
  bigReward!: Sprite
  glowNode!: Node

  private readonly asker = new Asker(this)

  /**
   * A tap has three outcomes: a taken reward gives a tip, 3 of 5 progress shows what the box
   * holds, and 5 of 5 sends the claim.
   */
  getBigReward(): void {
    const extra = extraOf('ActivitySummerDailyPurchace', this.activity)
    if (!extra) return
    if (extra.status === TAKEN) return tip('grow_013')
    if (extra.progress < extra.maxProgress)
      return MessageInfoPanel.ShowViewRewardType(extra.rewardId, LOCAL.getText('102534'))
    this.asker.send(RequestId.SUMMER_ACT_AWARD, { aid: this.activityId }).always(({ data }) => {
      // The claim is handed to the service even if the view has gone; only the redraw needs a live
      // view.
      if (data) service('activity').takeClaim(data)
      if (data?.reward && this.isLive()) this.refresh()
    })
  }

  openDetail(): void {
    MessageInfoPanel.ShowView(LOCAL.getText('summer_activity013'), LOCAL.getText('festivalActivities'))
  }

  protected override draw(activity: ActivityConfig): void {
    const { id, atarget } = activity
    const extra = extraOf('ActivitySummerDailyPurchace', activity)
    const isTaken = extra?.status === TAKEN
    atarget.sort((a, b) => a.id - b.id)
    this.list.show(atarget, SummerTaskRow, (row, task) => {
      // Set before `UpdateItem`, replacing the row's empty default.
      row.claimed = () => this.refresh()
      row.UpdateItem(task, id)
    })
    showOverallProgress(this.progress, this.progressLabel, extra)
    GameTools.setSpriteFrame(`image/box/box_5_${isTaken ? 3 : 1}`, this.bigReward)
    // Without an extra record the box is drawn as untaken and doesn't glow.
    this.glowNode.active = !isTaken && !!extra && extra.progress >= extra.maxProgress
  }
}
