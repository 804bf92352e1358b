import { EventId } from '@/core/const'
import { DATA } from '@/data'
import { AllianceAssemlbyController } from '@/data/alliance'
import { ComponentBase } from '@/framework/component'
import { hearing } from '@/framework/events'
import { BaseUI, UI } from '@/ui'
import { TroopRow } from '@/ui/items/TroopRow'
import type { EntryList } from '@/ui/lists'
import { AllianceAssistanceItem } from './AllianceAssistanceItem'

/** The allies' troops in the player's city: a tab of the city's defence. */
export class AllianceAssistancesPanel extends ComponentBase {
  static override readonly hears = hearing<AllianceAssistancesPanel>({
    [EventId.AssistanceUpdate]: 'UpdateView',
  })

  list!: EntryList

  /** The unfolded row, or -1. */
  private selIndexNum = -1

  override cpnEnable(): void {
    AllianceAssemlbyController.GetAssistanceDatas()
    this.UpdateView()
  }

  UpdateView(): void {
    this.list.show(
      DATA.UserData.AllianceAssistanceDatas,
      AllianceAssistanceItem,
      (row, troops, i) => row.UpdateItem(troops, i === this.selIndexNum, () => this.toggle(i)),
      ({ armyList }, i) => (i === this.selIndexNum ? TroopRow.gridHeight(armyList.length) : 0),
    )
  }

  /** The list stays where it is, even if the units lie below its edge. */
  private toggle(index: number) {
    this.selIndexNum = index === this.selIndexNum ? -1 : index
    this.UpdateView()
  }

  OpenRecord(): void {
    UI.OpenUI('AllianceAssistanceRecordPanel')
  }
}

/** The same list in a dialog of its own. */
export class ReinforcementsDialog extends BaseUI {
  override onShow(para: []): void {
    super.onShow(para)
  }
}
