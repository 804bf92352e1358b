/*
 * Gives the lazily loaded `hotUpdate` service its type.
 */
import type { HotUpdateManager } from './HotUpdateManager'

declare module '@/framework/service' {
  interface LazyServices {
    hotUpdate: HotUpdateManager
  }
}
