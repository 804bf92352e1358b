import type { Toggle } from '@/engine'
import { ComponentBase } from '@/framework/component'
import type { RankingList } from '@/ui/ranking'
import { openMemberRanking } from './memberRanking'

/** Ranks an alliance's members by contribution or by boss damage, over a day, a week or all time. */
export class PeriodRanking extends ComponentBase {
  ranking!: RankingList
  /** Day, week and total. */
  periods!: Toggle[]
  /** The request's `type` for the day; the other periods follow it. */
  dayType = 1

  private allianceId = 0

  showView(allianceId: number): void {
    this.allianceId = allianceId
    this.periods[0]!.isChecked = true
    this.requestData()
  }

  requestData(): void {
    const type = this.dayType + this.periods.findIndex(toggle => toggle.isChecked)
    openMemberRanking(this.ranking, { allianceId: this.allianceId, type })
  }

  onFMessage_AllianceMsgRefreshMemberView(): boolean {
    this.requestData()
    return true
  }
}
