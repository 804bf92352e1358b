import type { AllianceController } from './AllianceController'

declare module '@/framework/service' {
  interface Services {
    alliance: AllianceController
    allianceShop: { buyShopItem(shopId: number, count: number): void }
    allianceScience: { getScienceData(): void }
  }
}
