/*
 * Types service('growthFund') as the fund's controller for its callers.
 */
import type { GrowthFundController } from './GrowthFundController'

declare module '@/framework/service' {
  interface Services {
    growthFund: GrowthFundController
  }
}
