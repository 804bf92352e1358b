export type { ExchangeConfig, ExchangeReward } from './ExchangeConfig'
export { OfferCatalogue } from './OfferCatalogue'
