export * from './catalogue/offerIds'
export * from './catalogue/promises'
export type { OfferButton } from './pay/OfferButton'
export type { GiftShopView } from './shop/TabViews'
