/*
 * Lists an activity's exchange trades and counts down to its end. Opening the panel fills the list
 * and stores the end time, which the repeated update then compares with the server's clock.
 */
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import type { Label } from '@/engine'
import { ActivityExchangeCellComponent } from '@/features/activities'
import { service } from '@/framework/service'
import { BaseUI } from '@/ui'
import type { EntryList } from '@/ui/lists'

/** The shop for the crates' tokens. Its rows redraw themselves after an exchange. */
export class AirDropExchangePanel extends BaseUI {
  list!: EntryList
  LabRefreshTime!: Label

  /** 0 for an activity that isn't known. */
  private ActivityEndTime = 0

  override onShow(para: [activityId: number]): void {
    super.onShow(para)
    const id = Math.trunc(Number(para[0]))
    const activities = service('activity')
    const trades = activities.getExchangeActivityShowArr(id)
    this.list.show(trades, ActivityExchangeCellComponent, (row, trade) => row.init(id, trade))
    this.ActivityEndTime = activities.getActivityByActivityId(id)?.endtime ?? 0
    // Called by hand so that the label fits this activity at once, without waiting for the next
    // update.
    this.cpnUpdate1000MS()
  }

  override cpnUpdate1000MS(): void {
    const left = this.ActivityEndTime - DATA.ServerTime
    // An end of 0 makes `left` negative, so an unknown activity shows no countdown.
    this.LabRefreshTime.node.active = left > 0
    this.LabRefreshTime.text = LOCAL.getText('deploy_030') + GameTools.getSimpleTimeShow(left, true)
  }
}
