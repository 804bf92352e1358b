/*
 * Stores pushed shop limits, limited offers, VIP and first charge data in `DATA.UserData`, and
 * announces the first two from here.
 */
import { EventId, MvcMsgs } from '@/core/const'
import { DATA } from '@/data'
import { EVENT } from '@/framework/events'
import { handle, handleAny } from '../dispatch'
import { ResponseId } from '../ids'

declare module '@/framework/events' {
  interface EventValues {
    LIMIT_TIME_GIFT_CHAGNE: []
  }
}

/**
 * Taken out of its object, `send` runs without `MvcMsgs` as its `this` and must not rely on it.
 */
const { Names, send } = MvcMsgs

handle(ResponseId.PUSH_SHOP_BUY_LIMIT, ({ shoplimit }) => {
  // A push without a list counts as an empty one.
  DATA.UserData.updateShopBuyLimit(shoplimit ?? [])
  send(Names.MVC_SHOP_BUY_LIMIT_UPDATE)
})
handle(ResponseId.PUSH_SHOP_BUY_LIMIT_TIME, shop => {
  DATA.UserData.UpdateLimitedShopData(shop)
  EVENT.emit(EventId.LimitedShopUpdate)
})
handle(ResponseId.PUSH_VIP_CHANGE, vip => DATA.UserData.updateVipData(vip))
handle(ResponseId.PUSH_FIRST_CHARGE_BENEFIT_CHANGE, benefit =>
  DATA.UserData.updateFirstChargeBenefitData(benefit),
)
handleAny(ResponseId.LIMIT_GIFT_POP, () => EVENT.emit('LIMIT_TIME_GIFT_CHAGNE'))
