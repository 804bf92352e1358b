import { type Action, Component, type Node } from '@/engine'
import { ErrorInfo, ErrorUtils, eErrorTypes, X } from '../errors'
import { type Hears, hear, hearNoMore } from '../events'
import { FMessageConnectionDelegate, hasHandlers } from '../messages'
import { EngineWrap } from './EngineWrap'
import { type TimeoutHandle, TimerWrap } from './TimerWrap'

type Callback = (...values: any[]) => void

/**
 * The base of all game components. They override the `cpn` hooks, never the engine's own: each hook runs guarded,
 * so that a failure in one panel is reported and the game goes on. Write them as methods: a hook in a field is set
 * too late to be seen.
 *
 * A method `onFMessage_WorldMapJumpToTile` gets that routed message while the component is enabled.
 */
export class ComponentBase extends Component {
  /** The engine's hooks and, in the same places, the game's. */
  static readonly nativeList = ['onLoad', 'onDisable', 'onEnable', 'update', 'start', 'onDestroy'] as const
  static readonly customNativeList = [
    'cpnLoad',
    'cpnDisable',
    'cpnEnable',
    'cpnUpdate',
    'cpnStart',
    'cpnDestroy',
  ] as const

  /** The events that it handles while it is enabled, and by which methods: `hearing<Shop>({ Item_Update: 'refresh' })`. */
  static readonly hears?: Hears

  /** The connection of its `onFMessage_` methods; null in a class without any. */
  protected readonly mvcDelegate: FMessageConnectionDelegate | null

  private __isDestroy = false
  private __runTime = 0
  private __runTime100 = 0
  private __wrap: EngineWrap | null = null

  constructor() {
    super()
    const type = Object.getPrototypeOf(this)
    chooseHooks(type)
    this.mvcDelegate = receivers.has(type) ? new FMessageConnectionDelegate(this) : null
  }

  /** Once, before the first update. */
  cpnStart(): void {}
  /** Each frame; `dt` in seconds. */
  cpnUpdate(_dt: number): void {}
  cpnLoad(): void {}
  cpnDestroy(): void {}
  cpnEnable(): void {}
  cpnDisable(): void {}
  /** About once a second, with the seconds since the last time. */
  cpnUpdate1000MS(_dt: number): void {}
  /** About ten times a second. */
  cpnUpdate100MS(_dt: number): void {}

  /** False before the component has a node, and once it or its node is destroyed. */
  isLive(): boolean {
    return !!this.node?.isValid && this.isValid && !this.__isDestroy
  }

  getName(): string {
    return this.isLive() ? this.name : 'destroy'
  }

  /** Builds the error record for a failure in this component. */
  getError(error: unknown, funcName: string): ErrorInfo {
    return new ErrorInfo({
      errMsgInfo: String(error),
      funcName,
      component: this.getName(),
      node: ErrorUtils.getNodeName(this.node),
      customInfo: 'Component',
    })
  }

  /** Runs a hook guarded. */
  functionCall(name: string, hook: (value?: any) => void, value?: unknown): void {
    try {
      if (this.__isDestroy) throw ' alealy delete'
      hook.call(this, value)
    } catch (error) {
      X.error(error)
      ErrorUtils.errorMessage(this.getError(error, name))
    }
  }

  // ── requests to the engine ──

  /** Calls back `repeat` times, or without end: first after `delay`, else after one `interval` (seconds). */
  cpnSchedule(
    target: ComponentBase,
    callback: (dt: number) => void,
    interval?: number,
    repeat?: number,
    delay?: number,
  ): void {
    this.getWarp('cpnSchedule', target, callback).scheduleFunction(target, callback, interval, repeat, delay)
  }

  cpnScheduleOnce(target: ComponentBase, callback: (dt: number) => void, delay = 0): void {
    this.getWarp('cpnScheduleOnce', target, callback).scheduleFunction(target, callback, 0, 1, delay)
  }

  cpnUnschedule(callback: (dt: number) => void): void {
    this.getWarp('cpnUnschedule', null, callback).unscheduleFunction(callback)
  }

  cpnUnscheduleAllCallbacks(): void {
    this.getWarp('cpnUnscheduleAllCallbacks').unscheduleAllFunction()
    this.unscheduleAll()
  }

