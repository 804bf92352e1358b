import type { marchSetup } from './marchSetup'
import type { battle } from './start/setUp'

declare module '@/framework/service' {
  interface LazyServices {
    battle: typeof battle
  }
  interface Services {
    marchSetup: typeof marchSetup
    battleView: {
      /** A battle covers the map. */
      readonly active: boolean
    }
  }
}
