import { FOREVER, Schedule } from '../time/Schedule'
import type { TouchEvent } from '../touch/TouchEvent'
import type { Wheel } from '../touch/wheel'
import { refreshComponent, runHook } from './lifecycle'
import type { Node } from './Node'

export type ComponentClass<C extends Component = Component> = abstract new (...args: any[]) => C
export type NewComponent<C extends Component = Component> = new () => C

/**
 * A behaviour on a node. The hooks are looked up on the instance, so a class (or its constructor) defines just
 * those that it needs; without `update` there is no call each frame.
 */
export abstract class Component {
  /** Fields that a copy of the node takes over, besides those that the prefab bound. */
  static readonly copied: readonly string[] = []

  /** Set when the component is added; a component without a node runs no hooks. */
  node!: Node
  /** Names of the fields that the prefab bound. */
  boundFields?: readonly string[]
  /** @internal The load hook has run. */ loaded = false
  /** @internal Between the enable and the disable hook. */ running = false
  /** @internal The start hook has run. */ started = false
  /** @internal Taken off its node: it works no longer, its destroy hook is due. */ removed = false
  private dead = false
  private _enabled = true

  /** @internal For engine components that also work on inactive and detached nodes: the node is set. */
  attached?(): void
  onLoad?(): void
  onEnable?(): void
  /** Once, at the frame after the component was first enabled, before its first update. */
  start?(): void
  /** `dt` is the time since the last frame in seconds. */
  update?(dt: number): void
  onDisable?(): void
  onDestroy?(): void
  /** Makes its node take touches; called for each of them on the node or below, before the node's listeners. */
  onTouch?(event: TouchEvent): void
  /** Whether a finger that lands on its node or below now belongs to its node alone, whatever button lies there. */
  claimsTouches?(): boolean
  /** The wheel has turned over its node or below, where a touch would be taken. True when it has used the turn. */
  onWheel?(wheel: Wheel): boolean

  /** The class name in angle brackets. */
  get name(): string {
    return `<${this.constructor.name}>`
  }

  get enabled(): boolean {
    return this._enabled
  }

  set enabled(enabled: boolean) {
    if (enabled === this._enabled) return
    this._enabled = enabled
    if (this.node) refreshComponent(this)
  }

  /** Enabled, and so are the node and all above it. */
  get enabledInHierarchy(): boolean {
    return this.running
  }

  get isValid(): boolean {
    return !this.dead
  }

  getComponent<C extends Component>(type: ComponentClass<C> | string): C | null {
    return this.node.getComponent(type)
  }

  /**
   * Calls back `repeat` + 1 times, or without end: first after `delay`, or else after one `interval`, then once
   * each `interval`, at most once a frame. All in seconds. Each call of `schedule` is an entry of its own.
   */
  schedule(callback: (dt: number) => void, interval = 0, repeat = FOREVER, delay = interval): void {
    new Schedule(this, callback, interval, repeat, delay).begin()
  }

  scheduleOnce(callback: (dt: number) => void, delay = 0): void {
    this.schedule(callback, 0, 0, delay)
  }

  /** Cancels the oldest entry of this callback. */
  unschedule(callback: (dt: number) => void): void {
    this.schedules()
      .find(schedule => schedule.callback === callback)
      ?.end()
  }

  unscheduleAll(): void {
    for (const schedule of this.schedules()) schedule.end()
  }

  private schedules() {
    return this.node?.activitiesOf(Schedule).filter(schedule => schedule.owner === this) ?? []
  }

  /** Takes the component off its node; see `Node.removeComponent`. */
  destroy(): void {
    if (this.node) this.node.removeComponent(this)
    else this.end()
  }

  /** @internal Runs the destroy hook and ends the component's validity. */
  end(): void {
    if (this.dead) return
    try {
      if (this.loaded) runHook(this, 'onDestroy')
    } finally {
      this.dead = true
    }
  }
}
