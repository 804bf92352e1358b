import type { GameDefine } from '@/core/const'

declare module '@/framework/service' {
  interface Services {
    /** What the player gets to see, and the client asks for, once in a run when he is home. */
    afterHome: {
      PopupWelcomeUI(): void
      DelayPullMessage(): void
      /** Leads to a friend's island; for any other player it shows a tip. */
      VisitPlayer(uid: string): void
      /** Claims the reward of a watched video, without showing it. `answered` runs after any reply. */
      VideoRewardGet(type: GameDefine.VideoRewardType, answered: () => void): void
    }
  }
}
