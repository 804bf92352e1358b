import { DATA } from '@/data'
import { AllianceAssemlbyController } from '@/data/alliance'
import { hearing } from '@/framework/events'
import { BaseUI } from '@/ui'
import type { EntryList } from '@/ui/lists'
import { isAllied } from '@/ui/worldMap/rules'
import { AssemblyBattleRecordItem } from './AssemblyBattleRecordItem'

/** The rally battles of the player's alliance, newest first. */
export class AssemblyBattleRecordPanel extends BaseUI {
  static override readonly hears = hearing<AssemblyBattleRecordPanel>({
    AssemblyBattleRecordUpdate: 'UpdateView',
  })

  list!: EntryList

  override onShow(para: []): void {
    super.onShow(para)
    AllianceAssemlbyController.GetAssemblyBattleRecordDatas()
    this.UpdateView()
  }

  UpdateView(): void {
    const { AllianceBattleRecordDatas: stored } = DATA.UserData
    // Until the answer comes, the store may hold the battles of an alliance that the player has left.
    const battles = stored
      .filter(({ sourceAid, targetAid }) => [sourceAid, targetAid].some(isAllied))
      .sort((a, b) => b.time - a.time)
    this.list.show(battles, AssemblyBattleRecordItem, (row, battle) => row.UpdateItem(battle))
  }
}
