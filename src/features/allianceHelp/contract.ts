/*
 * Declares the types of coin help's two services, so lookups by name are checked.
 */
import type { allianceHelp } from './allianceHelp'
import type { Helper } from './Helper'

declare module '@/framework/service' {
  interface Services {
    coinHelper: Helper
  }
  interface LazyServices {
    allianceHelp: typeof allianceHelp
  }
}
