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

  /** Target ids. The order is set when the tab is selected, so a claimed row stays in its place. */
  private order: number[] = []

  OnShareClick(): void {
    shareAt(GameDefine.LumSharePoint.SP_ActivityFriendInviteShare)
  }

  onFriendDetailClick(): void {
    UI.OpenUI('FriendInviteDetail', this.activityId)
  }

  protected override periodOf(activity: ActivityConfig): string {
    return activity.type === ENDLESS ? '' : super.periodOf(activity)
  }

  protected override open({ atarget }: ActivityConfig): void {
    const waiting = atarget.filter(({ state }) => state === UNFINISHED || state === FINISHED)
    this.order = [...waiting, ...atarget.filter(({ state }) => state === REWARDED)].map(({ id }) => id)
  }

  protected override draw({ id, atarget }: ActivityConfig): void {
    const places = this.order.map(tid => atarget.findIndex(one => one.id === tid)).filter(place => place >= 0)
    this.list.show(places, ActivityFriendInviteItem, (row, place) => {
      row.lastTartetNum = atarget[place - 1]?.target ?? 0
      row.UpdateItem(atarget[place]!, id)
    })
  }
}
