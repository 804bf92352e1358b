/*
 * Shows a returning player's tasks one page at a time. The toggles set the page and ask for a
 * refresh, and draw filters the activity's targets by that page and sorts them by id.
 */
import { LOCAL } from '@/core/local'
import type { Node } from '@/engine'
import { MessageInfoPanel } from '@/ui/information/MessageInfoPanel'
import type { EntryList } from '@/ui/lists'
import type { ActivityConfig } from '../model/records'
import { ActivityView } from '../views/ActivityView'
import { periodText, showClaimable } from '../views/drawing'
import { ActivityTaskItem } from './ActivityTaskItem'

/** The tasks of a returning player, on four pages. */
export class ActivityRecallTask extends ActivityView {
  list!: EntryList
  /** One for each page. */
  redPoints!: Node[]

  protected override readonly followsAll = true
  private page = 1

  /**
   * The page comes as text from the toggle. It is set before the refresh so that the new page is
   * drawn, and the list then starts at its top.
   */
  OnToggleClick(_: unknown, page: string): void {
    this.page = Number(page)
    this.refresh()
    this.list.scrollTo(0)
  }

  onInfoClick(): void {
    MessageInfoPanel.ShowView(LOCAL.getText('recall_detail_info'), LOCAL.getText('100127'))
  }

  protected override periodOf(activity: ActivityConfig): string {
    return periodText(activity, '112118', '  ')
  }

  protected override draw({ id, atarget }: ActivityConfig): void {
    // Takes the page as an argument because the red points need the targets of the other pages
    // too. The filter makes a new array, so sorting it leaves the activity's own order alone.
    const onPage = (page: number) => atarget.filter(target => target.page === page)
    const tasks = onPage(this.page).sort((a, b) => a.id - b.id)
    this.list.show(tasks, ActivityTaskItem, (row, task) => row.UpdateItem(task, id))
    showClaimable(this.redPoints, onPage)
  }
}
