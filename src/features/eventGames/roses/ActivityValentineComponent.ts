/*
 * Shows the top receivers and the player's stock of roses, and opens the popups for giving,
 * buying, rankings and prizes. Opening clears the list and requests the ranking, whose answer
 * arrives as a message that fills the rows. A successful gift requests it again, while a purchase
 * only redraws the stock. The end time goes into the shared `roseEvent`, by which the give popup
 * refuses late gifts.
 */
import type { RoseRank } from '#/protocol/eventGames'
import type { MvcMsgs } from '@/core/const'
import { DATA } from '@/data'
import type { Label } from '@/engine'
import { type ActivityConfig, ActivityView } from '@/features/activities'
import { service } from '@/framework/service'
import { UI } from '@/ui'
import type { RankRow } from '@/ui/ranking'
import { getCellData, ROSE } from './rankRows'

/** When the rose event ends; it outlives the event's entry in the list. */
export const roseEvent = { ActivityEndTime: 0 }

/** The rose event's page: who has received most, the player's roses, and the ways to give them. */
export class ActivityValentineComponent extends ActivityView {
  rows: RankRow[] = []
  itemNumLabel!: Label

  protected override open({ endtime }: ActivityConfig): void {
    roseEvent.ActivityEndTime = endtime
    // Hides the rows until the new ranking has come.
    this.setBottom([])
    this.refreshRanks()
  }

  openActivityRank(): void {
    UI.OpenUI('ActivityValentineRankPanel', this.activityId)
  }

  openFriendsPanel(): void {
    UI.OpenUI('FriendsPanel', { fromKey: 'valentine' })
  }

  addItem(): void {
    service('shop').showByItemIdAndCounts(ROSE, 1)
  }

  openDetail(): void {
    UI.OpenUI('ActivityValentineRankRewardPanel')
  }

  onFMessage_GOLD_BUY_ITEM_SUC(): boolean {
    this.drawRoses()
    return true
  }

  onFMessage_MVC_ACTIVITY_VALENTINE_GIVE_SUC(): boolean {
    this.refreshRanks()
    return true
  }

  onFMessage_MVC_ACTIVITY_VALENTINE_MINI_RANK({
    data,
  }: MvcMsgs.Message<'MVC_ACTIVITY_VALENTINE_MINI_RANK'>): boolean {
    this.setBottom(data)
    return true
  }

  private refreshRanks() {
    this.drawRoses()
    service('activity').getActivityValentineRankData(this.activityId)
  }

  private drawRoses() {
    this.itemNumLabel.text = String(DATA.UserData.getItemAmount(ROSE))
  }

  private setBottom(list: RoseRank[]) {
    // The rows set the limit: with three rows, two entries hide the third row, and a fourth entry
    // isn't shown.
    for (const [i, row] of this.rows.entries()) {
      row.node.active = i < list.length
      if (list[i]) row.show(getCellData(i + 1, list[i]))
    }
  }
}
