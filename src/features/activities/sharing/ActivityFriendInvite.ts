import { GameDefine } from '@/core/const'
import { UI } from '@/ui'
import type { EntryList } from '@/ui/lists'
import type { ActivityConfig } from '../model/records'
import { ActivityView } from '../views/ActivityView'
import { ActivityFriendInviteItem } from './ActivityFriendInviteItem'
import { shareAt } from './shareAt'

const { UNFINISHED, FINISHED, REWARDED } = GameDefine.ActivityTargetState
/** The `type` of an activity that shows no period. */
const ENDLESS = 5

/** Milestones of friends whom the player has brought into the game. */
export class ActivityFriendInvite extends ActivityView {
  list!: EntryList

  OnShareClick(): void {
    shareAt(GameDefine.LumSharePoint.SP_ActivityFriendInviteShare)
  }

  onFriendDetailClick(): void {
    UI.OpenUI('FriendInviteDetail', this.activityId)
  }

  protected override periodOf(activity: ActivityConfig): string {
    return activity.type === ENDLESS ? '' : super.periodOf(activity)
  }

  /** A claimed row stays in its place until the tab is selected again. */
  protected override draw({ id, atarget }: ActivityConfig): void {
    const waiting = atarget.filter(({ state }) => state === UNFINISHED || state === FINISHED)
    const milestones = [...waiting, ...atarget.filter(({ state }) => state === REWARDED)]
    this.list.show(milestones, ActivityFriendInviteItem, (row, milestone) => {
      row.lastTartetNum = atarget[atarget.indexOf(milestone) - 1]?.target ?? 0
      row.UpdateItem(milestone, id)
    })
  }
}
