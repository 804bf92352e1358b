import { Emitter, type Listener } from '../events/Emitter'
import { Color } from '../geometry/Color'
import type { Point, Size } from '../geometry/Point'
import { type Activity, rounds } from '../time/activities'
import { expectTouches } from '../touch/interest'
import type { Component, ComponentClass, NewComponent } from './Component'
import { Change, markChanged } from './changes'
import { doom } from './destruction'
import { activate, deactivate, disable, refreshComponent } from './lifecycle'
import { settle } from './settling'

let lastId = 0
let lastArrival = 0

/**
 * A place in the scene graph. y grows up, angles are degrees counter-clockwise; a child stands relative to its
 * parent's anchor point. Emits 'size-changed', 'parent-changed', 'child-added', 'child-removed', 'child-switched'
 * (shown or hidden), 'children-reordered' and the touch events.
 */
export class Node extends Emitter {
  static readonly MAX_Z_INDEX = 0x7fffffff
  static readonly MIN_Z_INDEX = -0x80000000

  name: string
  readonly uuid = `n${++lastId}`
  readonly components: Component[] = []
  /** Whether this node and all above it are active. */
  activeInHierarchy = false
  /** The root of a scene: active without a parent. */
  isRoot = false
  isValid = true
  /** Whether touches that this node takes stay hidden from the nodes beneath it. */
  swallowsTouches = true
  /** What the renderer keeps for this node. Set from the start: readers are fast while all nodes have one shape. */
  mirror: unknown = undefined
  /** @internal */ changes = 0
  /** @internal Somebody on this node or below it may take touches. */ expectsTouches = false
  /** @internal How often the node has become active. */ activations = 0
  /** Runs when the node's place or opacity changes: for what follows it from elsewhere in the tree. */
  onMoved: (() => void) | null = null

  private _parent: Node | null = null
  private _children: Node[] = []
  private childrenLent = false
  private childrenUnsorted = false
  private arrival = 0
  private activities: Activity[] | undefined = undefined

  private _active = true
  private _x = 0
  private _y = 0
  private _scaleX = 1
  private _scaleY = 1
  private _angle = 0
  private _width = 0
  private _height = 0
  private _anchorX = 0.5
  private _anchorY = 0.5
  private _opacity = 255
  private _color = Color.WHITE
  private _zIndex = 0

  constructor(name = 'Node') {
    super()
    this.name = name
  }

  // ── tree ──

  get parent(): Node | null {
    return this._parent
  }

  set parent(parent: Node | null) {
    if (parent) parent.addChild(this)
    else this.removeFromParent()
  }

  /** In drawing order: by `zIndex`, then by place, the newest last. The list itself never changes. */
  get children(): readonly Node[] {
    this.sortChildren()
    this.childrenLent = true
    return this._children
  }

  get childCount(): number {
    return this._children.length
  }

  addChild(child: Node): void {
    if (child._parent === this) return
    for (let node: Node | null = this; node; node = node._parent)
      if (node === child) throw new Error(`"${child.name}" can't stand below itself`)
    const moved = child._parent
    moved?.forgetChild(child)
    this.adopt(child)
    // An active child may be mid-activation: an ancestor's hook can move it before its own hooks have run.
    if (child._active && this.activeInHierarchy) activate(child)
    else deactivate(child)
    moved?.emit('child-removed', child)
    this.emit('child-added', child)
    child.emit('parent-changed')
  }

  /** @internal Changes the parent between two scenes: no hook runs, whatever runs on the node goes on. */
  moveQuietly(parent: Node | null): void {
    this._parent?.forgetChild(this)
    this._parent = parent
    parent?.adopt(this)
  }

  /** Takes this node out of the tree without destroying it. */
  removeFromParent(): void {
    const parent = this._parent
    if (!parent) return
    parent.forgetChild(this)
    this._parent = null
    deactivate(this)
    parent.emit('child-removed', this)
    this.emit('parent-changed')
  }

  /** Takes all children out without destroying them: their listeners, timers and actions stay with them. */
  detachChildren(): void {
    for (const child of this.children) child.removeFromParent()
  }

  destroyChildren(): void {
    for (const child of this.children) child.destroy()
  }

  /** Finds a node below this one by name, or by path: "list/row/icon". */
  find(path: string): Node | null {
    let node: Node | undefined = this
    for (const name of path.split('/')) {
      node = node._children.find(child => child.name === name)
      if (!node) return null
    }
    return node
  }

  /** The place among the siblings of the same `zIndex` and all others, in drawing order. */
  get siblingIndex(): number {
    return this._parent ? this._parent.children.indexOf(this) : 0
  }

