/*
 * Previews a merge of all units in a warehouse and requests it. `onShow` computes the forecast
 * once and fills both lists from it; `Merge` sends just the building's Id, so the forecast is for
 * display and for the level announced afterwards.
 */
import type { BuildingData } from '@/data/home'
import { DialogContentComponent } from '@/display/component'
import { announceNewLevel } from '@/features/home'
import { ComponentBase } from '@/framework/component'
import { RequestId } from '@/net'
import { UI } from '@/ui'
import { Asker } from '@/ui/controls'
import type { PropItem } from '@/ui/items'
import type { EntryList } from '@/ui/lists'
import { mergeForecast } from './stock'

export class WareHouseMergePanelCell extends ComponentBase {
  armyicon!: PropItem

  InitData(armyId: number): void {
    this.armyicon.UpdateArmyItem(armyId)
    this.armyicon.SetClick(false)
  }
}

/** Shows what merging a whole warehouse will use up and make, as things stood when it opened. */
export class WareHouseMergePanel extends DialogContentComponent {
  usedList!: EntryList
  madeList!: EntryList
  private buildingData!: BuildingData
  private maxArmyID = 0
  private readonly asker = new Asker(this)

  override onShow([building]: [building: BuildingData]): void {
    this.buildingData = building
    // Three mergeable units of row 5 become one of row 6 and one of row 5: used is 5, 5 and made
    // is 6.
    const { used, made } = mergeForecast(building)
    // The highest comes first; 0 when nothing is made.
    this.maxArmyID = made[0] ?? 0
    this.usedList.show(used, WareHouseMergePanelCell, (cell, id) => cell.InitData(id))
    this.madeList.show(made, WareHouseMergePanelCell, (cell, id) => cell.InitData(id))
  }

  Merge(): void {
    // Kept locally, since another `onShow` could change the field before the answer.
    const best = this.maxArmyID
    this.asker
      .send(RequestId.ARMY_WAREHOUSE_BATCH_MERGE, { buildId: this.buildingData.Id })
      .always(({ ok }) => ok && announceNewLevel('army', best))
      .draw(({ ok }) => ok && UI.CloseUI('WareHouseMergePanel'))
  }
}
