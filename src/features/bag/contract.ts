import type { freeGold } from './gold/freeGold'
import type { openBag } from './openBag'

declare module '@/framework/service' {
  interface Services {
    bag: typeof openBag
  }
  interface LazyServices {
    /** Helps a player who wants to spend more gold than he has. */
    freeGold: typeof freeGold
  }
}
