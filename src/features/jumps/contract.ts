/*
 * Types the lazy service `jumps` as everything that `./jumps` exports.
 */
import type * as jumps from './jumps'

declare module '@/framework/service' {
  interface LazyServices {
    jumps: typeof jumps
  }
}
