import type { TaskGuide } from './finger/TaskGuide'
import type { GuideData } from './progress/GuideData'

declare module '@/framework/service' {
  interface Services {
    /** The state of the tutorial. */
    tutorial: GuideData
    /** The finger that leads from tap to tap. */
    taskGuide: TaskGuide
    /** The main screen points at its own buttons. */
    mainHints: {
      playBuildBtnGuideAni(): void
      /** Hides the quest under a hint. */
      coverQuest(isCovered: boolean): void
    }
  }
}
