import type { ShopController } from './ShopController'

declare module '@/framework/service' {
  interface Services {
    /** Buys goods for gold and the other currencies of the game. */
    shop: ShopController
  }
}
