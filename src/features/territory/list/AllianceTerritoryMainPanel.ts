/*
 * Lists the alliance's fortresses as cards and draws them again when `AllianceTerritoryDataUpdate`
 * is emitted. The list gets just the ids, and each card looks up its own record.
 */
import { LOCAL } from '@/core/local'
import { DATA } from '@/data'
import { AllianceTerritoryBuildType } from '@/data/alliance'
import type { Toggle } from '@/engine'
import { hearing } from '@/framework/events'
import { BaseUI, tip } from '@/ui'
import { MessageInfoPanel } from '@/ui/information/MessageInfoPanel'
import type { EntryList } from '@/ui/lists'
import { AllianceFortressItem } from './AllianceFortressItem'

/** The alliance's buildings as cards. Of its three tabs only that of the fortresses is open. */
export class AllianceTerritoryMainPanel extends BaseUI {
  static override readonly hears = hearing<AllianceTerritoryMainPanel>({
    AllianceTerritoryDataUpdate: 'refreshView',
  })

  fortressToggle!: Toggle
  list!: EntryList

  /** Its buttons are silent. */
  override AddBtnSound(): void {}

  override onShow(para: []): void {
    super.onShow(para)
    this.refreshView()
  }

  refreshView(): void {
    const { territoryData } = DATA.UserData.Alliance
    const ids = territoryData.getTerritoryItemIdArrByType(AllianceTerritoryBuildType.Fortress)
    this.list.show(ids, AllianceFortressItem, (card, id) => card.setData(id))
  }

  /**
   * Besides the tip, this checks the fortress toggle again, so that the selected tab stays the one
   * whose list is shown.
   */
  doLock(): void {
    tip('100349')
    this.fortressToggle.isChecked = true
  }

  onInfoClick(): void {
    MessageInfoPanel.ShowView(LOCAL.getText('league_build_004'), LOCAL.getText('102643'))
  }
}
