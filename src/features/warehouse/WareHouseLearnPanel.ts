import type { WarehouseRecord } from '#/protocol/warehouse'
import { MvcMsgs } from '@/core/const'
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { DialogContentComponent } from '@/display/component'
import type { Button, Label } from '@/engine'
import { RequestId } from '@/net'
import { UI } from '@/ui'
import { Asker } from '@/ui/controls'
import type { ItemPrice } from '@/ui/items'
import { slotPrice } from './stock'

/** Sells one more slot of a warehouse for items. */
export class WareHouseLearnPanel extends DialogContentComponent {
  LabDesc!: Label
  price!: ItemPrice
  BtnResearch!: Button
  private lockBuildingData!: WarehouseRecord
  private readonly asker = new Asker(this, () => this.lockBuildingData)

  override onShow([itemId, needed, record]: [itemId: number, needed: number, record: WarehouseRecord]): void {
    this.lockBuildingData = record
    const name = TABLE.getTableDataById('building', record.itemId)?.name ?? ''
    this.LabDesc.text = LOCAL.getText('defaultLattice006', LOCAL.getText(name))
    this.price.show(itemId, needed)
  }

  /** The slot may have been bought on another device meanwhile, and the next one is dearer. */
  override renew(): void {
    this.asker
      .fetch(RequestId.GET_WAREHOUSE_INFO, { buildId: this.lockBuildingData.warehouseId })
      .draw(({ data }) => data && this.offerNext(data))
  }

  /** The slot that was bought before the panel was opened anew. */
  onFMessage_MVC_WareHouseData({ data }: MvcMsgs.Message<'MVC_WareHouseData'>): boolean {
    if (data.warehouseId === this.lockBuildingData.warehouseId) this.offerNext(data)
    return true
  }

  private offerNext(record: WarehouseRecord) {
    const price = slotPrice(record)
    if (price) this.onShow([price.itemId, price.count, record])
  }

  ShowData(): void {
    this.BtnResearch.node.active = this.price.isHeld
    this.BtnResearch.interactable = !this.asker.isWaiting
  }

  OnLearnClick(): void {
    this.asker
      .send(RequestId.ADD_WAREHOUSE_LATTICE, { buildId: this.lockBuildingData.warehouseId })
      // First: the panel hears the message, too, and would go on to the next slot.
      .draw(({ data }) => data && UI.CloseUI('WareHouseLearnPanel'))
      .always(({ data }) => {
        if (data) MvcMsgs.send(MvcMsgs.Names.MVC_WareHouseData, data)
        if (this.isLive()) this.ShowData()
      })
    this.ShowData()
  }
}