  set siblingIndex(index: number) {
    const parent = this._parent
    if (!parent) return
    const order = parent.children.filter(child => child !== this)
    order.splice(Math.max(0, index), 0, this)
    for (const child of order) child.arrival = ++lastArrival
    parent.childrenUnsorted = true
    markChanged(parent, Change.Children)
    parent.emit('children-reordered')
  }

  get zIndex(): number {
    return this._zIndex
  }

  set zIndex(zIndex: number) {
    if (zIndex === this._zIndex) return
    this._zIndex = zIndex
    const parent = this._parent
    if (!parent) return
    parent.childrenUnsorted = true
    markChanged(parent, Change.Children)
    parent.emit('children-reordered')
  }

  private adopt(child: Node) {
    const list = this.ownChildren()
    const last = list.at(-1)
    if (last && last._zIndex > child._zIndex) this.childrenUnsorted = true
    child._parent = this
    child.arrival = ++lastArrival
    list.push(child)
    if (child.expectsTouches) expectTouches(this)
    markChanged(this, Change.Children)
  }

  private ownChildren(): Node[] {
    if (this.childrenLent) {
      this._children = this._children.slice()
      this.childrenLent = false
    }
    return this._children
  }

  private forgetChild(child: Node) {
    const list = this.ownChildren()
    const place = list.at(-1) === child ? list.length - 1 : list.indexOf(child)
    list.splice(place, 1)
    markChanged(this, Change.Children)
  }

  private sortChildren() {
    if (!this.childrenUnsorted) return
    this.childrenUnsorted = false
    this.ownChildren().sort((a, b) => a._zIndex - b._zIndex || a.arrival - b.arrival)
  }

  // ── activity and end ──

  get active(): boolean {
    return this._active
  }

  set active(active: boolean) {
    if (active === this._active) return
    this._active = active
    markChanged(this, Change.Look)
    if (!active) deactivate(this)
    else if (this.isRoot || this._parent?.activeInHierarchy) activate(this)
    this._parent?.emit('child-switched', this)
  }

  /** @internal For the lifecycle: also pauses or continues what runs on the node. */
  setActiveInHierarchy(active: boolean): void {
    if (active === this.activeInHierarchy) return
    this.activeInHierarchy = active
    if (active) this.activations++
    for (const activity of this.activities ?? []) {
      if (active) rounds.add(activity)
      else rounds.remove(activity)
    }
  }

  /**
   * Takes the node out and disables it now; its destroy hooks run when the current frame or callback is over.
   */
  destroy(): void {
    if (!this.isValid) return
    this.removeFromParent()
    deactivate(this)
    doom(this)
  }

  /** @internal Marks the node as invalid and removes its listeners. */
  end(): void {
    this.isValid = false
    this.offAll()
    this.activities = undefined
    this.onMoved = null
    this._parent = null
  }

  /** @internal */
  addActivity(activity: Activity): void {
    this.activities ??= []
    this.activities.push(activity)
    if (this.activeInHierarchy) rounds.add(activity)
  }

  /** @internal */
  removeActivity(activity: Activity): void {
    rounds.remove(activity)
    const place = this.activities?.indexOf(activity) ?? -1
    if (place >= 0) this.activities!.splice(place, 1)
  }

  /** What runs on the node, as a copy: `node.activitiesOf(ActionRun)`. */
  activitiesOf<A extends Activity>(type: abstract new (...args: any[]) => A): A[] {
    return (this.activities ?? []).filter((activity): activity is A => activity instanceof type)
  }

  protected override add(type: string, callback: Listener, receiver: unknown, once: boolean): void {
    super.add(type, callback, receiver, once)
    if (type.startsWith('touch-')) expectTouches(this)
  }

  // ── components ──

  addComponent<C extends Component>(component: C | NewComponent<C>): C {
    const added = typeof component === 'function' ? new component() : component
    added.node = this
    this.components.push(added)
    markChanged(this, Change.Content)
    if (added.onTouch) expectTouches(this)
    added.attached?.()
    if (this.activeInHierarchy) refreshComponent(added)
    return added
  }

  /** The component stops working and is no longer found at once. */
  removeComponent(component: Component): void {
    const place = this.components.indexOf(component)
    if (place < 0) return
    this.components.splice(place, 1)
    component.removed = true
    component.unscheduleAll()
    markChanged(this, Change.Content)
    disable(component)
    doom(component)
  }

  /** Finds a component by class, base class or class name. */
  getComponent<C extends Component>(type: ComponentClass<C> | string): C | null {
    for (const component of this.components) if (isOf(component, type)) return component as C
    return null
  }

