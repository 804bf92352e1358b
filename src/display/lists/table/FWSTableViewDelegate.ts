import type { Node, ScrollView, Size } from '@/engine'

/** The panel that owns a table view: it knows the data, the table view the cells. */
export interface FWSTableViewDelegate {
  readonly node: Node
  readonly isValid: boolean
  /** Scrolls in one direction. */
  readonly scrollview: ScrollView
  /** What the scroll view moves. */
  readonly content: Node
  /** Every cell is a copy of it. */
  readonly itemPrefabNode: Node

  numberOfCellsInTableView(): number
  /** Asked often; to stay the same until the next `reloadData`. The cells of a grid are all as large as the first. */
  tableCellSizeForIndex(index: number): Size
  /** Fills a cell, which may have shown another index before. */
  tableCellAtIndex(cellNode: Node, index: number): void
  /** How many cells to make before the first are needed. */
  preCreateCellNums?(): number
  /** Makes a vertical table a grid. */
  ColumnNum?(): number
}

/** Whether the prefab has bound all that a table needs. */
export function isComplete({ scrollview, content, itemPrefabNode }: FWSTableViewDelegate): boolean {
  return !!(scrollview && content && itemPrefabNode) && !(scrollview.horizontal && scrollview.vertical)
}
