import { Emitter } from '@/engine'
import type { ComponentBase } from '../component'
import { ErrorInfo, ErrorUtils, eErrorTypes } from '../errors'

/**
 * The events and the values that they carry, by their texts. Whoever owns an event declares it in their own folder:
 *
 *     declare module '@/framework/events' {
 *       interface EventValues { Army_Update: [id: string] }
 *     }
 */
// biome-ignore lint/suspicious/noEmptyInterface: features fill it
export interface EventValues {}

/** Its keys are events too (those of `EventId`). They carry nothing unless `EventValues` says otherwise. */
// biome-ignore lint/suspicious/noEmptyInterface: the game's constants fill it
export interface SharedEvents {}

export type EventName = keyof EventValues | keyof SharedEvents
export type ValuesOf<E> = E extends keyof EventValues ? EventValues[E] : E extends EventName ? [] : any[]
/** The name itself, or the advice that the compiler prints for an unknown one. */
export type KnownEvent<E> = E extends EventName
  ? E
  : string extends E
    ? EventName
    : 'Unknown event: correct the name, or declare it in interface EventValues of @/framework/events'
type Callback<E> = (...values: ValuesOf<E>) => void
type Listener = (...values: any[]) => void

interface CallbackEventInfo {
  name: string
  type: string
  callback: Listener
  target: object | null
  realCallback: Listener
}

/**
 * The game-wide event bus. A listener belongs to an owner: the same pair is registered once, is skipped when the
 * owner is dead, and fails without disturbing the others. Listeners get the first three values.
 */
export class EventCenter extends Emitter {
  private static _inst: EventCenter | undefined
  private readonly _eventList = new Map<string, CallbackEventInfo[]>()

  static getInst(): EventCenter {
    return (this._inst ??= new EventCenter())
  }

  /** Gives the callback back, or nothing when the owner is a dead component. */
  override on<E extends string>(
    type: KnownEvent<E>,
    callback: NoInfer<Callback<E>>,
    owner: object | null = null,
  ): Callback<E> | undefined {
    if (this.findEvent(type, callback, owner) >= 0) return callback
    const component = asComponent(owner)
    if (component && !component.isLive()) {
      ErrorUtils.errorMessage(
        new ErrorInfo({
          errMsgType: eErrorTypes.Inner,
          errMsgInfo: 'cpn.isLive()=false',
          customInfo: `EVENT.on eventName:${type}`,
        }),
      )
      return undefined
    }
    const info: CallbackEventInfo = {
      name: component?.getName() ?? '',
      type,
      callback,
      target: owner,
      realCallback: (...values) => run(info, values.slice(0, 3)),
    }
    const list = this._eventList.get(type)
    if (list) list.push(info)
    else this._eventList.set(type, [info])
    super.on(type, info.realCallback)
    return callback
  }

  override once<E extends string>(type: KnownEvent<E>, callback: NoInfer<Callback<E>>, owner?: object): void {
    super.once(type, callback as Listener, owner)
  }

  /** Without a callback: removes every listener of the type. */
  override off<E extends string>(
    type: KnownEvent<E>,
    callback?: NoInfer<Callback<E>>,
    owner: object | null = null,
  ): void {
    if (!callback) {
      this._eventList.delete(type)
      super.off(type)
      return
    }
    const place = this.findEvent(type, callback, owner)
    // One that waits for a single event is known to the emitter alone.
    if (place < 0) return super.off(type, callback as Listener, owner ?? undefined)
    const [info] = this._eventList.get(type)!.splice(place, 1)
    super.off(type, info!.realCallback)
  }

  /** The registration's place among those of its type, or -1. */
  findEvent(type: string, callback: Listener, owner: object | null = null): number {
    const list = this._eventList.get(type) ?? []
    return list.findIndex(info => info.callback === callback && info.target === owner)
  }

  override emit<E extends string>(type: KnownEvent<E>, ...values: ValuesOf<E>): void {
    super.emit(type, ...values)
  }
}

/** The component's class uses this bus, so the bus knows components only by what they can do. */
const asComponent = (owner: object | null) => (owner && 'isLive' in owner ? (owner as ComponentBase) : null)

function run({ name, type, callback, target }: CallbackEventInfo, values: unknown[]): void {
  const component = asComponent(target)
  if (component && !component.isLive()) return
  try {
    callback.apply(target ?? undefined, values)
  } catch (error) {
    const place = 'EVENT.on callback'
    const record = component?.getError(error, place) ?? new ErrorInfo({ errMsgInfo: error, funcName: place })
    record.customInfo = `EVENT.on name:+${name} eventName:${type}`
    ErrorUtils.errorMessage(record)
  }
}

export const EVENT = EventCenter.getInst()
