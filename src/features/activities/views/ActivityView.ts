import { EventId } from '@/core/const'
import { ComponentBase } from '@/framework/component'
import { EVENT } from '@/framework/events'
import { service } from '@/framework/service'
import { UI } from '@/ui'
import type { ActivityConfig } from '../model/records'
import type { ActivityBanner } from './ActivityBanner'
import { periodText } from './drawing'

/** A view sends the player elsewhere: the panels from which the hub was opened would hide the place too. */
export function leaveHub(): void {
  UI.CloseAllUI()
}

/**
 * The base of the hub's views, on the root of their prefabs. The hub calls `init` each time the tab is selected and
 * after each new list. A view without this base gets no call; its node is named by the activity's id.
 */
export class ActivityView extends ComponentBase {
  banner: ActivityBanner | null = null
  protected activityId = -1
  /** Whether the view draws itself again on each change of any activity. Others hear only what concerns them. */
  protected readonly followsAll: boolean = false

  /** Null once the server no longer lists the activity. */
  protected get activity(): ActivityConfig | null {
    return service('activity').getActivityByActivityId(this.activityId)
  }

  override cpnEnable(): void {
    if (this.followsAll) EVENT.on(EventId.ACTIVITY_ICON_UPDATE, this.refresh, this)
  }

  override cpnDisable(): void {
    EVENT.off(EventId.ACTIVITY_ICON_UPDATE, this.refresh, this)
  }

  init(activityId: number): void {
    this.activityId = activityId
    const { activity } = this
    if (!activity) return
    this.banner?.show(activity, this.periodOf(activity))
    this.open(activity)
    this.draw(activity)
  }

  refresh(): void {
    const { activity } = this
    if (activity) this.draw(activity)
  }

  /** The line at the banner's foot. */
  protected periodOf(activity: ActivityConfig): string {
    return periodText(activity)
  }

  /** Runs at each `init`, before `draw`: for requests and for what stays the same while the tab shows. */
  protected open(_activity: ActivityConfig): void {}

  /** Runs at each `init` and `refresh`. */
  protected draw(_activity: ActivityConfig): void {}
}
