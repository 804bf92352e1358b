import { Router } from './FMessageRouter'
import type { DataOf, KnownMessage, SendArguments } from './MessageData'

/**
 * A key with data, offered to every connected receiver: those with a method `onFMessage_` + key handle it. All
 * have seen it when `send` returns, so a receiver can answer by writing into the data.
 */
export class FMessage<Name extends string = any> {
  key: string
  data: DataOf<Name>
  /** Messages of a queue are handed out one at a time, each after the one before it was completed. */
  queue: string
  private _sended = false
  private _completed = false

  constructor(key: KnownMessage<Name>, ...[data, queue = '']: SendArguments<Name>) {
    this.key = key
    this.data = data as DataOf<Name>
    this.queue = queue
  }

  get sended(): boolean {
    return this._sended
  }

  get completed(): boolean {
    return this._completed
  }

  send(): void {
    if (this._sended) return
    Router().send(this)
    this._sended = true
  }

  /** Marks the message as done, so that its queue can deliver the next one. */
  complete(): void {
    if (this._completed) return
    this._completed = true
    Router().complete(this)
  }

  /** Allows the message to be sent again. */
  reset(): void {
    this._sended = false
    this._completed = false
  }

  toString(): string {
    const fields = Object.entries(this.data ?? {}).map(([name, value]) => `${name}=${value}`)
    return `${this.key}, ${fields.join(',')}`
  }
}