  getComponents<C extends Component>(type: ComponentClass<C> | string): C[] {
    return this.components.filter(component => isOf(component, type)) as C[]
  }

  /** In this node and below, in tree order. */
  getComponentInChildren<C extends Component>(type: ComponentClass<C> | string): C | null {
    const own = this.getComponent(type)
    if (own) return own
    for (const child of this.children) {
      const found = child.getComponentInChildren(type)
      if (found) return found
    }
    return null
  }

  getComponentsInChildren<C extends Component>(type: ComponentClass<C> | string): C[] {
    return [
      ...this.getComponents(type),
      ...this.children.flatMap(child => child.getComponentsInChildren(type)),
    ]
  }

  // ── place ──

  get x(): number {
    settle()
    return this._x
  }

  set x(x: number) {
    if (x === this._x) return
    this._x = x
    markChanged(this, Change.Place)
    this.onMoved?.()
  }

  get y(): number {
    settle()
    return this._y
  }

  set y(y: number) {
    if (y === this._y) return
    this._y = y
    markChanged(this, Change.Place)
    this.onMoved?.()
  }

  get position(): Point {
    settle()
    return { x: this._x, y: this._y }
  }

  set position(position: Point) {
    this.setPosition(position.x, position.y)
  }

  setPosition(x: number, y: number): void {
    if (x === this._x && y === this._y) return
    this._x = x
    this._y = y
    markChanged(this, Change.Place)
    this.onMoved?.()
  }

  get scaleX(): number {
    return this._scaleX
  }

  set scaleX(scaleX: number) {
    this.setScale(scaleX, this._scaleY)
  }

  get scaleY(): number {
    return this._scaleY
  }

  set scaleY(scaleY: number) {
    this.setScale(this._scaleX, scaleY)
  }

  /** Both directions at once; reads the horizontal one. */
  get scale(): number {
    return this._scaleX
  }

  set scale(scale: number) {
    this.setScale(scale, scale)
  }

  setScale(x: number, y = x): void {
    if (x === this._scaleX && y === this._scaleY) return
    this._scaleX = x
    this._scaleY = y
    markChanged(this, Change.Place)
  }

  get angle(): number {
    return this._angle
  }

  set angle(angle: number) {
    if (angle === this._angle) return
    this._angle = angle
    markChanged(this, Change.Place)
  }

  get width(): number {
    settle()
    return this._width
  }

  set width(width: number) {
    this.setSize(width, this._height)
  }

  get height(): number {
    settle()
    return this._height
  }

  set height(height: number) {
    this.setSize(this._width, height)
  }

  get size(): Size {
    settle()
    return { width: this._width, height: this._height }
  }

  set size(size: Size) {
    this.setSize(size.width, size.height)
  }

  /** @internal Whether somebody gave it a size; settles nothing. */
  get isSized(): boolean {
    return this._width > 0 || this._height > 0
  }

  setSize(width: number, height: number): void {
    if (width === this._width && height === this._height) return
    this._width = width
    this._height = height
    markChanged(this, Change.Size)
    this.emit('size-changed')
  }

  get anchorX(): number {
    return this._anchorX
  }

  set anchorX(anchorX: number) {
    this.setAnchor(anchorX, this._anchorY)
  }

  get anchorY(): number {
    return this._anchorY
  }

  set anchorY(anchorY: number) {
    this.setAnchor(this._anchorX, anchorY)
  }

  setAnchor(x: number, y = x): void {
    if (x === this._anchorX && y === this._anchorY) return
    this._anchorX = x
    this._anchorY = y
    markChanged(this, Change.Size)
  }

  // ── look ──

  /** 0 to 255, fractions kept; inherited. At 0 only the drawing stops: hooks, timers and touches go on. */
  get opacity(): number {
    return this._opacity
  }

  set opacity(opacity: number) {
    const next = Math.min(255, Math.max(0, opacity))
    if (next === this._opacity) return
    this._opacity = next
    markChanged(this, Change.Look)
    this.onMoved?.()
  }

  /** Tints what this node draws, not its children. */
  get color(): Color {
    return this._color
  }

  set color(color: Color) {
    if (color.equals(this._color)) return
    this._color = color
    markChanged(this, Change.Look)
  }
}

function isOf(component: Component, type: ComponentClass<any> | string): boolean {
  if (typeof type !== 'string') return component instanceof type
  for (let proto = Object.getPrototypeOf(component); proto; proto = Object.getPrototypeOf(proto))
    if (proto.constructor.name === type) return true
  return false
}
