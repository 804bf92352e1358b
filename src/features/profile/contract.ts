import type { consentGate } from './consent/consentGate'

declare module '@/framework/service' {
  interface Services {
    /** Asks a player for his name and picture on the platform, and goes on when it has them. */
    userAuthor: typeof consentGate
  }
}

declare module '@/framework/events' {
  interface EventValues {
    /** The rename dialog has a new name for a world site. */
    ChangeWorldSiteName: [name: string]
    /** The profile's copy button was tapped, for the `copyCount`-th time. */
    PlayerIdCopied: [copyCount: number]
  }
}
