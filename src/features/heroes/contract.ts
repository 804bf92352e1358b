/*
 * Declares, for type checking only, the services of the hero feature and splits them into those
 * that load on demand and those that are there from the start.
 */
import type { heroNotices } from './notices/heroNotices'
import type { HeroGetNewPopup } from './results/HeroGetNewPopup'
import type { HeroController } from './rules/HeroController'
import type { Recruiter } from './rules/Recruiter'
import type { composeHero } from './shards/composeHero'

declare module '@/framework/service' {
  interface LazyServices {
    composeHero: typeof composeHero
    heroRecruit: Recruiter
    newHeroPopup: Pick<typeof HeroGetNewPopup, 'showNewHero'>
  }
  interface Services {
    heroNotices: typeof heroNotices
    heroes: HeroController
  }
}
