import { instantiate, type Node, NodePool, type Prefab, type ScrollView, type Size } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { MItemRender } from './MItemRender'

enum AliginType {
  ALIGN_LEFT = 0,
  ALIGN_CENTER = 1,
}

/**
 * New lists use the kit's `LongList`, unless a few things shall appear one after another: a row, a column or a grid of
 * equal items, as the scroll view's direction and size have it. They come ten in a second; after the last one the node
 * emits 'update_content'.
 */
export class MList<Data = any> extends ComponentBase {
  static readonly AliginType = AliginType

  scrollView!: ScrollView
  /** Its root carries an `MItemRender`. */
  itemRender: Prefab | null = null
  /** Others to choose from by `currentRenderIndex`. */
  itemRenders: Prefab[] = []
  /** Makes every item as wide as the view. */
  fitWidth = false

  private _data: Data[] | null = null
  private _isStart = false
  private readonly _nodePool = new NodePool()
  private _rows = 1
  private _cols = 1
  private _elements: MItemRender<Data>[] = []
  private _touchEnabled = true
  private _alignType = AliginType.ALIGN_LEFT
  private _currentRenderIndex = 0
  private _offSize: Size = { width: 0, height: 0 }
  private itemSize: Size = { width: 1, height: 1 }
  /** The item count of the last build. */
  private count = 0
  private isBuilding = false

  // ── data ──

  /** Keeps the list itself: `addItem` and `removeItem` change it. `offSize` is added to the content's size. */
  setData(data: Data[], offSize: Size = { width: 0, height: 0 }): void {
    this._data = data
    this._offSize = offSize
    this.updatContent()
  }

  addItem(data: Data | null | undefined): void {
    if (data == null) return
    this._data?.push(data)
    this.updatContent()
  }

  removeItem(index: number): void {
    if (index < 0 || index >= this.count) return
    this._data?.splice(index, 1)
    this.updatContent()
  }

  get getDatas(): Data[] | null {
    return this._data
  }

  getItems(): MItemRender<Data>[] {
    return this._elements
  }

  getItemByIdx(index: number): MItemRender<Data> | undefined {
    return this._elements[index]
  }

  // ── looks ──

  get currentRenderIndex(): number {
    return this._currentRenderIndex
  }

  set currentRenderIndex(index: number) {
    if (index === this._currentRenderIndex) return
    this.removeAllItems()
    this._nodePool.clear()
    this._currentRenderIndex = index
    this.arrange()
  }

  get touchEnabled(): boolean {
    return this._touchEnabled
  }

  set touchEnabled(isEnabled: boolean) {
    this._touchEnabled = isEnabled
    this.scrollView.enabled = isEnabled
  }

  set alignType(alignType: AliginType) {
    if (alignType === this._alignType) return
    this._alignType = alignType
    this.updatContent()
  }

  /** Overrides the column count until the view's size changes. */
  set cols(cols: number) {
    this._cols = cols
  }

  set rows(rows: number) {
    this._rows = rows
  }

  private get currentRender(): Prefab | null {
    return this.itemRenders[this._currentRenderIndex] ?? this.itemRender
  }

  private get view(): Size {
    return this.scrollView.node.size
  }

  // ── layout ──

  override cpnStart(): void {
    this._isStart = true
    this.arrange()
  }

  override cpnEnable(): void {
    this.scrollView.node.on('size-changed', this.arrange, this)
  }

  override cpnDisable(): void {
    this.scrollView.node.off('size-changed', this.arrange, this)
  }

  override cpnDestroy(): void {
    this._nodePool.clear()
  }

  private arrange() {
    if (!this._isStart) return
    this.initScorllView()
    this.autoSetRowAndCol()
    this.updatContent()
  }

  /** Places count from the content's upper left corner. */
  private initScorllView() {
    const { content, node } = this.scrollView
    const { width, height } = this.view
    content.setAnchor(0, 1)
    const mask = content.parent!
    if (mask === node) return
    mask.setAnchor(0, 1)
    mask.setSize(width, height)
    mask.setPosition(-width / 2, height / 2)
  }

  private autoSetRowAndCol() {
    if (!this.currentRender) return
    const spare = this.takeNode()
    this.itemSize = spare.size
    this._nodePool.put(spare)
    const { width, height } = this.view
    this._rows = Math.max(1, Math.floor(height / this.itemSize.height))
    this._cols = Math.max(1, Math.floor(width / this.itemSize.width))
  }

  /** Builds the list anew. */
  updatContent(): void {
    if (!this._isStart) return
    this.removeAllItems()
    this.count = this._data?.length ?? 0
    this.isBuilding = this.count > 0
    if (this.isBuilding) this.updateContentSize()
  }

  private updateContentSize() {
    const { scrollView, count, itemSize, view, _offSize } = this
    const { horizontal, content } = scrollView
    if (horizontal && this._rows > 1) this._cols = Math.ceil(count / this._rows)
    else if (!horizontal && this._cols > 1) this._rows = Math.ceil(count / this._cols)
    const across = this._rows === 1 ? count : this._cols
    const down = this._cols === 1 ? count : this._rows
    const width = horizontal ? Math.max(across * itemSize.width, view.width) : view.width
    const height = horizontal ? view.height : Math.max(down * itemSize.height, view.height)
    content.setSize(width + _offSize.width, height + _offSize.height)
    scrollView.scrollTo({ x: 0, y: 0 })
  }

  // ── items ──

  override cpnUpdate100MS(): void {
    this.refreshList()
  }

  /** Places the next item. Call it after `setData` to show the first item immediately. */
  refreshList(): void {
    if (!this.isBuilding) return
    const index = this._elements.length
    if (index >= this.count) {
      this.isBuilding = false
      this.node.emit('update_content')
      return
    }
    const node = this.takeNode()
    const item = node.getComponent<MItemRender<Data>>(MItemRender)!
    item.setData(this._data![index]!)
    this.scrollView.content.addChild(node)
    this._elements.push(item)
    this.updateItem(node, index)
  }

  removeAllItems(): void {
    for (const { node } of this._elements) this._nodePool.put(node)
    this._elements = []
  }

  private updateItem(node: Node, index: number) {
    const { _rows: rows, _cols: cols, view } = this
    const { width, height, anchorX, anchorY } = node
    const isRow = this.scrollView.horizontal
    const row = isRow ? (rows === 1 ? 0 : index % rows) : cols === 1 ? index : Math.floor(index / cols)
    const col = isRow ? (rows === 1 ? index : Math.floor(index / rows)) : cols === 1 ? 0 : index % cols
    const isShort = rows === 1 && this.count < cols && this._alignType === AliginType.ALIGN_CENTER
    const free = isRow ? (isShort ? view.width - this.count * width : 0) : view.width - cols * width
    node.setPosition(free / 2 + (col + anchorX) * width, -(row + 1 - anchorY) * height)
  }

  private takeNode(): Node {
    const node = this._nodePool.take() ?? instantiate(this.currentRender!)
    if (this.fitWidth) node.width = this.view.width
    return node
  }
}
