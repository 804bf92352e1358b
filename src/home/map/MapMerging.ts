import { GameTools } from '@/core/tools'

/** Asks the server to merge what the player has put together, and shows what became of it. */
export class MapMerging {
  /** Several at once. */
  checkCanBatchMerge(): boolean {
    return GameTools.checkCanBatchMerge()
  }
}
