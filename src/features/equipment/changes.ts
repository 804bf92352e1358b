import { MvcMsgs } from '@/core/const'
import { DATA } from '@/data'
import { type Reply, sinceNow } from '@/net'
import { itemIn, type Slot } from './rules'

type Change = MvcMsgs.Message<'MVC_ARMY_EQUIP_INSTALL_VIEW_REFRESH'>['data']

/** Redraws the pages and their red points. */
export function refreshPages(change: Change = {}): void {
  MvcMsgs.send(MvcMsgs.Names.MVC_ARMY_EQUIP_INSTALL_VIEW_REFRESH, change)
}

/** Call it before a request; it returns what stores the slot's item after a success. */
export function slotWriter(slot: Slot): (reply: Reply<unknown>, itemId: number) => void {
  const isNews = sinceNow(() => itemIn(slot))
  return (reply, itemId) => {
    if (isNews(reply)) DATA.UserData.UpdateArmyEquip({ ...slot, itemId })
  }
}
