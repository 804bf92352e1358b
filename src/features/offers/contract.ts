import type { ExchangeController } from './ExchangeController'
import type { DevConfigController } from './pay/DevConfigController'
import type { PurchaseFlow } from './pay/PurchaseFlow'

declare module '@/framework/service' {
  interface LazyServices {
    /** Only `exchange` calls it. */
    purchase: PurchaseFlow
  }
  interface Services {
    /** The offers for money. */
    exchange: ExchangeController
    devConfig: DevConfigController
  }
}

declare module '@/framework/events' {
  interface EventValues {
    /** Something in the gift shop was claimed. */
    CHECK_SHOP_RED_DOT: []
    FIRSTCHARGEBENEFITDATACHANGE: []
    /** A payment has succeeded while the panel of a monthly card was open. */
    MONTH_CARD_BUY_SUCCESS: []
  }
}
