import type { buildingList } from './building-list/buildingList'
import type { ItemMergeController } from './merging/ItemMergeController'
import type { WorkerController } from './worker'

declare module '@/framework/service' {
  interface Services {
    itemMerge: ItemMergeController
    /** Gives the worker one job after another. */
    workerJobs: WorkerController
    /** What can be built, and the bar that offers it. */
    buildingList: typeof buildingList
  }
}
