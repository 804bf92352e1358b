import type { ScienceController } from './rules/ScienceController'

declare module '@/framework/service' {
  interface Services {
    science: typeof ScienceController
    scienceGuide: {
      /** Leads the player to a group's research; false when it can't. `learned` hears whether he has learned it. */
      ShowLearnGuidScience(group: number, learned: (isEnough: boolean) => void): boolean
    }
  }
}
