/*
 * Shows one page of tasks at a time, chosen by a day and a type that both count from 1, while the
 * arrays of toggles count from 0. A click goes through `turnTo`, which stores both pages and
 * refreshes the view; `draw` then derives locks, captions, red points and the list from the
 * activity and these two numbers. The chest above the list is drawn by its own component from the
 * same activity.
 */
import { LOCAL } from '@/core/local'
import { Label, type Node, type Toggle } from '@/engine'
import { tip } from '@/ui'
import { MessageInfoPanel } from '@/ui/information/MessageInfoPanel'
import type { EntryList } from '@/ui/lists'
import { daysUntilPage } from '../model/kingDays'
import type { ActivityConfig } from '../model/records'
import { ActivityView } from '../views/ActivityView'
import { periodText, showClaimable } from '../views/drawing'
import { ActivityKingTaskItem } from './ActivityKingTaskItem'
import type { KingChest } from './KingChest'

/** The king's tasks: five day pages that open one after the other, each with three kinds of tasks. */
export class ActivityKingTask extends ActivityView {
  list!: EntryList
  chest!: KingChest
  DayToggles!: Toggle[]
  dayLocks!: Node[]
  dayRedPoints!: Node[]
  TypeToggles!: Toggle[]
  typeRedPoints!: Node[]

  protected override readonly followsAll = true
  private dayPage = 1
  private typePage = 1

  onDayToggleClick(_: unknown, data: string): void {
    const page = Number(data)
    // The page that shows already needs no redraw, and without an activity there is no begin time
    // to count from.
    if (page === this.dayPage || !this.activity) return
    const wait = daysUntilPage(this.activity.begintime, page)
    // 0 means that the page is open. A click on a page with 2 days to wait turns nothing and shows
    // the tip with "2".
    if (wait === 0) return this.turnTo(page, 1)
    tip('new_king_toast_001', String(wait))
    // The click has checked the locked day's toggle, so the check goes back to the day that still
    // shows: with `dayPage` 3 that is index 2.
    this.DayToggles[this.dayPage - 1]!.isChecked = true
  }

  onTypeToggleClick(_: unknown, data: string): void {
    // Another type keeps the day, whereas another day starts again at type 1.
    if (Number(data) !== this.typePage) this.turnTo(this.dayPage, Number(data))
  }

  onInfoClick(): void {
    MessageInfoPanel.ShowView(LOCAL.getText('new_king_detail_info'), LOCAL.getText('100127'))
  }

  protected override periodOf(activity: ActivityConfig): string {
    return periodText(activity, '112118', '\n')
  }

  protected override open(): void {
    this.banner?.showTexts('activitybannerDes_32', 'activityDes_32')
  }

  protected override draw(activity: ActivityConfig): void {
    const { id, begintime, atarget } = activity
    const isOpen = (day: number) => daysUntilPage(begintime, day) === 0
    // A locked day counts as having no tasks, so its claimable tasks can't light a red point
    // before it opens.
    const tasksOfDay = (day: number) =>
      isOpen(day) ? atarget.filter(({ show_day }) => show_day === day) : []
    // Bound to the day that shows, so the red points of the types change with the day.
    const tasksOfType = (type: number) => tasksOfDay(this.dayPage).filter(({ page }) => page === type)

    this.chest.show(activity)
    for (const [i, toggle] of this.DayToggles.entries()) {
      caption(toggle, LOCAL.getText('new_king_page_day', String(i + 1)))
      this.dayLocks[i]!.active = !isOpen(i + 1)
    }
    // The words depend on the day too: the third type on day 2 takes `new_king_page_2_3`.
    for (const [i, toggle] of this.TypeToggles.entries())
      caption(toggle, LOCAL.getText(`new_king_page_${this.dayPage}_${i + 1}`))
    // Turning to another day sets the type to 1 in code, without a click, so the toggle has to
    // follow.
    this.TypeToggles[this.typePage - 1]!.isChecked = true
    showClaimable(this.dayRedPoints, tasksOfDay)
    showClaimable(this.typeRedPoints, tasksOfType)
    this.list.show(tasksOfType(this.typePage), ActivityKingTaskItem, (row, task) => row.UpdateItem(task, id))
  }

  private turnTo(dayPage: number, typePage: number) {
    this.dayPage = dayPage
    this.typePage = typePage
    this.refresh()
    // Belongs to turning a page; `draw` itself asks for no scrolling when the same page is
    // refreshed.
    this.list.scrollTo(0)
  }
}

/** A toggle has its words twice, for both of its looks; the label after them is its red point's. */
function caption(toggle: Toggle, text: string) {
  for (const label of toggle.node.getComponentsInChildren(Label).slice(0, 2)) label.text = text
}
