import { Router } from './FMessageRouter'

/**
 * A key with data, offered to every connected receiver: those with a method `onFMessage_` + key handle it. All
 * have seen it when `send` returns, so a receiver can answer by writing into the data.
 */
export class FMessage<Data = any> {
  private _sended = false
  private _completed = false

  constructor(
    public key: string,
    public data: Data = undefined as Data,
    /** Messages of a queue are handed out one at a time, each after the one before it was completed. */
    public queue = '',
  ) {}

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

  /** Lets the queue go on. */
  complete(): void {
    if (this._completed) return
    this._completed = true
    Router().complete(this)
  }

  /** The message can be sent again. */
  reset(): void {
    this._sended = false
    this._completed = false
  }

  toString(): string {
    const fields = Object.entries(this.data ?? {}).map(([name, value]) => `${name}=${value}`)
    return `${this.key}, ${fields.join(',')}`
  }
}
