import type { equipmentHints } from './rules'

declare module '@/framework/service' {
  interface Services {
    /** Whether something can be done with the units' equipment, which the science panel also holds. */
    equipmentHints: typeof equipmentHints
  }
}
