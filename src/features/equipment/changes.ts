import { MvcMsgs } from '@/core/const'
import { DATA } from '@/data'
import { itemIn, type Slot } from './rules'

type Change = MvcMsgs.Message<'MVC_ARMY_EQUIP_INSTALL_VIEW_REFRESH'>['data']

/** Redraws the pages and their red points. */
export function refreshPages(change: Change = {}): void {
  MvcMsgs.send(MvcMsgs.Names.MVC_ARMY_EQUIP_INSTALL_VIEW_REFRESH, change)
}

/**
 * Call it before a request; it returns what stores the outcome after a success. A slot that a push has changed
 * meanwhile is left alone, so a late reply undoes nothing.
 */
export function slotWriter(slot: Slot): (itemId: number) => void {
  const before = itemIn(slot)
  return itemId => {
    if (itemIn(slot) === before) DATA.UserData.UpdateArmyEquip({ ...slot, itemId })
  }
}
