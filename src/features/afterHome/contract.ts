/*
 * Adds `afterHome` to the typed services and the `jumps` module to the lazy ones.
 */
import type { AfterHome } from './AfterHome'
import type * as jumps from './jumps'

declare module '@/framework/service' {
  interface Services {
    afterHome: AfterHome
  }
  interface LazyServices {
    jumps: typeof jumps
  }
}
