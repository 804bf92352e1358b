import { instantiate, type Node, type ScrollView } from '@/engine'
import { X } from '@/framework/errors'

export enum ScrollDirection {
  Vertical = 1,
  Horizontal = 2,
}

/** What the host hands in for one item. */
export interface Entry<Data = any> {
  /** Names the template. */
  key: string
  data: Data
}

type Size = readonly [width: number, height: number]

export interface FScrollViewOptions<Data = any> {
  scrollview: ScrollView
  /** What the scroll view moves; its origin lies on the edge where the list starts. */
  content: Node
  /** Copied for the items, each anchored on its upper or left edge. */
  item_templates: readonly { key: string; node: Node | null }[]
  direction?: ScrollDirection
  width: number
  height: number
  gap_x?: number
  gap_y?: number
  /** The `this` of the callbacks. */
  cb_host?: object | null
  /** Measures an item when `fill` is false, and then must not touch the node; else fills the node. */
  item_setter: (node: Node | null, key: string, data: Data, index: number, fill?: boolean) => Size
  recycle_cb?: ((node: Node, key: string) => void) | null
  scroll_to_end_cb?: (() => void) | null
  scroll_to_start_cb?: (() => void) | null
  /** Keeps the list scrolled to its end. */
  auto_scrolling?: boolean
}

interface Item<Data> {
  entry: Entry<Data>
  /** From the list's start to the item's. */
  start: number
  width: number
  height: number
  node: Node | null
}

const ENDS = ['scroll-to-bottom', 'scroll-to-right'] as const
const STARTS = ['scroll-to-top', 'scroll-to-left'] as const

/**
 * A list of items that differ in kind and size, such as a chat. Only those in sight have nodes, which are used again
 * for others of their kind.
 */
export class FScrollView<Data = any> {
  private readonly templates = new Map<string, Node>()
  private readonly pools = new Map<string, Node[]>()
  private items: Item<Data>[] = []
  /** The items that have nodes, so that scrolling never walks the whole list. */
  private readonly mounted = new Set<Item<Data>>()
  private start_index = -1
  private stop_index = -1
  private readonly isVertical: boolean

  constructor(private readonly options: FScrollViewOptions<Data>) {
    const { scrollview, content, item_templates, direction, width, height } = options
    for (const { key, node } of item_templates) {
      if (!node) continue
      node.active = false
      this.templates.set(key, node)
    }
    this.isVertical = direction !== ScrollDirection.Horizontal
    if (this.isVertical) content.width = width
    else content.height = height
    scrollview.node.setSize(width, height)
    scrollview.vertical = this.isVertical
    scrollview.horizontal = !this.isVertical
    scrollview.inertia = true
    scrollview.node.on('scrolling', this.on_scrolling, this)
    for (const end of ENDS) scrollview.node.on(end, this.reachEnd, this)
    for (const start of STARTS) scrollview.node.on(start, this.reachStart, this)
  }

  get StartIdx(): number {
    return this.start_index
  }

  get StopIdx(): number {
    return this.stop_index
  }

  get CellCount(): number {
    return this.items.length
  }

  // ── data ──

  /** Shows other items, from the end of the list. */
  set_data(entries: readonly Entry<Data>[]): void {
    this.clear_items()
    this.items = entries.map((entry, index) => this.measure(entry, index))
    this.relayout(0)
    this.scroll_to_end()
    this.on_scrolling()
  }

  insert_data(index: number, ...entries: Entry<Data>[]): void {
    if (entries.length === 0) return X.log('nothing to insert')
    if (index < 0 || index > this.items.length) return X.warn('invalid index', index)
    this.items.splice(index, 0, ...entries.map((entry, i) => this.measure(entry, index + i)))
    this.changed(index)
  }

  append_data(...entries: Entry<Data>[]): void {
    this.insert_data(this.items.length, ...entries)
  }

  /** Inserts before the first item, and moves the list so that what is in sight stays where it is. */
  prepend_data(...entries: Entry<Data>[]): void {
    const [first] = this.items
    this.items.unshift(...entries.map((entry, index) => this.measure(entry, index)))
    this.relayout(0)
    if (first) this.options.scrollview.moveBy(this.isVertical ? { y: first.start } : { x: first.start })
    this.on_scrolling()
  }

  /** Adapts the list to a new viewport size. */
  resize({ width, height }: { width: number; height: number }): void {
    Object.assign(this.options, { width, height })
    this.changed(this.items.length)
  }

  /** Re-measures an item whose size changed. The host must update the node's content itself. */
  refreshItemSize(index: number, entry: Entry<Data>): void {
    const item = this.items[index]
    if (!item) return X.warn('refreshItemSize invalid index', index)
    Object.assign(item, this.measure(entry, index, item.node))
    this.changed(index)
  }

