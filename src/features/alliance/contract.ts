/*
 * Adds `alliance` to the typed services, so that callers get an `AllianceController`.
 */
import type { AllianceController } from './AllianceController'

declare module '@/framework/service' {
  interface Services {
    alliance: AllianceController
  }
}
