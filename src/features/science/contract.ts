import type { ScienceController } from './rules/ScienceController'

interface Prerequisites {
  id: number
  conditions: Prerequisites[]
}

declare module '@/framework/service' {
  interface Services {
    science: typeof ScienceController
    scienceGuide: {
      /** Leads the player to a group's research; false when it can't. `learned` hears whether he has learned it. */
      ShowLearnGuidScience(group: number, learned: (isEnough: boolean) => void): boolean
      /** The group's next research, with the researches that it still needs first. */
      GuideLearnScience(group: number): Prerequisites | null
    }
  }
}
