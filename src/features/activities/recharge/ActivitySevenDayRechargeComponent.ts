/*
 * Runs the seven-day recharge tab, where a row of chests selects the day whose reward and button
 * are shown below. open picks the starting day, draw fills the cells, and showDay paints
 * everything that depends on the selection. The selected target is looked up in the activity each
 * time, so it follows new data without being stored.
 */
import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { actsOn, type Button, type Label, type Node, type Prefab } from '@/engine'
import type { FMessage } from '@/framework/messages'
import { service } from '@/framework/service'
import { Asker } from '@/ui/controls'
import type { ActivityConfig } from '../model/records'
import { ActivityView } from '../views/ActivityView'
import { datesOf, showRewards, TO_THE_DAY } from '../views/drawing'
import type { ActivitySevenDayRechargeToggleCellComponent } from './ActivitySevenDayRechargeToggleCellComponent'

const { UNFINISHED, FINISHED, REWARDED } = GameDefine.ActivityTargetState

/** Seven days with a recharge target and a chest each; the selected day shows its reward and its button. */
export class ActivitySevenDayRechargeComponent extends ActivityView {
  cells!: ActivitySevenDayRechargeToggleCellComponent[]
  layoutNode!: Node
  itemPrefab!: Prefab
  getRewardBtn!: Button
  btnLabel!: Label

  /**
   * Counts from 1 and is matched with a target's own day, while the cells are reached by day - 1.
   */
  private day = 1
  private readonly asker = new Asker(this)

  onDayClick(_: unknown, day: string): void {
    this.day = Number(day)
    this.showDay()
  }

  /** The chests of the other days wait until the tab is selected again. */
  onFMessage_MVC_ACTIVITY_STATE_UPDATE({ data }: FMessage<'MVC_ACTIVITY_STATE_UPDATE'>): boolean {
    const { activity, target } = this
    if (!activity || !target || Number(data?.aid) !== activity.id || Number(data?.tid) !== target.id)
      return true
    // The cell is filled before showDay, because selecting it reads the tip text that init writes.
    this.cells[this.day - 1]?.init(target, activity.today)
    this.showDay()
    return true
  }

  getRewardBtnClick(): void {
    const { target } = this
    if (!target) return
    // Before the goal is reached the same button leads to the payment view; once it is reached, it
    // claims.
    if (target.state !== FINISHED) return service('exchange').openBasePayView()
    this.asker.through(
      settled => service('activity').getActivityReward(this.activityId, target.id, undefined, settled),
      [this.activityId, target.id],
    )
  }

  protected override periodOf(activity: ActivityConfig): string {
    const dates = datesOf(activity, TO_THE_DAY)
    return dates.length > 0 ? LOCAL.getText('101103', ...dates) : ''
  }

  /** Each new list turns to the day that calls for the player. Only a change of a target keeps the day he has chosen. */
  protected override open({ atarget }: ActivityConfig): void {
    this.banner?.showTexts('seven_day_001', 'seven_day_002')
    const days = atarget.slice(0, this.cells.length)
    // The latest claimable day wins, then the earliest unfinished one, then day 1. With day 1
    // rewarded, days 2 and 4 finished and day 5 unfinished, the tab opens on day 4.
    const first =
      days.findLast(({ state }) => state === FINISHED) ?? days.find(({ state }) => state === UNFINISHED)
    this.day = first?.day ?? 1
  }

  protected override draw({ atarget, today }: ActivityConfig): void {
    for (const [i, cell] of this.cells.entries()) {
      // Cells beyond the number of targets are hidden.
      cell.node.active = i < atarget.length
      if (atarget[i]) cell.init(atarget[i], today)
    }
    this.showDay()
  }

  private get target() {
    return this.activity?.atarget.find(({ day }) => day === this.day)
  }

  private showDay() {
    const { target } = this
    actsOn(this, this.day)
    for (const [i, cell] of this.cells.entries()) cell.setSel(i + 1 === this.day)
    showRewards(this.layoutNode, this.itemPrefab, target?.rewardXml ?? {})
    if (!target) return
    // A day in the future is locked: its caption overrides the one for the state and the button
    // stays disabled.
    const isLocked = (this.activity?.today ?? 0) < this.day
    const caption = target.state === FINISHED ? '101105' : target.state === REWARDED ? '101106' : '101107'
    this.btnLabel.text = LOCAL.getText(isLocked ? '101104' : caption)
    this.getRewardBtn.interactable = !isLocked && target.state !== REWARDED
  }
}
