export * from './catalogue/offerIds'
export type { OfferButton } from './pay/OfferButton'
export type { GiftShopView } from './shop/TabViews'
