/*
 * Lists the parts in the bag for one slot and previews the chosen one beside the installed one. A
 * tapped cell sends a message that sets `selected` and redraws; installing then checks the choice
 * and sends the request through change(), which taking off uses as well. The store, the pages and
 * the popup itself change only after an ok reply.
 */
import type { Params, Sendable } from '#/protocol'
import { EventId, GameDefine, type MvcMsgs } from '@/core/const'
import { partBonus } from '@/core/tools/rules/bonus'
import { DATA } from '@/data'
import type { Button, Node } from '@/engine'
import { EVENT, hearing } from '@/framework/events'
import { service } from '@/framework/service'
import { RequestId } from '@/net'
import { BaseUI, tip } from '@/ui'
import { Asker } from '@/ui/controls'
import type { EntryList } from '@/ui/lists'
import type { ArmyEquipItem } from '../ArmyEquipItem'
import { refreshPages, storeSlot } from '../changes'
import { ArmyEquipController, EMPTY, itemIn, rowOf, type Slot } from '../rules'
import { GET_MORE, offerParts, PartCell } from './PartCell'

/** Of the bonus in the previews. */
const [BRIGHT, WORSE] = ['#b1ff56', '#ec0000']

const post = (action: string) => service('analytics').PostAction(action)

/** The highest level first, then the highest id. */
const heldParts = () =>
  DATA.UserData.getItemsByType(GameDefine.ItemType.PowerItem)
    .filter(({ Amount }) => Amount > 0)
    .map(({ ItemId }) => ItemId)
    .sort((a, b) => rowOf(b)!.level - rowOf(a)!.level || b - a)

/** Installs a part from the bag in a slot, replaces the one that is there, or takes it off. */
export class ArmyEquipListPopup extends BaseUI {
  static override readonly hears = hearing<ArmyEquipListPopup>({ Item_Update: 'refresh' })

  list!: EntryList
  curEquip!: ArmyEquipItem
  replaceEquip!: ArmyEquipItem
  twoBtnNode!: Node
  installBtn!: Button
  noEquipNode!: Node

  private slot: Slot = { armyType: 0, pos: 0 }
  private selected = EMPTY
  private readonly asker = new Asker(this)

  override cpnEnable(): void {
    super.cpnEnable()
    post('EnterArmyEnhanceList')
  }

  override cpnDisable(): void {
    super.cpnDisable()
    post('ArmyEnhanceListClose')
  }

  override onShow(para: [armyType: number, pos: number]): void {
    super.onShow(para)
    this.slot = { armyType: para[0], pos: para[1] }
    this.refresh()
  }

  refresh(): void {
    const { slot, selected } = this
    const [parts, installed] = [heldParts(), itemIn(slot)]
    // Neither an empty slot (0) nor a locked one (-1) counts as filled.
    const isFilled = installed > EMPTY
    // Only levels of the same equipment are compared: an installed bonus of 10 against a chosen
    // one of 8 turns the preview red, while parts of different groups stay bright whatever their
    // bonuses.
    const isWorse =
      rowOf(installed)?.group === rowOf(selected)?.group && partBonus(selected)! < partBonus(installed)!
    // In an empty slot this item previews the choice, because replaceEquip is hidden then.
    this.curEquip.init(isFilled ? installed : selected, { ...slot, bonusColor: BRIGHT })
    this.replaceEquip.init(selected, { ...slot, bonusColor: isWorse ? WORSE : BRIGHT })
    this.replaceEquip.node.active = this.twoBtnNode.active = isFilled
    this.installBtn.node.active = !isFilled
    // This depends on the bag and not on the choice, so the button can be pressed with nothing
    // selected; onEquipOnClick() answers that with a tip.
    this.installBtn.interactable = parts.length > 0
    this.noEquipNode.active = parts.length === 0
    // The extra entry comes last and is there even when the player holds no parts.
    this.list.show([...parts, GET_MORE], PartCell, (cell, itemId) => cell.show(itemId, slot, selected))
  }

  onFMessage_MVC_ARMY_EQUIP_INSTALL_ITEM_CLCIK({
    data,
  }: MvcMsgs.Message<'MVC_ARMY_EQUIP_INSTALL_ITEM_CLCIK'>): boolean {
    this.selected = Number(data.id)
    this.refresh()
    return true
  }

  onFMessage_MVC_ARMY_EQUIP_INSTALL_ITEM({ data }: MvcMsgs.Message<'MVC_ARMY_EQUIP_INSTALL_ITEM'>): boolean {
    // Chooses and installs in one step, without the redraw that a plain choice gets.
    this.selected = Number(data.id)
    this.onEquipOnClick()
    return true
  }

  onShopClick(): void {
    offerParts()
  }

  onEquipOnClick(): void {
    const { slot, selected: itemId } = this
    if (itemId === EMPTY) return tip('110136')
    // The check leaves out this slot itself, so a part can be replaced by another level of the
    // same equipment.
    if (ArmyEquipController.IsInstallSameGroup(slot.armyType, slot.pos, itemId)) {
      refreshPages()
      return tip('110137')
    }
    this.change(RequestId.INSTALL_ARMY_EQUIP, { ...slot, itemId }, itemId)
  }

  onEquipOffClick(): void {
    // Covers a locked slot as well as an empty one.
    if (itemIn(this.slot) <= EMPTY) return tip('110138')
    this.change(RequestId.TAKEOFF_ARMY_EQUIP, this.slot, EMPTY)
  }

  /** The slot changes only when the server has agreed. */
  private change<Id extends typeof RequestId.INSTALL_ARMY_EQUIP | typeof RequestId.TAKEOFF_ARMY_EQUIP>(
    request: Id,
    params: Params<Id>,
    itemId: number,
  ) {
    // onShow() assigns a new slot, so the one that the request was sent for is kept for the reply.
    const { slot } = this
    this.asker
      .send<Id>(request as Sendable<Id>, params)
      .always(({ ok }) => {
        if (!ok) return
        // Stored first, so that whatever the page refresh and the event set off finds the new part
        // in the store.
        storeSlot(slot, itemId)
        refreshPages(itemId === EMPTY ? { ...slot, isEquipOff: 1 } : { ...slot, isEquipOn: 1, itemId })
        EVENT.emit(EventId.UpdateEnhance)
        post(itemId === EMPTY ? 'ArmyEnhanceListOff' : 'ArmyEnhanceListOn')
      })
      .draw(({ ok }) => ok && this.close())
  }
}
