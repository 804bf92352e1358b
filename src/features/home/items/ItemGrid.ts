import { GameTools } from '@/core/tools'
import type { BaseItem } from './BaseItem'
import { CellIndex } from './CellIndex'

/**
 * Finds the map's items by their cells. What may stand where is another question: the player's state keeps the cells
 * that are taken, and `GameTools.checkPointLegal` answers.
 */
export class ItemGrid {
  /** Indexed by the cells covered now; for a dragged item, those under the finger. */
  readonly present = new CellIndex<BaseItem>()
  /** Indexed by the cells known to the server. */
  readonly recorded = new CellIndex<BaseItem>()
  /** Indexed by the top cell that the item returns to. */
  readonly resting = new CellIndex<BaseItem>()

  /** Adds the item, or notes where it is now. */
  update(item: BaseItem): void {
    const { Pos, RealPos, OriginalPos, Width, Height } = item
    const cells = (pos: number) => {
      const { x, y } = GameTools.getMapPosByPosId(pos)
      return GameTools.getMapPosList(x, y, Width, Height)
    }
    const now = cells(Pos)
    this.present.put(item, now)
    this.recorded.put(item, RealPos === Pos ? now : cells(RealPos))
    this.resting.put(item, [OriginalPos])
  }

  remove(item: BaseItem): void {
    this.present.remove(item)
    this.recorded.remove(item)
    this.resting.remove(item)
  }
}
