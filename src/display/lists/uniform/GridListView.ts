/*
 * Places come from `itemSize` and the gaps alone, not from the content's size, because the base
 * class asks for them before it resizes the content.
 */
import { type Point, point, type Size, size } from '@/engine'
import { AbsListView } from './AbsListView'

/** Rows of some columns, centred in a content that is anchored at its top centre. */
export class GridListView<Data = any> extends AbsListView<Data> {
  column = 1
  spaceX = 0
  spaceY = 0
  top = 0
  bottom = 0
  left = 0
  right = 0
  /** The size of one cell. */
  itemSize: Size = size()

  protected resizeContent(count: number): void {
    const rows = Math.ceil(count / this.column)
    const length = (cells: number, cell: number, space: number) =>
      cells * cell + Math.max(0, cells - 1) * space
    const { width, height } = this.itemSize
    this.content.setSize(
      length(this.column, width, this.spaceX) + this.left + this.right,
      length(rows, height, this.spaceY) + this.top + this.bottom,
    )
  }

  protected getPosByIndex(index: number): Point {
    const { width, height } = this.itemSize
    // Counted from the middle column: column 1 of 4 gives 1 - 1.5 = -0.5, so cells 150 wide and 10
    // apart put its centre at -80.
    const fromMiddle = (index % this.column) - (this.column - 1) / 2
    const row = Math.floor(index / this.column)
    return point(fromMiddle * (width + this.spaceX), -this.top - row * (height + this.spaceY) - height / 2)
  }
}
