/*
 * Keeps a page of equipment slots up to date and animates a piece being put on or taken off.
 * Renewal events redraw all the slots; the install message may also name one slot, and then the
 * page's single `flyer` moves into or out of it. Each flight ends in `land`, which hides the flyer
 * and refreshes the slots. Enabling the page drops a flight that was cut short and draws
 * everything afresh.
 */
import { EventId, type MvcMsgs } from '@/core/const'
import {
  call,
  delay,
  moveBy,
  moveTo,
  point,
  runAction,
  sequence,
  stopAllActions,
  toLocal,
  toWorld,
} from '@/engine'
import { ComponentBase } from '@/framework/component'
import { hearing } from '@/framework/events'
import { service } from '@/framework/service'
import type { ArmyEquipItem } from '../ArmyEquipItem'
import { EquipSlot } from './EquipSlot'

/** A page of the science screen with a row of slots for each army: those for parts, or those that are upgraded. */
export class ArmyEquipPage extends ComponentBase {
  static override readonly hears = hearing<ArmyEquipPage>({
    [EventId.HospitalUpdateOrderQueue]: 'refresh',
    [EventId.HospitalOrderQueueAdd]: 'refresh',
    PanelsRenewed: 'refresh',
  })

  /** The adviser's tip that this page makes needless. */
  advice = ''
  /** The piece that flies into or out of its slot. */
  flyer!: ArmyEquipItem
  private hasNames = false

  override cpnEnable(): void {
    if (this.advice) service('tutorial').removeNPCTalk(this.advice)
    stopAllActions(this.flyer.node)
    this.flyer.node.active = false
    this.refresh()
    // Only when the page first fills.
    if (!this.hasNames) for (const { item } of this.slots) item.fadeInName()
    this.hasNames = true
  }

  refresh(): void {
    for (const slot of this.slots) slot.show()
  }

  onFMessage_MVC_ARMY_EQUIP_INSTALL_VIEW_REFRESH({
    data,
  }: MvcMsgs.Message<'MVC_ARMY_EQUIP_INSTALL_VIEW_REFRESH'>): boolean {
    // A message without army and position, as `refreshPages()` sends by default, finds no slot and
    // leads to a plain refresh.
    const slot = this.slots.find(({ armyType, pos }) => armyType === data.armyType && pos === data.pos)
    // No refresh yet: the slots are redrawn when the piece lands, so it doesn't appear in its slot
    // before it has arrived.
    if (slot && data.isEquipOn) this.flyIn(slot, Number(data.itemId))
    else {
      // Starts before the refresh, so that the flyer takes its piece from the slot as it was until
      // now.
      if (slot && data.isEquipOff) this.flyOut(slot)
      this.refresh()
    }
    return true
  }

  private get slots() {
    return this.node.getComponentsInChildren(EquipSlot)
  }

  private flyIn(slot: EquipSlot, itemId: number) {
    const node = this.launch(itemId)
    // Starts at the origin of the flyer's parent, rests there for half a second and then moves to
    // the slot.
    node.setPosition(0, 0)
    runAction(node, sequence(delay(0.5), moveTo(0.3, this.placeOf(slot)), this.land()))
  }

  private flyOut(slot: EquipSlot) {
    const node = this.launch(slot.itemId)
    node.position = this.placeOf(slot)
    runAction(
      node,
      sequence(delay(0.1), moveBy(0.3, point(-80, 80)), moveBy(0.8, point(-500, 0)), this.land()),
    )
  }

  private launch(itemId: number) {
    const { node } = this.flyer
    // Ends an earlier flight first; otherwise its landing would hide the flyer in the middle of
    // the new one.
    stopAllActions(node)
    node.active = true
    this.flyer.init(itemId)
    return node
  }

  private land() {
    return call(() => {
      this.flyer.node.active = false
      this.refresh()
    })
  }

  private placeOf(slot: EquipSlot) {
    // Slots lie deeper in the tree, so the slot's origin goes through world coordinates into those
    // of the page.
    return toLocal(this.node, toWorld(slot.node, point()))
  }
}
