import type { heroNotices } from './notices/heroNotices'
import type { HeroController } from './rules/HeroController'

declare module '@/framework/service' {
  interface Services {
    heroNotices: typeof heroNotices
    heroes: HeroController
  }
}
