/*
 * Types the `strengthen` service; the type-only import loads no controller code.
 */
import type { StrengthenController } from './StrengthenController'

declare module '@/framework/service' {
  interface LazyServices {
    strengthen: StrengthenController
  }
}
