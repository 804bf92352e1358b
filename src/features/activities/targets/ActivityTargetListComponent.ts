/*
 * Lists an activity's targets by rising goal and, in a recharge activity, holds back those whose
 * show limit isn't reached. `open` sets the ranking buttons at each `init`, while `draw` rebuilds
 * the list at each refresh too.
 */
import { GameDefine } from '@/core/const'
import type { Node } from '@/engine'
import { service } from '@/framework/service'
import type { EntryList } from '@/ui/lists'
import type { ActivityConfig, ActivityTargetConfig } from '../model/records'
import { ActivityView } from '../views/ActivityView'
import { ActivityTargetListCellComponent, limitIn } from './ActivityTargetListCellComponent'

/** The `type` of activities that show no period. */
const TIMELESS = 5

/**
 * With "1|300" a target stays hidden at 250 and appears at 300. A setting without a second field
 * gives NaN, which fails the comparison and hides the target.
 */
const isRevealed = ({ task_show_limit, num }: ActivityTargetConfig) =>
  task_show_limit === '' || limitIn(task_show_limit) <= num

/** An activity's targets below its banner, smallest first. A ranked activity also leads to its ranking. */
export class ActivityTargetListComponent extends ActivityView {
  list!: EntryList
  rankButton!: Node
  detailButton!: Node

  openActivityRank(): void {
    service('activity').openActivityRank(this.activityId)
  }

  openDetail(): void {
    service('activity').openActivityDetail(this.activityId)
  }

  protected override periodOf(activity: ActivityConfig): string {
    return activity.type === TIMELESS ? '' : super.periodOf(activity)
  }

  protected override open({ showUiType }: ActivityConfig): void {
    const isRanked = showUiType === GameDefine.ActivityShowUIType.ActivityDailyRank
    this.rankButton.active = this.detailButton.active = isRanked
  }

  protected override draw({ id, atarget, recharge }: ActivityConfig): void {
    // Sorts in place, so the order of the activity's own `atarget` array changes as well.
    atarget.sort((a, b) => a.target - b.target)
    const shown = recharge > 0 ? atarget.filter(isRevealed) : atarget
    this.list.show(shown, ActivityTargetListCellComponent, (row, target) => row.UpdateItem(target, id))
  }
}
