import type { marchSetup } from './marchSetup'

declare module '@/framework/service' {
  interface Services {
    marchSetup: typeof marchSetup
    battleView: {
      /** A battle covers the map. */
      readonly active: boolean
    }
  }
}
