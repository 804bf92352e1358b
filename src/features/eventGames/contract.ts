import type { BroadcastChoice } from './roses/BroadcastChoice'

declare module '@/framework/service' {
  interface Services {
    /** Whether the player wants to see gifts of roses. */
    valentineGifts: BroadcastChoice
  }
}
