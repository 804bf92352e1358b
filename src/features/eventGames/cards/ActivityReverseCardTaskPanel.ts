/*
 * Lists an activity's tasks and sells the item that flips cost in two sizes for gold. Opening the
 * panel keeps the activity id, which later redraws of the list need, then draws prices, remaining
 * purchases and tasks. A purchase runs from its button through the gold check and the confirmation
 * to the server, and the reply goes into the shared user data, from which the remaining count is
 * drawn.
 */
import { EventId, GameDefine } from '@/core/const'
import { SETTING } from '@/core/const/settings'
import { LOCAL } from '@/core/local'
import { setting } from '@/core/table'
import { DATA } from '@/data'
import { DialogContentComponent } from '@/display/component'
import type { Label } from '@/engine'
import { type ActivityTargetConfig, type RowLook, TargetRow } from '@/features/activities'
import { hearing } from '@/framework/events'
import { service } from '@/framework/service'
import { RequestId } from '@/net'
import { tip, UI } from '@/ui'
import { confirmGold, hasGold } from '@/ui/confirm/spendGold'
import { Asker } from '@/ui/controls'
import type { PropItem } from '@/ui/items'
import type { EntryList } from '@/ui/lists'
import { AMMUNITION } from './faces'

const { UNFINISHED, REWARDED } = GameDefine.ActivityTargetState

export class ActivityReverseCardTaskItem extends TargetRow {
  override onJumpToClick(): void {
    UI.CloseUI('ActivityReverseCardTaskPanel')
    super.onJumpToClick()
  }

  /**
   * Rebuilds the base look with only one of `go`, `mark` or `claim`, so a row never offers two of
   * them.
   */
  protected override lookOf(target: ActivityTargetConfig): RowLook {
    const { title, progress, reward, go } = super.lookOf(target)
    const shown = { title, reward, progress: LOCAL.getText('turn_card_desc006') + progress }
    if (target.state === UNFINISHED) return go ? { ...shown, go } : { ...shown, mark: '101118' }
    // Relies on the order of the states: REWARDED and anything above it counts as done, and what
    // is left after both tests can be claimed.
    return target.state >= REWARDED ? { ...shown, mark: '102316' } : { ...shown, claim: '101117' }
  }
}

/** Where the card flip's ammunition comes from: its tasks, and purchases with gold. */
export class ActivityReverseCardTaskPanel extends DialogContentComponent {
  static override readonly hears = hearing<ActivityReverseCardTaskPanel>({
    [EventId.ACTIVITY_ICON_UPDATE]: 'drawTasks',
  })

  ammunitionCell!: PropItem
  buyTimesLabel!: Label
  oneTimeDiamondNum!: Label
  tenTimesDiamondNum!: Label
  list!: EntryList

  private activityId = -1
  private readonly asker = new Asker(this)

  override onShow([activityId]: [activityId?: number | string]): void {
    // Without an id there are no tasks to look up, so nothing below may run.
    if (activityId === undefined) return void UI.CloseUI('ActivityReverseCardTaskPanel')
    this.activityId = Number(activityId)
    this.ammunitionCell.UpdateItem(AMMUNITION)
    this.oneTimeDiamondNum.text = String(setting(SETTING.cardShotPrice))
    this.tenTimesDiamondNum.text = String(setting(SETTING.cardTenShotsPrice))
    this.drawPurchases()
    this.drawTasks()
  }

  onBuyOneClick(): void {
    this.offer(1, () => setting(SETTING.cardShotPrice))
  }

  onBuyTenClick(): void {
    // The 2 is the kind of purchase that the server expects, not an amount.
    this.offer(2, () => setting(SETTING.cardTenShotsPrice))
  }

  /**
   * The price comes as a function: it is read here for the gold check, and the confirmation
   * receives the function itself, not a number read earlier.
   */
  private offer(buyType: number, price: () => number) {
    if (this.asker.holdsBackAll() || !hasGold(price())) return
    confirmGold(price, this, () => this.buyAmmunition(buyType), 'turn_card_desc010', 'turn_card_pannel005')
  }

  private buyAmmunition(buyType: number) {
    this.asker
      .send(RequestId.ACTIVITY_REVERSECARD_BUY, { buyType })
      .always(({ data }) => {
        // A reply without a count, or with 0, changes no data and shows no tip; the redraw below
        // tests the same field.
        if (!data?.item_count) return
        DATA.UserData.updateReverseCard(data)
        tip('102311')
      })
      .draw(({ data }) => data?.item_count && this.drawPurchases())
  }

  private drawPurchases() {
    const limit = setting(SETTING.cardShotPurchases)
    // The limit stands in only for a missing count. With a limit of 20, no count shows 20/20,
    // while a stored 0 stays 0/20.
    const { surplus_buy_times = limit } = DATA.UserData.ActivityReverseCardData
    this.buyTimesLabel.text = `${LOCAL.getText('turn_card_desc007')}${surplus_buy_times}/${limit}`
  }

  drawTasks(): void {
    const tasks = service('activity').getActivityByActivityId(this.activityId)?.atarget ?? []
    // Sorts a copy, because sorting works in place and the array belongs to the activity service.
    this.list.show(
      [...tasks].sort((a, b) => a.id - b.id),
      ActivityReverseCardTaskItem,
      (row, task) => row.UpdateItem(task, this.activityId),
    )
  }
}
