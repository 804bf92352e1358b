import { MvcMsgs } from '@/core/const'
import { DATA } from '@/data'
import type { Slot } from './rules'

type Change = MvcMsgs.Message<'MVC_ARMY_EQUIP_INSTALL_VIEW_REFRESH'>['data']

/** Redraws the pages and their red points. */
export function refreshPages(change: Change = {}): void {
  MvcMsgs.send(MvcMsgs.Names.MVC_ARMY_EQUIP_INSTALL_VIEW_REFRESH, change)
}

/** After a success. */
export function storeSlot(slot: Slot, itemId: number): void {
  DATA.UserData.UpdateArmyEquip({ ...slot, itemId })
}
