import type { GuideLearnScience, ShowLearnGuidScience } from './rules/prerequisites'
import type { ScienceController } from './rules/ScienceController'

declare module '@/framework/service' {
  interface Services {
    science: typeof ScienceController
    /** Leads the player to a group's next research, by way of its prerequisites. */
    scienceGuide: {
      ShowLearnGuidScience: typeof ShowLearnGuidScience
      GuideLearnScience: typeof GuideLearnScience
    }
  }
}
