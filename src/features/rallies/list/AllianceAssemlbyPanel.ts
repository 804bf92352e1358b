import type { Id } from '#/protocol/core'
import type { Rally } from '#/protocol/rallies'
import { DATA } from '@/data'
import { sameId } from '@/data/store'
import { hearing } from '@/framework/events'
import { BaseUI, UI } from '@/ui'
import type { EntryList } from '@/ui/lists'
import { byUrgency } from '../rules'
import { AllianceAssemlbyItem } from './AllianceAssemlbyItem'

/** The rallies of the player's alliance, and those against it. */
export class AllianceAssemlbyPanel extends BaseUI {
  static override readonly hears = hearing<AllianceAssemlbyPanel>({
    AssemblyCreate: 'UpdateView',
    AssemblysUpdate: 'UpdateView',
    AssemblyUpdate: 'UpdateByServer',
    AssemblyDel: 'DelByServer',
  })

  list!: EntryList

  /** In the order of the last full refresh, so that a changed row doesn't move from under the finger. */
  private rows: Rally[] = []

  override onShow(para: []): void {
    super.onShow(para)
    this.UpdateView()
  }

  UpdateView(): void {
    this.show(DATA.UserData.AllianceAssemlbyDatas.toSorted(byUrgency))
  }

  UpdateByServer(rally: Rally): void {
    this.show(this.rows.map(row => (sameId(row.teamId, rally.teamId) ? rally : row)))
  }

  DelByServer(teamId: Id): void {
    this.show(this.rows.filter(row => !sameId(row.teamId, teamId)))
  }

  ShowBattleReport(): void {
    UI.OpenUI('AssemblyBattleRecordPanel')
  }

  private show(rows: Rally[]) {
    this.rows = rows
    this.list.show(rows, AllianceAssemlbyItem, (row, rally) => row.UpdateItem(rally))
  }
}
