import type { Listener } from '../events/Emitter'
import { host } from '../host/Host'
import { type Activity, rounds } from '../time/activities'
import { expectTouches } from '../touch/interest'
import type { Component, ComponentClass, NewComponent } from './Component'
import { Change, markChanged } from './changes'
import { doom } from './destruction'
import { activate, deactivate, disable, refreshComponent } from './lifecycle'
import { Placed } from './Placed'

let lastId = 0
let lastArrival = 0
let lastActivation = 0

/**
 * A place in the scene graph. y grows up, angles are degrees counter-clockwise; a child stands relative to its
 * parent's anchor point. Emits 'size-changed', 'parent-changed', 'child-added', 'child-removed', 'child-switched'
 * (shown or hidden), 'children-reordered' and the touch events.
 */
export class Node extends Placed {
  static readonly MAX_Z_INDEX = 0x7fffffff
  static readonly MIN_Z_INDEX = -0x80000000

  /** @internal The number of the last activation of all. */
  static get activations(): number {
    return lastActivation
  }

  name: string
  private readonly id = ++lastId
  readonly components: Component[] = []
  /** Whether this node and all above it are active. */
  activeInHierarchy = false
  /** The root of a scene: active without a parent. */
  isRoot = false
  isValid = true
  /** Whether touches that this node takes stay hidden from the nodes beneath it. */
  swallowsTouches = true
  /** @internal Somebody on this node or below it may take touches. */ expectsTouches = false
  /** @internal Numbers the times at which any node has become active: which one was this node's last. */ activation = 0
  /** @internal The time itself, in milliseconds since 1970. */ shownAt = 0
  /** The node of which it is a copy. */
  template: Node | null = null

  private _parent: Node | null = null
  private _children: Node[] = []
  private childrenLent = false
  private childrenUnsorted = false
  private arrival = 0
  private activities: Activity[] | undefined = undefined

  private _active = true
  private _zIndex = 0

  constructor(name = 'Node') {
    super()
    this.name = name
  }

  get uuid(): string {
    return `n${this.id}`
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

  /** The place among all siblings, in drawing order. Setting it passes none of another `zIndex`. */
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
    if (active) this.noteArrival()
    for (const activity of this.activities ?? []) {
      if (active) rounds.add(activity)
      else rounds.remove(activity)
    }
  }

  private noteArrival() {
    this.activation = ++lastActivation
    this.shownAt = host().now()
  }

  /** @internal The player sees this node and those below it only now, though they have been active for a while. */
  comeIntoSight(): void {
    if (!this.activeInHierarchy) return
    this.noteArrival()
    for (const child of this.children) child.comeIntoSight()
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
}

function isOf(component: Component, type: ComponentClass<any> | string): boolean {
  if (typeof type !== 'string') return component instanceof type
  for (let proto = Object.getPrototypeOf(component); proto; proto = Object.getPrototypeOf(proto))
    if (proto.constructor.name === type) return true
  return false
}
