import type { buildingList } from './buildingList/buildingList'
import type { HomeTodo } from './HomeTodo'
import type { ItemMergeController } from './merging/ItemMergeController'
import type { WorkerController } from './worker'

declare module '@/framework/service' {
  interface Services {
    itemMerge: ItemMergeController
    /** Goes to the player's own island, and acts there. */
    homeTodo: HomeTodo
    /** Gives the worker one job after another. */
    workerJobs: WorkerController
    /** What can be built, and the bar that offers it. */
    buildingList: typeof buildingList
  }
}
