/*
 * Puts the pushed shop into the alliance's shop data before announcing the update to listeners.
 */
import { EventId } from '@/core/const'
import { DATA } from '@/data'
import { EVENT } from '@/framework/events'
import { handle } from '../dispatch'
import { ResponseId } from '../ids'

handle(ResponseId.PUSH_ALLIANCE_SHOP, shop => {
  DATA.UserData.Alliance.shopData.initByData(shop)
  EVENT.emit(EventId.AllianceShopDataUpdate)
})
