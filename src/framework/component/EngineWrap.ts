import { type Action, call, EventHandler, FOREVER, type Node } from '@/engine'
import { ErrorInfo, ErrorUtils, eErrorTypes } from '../errors'
import type { ComponentBase } from './ComponentBase'

type Callback = (...values: any[]) => void
type Target = ComponentBase | null

interface ScheduleInfo {
  target: ComponentBase
  cb: Callback
  tempCb: (dt: number) => void
}

interface NodeEventInfo {
  node: Node
  eventType: string
  cb: Callback
  target: Target
  tempCb: Callback
}

const report = (known: Partial<ErrorInfo>) => ErrorUtils.errorMessage(new ErrorInfo(known))

/** Puts a guard around all that the engine calls later for a component: a failure is reported and goes no further. */
export class EngineWrap {
  /** The shared guard that takes the requests of destroyed components. */
  static readonly empty = new EngineWrap()
  private static dispatch: typeof EventHandler.emitEvents | null = null

  private readonly _scheduleList: ScheduleInfo[] = []
  private readonly _nodeEventList: NodeEventInfo[] = []

  /**
   * `repeat` is the number of calls; without it there is no end. Of several calls, one may fail without being counted.
   * Times are seconds.
   */
  scheduleFunction(
    target: ComponentBase,
    callback: (dt: number) => void,
    interval?: number,
    repeat?: number,
    delay?: number,
  ): void {
    if (!target?.isLive() || !callback) {
      return report({
        errMsgType: eErrorTypes.Inner,
        funcName: 'scheduleFunction',
        errMsgInfo: ` bindTarget:${!!target} callback:${!!callback} interval?: ${interval} repeat?:${repeat} delay?:${delay}`,
        component: target ? target.getName() : 'null',
        customInfo: 'scheduleFunction param error',
      })
    }
    const isEndless = repeat === undefined || repeat === FOREVER
    const repeats = isEndless ? FOREVER : repeat > 1 ? repeat : 0
    let left = repeats
    let returned = 0
    const info: ScheduleInfo = {
      target,
      cb: callback,
      tempCb: dt => {
        // Forget the schedule before the call, which may cancel and reschedule the same callback.
        if (!isEndless && left-- === 0) this.forget(info)
        if (!target.isLive()) return
        try {
          callback.call(target, dt)
          if (++returned === repeat) this.end(info)
        } catch (error) {
          const record = target.getError(error, 'scheduleFunction')
          record.customInfo = `interval?: ${interval}, repeat?: ${repeat}, delay?: ${delay}`
          ErrorUtils.errorMessage(record)
        }
      },
    }
    this._scheduleList.push(info)
    target.schedule(info.tempCb, interval, repeats, delay)
  }

  /** Cancels the oldest schedule of the callback. */
  unscheduleFunction(callback: Callback): void {
    const info = this._scheduleList.find(({ cb }) => cb === callback)
    if (info) this.end(info)
  }

  /** Forgets the schedules; the component cancels them all itself. */
  unscheduleAllFunction(): void {
    this._scheduleList.length = 0
  }

  private end(info: ScheduleInfo) {
    if (this.forget(info) && info.target.isLive()) info.target.unschedule(info.tempCb)
  }

  private forget(info: ScheduleInfo): boolean {
    const place = this._scheduleList.indexOf(info)
    if (place >= 0) this._scheduleList.splice(place, 1)
    return place >= 0
  }

  /** Once for the same node, event, callback and target. The callback is skipped while its target is not live. */
  wrapNodeOn(node: Node, eventType: string, callback: Callback, target: Target = null): void {
    if (!node?.isValid || !callback || !eventType) {
      return report({
        errMsgType: eErrorTypes.Inner,
        errMsgInfo: `event:${eventType} cb:${!!callback} node:${!!node}`,
        funcName: 'cpnNodeOn',
        component: target?.isLive() ? target.getName() : 'null',
        customInfo: 'param error',
      })
    }
    const known = this._nodeEventList.some(
      info =>
        info.node === node && info.eventType === eventType && info.cb === callback && info.target === target,
    )
    if (known) return
    const place = `owner:${target ? target.getName() : 'null'}node:${node.name}`
    const tempCb = (...values: unknown[]) => {
      if (target && !target.isLive()) return
      try {
        callback.call(target ?? undefined, ...values)
      } catch (error) {
        const record = target?.isLive()
          ? target.getError(error, 'cpnNodeOn')
          : new ErrorInfo({ errMsgInfo: error, funcName: 'cpnNodeOn' })
        record.customInfo = ` event:${eventType} info:${place}`
        ErrorUtils.errorMessage(record)
      }
    }
    this._nodeEventList.push({ node, eventType, cb: callback, target, tempCb })
    node.on(eventType, tempCb)
  }

  /** Detaches the oldest listener of the callback, whatever its node; without a target, whatever its target. */
  wrapNodeOff(eventType: string, callback: Callback, target: Target = null): boolean {
    const place = this._nodeEventList.findIndex(
      info => info.cb === callback && info.eventType === eventType && (!target || info.target === target),
    )
    if (place < 0) return false
    const [{ node, tempCb }] = this._nodeEventList.splice(place, 1) as [NodeEventInfo]
    node.off(eventType, tempCb)
    return true
  }

  /** A step for an action sequence: calls the selector with the node that runs it. */
  static callFunc(
    selector: ((node: Node) => void) | null | undefined,
    target: unknown = null,
    data?: unknown,
    acting: { name?: string } | null = null,
  ): Action {
    const guarded = (node: Node) => {
      try {
        selector?.call(target ?? undefined, node)
      } catch (error) {
        report({
          errMsgInfo: error,
          funcName: 'callFunc',
          component: ErrorUtils.getComponentName(target as { name?: string } | null),
          customInfo: ErrorUtils.getComponentName(acting),
        })
      }
    }
    return call(guarded, undefined, data)
  }

  /** From now on, handlers that prefabs bind to their controls run guarded. */
  static bindEditorEvent(): void {
    if (EngineWrap.dispatch) return
    EngineWrap.dispatch = EventHandler.emitEvents
    EventHandler.emitEvents = EngineWrap.emitEvents
  }

  static emitEvents(handlers: readonly EventHandler[], ...values: unknown[]): void {
    try {
      EngineWrap.dispatch?.(handlers, ...values)
    } catch (error) {
      const all = (name: (handler: EventHandler) => string | undefined) =>
        handlers.map(handler => (handler && name(handler) ? ` ${name(handler)}` : '')).join('')
      report({
        errMsgInfo: error,
        customInfo: 'editor event callback',
        component: all(handler => handler.component),
        funcName: all(handler => handler.handler),
        node: all(handler => handler.target?.name),
      })
    }
  }
}
