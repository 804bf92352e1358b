/*
 * Types `service('friendVisit')` without importing the class at run time.
 */
import type { FriendVisit } from './FriendVisit'

declare module '@/framework/service' {
  interface Services {
    friendVisit: FriendVisit
  }
}
