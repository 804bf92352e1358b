import type { heroNotices } from './notices/heroNotices'
import type { HeroController } from './rules/HeroController'
import type { Recruiter } from './rules/Recruiter'

declare module '@/framework/service' {
  interface LazyServices {
    heroRecruit: Recruiter
  }
  interface Services {
    heroNotices: typeof heroNotices
    heroes: HeroController
  }
}
