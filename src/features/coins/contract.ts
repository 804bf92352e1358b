/*
 * Types `service('coinTree')` as the `TreeRequests` that keeps the tree's record.
 */
import type { TreeRequests } from './tree/TreeRequests'

declare module '@/framework/service' {
  interface Services {
    coinTree: TreeRequests
  }
}
