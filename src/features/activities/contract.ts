/*
 * Tells the type checker that the service named `activity` is an `ActivityController`.
 */
import type { ActivityController } from './model/ActivityController'

declare module '@/framework/service' {
  interface Services {
    activity: ActivityController
  }
}
