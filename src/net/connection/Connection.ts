import { MvcMsgs } from '@/core/const'
import { type TimeoutHandle, TimerWrap } from '@/framework/component'
import { EVENT } from '@/framework/events'
import { ErrorReport } from '@/framework/reports'
import { findService } from '@/framework/service'
import { NET_MESSAGE, NetStatus } from '../dispatch'
import { askToReconnect, stopAskingToReconnect } from './announce'
import { Socket } from './Socket'

const RECONNECT_MAX = 5
/** Milliseconds that a connection may take to open, and the pause before a reconnect. */
const CONNECT_TIMEOUT = 10_000

/** Keeps a connection (a "line") to the game server, and reconnects after a loss unless it was closed on purpose. */
export abstract class Connection {
  /** True once the first connection has opened; nothing can be sent before that. */
  Inited = false
  /** Serial number of the current connection. */
  protected line = 0
  /** Closed on purpose: only `connect` opens a connection again. */
  protected left = false
  protected _socket: Socket | null = null
  private _isConnected = false
  private _isConnecting = false
  private _ip = ''
  private _reConncetCount = 0
  private _reConnCountOn = true
  private autoReconnectHandler: TimeoutHandle | null = null

  get IsConnected(): boolean {
    return this._isConnected
  }

  /** No attempt is left: unless the last one still succeeds, only the player can ask for another. */
  protected get hasGivenUp(): boolean {
    return this._reConncetCount >= RECONNECT_MAX
  }

  /** Does nothing while connected or connecting. */
  connect(ip: string): void {
    if (this._isConnecting || this._isConnected) return
    findService('analytics')?.PostAction('SocketConnect')
    this.left = false
    this._ip = ip
    this._isConnecting = true
    this.line++
    this.beforeLine()
    this.tellStatus(NetStatus.NET_Connecting)
    this.tryReconnect()
    this._socket = new Socket(ip, this)
  }

  /** Reconnects now, or prompts the player after too many attempts. */
  reConnect(): void {
    this.dispose()
    if (this.hasGivenUp) return this.askPlayer()
    findService('analytics')?.PostAction('SocketReConnect')
    this.connect(this._ip)
    if (this._reConnCountOn) this._reConncetCount++
  }

  /** Schedules one reconnect attempt after a pause. */
  tryReconnect(): void {
    TimerWrap.clearTimeout(this.autoReconnectHandler)
    this.autoReconnectHandler = TimerWrap.setTimeout(() => this.reConnect(), CONNECT_TIMEOUT)
  }

  /** Attempts are not counted in the background, where the player could not answer the prompt that follows them. */
  setReConnCountOn(isOn: boolean): void {
    this._reConnCountOn = isOn
  }

  dispose(): void {
    this.disposeDo()
    this.tellStatus(NetStatus.NET_CLOSE)
  }

  /** Disconnects without a prompt or a reconnect. Pending requests are kept for the player's return. */
  OnExitGame(): void {
    this.disposeDo()
    this.left = true
  }

  /** Resets the connection for a new game, possibly with another player. */
  resetGame(): void {
    this.disposeDo()
    this.Inited = false
    this._reConncetCount = 0
  }

  onConnect(): void {
    this._isConnected = true
    this._isConnecting = false
    this._reConncetCount = 0
    this.Inited = true
    TimerWrap.clearTimeout(this.autoReconnectHandler)
    stopAskingToReconnect(this)
    this.startHeartbeat()
    MvcMsgs.send(MvcMsgs.Names.START_LOGIN)
    this.tellStatus(NetStatus.NET_Connected)
  }

  onClose(): void {
    this.dispose()
    this.tryReconnect()
  }

  onError(): void {
    ErrorReport.saveTimerData(ErrorReport.TimerDataKey.socket, 'Error')
    this.onClose()
  }

  abstract onMessage(text: string): void
  abstract startHeartbeat(): void
  /** Hook called before a new connection opens. */
  protected abstract beforeLine(): void

  /** Opens a connection unless one is open or opening. */
  protected wantLine(): void {
    if (!this._isConnecting && !this._isConnected) this.reConnect()
  }

  protected disposeDo(): void {
    this._isConnected = this._isConnecting = false
    TimerWrap.clearTimeout(this.autoReconnectHandler)
    this._socket?.disponse()
    this._socket = null
  }

  private askPlayer() {
    askToReconnect(this, () => {
      this._reConncetCount = 0
      // Another attempt may have connected meanwhile; starting over would drop that connection.
      if (this._isConnected) return
      MvcMsgs.send(MvcMsgs.Names.GOTO_CONNECT)
    })
  }

  private tellStatus(status: NetStatus) {
    EVENT.emit(NET_MESSAGE, { c: status, d: {} })
  }
}
