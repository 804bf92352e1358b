declare module '@/framework/service' {
  interface Services {
    alliance: {
      checkPushAllianceFakeGift(): void
      /** Opens the player's alliance, or the way into one. */
      onAllianceBtnClick(): void
      JoinAlliance(allianceId: number | string): void
      /** Asks where the alliance's land is. */
      getTerritoryInfo(): void
    }
    allianceShop: { buyShopItem(shopId: number, count: number): void }
    allianceScience: { getScienceData(): void }
  }
}

export {}
