import { GameDefine } from '@/core/const'
import { HomeCells, type HomeItemPoint } from './HomeCells'

type Cells = ReadonlyMap<number, HomeItemPoint>
interface Size {
  width: number
  height: number
}

/**
 * What stands on the cells of the home map. A unit in a warehouse has a position too, so only these tell whether
 * a cell is taken.
 */
export class HomeGrid {
  private readonly itemCells = new HomeCells<object>()
  private readonly groundCells = new HomeCells<object>()

  /** Cells under buildings and units. */
  get HomeItemPoints(): Cells {
    return this.itemCells.points
  }

  /** Cells with a floor tile, on which other things may stand. */
  get GroundPoints(): Cells {
    return this.groundCells.points
  }

  /** Assigns cells to the item, releasing the ones it held. */
  takeHomeCells(item: object, pos: number, { width, height }: Size, type: number): void {
    const isFloor = type === GameDefine.MapPointType.Board
    const cells = isFloor ? this.groundCells : this.itemCells
    cells.take(item, pos, width, height, type)
  }

  freeHomeCells(item: object): void {
    this.itemCells.free(item)
    this.groundCells.free(item)
  }
}
