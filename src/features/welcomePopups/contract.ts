/*
 * Gives `service('welcomePopups')` the type of the object itself.
 */
import type { welcomePopups } from './welcomePopups'

declare module '@/framework/service' {
  interface Services {
    welcomePopups: typeof welcomePopups
  }
}
