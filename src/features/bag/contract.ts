import type { freeGold } from './gold/freeGold'

declare module '@/framework/service' {
  interface Services {
    /** Opens the bag at one of its items. */
    bag: { ShowView_Detail(itemId: number): void }
  }
  interface LazyServices {
    /** Helps a player who wants to spend more gold than he has. */
    freeGold: typeof freeGold
  }
}
