import type { GameDefine } from '@/core/const'

declare module '@/framework/service' {
  interface LazyServices {
    /** Offers a reward for a video, or with `isShare` for a share. The purpose decides what the parameters mean. */
    videoFunction: {
      ShowView(purpose: GameDefine.VideoRewardType, first?: string, second?: string, isShare?: boolean): void
    }
  }
  interface Services {
    share: {
      /** Starts the share service for this player. */
      lum_doShareSDkInit(): void
      qnOnshowAction(shown?: object): void
      lum_doUserInfoUpdate(): void
      /** Once a second, with the seconds since the last time. */
      lum_shareframeSync1000MS(dt: number): void
      /** Which of the accepted ways the player has at a share point now. `accepted` is 1 for shares, 2 for videos. */
      LumShareSDKGetShareType(
        point: number,
        accepted: number,
        answer: (type: GameDefine.ILumShareType) => void,
      ): void
      /**
       * Shares, or plays a rewarded video, for a share point. The callbacks also learn whether the player left the game
       * meanwhile, and after how many seconds he was offered a hint, or -1.
       */
      LumShareSDKDoAction(
        point: number,
        action: GameDefine.ILumShareType,
        custom: object | null,
        done: {
          success(wasAway?: boolean, hintDelay?: number): void
          fail(code: number, wasAway?: boolean, hintDelay?: number): void
        },
      ): void
    }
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
