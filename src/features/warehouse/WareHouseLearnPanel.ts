import type { WarehouseRecord } from '#/protocol/warehouse'
import { MvcMsgs } from '@/core/const'
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { DialogContentComponent } from '@/display/component'
import type { Button, Label } from '@/engine'
import { NET, RequestId } from '@/net'
import { UI } from '@/ui'
import type { ItemPrice } from '@/ui/items'

/** Sells one more slot of a warehouse for items. */
export class WareHouseLearnPanel extends DialogContentComponent {
  LabDesc!: Label
  price!: ItemPrice
  BtnResearch!: Button
  private lockBuildingData!: WarehouseRecord
  private isBuying = false

  override onShow([itemId, needed, record]: [itemId: number, needed: number, record: WarehouseRecord]): void {
    this.lockBuildingData = record
    const name = TABLE.getTableDataById('building', record.itemId)?.name ?? ''
    this.LabDesc.text = LOCAL.getText('defaultLattice006', LOCAL.getText(name))
    this.price.show(itemId, needed)
  }

  ShowData(): void {
    this.BtnResearch.interactable = this.price.isHeld && !this.isBuying
  }

  /** The warehouse must learn of its new slot also when this dialog has closed meanwhile. */
  OnLearnClick(): void {
    const record = this.lockBuildingData
    this.isBuying = true
    this.ShowData()
    NET.send(RequestId.ADD_WAREHOUSE_LATTICE, { buildId: record.warehouseId }, ({ data }) => {
      this.isBuying = false
      if (data) MvcMsgs.send(MvcMsgs.Names.MVC_WareHouseData, data)
      if (!this.isLive()) return
      this.ShowData()
      if (data && record === this.lockBuildingData) UI.CloseUI('WareHouseLearnPanel')
    })
  }
}
