/*
 * Types the `allianceShop` service as an instance of the class, not the class itself.
 */
import type { AllianceShopNet } from './AllianceShopNet'

declare module '@/framework/service' {
  interface LazyServices {
    allianceShop: AllianceShopNet
  }
}
