/*
 * Draws one entry of the part list and answers its tap. The entry with the id GET_MORE opens the
 * shop's offer, a part whose equipment already sits in another slot of the army gives a tip, and
 * any other part sends its id as a message, which the list popup takes as the choice.
 */
import { MvcMsgs } from '@/core/const'
import { KnownItem } from '@/core/const/items'
import type { Node } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { service } from '@/framework/service'
import { tip } from '@/ui'
import type { ArmyEquipItem } from '../ArmyEquipItem'
import { ArmyEquipController, type Slot } from '../rules'

/** The list's last entry, which leads to more parts. */
export const GET_MORE = 0
const PARTS_BOX = KnownItem.enhancementBox

export const offerParts = (): void => service('shop').showByItemIdAndCounts(PARTS_BOX, 1)

/** A part that the player holds, in the list from which he chooses. */
export class PartCell extends ComponentBase {
  item!: ArmyEquipItem
  selectNode!: Node
  cantUseNode!: Node
  getMoreNode!: Node
  private itemId = GET_MORE

  show(itemId: number, { armyType, pos }: Slot, selected: number): void {
    this.itemId = itemId
    this.item.init(itemId, { counted: true })
    this.getMoreNode.active = itemId === GET_MORE
    // GET_MORE and an empty choice are both 0, so without the first test the last entry would look
    // selected whenever nothing is chosen.
    this.selectNode.active = itemId !== GET_MORE && itemId === selected
    this.cantUseNode.active = ArmyEquipController.IsInstallSameGroup(armyType, pos, itemId)
  }

  onClick(): void {
    if (this.itemId === GET_MORE) offerParts()
    else if (this.cantUseNode.active) tip('100450')
    else MvcMsgs.send(MvcMsgs.Names.MVC_ARMY_EQUIP_INSTALL_ITEM_CLCIK, { id: this.itemId })
  }
}
