import type { consentGate } from './consent/consentGate'

declare module '@/framework/service' {
  interface Services {
    /** Asks a player for his name and picture on the platform, and goes on when it has them. */
    userAuthor: typeof consentGate
    changeServer: { PostChangeServerData(): void }
    /** A developer picks the server by hand. */
    developerLogin: {
      open(): void
      /** He logs in with the platform's account all the same. */
      readonly usesPlatformAccount: boolean
    }
  }
}
