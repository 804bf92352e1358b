import { FWSTableView, type FWSTableViewDelegate } from '@/display/lists'
import type { Component, ComponentClass, Node, ScrollView, Size } from '@/engine'
import { ComponentBase } from '@/framework/component'

/**
 * A list or grid of any length that builds only the cells in sight, and says so when it is empty. The kit's `LongList`
 * mounts it; it empties itself when its panel closes.
 *
 *     this.list.show(mails, MailRow, (row, mail) => row.show(mail))
 */
export class EntryList extends ComponentBase implements FWSTableViewDelegate {
  scrollview!: ScrollView
  content!: Node
  /** The template of a cell. */
  itemPrefabNode!: Node
  emptyNode!: Node
  /** From one cell to the next, with the gap. */
  stepX = 0
  stepY = 0
  columns = 1

  private table: FWSTableView | null = null
  private count = 0
  private fill: (cell: Node, index: number) => void = () => {}
  private extraHeight: (index: number) => number = () => 0
  private readonly indexOfCell = new WeakMap<Node, number>()

  /**
   * Keeps the scroll position. Cells are reused, so `fill` must set everything that a cell shows. An undefined entry
   * leaves its place empty.
   */
  show<Entry, Cell extends Component>(
    entries: readonly (Entry | undefined)[],
    cellClass: ComponentClass<Cell>,
    fill: (cell: Cell, entry: Entry, index: number) => void,
    /** For a row that is higher than the template, such as an unfolded one. */
    extraHeight?: (entry: Entry, index: number) => number,
  ): void {
    const shown = [...entries]
    this.extraHeight = index => {
      const entry = shown[index]
      return (entry !== undefined && extraHeight?.(entry, index)) || 0
    }
    this.count = shown.length
    this.fill = (cell, index) => {
      const entry = shown[index]
      cell.active = entry !== undefined
      if (entry !== undefined) fill(cell.getComponent(cellClass)!, entry, index)
    }
    this.emptyNode.active = shown.length === 0
    this.table = FWSTableView.createTableView(this.table, this, false)
    this.table.reloadData()
  }

  /** Fills the cells in sight again, for a change that adds and removes no entry. */
  redraw(): void {
    for (const cell of this.content.children) this.fill(cell, this.indexOfCell.get(cell)!)
  }

  /** Scrolls the entry's row to the top. A horizontal list only returns to its start. */
  scrollTo(index: number): void {
    if (index > 0) this.table?.reloadDataByIndex(index)
    else if (this.scrollview.offset.x || this.scrollview.offset.y) this.table?.reloadData(true)
    else this.scrollview.scrollToTop()
  }

  override cpnLoad(): void {
    // A list that stretches with the screen learns its height after its first fill. The refill waits for the next
    // frame, because the scroll view must first have corrected its offset for the new size.
    this.content.parent!.on('size-changed', () => this.scheduleOnce(() => this.table?.reloadData()), this)
  }

  override cpnDisable(): void {
    this.count = 0
    this.table?.onDisableTableView()
  }

  override cpnDestroy(): void {
    this.table?.onDestroyTableView()
  }

  // ── for the table view ──

  numberOfCellsInTableView(): number {
    return this.count
  }

  tableCellSizeForIndex(index: number): Size {
    return { width: this.stepX, height: this.stepY + this.extraHeight(index) }
  }

  ColumnNum(): number {
    return this.columns
  }

  tableCellAtIndex(cell: Node, index: number): void {
    this.indexOfCell.set(cell, index)
    this.fill(cell, index)
  }
}