  cpnNodeOn(node: Node, eventType: string, callback: Callback, target: ComponentBase | null = null): void {
    this.getWarp('cpnNodeOn', target, callback).wrapNodeOn(node, eventType, callback, target)
  }

  cpnNodeOff(eventType: string, callback: Callback, target: ComponentBase | null = null): boolean {
    return this.getWarp('cpnNodeOff', target, callback).wrapNodeOff(eventType, callback, target)
  }

  /** Runs the callback after `ms` of wall-clock time, also when this component is dead by then. */
  cpnSetTimeout(callback: () => void, ms?: number): TimeoutHandle {
    return TimerWrap.setTimeout(callback, ms, this)
  }

  cpnClearTimeout(handle: TimeoutHandle | null | undefined): void {
    TimerWrap.clearTimeout(handle)
  }

  /** A step for an action sequence: calls the selector on the target with the node that runs it. */
  cpnCallFunc(selector: (node: Node) => void, target?: unknown, data?: unknown): Action {
    return EngineWrap.callFunc(selector, target, data, this)
  }

  /** Returns the guard for a request named `name`. A destroyed component is reported and gets the shared guard. */
  getWarp(name: string, owner: ComponentBase | null = null, callback: Callback | null = null): EngineWrap {
    if (this.isLive()) return (this.__wrap ??= new EngineWrap())
    const record = this.getError('alealy delete', 'getWarp')
    record.errMsgType = eErrorTypes.Inner
    record.funcName = name
    record.customInfo = callback ? String(callback) : ''
    if (owner) record.component = owner.getName()
    ErrorUtils.errorMessage(record)
    return EngineWrap.empty
  }

  // ── the engine's hooks, as far as the class needs them ──

  protected __onLoad(): void {
    this.functionCall('cpnLoad', this.cpnLoad)
  }

  protected __onEnable(): void {
    const { hears } = this.constructor as typeof ComponentBase
    if (hears) hear(this, hears)
    this.mvcDelegate?.connect()
    this.functionCall('cpnEnable', this.cpnEnable)
  }

  protected __start(): void {
    this.functionCall('cpnStart', this.cpnStart)
  }

  protected __update(dt: number): void {
    this.__runTime100 += dt
    if (this.__runTime100 >= 0.1) {
      this.functionCall('cpnUpdate100MS', this.cpnUpdate100MS, this.__runTime100)
      this.__runTime100 = 0
    }
    this.__runTime += dt
    if (this.__runTime >= 1) {
      this.functionCall('cpnUpdate1000MS', this.cpnUpdate1000MS, this.__runTime)
      this.__runTime = 0
    }
    this.functionCall('cpnUpdate', this.cpnUpdate, dt)
  }

  protected __onDisable(): void {
    const { hears } = this.constructor as typeof ComponentBase
    if (hears) hearNoMore(this, hears)
    this.mvcDelegate?.disconnect()
    this.functionCall('cpnDisable', this.cpnDisable)
  }

  protected __onDestroy(): void {
    this.functionCall('cpnDestroy', this.cpnDestroy)
    this.__isDestroy = true
  }
}

const chosen = new WeakSet<object>()
/** The classes that handle routed messages. */
const receivers = new WeakSet<object>()

/**
 * Installs only the engine hooks whose `cpn` hooks the class overrides, so unused ones cost nothing. Once per class.
 */
function chooseHooks(type: any): void {
  if (chosen.has(type)) return
  chosen.add(type)
  if (hasHandlers(type, ComponentBase.prototype)) receivers.add(type)
  const base: any = ComponentBase.prototype
  const overrides = (hook: string) => type[hook] !== base[hook]
  const { nativeList, customNativeList } = ComponentBase
  for (const [place, native] of nativeList.entries()) {
    const ticks = native === 'update' && (overrides('cpnUpdate100MS') || overrides('cpnUpdate1000MS'))
    const listens =
      (type.constructor.hears || receivers.has(type)) && (native === 'onEnable' || native === 'onDisable')
    if (overrides(customNativeList[place]!) || ticks || listens) type[native] = base[`__${native}`]
  }
}