  private measure(entry: Entry<Data>, index: number, node: Node | null = null): Item<Data> {
    const { item_setter, cb_host } = this.options
    const [width, height] = item_setter.call(cb_host, node, entry.key, entry.data, index, false)
    return { entry, start: 0, width, height, node }
  }

  private changed(index: number) {
    this.relayout(index)
    if (this.options.auto_scrolling) this.scroll_to_end()
    this.on_scrolling()
  }

  // ── layout ──

  private lengthOf({ width, height }: Item<Data>): number {
    return this.isVertical ? height : width
  }

  private relayout(from: number) {
    const { items, isVertical, options } = this
    const { content, width, height, gap_x = 0, gap_y = 0 } = options
    const gap = isVertical ? gap_y : gap_x
    const before = items[from - 1]
    let start = before ? before.start + this.lengthOf(before) + gap : 0
    for (const item of items.slice(from)) {
      item.start = start
      start += this.lengthOf(item) + gap
    }
    this.start_index = this.stop_index = -1
    if (items.length === 0) content.setSize(0, 0)
    else if (isVertical) content.height = Math.max(height, start - gap)
    else content.width = Math.max(width, start - gap)
  }

  scroll_to_end(): void {
    const { scrollview } = this.options
    if (this.isVertical) scrollview.scrollToBottom()
    else scrollview.scrollToRight()
  }

  /** Mounts and recycles nodes to match the scroll position. */
  on_scrolling(): void {
    const { items, isVertical, options } = this
    if (items.length === 0) return
    const { scrollview, width, height } = options
    const { offset, maxOffset } = scrollview
    const axis = isVertical ? 'y' : 'x'
    const top = Math.min(Math.max(offset[axis], 0), maxOffset[axis])
    const bottom = top + (isVertical ? height : width)
    const first = firstOf(items, item => item.start + this.lengthOf(item) >= top)
    const last = firstOf(items, item => item.start > bottom) - 1
    if (first === this.start_index && last === this.stop_index) return
    this.start_index = first
    this.stop_index = last
    this.render()
  }

  // ── nodes ──

  private render() {
    const { items, start_index: first, stop_index: last, options } = this
    const inSight = items.slice(first, last + 1)
    for (const item of this.mounted) if (!inSight.includes(item)) this.recycle(item)
    for (let index = first; index <= last; index++) {
      const item = items[index]!
      const { key, data } = item.entry
      if (!item.node) {
        item.node = this.spawn(key)
        if (!item.node)
          return console.log(`scrollview render_items error from spawn_node instantiate failed ${key}`)
        this.mounted.add(item)
        options.item_setter.call(options.cb_host, item.node, key, data, index)
        // Above the nodes that were there already, when the list is dragged back.
        if (item.node.siblingIndex !== index - first) item.node.siblingIndex = index - first
      }
      if (this.isVertical) item.node.setPosition(0, -item.start)
      else item.node.setPosition(item.start, 0)
    }
  }

  private spawn(key: string): Node | null {
    const template = this.templates.get(key)
    const node = this.pools.get(key)?.pop() ?? (template?.isValid ? instantiate(template) : null)
    if (!node) {
      console.log(`scrollview spawn_node error instantiate failed ${key}`)
      return null
    }
    node.active = true
    this.options.content.addChild(node)
    return node
  }

  private recycle(item: Item<Data>) {
    const { node, entry } = item
    item.node = null
    this.mounted.delete(item)
    if (!node?.isValid) return
    const pool = this.pools.get(entry.key)
    if (pool) pool.push(node)
    else this.pools.set(entry.key, [node])
    this.options.recycle_cb?.call(this.options.cb_host, node, entry.key)
    node.removeFromParent()
  }

  /** Recycles all nodes. The items are kept and show again on the next change. */
  clear_items(): void {
    for (const item of this.mounted) this.recycle(item)
  }

  private reachEnd() {
    this.options.scroll_to_end_cb?.call(this.options.cb_host)
  }

  private reachStart() {
    this.options.scroll_to_start_cb?.call(this.options.cb_host)
  }

  destroy(): void {
    this.clear_items()
    for (const node of [...this.pools.values()].flat()) node.destroy()
    this.pools.clear()
    this.items = []
    const { node } = this.options.scrollview
    if (!node?.isValid) return
    node.off('scrolling', this.on_scrolling, this)
    for (const end of ENDS) node.off(end, this.reachEnd, this)
    for (const start of STARTS) node.off(start, this.reachStart, this)
  }
}

/** Binary search for the first element that fits, given that all later ones fit too; the length if none does. */
function firstOf<T>(list: readonly T[], fits: (one: T) => boolean): number {
  let [low, high] = [0, list.length]
  while (low < high) {
    const middle = (low + high) >> 1
    if (fits(list[middle]!)) high = middle
    else low = middle + 1
  }
  return low
}
