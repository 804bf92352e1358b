/** What the way into the game asks of the features. Any of it may be missing. */
declare module '@/framework/service' {
  interface Services {
    worldMapModel: {
      /** 1 when the map is drawn and its first area is on its way. */
      readonly initMapState: number
    }
    /** A developer picks the server by hand. */
    developerLogin: {
      open(): void
      /** He logs in with the platform's account all the same. */
      readonly usesPlatformAccount: boolean
    }
    /** Hears of messages from the time when the game has loaded. */
    mail: { connect(): void }
    allianceScience: { getScienceData(): void }
    changeServer: { PostChangeServerData(): void }
  }
}

export {}
