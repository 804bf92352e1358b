import { Animation, instantiate, Layout, type Node } from '@/engine'
import { X } from '@/framework/errors'
import { FRAME_TASKS, FrameTask } from '../../frames'
import { FWSNodePool } from '../../pool'
import { type FWSTableViewDelegate, isComplete } from './FWSTableViewDelegate'
import { TableGeometry } from './TableGeometry'

/**
 * New lists use the kit's `LongList`, which stands on this: a long list that has nodes only for the cells in sight. Its
 * panel says how many cells there are and fills them:
 *
 *     cpnEnable() {
 *       this.table = FWSTableView.createTableView(this.table, this)
 *       this.table.reloadData()
 *     }
 *
 * The panel also calls `reloadData` when its data change, `onDisableTableView` from its disable hook and
 * `onDestroyTableView` from its destroy hook. A table belongs to one panel and one scroll view for good.
 */
export class FWSTableView {
  private readonly isReady: boolean = false
  private readonly _cellNodePool!: FWSNodePool.NodePool
  private readonly _frameTaskKey: string
  private geometry: TableGeometry | null = null
  /** Keyed by index; a cell that waits for its frame is still missing. */
  private readonly cells = new Map<number, Node>()
  private _prevShowBeginIndex = -1
  private _prevShowEndIndex = -1

  /** With `_frameCreateCell` the cells are built one by one over the next frames, else at once. */
  constructor(
    private readonly _delegate: FWSTableViewDelegate,
    private readonly _frameCreateCell = false,
  ) {
    const { node, scrollview, content } = _delegate
    this._frameTaskKey = `createTableViewCell${node?.isValid ? node.uuid : ''}`
    if (!isComplete(_delegate)) return
    this.isReady = true
    const prepared = _frameCreateCell ? 0 : (_delegate.preCreateCellNums?.() ?? 0)
    const callback = { target: this, handler: withoutAnimation }
    this._cellNodePool = new FWSNodePool.NodePool(() => this.createCell(), prepared, -1, null, callback)
    content.getComponent(Layout)?.destroy()
    // The cell template may be among the children, so they are detached, not destroyed.
    content.detachChildren()
    this.scrollToStart()
    scrollview.node.on('scrolling', this.update, this)
  }

  /** The table that the panel has already, or a new one. */
  static createTableView(
    tableView: FWSTableView | null | undefined,
    delegate: FWSTableViewDelegate,
    frameCreateCell = true,
  ): FWSTableView {
    return tableView ?? new FWSTableView(delegate, frameCreateCell)
  }

  /** Shows the panel's present data, from the start or where the list stands now. */
  reloadData(isScrollToOriginal = false): void {
    const { _delegate: delegate } = this
    if (!this.isReady || !isComplete(delegate)) return
    const { scrollview, content } = delegate
    scrollview.stop()
    this.releaseAll()
    const { offset } = scrollview
    const geometry = new TableGeometry(
      Math.max(0, delegate.numberOfCellsInTableView()),
      index => delegate.tableCellSizeForIndex(index),
      scrollview.horizontal,
      scrollview.horizontal ? 1 : (delegate.ColumnNum?.() ?? 1),
    )
    this.geometry = geometry
    content.size = geometry.contentIn(scrollview.node.size)
    if (isScrollToOriginal) this.scrollToStart()
    else scrollview.refilled(scrollview.horizontal ? { x: offset.x } : { y: offset.y })
    this.update()
  }

  /** The same, with the cell's row at the top of a vertical table. */
  reloadDataByIndex(index: number): void {
    this.reloadData(true)
    const { geometry } = this
    const { scrollview } = this._delegate
    if (!geometry || scrollview.horizontal || index < 0 || index >= geometry.count) return
    scrollview.scrollTo({ y: geometry.startOf(index) })
    this.update()
  }

  /** Leaves the list empty until the next `reloadData`. */
  onDisableTableView(): void {
    if (!this.isReady) return
    try {
      this.scrollToStart()
    } catch (error) {
      X.log('onDisableTableView catch error', error)
    }
    this.releaseAll()
  }

  onDestroyTableView(): void {
    if (!this.isReady) return
    this.releaseAll()
    this._cellNodePool.destory()
  }

  private scrollToStart() {
    const { scrollview } = this._delegate
    if (scrollview.horizontal) scrollview.scrollToLeft()
    else scrollview.scrollToTop()
  }

  /** Creates and recycles cells to match the scroll position. */
  private update() {
    const { geometry } = this
    if (!geometry) return
    // The panel's list may have become shorter since it was loaded.
    const count = Math.min(geometry.count, this._delegate.numberOfCellsInTableView())
    if (count <= 0) return this.cancelTasks()
    const { scrollview, content } = this._delegate
    const { offset } = scrollview
    const view = content.parent!
    const [begin, lineEnd] = scrollview.horizontal
      ? geometry.rangeAt(offset.x, view.width)
      : geometry.rangeAt(offset.y, view.height)
    const end = Math.min(lineEnd, count - 1)
    if (begin === this._prevShowBeginIndex && end === this._prevShowEndIndex) return
    this._prevShowBeginIndex = begin
    this._prevShowEndIndex = end
    this.cancelTasks()
    for (const [index, cell] of this.cells) {
      if (index >= begin && index <= end) continue
      this._cellNodePool.putNode(cell)
      this.cells.delete(index)
    }
    for (let index = begin; index <= end; index++) if (!this.cells.has(index)) this.show(index)
  }

  private show(index: number) {
    const task = new FrameTask(() => this.fill(index), this._frameTaskKey)
    if (this._frameCreateCell) FRAME_TASKS.addTask(task)
    else task.run()
  }

  private fill(index: number) {
    const { _delegate: delegate, geometry } = this
    if (!geometry || !delegate.isValid || !delegate.node?.isValid) return
    const { content } = delegate
    let cell = this.cells.get(index)
    if (!cell) {
      cell = this._cellNodePool.getNode()!
      this.cells.set(index, cell)
      // The cell stays invisible until it is positioned and filled.
      cell.opacity = 0
      content.addChild(cell)
    }
    cell.position = geometry.positionOf(index, cell, content)
    delegate.tableCellAtIndex(cell, index)
    cell.opacity = 255
  }

  private releaseAll() {
    this.cancelTasks()
    for (const cell of this.cells.values()) this._cellNodePool.putNode(cell)
    this.cells.clear()
    this.geometry = null
    this._prevShowBeginIndex = this._prevShowEndIndex = -1
  }

  private cancelTasks() {
    if (this._frameCreateCell) FRAME_TASKS.removeTask(this._frameTaskKey)
  }

  private createCell() {
    const cell = instantiate(this._delegate.itemPrefabNode)
    cell.active = true
    withoutAnimation(cell)
    return cell
  }
}

/** Removes a cell's animation, which would otherwise replay each time the cell scrolls into view. */
function withoutAnimation(cell: Node) {
  cell.getComponent(Animation)?.destroy()
}
