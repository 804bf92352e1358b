import type { heroNotices } from './notices/heroNotices'
import type { HeroGetNewPopup } from './results/HeroGetNewPopup'
import type { HeroController } from './rules/HeroController'
import type { Recruiter } from './rules/Recruiter'

declare module '@/framework/service' {
  interface LazyServices {
    heroRecruit: Recruiter
    newHeroPopup: Pick<typeof HeroGetNewPopup, 'showNewHero'>
  }
  interface Services {
    heroNotices: typeof heroNotices
    heroes: HeroController
  }
}
