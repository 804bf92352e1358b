import type { FMessage } from './FMessage'
import { type FMessageConnection, Router } from './FMessageRouter'
import { handle } from './handle'

/**
 * A receiver outside the scene: a model or controller. Its methods named `onFMessage_` + key handle the messages
 * while it is connected, and return true when they have finished with one.
 */
export abstract class FMessageConnectionAbstract implements FMessageConnection {
  private _messageConnectionActived = false

  get messageConnectionActived(): boolean {
    return this._messageConnectionActived
  }

  connect(): void {
    Router().connect(this)
    this.onConnect()
  }

  disconnect(): void {
    Router().disconnect(this)
    this.onDisconnect()
  }

  onConnect(): void {}
  onDisconnect(): void {}

  onFMessage(message: FMessage): boolean {
    return handle(this, message, 'FMessageConnectionAbstract')
  }

  onEnterContextMember(): void {
    this._messageConnectionActived = true
    this.connect()
  }

  onLeaveContextMember(): void {
    this._messageConnectionActived = false
    this.disconnect()
  }
}
