import { Emitter } from '@/engine'
import { ComponentBase } from '../component'
import { ErrorInfo, ErrorUtils, eErrorTypes } from '../errors'

/**
 * What the events carry, by their texts. A feature names the values of its own:
 *
 *     declare module '@/framework/events' {
 *       interface EventValues { Army_Update: [id: string] }
 *     }
 */
// biome-ignore lint/suspicious/noEmptyInterface: features fill it
export interface EventValues {}

type Named<E> = E extends keyof EventValues ? EventValues[E] : any[]
type ValuesOf<E> = Named<E> extends any[] ? Named<E> : never
type Callback<E> = (...values: ValuesOf<E>) => void

interface CallbackEventInfo {
  name: string
  type: string
  callback: Callback<any>
  target: object | null
  realCallback: (...values: any[]) => void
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
    type: E,
    callback: Callback<E>,
    owner: object | null = null,
  ): Callback<E> | undefined {
    if (this.findEvent(type, callback, owner) >= 0) return callback
    if (owner instanceof ComponentBase && !owner.isLive()) {
      ErrorUtils.errorMessage(
        new ErrorInfo({
          errMsgType: eErrorTypes.Inner,
          errMsgInfo: 'cpn.isLive()=false',
          customInfo: `EVENT.on eventName:${type}`,
        }),
      )
      return undefined
    }
    const name = owner instanceof ComponentBase ? owner.getName() : ''
    const info: CallbackEventInfo = {
      name,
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

  /** Without a callback: removes every listener of the type. */
  override off<E extends string>(type: E, callback?: Callback<E>, owner: object | null = null): void {
    if (!callback) {
      this._eventList.delete(type)
      super.off(type)
      return
    }
    const place = this.findEvent(type, callback, owner)
    if (place < 0) return
    const [info] = this._eventList.get(type)!.splice(place, 1)
    super.off(type, info!.realCallback)
  }

  /** The registration's place among those of its type, or -1. */
  findEvent(type: string, callback: Callback<any>, owner: object | null = null): number {
    const list = this._eventList.get(type) ?? []
    return list.findIndex(info => info.callback === callback && info.target === owner)
  }

  override emit<E extends string>(type: E, ...values: ValuesOf<E>): void {
    super.emit(type, ...values)
  }
}

function run({ name, type, callback, target }: CallbackEventInfo, values: unknown[]): void {
  const component = target instanceof ComponentBase ? target : null
  if (component && !component.isLive()) return
  try {
    callback.apply(target ?? undefined, values as any)
  } catch (error) {
    const place = 'EVENT.on callback'
    const record = component?.getError(error, place) ?? new ErrorInfo({ errMsgInfo: error, funcName: place })
    record.customInfo = `EVENT.on name:+${name} eventName:${type}`
    ErrorUtils.errorMessage(record)
  }
}

export const EVENT = EventCenter.getInst()
