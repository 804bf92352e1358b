import { MvcMsgs } from '@/core/const'
import { type TimeoutHandle, TimerWrap } from '@/framework/component'
import { EVENT } from '@/framework/events'
import { ErrorReport } from '@/framework/reports'
import { findService } from '@/framework/service'
import { NET_MESSAGE, NetStatus } from '../dispatch'
import { askToReconnect } from './announce'
import { Socket } from './Socket'

const RECONNECT_MAX = 5
/** Milliseconds that a line may take to open, and the pause after a lost one. */
const CONNECT_TIMEOUT = 10_000

/** Keeps a line to the game server: a lost one is replaced by the next until somebody leaves on purpose. */
export abstract class Connection {
  /** Since the first line opened; before that nothing can be sent. */
  Inited = false
  /** Counts the lines. */
  protected line = 0
  /** Left on purpose: only `connect` opens a line again. */
  protected left = false
  protected _socket: Socket | null = null
  private _isConnected = false
  private _isConnecting = false
  private _ip = ''
  private _reConncetCount = 0
  private _reConnCountOn = true
  /** The player has been asked whether to try again, and hasn't answered. */
  private isAsking = false
  private autoReconnectHandler: TimeoutHandle | null = null

  get IsConnected(): boolean {
    return this._isConnected
  }

  /** Does nothing while there is a line, or one on its way. */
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

  /** One try now, or the question to the player after too many. */
  reConnect(): void {
    this.dispose()
    if (this._reConncetCount >= RECONNECT_MAX) return this.askPlayer()
    findService('analytics')?.PostAction('SocketReConnect')
    this.connect(this._ip)
    if (this._reConnCountOn) this._reConncetCount++
  }

  /** One try after a pause. */
  tryReconnect(): void {
    TimerWrap.clearTimeout(this.autoReconnectHandler)
    this.autoReconnectHandler = TimerWrap.setTimeout(() => this.reConnect(), CONNECT_TIMEOUT)
  }

  /** In the background the tries aren't counted: nobody could answer the question that ends them. */
  setReConnCountOn(isOn: boolean): void {
    this._reConnCountOn = isOn
  }

  dispose(): void {
    this.disposeDo()
    this.tellStatus(NetStatus.NET_CLOSE)
  }

  /** Leaves quietly; nothing reconnects by itself. What was asked waits for the player's return. */
  OnExitGame(): void {
    this.disposeDo()
    this.left = true
  }

  /** The game begins anew, perhaps with another player. */
  resetGame(): void {
    this.disposeDo()
    this.Inited = this.isAsking = false
    this._reConncetCount = 0
  }

  onConnect(): void {
    this._isConnected = true
    this._isConnecting = false
    this._reConncetCount = 0
    this.Inited = true
    TimerWrap.clearTimeout(this.autoReconnectHandler)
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
  /** A new line is about to open. */
  protected abstract beforeLine(): void

  /** Opens a line, unless there is one or one is on its way. */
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
    if (this.isAsking) return
    this.isAsking = true
    askToReconnect(this, () => {
      this.isAsking = false
      this._reConncetCount = 0
      // Another way to connect may have succeeded meanwhile; to begin anew would drop that line.
      if (this._isConnected) return
      MvcMsgs.send(MvcMsgs.Names.GOTO_CONNECT)
    })
  }

  private tellStatus(status: NetStatus) {
    EVENT.emit(NET_MESSAGE, { c: status, d: {} })
  }
}
