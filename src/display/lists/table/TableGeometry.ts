import { type Node, type Point, point, type Size } from '@/engine'

/**
 * Where the cells of a table lie. A line holds one cell, or a row of them in a grid; lines follow each other without
 * a gap from the start edge, which is the left or the top.
 */
export class TableGeometry {
  private readonly lines: number
  /** Where each line begins, and last where the table ends. */
  private readonly edges: Float64Array

  constructor(
    readonly count: number,
    private readonly sizeOf: (index: number) => Size,
    private readonly isHorizontal: boolean,
    private readonly columns: number,
  ) {
    this.lines = Math.ceil(count / columns)
    this.edges = new Float64Array(this.lines + 1)
    // The cells of a grid are all as large as the first.
    const cell = this.isGrid && count > 0 ? sizeOf(0) : null
    for (let line = 0; line < this.lines; line++) {
      const { width, height } = cell ?? sizeOf(line)
      this.edges[line + 1] = this.edges[line]! + (isHorizontal ? width : height)
    }
  }

  /** The size of the content; across its direction a table of single cells is as large as the list. */
  contentIn(list: Size): Size {
    const length = this.edges[this.lines]!
    if (this.isHorizontal) return { width: length, height: list.height }
    const width = !this.isGrid ? list.width : this.count > 0 ? this.sizeOf(0).width * this.columns : 0
    return { width, height: length }
  }

  /** The first and the last cell of the lines seen when `hidden` lies before the start edge. */
  rangeAt(hidden: number, seen: number): [begin: number, end: number] {
    const first = this.edgesWhile(edge => edge <= hidden) - 1
    const last = this.edgesWhile(edge => edge < hidden + seen) - 1
    const begin = Math.max(0, Math.min(first, this.lines - 1)) * this.columns
    const end = (Math.max(0, Math.min(last, this.lines - 1)) + 1) * this.columns - 1
    return [begin, Math.min(end, this.count - 1)]
  }

  /** How far the cell's line lies from the start edge. */
  startOf(index: number): number {
    return this.edges[Math.floor(index / this.columns)]!
  }

  /** Across the direction of a table of single cells, the cell stays where its template stands. */
  positionOf(index: number, cell: Node, content: Node): Point {
    const { width, height } = this.sizeOf(this.isGrid ? 0 : index)
    const start = this.startOf(index)
    const left = cell.anchorX * width - content.anchorX * content.width
    if (this.isHorizontal) return point(start + left, cell.y)
    const y = (1 - content.anchorY) * content.height - start - (1 - cell.anchorY) * height
    return point(this.isGrid ? (index % this.columns) * width + left : cell.x, y)
  }

  private get isGrid() {
    return this.columns > 1
  }

  /** Binary search over the ascending edges: how many of them, from the first on, pass the test. */
  private edgesWhile(test: (edge: number) => boolean): number {
    let low = 0
    let high = this.edges.length
    while (low < high) {
      const middle = (low + high) >> 1
      if (test(this.edges[middle]!)) low = middle + 1
      else high = middle
    }
    return low
  }
}
