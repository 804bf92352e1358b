/*
 * Shows the slots of a warehouse by joining two sources: the server's record, which tells how many
 * slots are open, and the player's army data, which tells what is in them. `onShow` asks for the
 * record, `UpdateView` accepts or drops it, and `Refresh` redraws from whatever was accepted last.
 * Records also arrive by message, and army changes lead straight to `Refresh`. Slot cells are
 * created on demand and reused afterwards.
 */
import type { WarehouseRecord } from '#/protocol/warehouse'
import type { MvcMsgs } from '@/core/const'
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import type { BuildingData } from '@/data/home'
import { DialogContentComponent } from '@/display/component'
import { instantiate, type Node, type Prefab, type ScrollView } from '@/engine'
import { hearing } from '@/framework/events'
import { NET, RequestId } from '@/net'
import { tip, UI } from '@/ui'
import { Asker } from '@/ui/controls'
import type { PropItem } from '@/ui/items'
import { mergeForecast, storedIn } from './stock'
import { WareHousePanelCell } from './WareHousePanelCell'

/** How many slots can be bought: the table has a price for each. */
const GetMaxUnLockNum = () => Object.keys(TABLE.getTableGroup('player_level') ?? {}).length

/** The slots of one warehouse, with the units that are stored there. */
export class WareHousePanel extends DialogContentComponent {
  static override readonly hears = hearing<WareHousePanel>({ Armys_Update: 'Refresh' })

  cellPrefab!: Prefab
  cellParent!: Node
  scrollView!: ScrollView
  ghost!: PropItem
  showDesNodeBtn!: Node
  waitNode!: Node

  private buildingData: BuildingData | null = null
  private mdata: WarehouseRecord | undefined
  /**
   * Grows only; surplus cells are hidden, not destroyed.
   */
  private readonly ItemList: WareHousePanelCell[] = []
  private readonly asker = new Asker(this)

  /** The list clips the dragged unit as it does the slots. */
  override cpnLoad(): void {
    super.cpnLoad()
    this.scrollView.content!.parent!.addChild(this.ghost.node)
  }

  override onShow([building]: [building: BuildingData | null]): void {
    // Opening with null keeps the building shown before.
    this.buildingData = building ?? this.buildingData
    this.ghost.node.active = false
    // The wait sign appears only until a first record has been accepted; later openings show the
    // old slots meanwhile.
    this.waitNode.active = !this.mdata
    // The slots of the last opening stay until the answer comes, but a slot for sale belongs to its own warehouse.
    if (!this.isOfThis(this.mdata)) this.ItemList.find(({ isForSale }) => isForSale)?.hide()
    this.scrollView.scrollToTop()
    if (!this.buildingData) return
    NET.send(RequestId.GET_WAREHOUSE_INFO, { buildId: this.buildingData.Id }, ({ data }) => {
      if (!this.isLive()) return
      this.waitNode.active = false
      if (data) this.UpdateView(data)
    })
  }

  onFMessage_MVC_WareHouseData({ data }: MvcMsgs.Message<'MVC_WareHouseData'>): boolean {
    this.UpdateView(data)
    return true
  }

  private isOfThis(record: WarehouseRecord | undefined): record is WarehouseRecord {
    // The record's id is turned into a string because the building's Id is compared strictly.
    return record !== undefined && String(record.warehouseId) === this.buildingData?.Id
  }

  /** Ignores a late record of another warehouse, and one from before a purchase. */
  private UpdateView(record: WarehouseRecord) {
    if (!this.isOfThis(record)) return
    // With 6 slots shown, a late answer with 5 is dropped, while another one with 6 still redraws.
    if (this.isOfThis(this.mdata) && record.latticeNum < this.mdata.latticeNum) return
    this.mdata = record
    this.Refresh()
    const name = TABLE.getTableDataById('building', record.itemId)?.name
    if (name) this.ownerDialogFrame.dfcTitle.text = LOCAL.getText(name)
  }

  Refresh(): void {
    const { mdata: record, buildingData } = this
    // After a change of building the old record no longer matches, so an army update draws nothing
    // until the new one is there.
    if (!buildingData || !this.isOfThis(record)) return
    const units = storedIn(buildingData)
    let shown = 0
    // With 4 open slots and 2 units, cells 0 and 1 get units, 2 and 3 are empty, and cell 4 may be
    // the one for sale.
    for (; shown < record.latticeNum; shown++) this.cellAt(shown).InitData(units[shown])
    // Left out once as many slots have been added as there are prices.
    if (record.addLatticeNum < GetMaxUnLockNum()) this.cellAt(shown++).InitLock(record)
    for (const cell of this.ItemList.slice(shown)) cell.hide()
  }

  private cellAt(index: number): WareHousePanelCell {
    if (!this.ItemList[index]) {
      const node = instantiate(this.cellPrefab)
      this.ItemList[index] = node.getComponent(WareHousePanelCell)!
      // Joined before it enters the tree, so the cell has its shelf by then.
      this.ItemList[index].join({ list: this.scrollView, ghost: this.ghost })
      this.cellParent.addChild(node)
    }
    return this.ItemList[index]
  }

  HoldUp(): void {
    if (this.buildingData) this.asker.send(RequestId.ARMY_STORE, { buildId: this.buildingData.Id })
  }

  Merge(): void {
    if (!this.buildingData) return
    // Opens the preview only if at least one pair can merge.
    if (mergeForecast(this.buildingData).made.length > 0) UI.OpenUI('WareHouseMergePanel', this.buildingData)
    else tip('defaultLattice008')
  }

  ShowDetailed(): void {
    UI.OpenUI('DetailDesPanel', this.showDesNodeBtn, LOCAL.getText('defaultLattice007'), '')
  }
}
