import type { shareSdk } from './host/shareSdk'
import type { ShareManager } from './ShareManager'
import type { share } from './share'
import type { videoFunction } from './videos/videoFunction'
import type { WelcomeRewardController } from './welcome/WelcomeRewardController'

declare module '@/framework/events' {
  interface EventValues {
    /** The share configuration has loaded: a view that was offered nothing before may ask again. */
    ShareServiceReady: []
  }
}

declare module '@/framework/service' {
  interface Services {
    share: typeof share
    shareManager: ShareManager
    welcomeReward: WelcomeRewardController
  }
  interface LazyServices {
    /** Only `share` uses it. */
    shareSdk: typeof shareSdk
    videoFunction: typeof videoFunction
  }
}
