import type { GameDefine } from '@/core/const'
import type { shareSdk } from './host/shareSdk'
import type { share } from './share'

declare module '@/framework/events' {
  interface EventValues {
    /** The share configuration has loaded: a view that was offered nothing before may ask again. */
    ShareServiceReady: []
  }
}

declare module '@/framework/service' {
  interface LazyServices {
    /** Only `share` uses it. */
    shareSdk: typeof shareSdk
    /** Offers a reward for a video, or with `isShare` for a share. The purpose decides what the parameters mean. */
    videoFunction: {
      ShowView(purpose: GameDefine.VideoRewardType, first?: string, second?: string, isShare?: boolean): void
    }
  }
  interface Services {
    share: typeof share
    /** Remembers what the player has shared. */
    shareManager: { GameBack(): void }
    welcomeReward: {
      isHaveWelcomeRewardShareBox(): boolean
      checkWelcomeReward(hadIt: boolean): void
      /** A gift waits for the new player. */
      isWelcomeRewardShow(): boolean
    }
  }
}
