import type { heroNotices } from './notices/heroNotices'
import type { HeroController } from './rules/HeroController'
import type { Recruiter } from './rules/Recruiter'

declare module '@/framework/service' {
  interface LazyServices {
    heroRecruit: Recruiter
    /** Presents a hero who has just joined; `onConfirm` runs when the player taps OK. */
    newHeroPopup: {
      showNewHero(heroId: number, onConfirm: () => void, owner: object, bottomText: string): void
    }
  }
  interface Services {
    heroNotices: typeof heroNotices
    heroes: HeroController
  }
}
