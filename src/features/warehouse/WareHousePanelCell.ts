import type { WarehouseRecord } from '#/protocol/warehouse'
import { MvcMsgs } from '@/core/const'
import { DATA } from '@/data'
import type { ArmyData } from '@/data/home'
import {
  type Node,
  type ProgressBar,
  point,
  type ScrollView,
  type TouchEvent,
  toLocal,
  toWorld,
} from '@/engine'
import { ComponentBase } from '@/framework/component'
import { UI } from '@/ui'
import type { PropItem } from '@/ui/items'
import { progressOf, slotPrice } from './stock'
import { UnitOrders } from './UnitOrders'

/** Ticks of 100 ms after which a press shows the buttons. */
const LONG_PRESS = 7
/** Pixels: a drag begins beyond this much sideways and within this much up or down. */
const PICK_UP = 20
/** Pixels on both axes within which a dropped unit hits a slot. */
const HIT = 50

/** What the slots of one warehouse share. */
export interface Shelf {
  list: ScrollView
  /** The copy of a unit that follows the finger. */
  ghost: PropItem
}

/** One slot of a warehouse: empty, with a unit, or for sale. */
export class WareHousePanelCell extends ComponentBase {
  ingNode!: Node
  armyicon!: PropItem
  lockNode!: Node
  /** Holds the buttons that delete the unit and put it out. */
  buttons!: Node
  producting!: Node
  healing!: Node
  /** Over a patient whose treatment hasn't begun. */
  healingNode!: Node
  marchingNode!: Node
  broken!: Node
  bar!: ProgressBar

  private shelf!: Shelf
  private _ArmyData: ArmyData | undefined
  private lockBuildingData: WarehouseRecord | undefined
  /** Null while no finger is down. */
  private pressTicks: number | null = null
  /** The unit at the finger. The slot may get another one meanwhile, when the list is sorted anew. */
  private dragged: ArmyData | null = null
  private readonly orders = new UnitOrders(this)

  join(shelf: Shelf): void {
    this.shelf = shelf
    shelf.list.node.on('scroll-began', this.hideButtons, this)
    this.node.on('touch-start', this.TouchStart, this)
    this.node.on('touch-move', this.TOUCH_MOVE, this)
    this.node.on('touch-end', this.TOUCH_END, this)
    this.node.on('touch-cancel', this.TOUCH_CANCEL, this)
  }

  InitData(unit: ArmyData | undefined): void {
    if (unit !== this._ArmyData || !unit?.CanBattle) this.hideButtons()
    this._ArmyData = unit
    this.lockBuildingData = undefined
    this.node.active = true
    this.lockNode.active = false
    this.ingNode.active = unit !== undefined
    if (!unit) return
    this.armyicon.UpdateArmyItem(unit.ArmyId)
    this.producting.active = unit.Producing
    this.broken.active = unit.Injured
    this.marchingNode.active = unit.March > 0
    this.cpnUpdate1000MS()
  }

  InitLock(record: WarehouseRecord): void {
    this.InitData(undefined)
    this.lockBuildingData = record
    this.lockNode.active = true
  }

  get isForSale(): boolean {
    return this.lockBuildingData !== undefined
  }

  hide(): void {
    this.InitData(undefined)
    this.node.active = false
  }

  override cpnUpdate1000MS(): void {
    if (!this._ArmyData) return
    const progress = progressOf(this._ArmyData)
    this.bar.node.active = progress !== undefined
    this.bar.progress = progress ?? 0
    this.healing.active = this._ArmyData.Hostipal
    this.healingNode.active = this._ArmyData.Hostipal && progress === undefined
  }

  // ── pressing and dragging ──

  override cpnUpdate100MS(): void {
    if (this.pressTicks === null) return
    if (++this.pressTicks >= LONG_PRESS && this._ArmyData) this.buttons.active = true
  }

  private TouchStart({ target }: TouchEvent) {
    if (this.isOnButtons(target)) return
    this.pressTicks = 0
    this.hideButtons()
    MvcMsgs.send(MvcMsgs.Names.MVC_WareHouseCell_Touch, this._ArmyData?.Id ?? '')
  }

  private TOUCH_MOVE({ touch }: TouchEvent) {
    const unit = this._ArmyData
    if (this.pressTicks === null) return
    const { list, ghost } = this.shelf
    const [dx, dy] = [touch.point.x - touch.startPoint.x, touch.point.y - touch.startPoint.y]
    if (!this.dragged && unit?.CanBattle && Math.abs(dx) > PICK_UP && Math.abs(dy) < PICK_UP) {
      this.dragged = unit
      ghost.node.active = true
      list.enabled = false
      ghost.UpdateArmyItem(unit.ArmyId)
    }
    if (!this.dragged) return
    const { x, y } = toWorld(this.node, point())
    ghost.node.position = toLocal(ghost.node.parent!, point(x + dx, y + dy))
  }

  private TOUCH_END() {
    this.pressTicks = null
    if (!this.dragged) return
    this.dragged = null
    this.shelf.ghost.node.active = false
    this.shelf.list.enabled = true
  }

  /** The finger was lifted outside this slot, or the list has taken the touch. */
  private TOUCH_CANCEL() {
    const armydata = this.dragged && DATA.UserData.getArmyByArmyUuid(this.dragged.Id)
    if (armydata?.CanBattle)
      MvcMsgs.send(MvcMsgs.Names.MVC_WareHouseCell_Move, {
        pos: toWorld(this.shelf.ghost.node, point()),
        armydata,
      })
    this.TOUCH_END()
    this.hideButtons()
  }

  override cpnDisable(): void {
    this.TOUCH_END()
  }

  onFMessage_MVC_WareHouseCell_Move({ data }: MvcMsgs.Message<'MVC_WareHouseCell_Move'>): boolean {
    const [unit, dragged] = [this._ArmyData, data.armydata as ArmyData]
    const { x, y } = toLocal(this.node, data.pos)
    const isHit = Math.abs(x) < HIT && Math.abs(y) < HIT
    if (isHit && unit?.CanBattle && unit !== dragged && unit.ArmyId === dragged.ArmyId)
      this.orders.merge(dragged, unit)
    return true
  }

  onFMessage_MVC_WareHouseCell_Touch({ data }: MvcMsgs.Message<'MVC_WareHouseCell_Touch'>): boolean {
    if (data && data !== this._ArmyData?.Id) this.hideButtons()
    return true
  }

  private hideButtons() {
    this.buttons.active = false
  }

  private isOnButtons(node: Node | null): boolean {
    return node !== null && (node === this.buttons || this.isOnButtons(node.parent))
  }

  // ── taps ──

  Click(): void {
    const unit = this._ArmyData
    if (this.lockBuildingData) this.Unlock(this.lockBuildingData)
    // The end of a long press is no tap.
    else if (!unit || this.buttons.active) return
    else if (unit.Producing) UI.OpenUI('ArmySpeedPopup', unit.Id)
    else if (unit.Injured) this.orders.heal(unit)
    else if (unit.Hostipal) UI.OpenUI('HospitalPanel')
  }

  private Unlock(record: WarehouseRecord) {
    const price = slotPrice(record)
    if (price) UI.OpenUI('WareHouseLearnPanel', price.itemId, price.count, record)
  }

  Del(): void {
    if (this._ArmyData) this.orders.dismiss(this._ArmyData)
  }

  putClick(): void {
    if (this._ArmyData) this.orders.putOut(this._ArmyData, () => this.hideButtons())
  }
}
