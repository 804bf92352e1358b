import { SceneManager, type SceneName } from '@/boot/scenes'

declare module '@/framework/service' {
  interface Services {
    /** Asks a player for his name and picture on the platform, and goes on when it has them. */
    userAuthor: { CheckAuthor(next: () => void, force?: boolean): void }
    heroes: {
      /** A free recruitment waits. */
      isHaveFreeTimes(): boolean
    }
  }
}

export const isAt = (scene: SceneName): boolean => SceneManager.Instance()?.CurSceneName === scene
