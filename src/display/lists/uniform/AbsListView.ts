import {
  EventHandler,
  instantiate,
  type Node,
  NodePool,
  type Point,
  type Prefab,
  rectContains,
  type ScrollView,
  type Size,
  toLocal,
  toWorld,
} from '@/engine'
import { ComponentBase } from '@/framework/component'
import { FRAME_TASKS, FrameTask } from '../../frames'
import { AbsListItem, type ListItemCell } from './AbsListItem'

/**
 * New lists use the kit's `LongList`. This one has items of one size, nodes only for those in sight, and builds one in
 * a frame.
 */
export abstract class AbsListView<Data = any> extends ComponentBase {
  scrollView!: ScrollView
  /** Its root carries an `AbsListItem`; its size counts for all items. */
  itemPrefab!: Prefab

  private readonly _pool = new NodePool()
  private _itemList: ListItemCell<Data>[] = []
  private knownSize: Size | null = null

  /** Gives the content the size that so many items need. */
  protected abstract resizeContent(count: number): void
  protected abstract getPosByIndex(index: number): Point

  override cpnLoad(): void {
    const handler = new EventHandler(this.node, this.constructor.name, 'onScrolling')
    this.scrollView?.scrollEvents.push(handler)
  }

  override cpnDestroy(): void {
    this._pool.clear()
  }

  setData(data: readonly Data[] | null | undefined): void {
    if (!data) return
    this._releaseAll()
    this._itemList = data.map((element, index) => ({
      index,
      pos: this.getPosByIndex(index),
      data: element,
      listItem: null,
      isLoading: false,
    }))
    this.resizeContent(data.length)
    if (this.scrollView.vertical) this.scrollView.scrollToTop()
    else this.scrollView.scrollToLeft()
    this.onScrolling()
  }

  /** Creates and recycles items to match the scroll position. */
  onScrolling(): void {
    const window = this.window()
    for (const cell of this._itemList) {
      if (cell.isLoading) continue
      const isSeen = rectContains(window, cell.pos)
      if (isSeen && !cell.listItem) this.load(cell)
      else if (!isSeen && cell.listItem) this.release(cell)
    }
  }

  /** Empties the list. */
  _releaseAll(): void {
    FRAME_TASKS.removeTask(this.taskName)
    for (const cell of this._itemList) this.release(cell)
    this._itemList = []
    // Destroys leftover items whose filling failed.
    this.content.destroyChildren()
  }

  protected get content(): Node {
    return this.scrollView.content
  }

  /** The size of the item prefab. */
  protected get prefabSize(): Size {
    if (!this.knownSize) {
      const sample = instantiate(this.itemPrefab)
      this.knownSize = sample.size
      this._pool.put(sample)
    }
    return this.knownSize
  }

  /** What of the content is in sight, half an item more on each side. */
  private window() {
    const { width, height } = this.prefabSize
    const view = this.content.parent!
    const corner = toLocal(
      this.content,
      toWorld(view, { x: -view.anchorX * view.width, y: -view.anchorY * view.height }),
    )
    return {
      x: corner.x - width / 2,
      y: corner.y - height / 2,
      width: view.width + width,
      height: view.height + height,
    }
  }

  private load(cell: ListItemCell<Data>) {
    cell.isLoading = true
    const task = new FrameTask(() => {
      if (!this.isLive()) return
      const node = this._pool.take() ?? instantiate(this.itemPrefab)
      this.content.addChild(node)
      node.position = cell.pos
      const item = node.getComponent<AbsListItem<Data>>(AbsListItem)!
      item.setData(cell)
      cell.listItem = item
      cell.isLoading = false
    }, this.taskName)
    task.forceInOneFrame = true
    FRAME_TASKS.addTask(task)
  }

  private release(cell: ListItemCell<Data>) {
    if (cell.listItem) {
      cell.listItem.reset()
      this._pool.put(cell.listItem.node)
    }
    cell.listItem = null
    cell.isLoading = false
  }

  /** A task name unique to this list, used to cancel its tasks. */
  private get taskName() {
    return `AbsListView_task_${this.node.uuid}`
  }
}
