import type { LoginReply, Params, Payload, Sendable } from '#/protocol'
import { MvcMsgs } from '@/core/const'
import { host } from '@/engine'
import { X } from '@/framework/errors'
import { EVENT } from '@/framework/events'
import { findService, provide } from '@/framework/service'
import { NET_MESSAGE, NO_ANSWER, Reply } from '../dispatch'
import { type ClientFrame, MsgIdSettings, RequestId, type ServerFrame } from '../ids'
import { tellDeveloper, tellRefusal, tellToWait, tellWords } from './announce'
import { Connection } from './Connection'
import { Heartbeat } from './Heartbeat'
import { PendingRequests } from './PendingRequests'

declare module '@/framework/service' {
  interface Services {
    net: NetMgr
  }
}

declare module '@/framework/events' {
  interface EventValues {
    /** Somebody begins to wait for the answer to a request, and the wait is over; both with its sequence number. */
    RequestSent: [gid: number]
    RequestEnded: [gid: number]
  }
}

const ERROR_ID = -1
const LAST_GID = 100_000_000
/** Milliseconds after which an answer is late: the line may be lost, and the player no longer expects what it brings. */
export const LATE = 1000

/**
 * Asks the game server, and hands on what it says:
 *
 *     NET.send(RequestId.ITEM_USE, { itemid, amount: 1 }, ({ data }) => {
 *       this.button.interactable = true
 *       if (data?.box) this.show(data.box)
 *     })
 */
export class NetMgr extends Connection {
  private static inst: NetMgr | undefined

  private lastGid = 0
  private startTime = 0
  private loggedIn = false
  /** Identifies the player and server of the last login. */
  private player = ''
  private isPayment = false
  private readonly pending = new PendingRequests()
  private readonly heartbeat = new Heartbeat(this)

  static getInst(): NetMgr {
    return (this.inst ??= new NetMgr())
  }

  /** A name for this run of the client: sequence numbers begin anew in each. */
  get run(): string {
    this.startTime ||= host().now()
    return String(this.startTime)
  }

  /**
   * The callback runs once, however the request ends, and never inside this call. A success has its object in
   * `data`; where it brings none, ask for `ok`. After the callback the player is told why he was refused, with or
   * without a callback; `reply.explain` words a refusal for which the server has no text.
   *
   * Every request is kept until it has been answered. One that finds no line waits for the next one, and one that was
   * lost with its line is repeated there: the server answers a repeated sequence number without acting twice.
   */
  send<Id extends RequestId>(
    request: Sendable<Id>,
    params: Params<Id>,
    cb?: (reply: Reply<Payload<Id>>) => void,
  ): void {
    const id = request as Id
    const line = this.mayWrite(id) ? this.line : 0
    const fetch = MsgIdSettings.isFetch(id) ? `${id} ${JSON.stringify(params)}` : undefined
    if (fetch && !this.left && this.pending.join(fetch, line, cb)) return line ? undefined : this.wantLine()
    const cbs = [...(fetch ? this.pending.takeOver(fetch) : []), ...(cb ? [cb] : [])]
    if (!this.accepts(id)) return this.pending.fail(id, cbs)
    this.lastGid = (this.lastGid + 1) % LAST_GID
    const gid = this.lastGid
    const msg = JSON.stringify({ c: id, o: String(gid), p: params } satisfies ClientFrame)
    const isOrder = MsgIdSettings.isOrder(id, params)
    const isPayment = isOrder && this.isPayment
    this.pending.add({ id, gid, msg, cbs, fetch, line, isOrder, isPayment, reqTime: host().now() })
    if (line) this._socket!.send(msg)
    else this.wantLine()
  }

  /** Marks what `pay` orders within this call: the player has agreed to its price. See `isPaying`. */
  asPayment(pay: () => void): void {
    this.isPayment = true
    try {
      pay()
    } finally {
      this.isPayment = false
    }
  }

  /**
   * True while the answer to an order is late; then the player has been told. Nothing happens on the screen meanwhile, so
   * he would order the same again. Whoever sells, orders or gives asks this before he asks the player, and once more when
   * the player agrees.
   */
  isBehind(): boolean {
    return this.holdsBack(this.isLate)
  }

  /** The same for whoever names a price. A payment holds him back from the start: the next price may depend on it. */
  isPaying(): boolean {
    return this.holdsBack(this.pending.hasPayment || this.isLate)
  }

  private get isLate(): boolean {
    const { firstOrder = Infinity } = this.pending
    return host().now() - firstOrder > LATE
  }

  private holdsBack(mustWait: boolean) {
    if (mustWait) this.tellHeldBack()
    return mustWait
  }

  /** Tells the player that his tap has to wait. */
  tellHeldBack(): void {
    tellToWait()
    this.askForLostLine()
  }

  /** For a tap that sends nothing: once the game has given the line up, only the player can bring it back. */
  askForLostLine(): void {
    if (this.hasGivenUp) this.checkLine()
  }

  /** Replaces a connection that has died or closed in the background. Called when the player comes back to the game. */
  checkLine(): void {
    if (this.loggedIn) this.heartbeat.check()
    else if (this.Inited && !this.left) this.wantLine()
  }

  startHeartbeat(): void {
    this.heartbeat.start()
  }

  /** Gives up the requests that the next connection sends anew. */
  clearMsgQueue(): void {
    this.pending.drop(({ id }) => MsgIdSettings.isPerConnection(id))
  }

  override resetGame(): void {
    super.resetGame()
    this.player = ''
    this.pending.drop()
  }

  /** A line that closes while it is being checked has died in the background: the next one opens without the usual pause. */
  override onClose(): void {
    const { isChecking } = this.heartbeat
    super.onClose()
    if (isChecking) this.wantLine()
  }

  onMessage(text: string): void {
    const frame = parse(text)
    if (!frame) return X.error('(Socket) not a frame:', text.slice(0, 200))
    const id = Number(frame.c)
    const reply = new Reply(id === ERROR_ID ? NO_ANSWER : (frame.s ?? 0), frame.d ?? '')
    this.answer(frame, reply)
    if (id === ERROR_ID) return X.error('(Socket) error frame for request', frame.o)
    if (id === RequestId.LOGIN && reply.data) this.onLogin(reply.data as LoginReply)
    EVENT.emit(NET_MESSAGE, frame, reply)
  }

  protected beforeLine(): void {
    this.clearMsgQueue()
    this.heartbeat.answered()
  }

  protected override disposeDo(): void {
    super.disposeDo()
    this.loggedIn = false
    this.heartbeat.stop()
  }

  private accepts(id: RequestId): boolean {
    if (!this.Inited || this.left) {
      X.warn('还没有进行首次建立连接就发消息会有问题，id', id)
      return false
    }
    if (MsgIdSettings.isInTurn(id) && this.pending.has(id)) {
      this.tellHeldBack()
      return false
    }
    if (!this.pending.makeRoom(id)) {
      tellDeveloper(`(Socket) (ID:${id})消息请求受MsgIdSettings限制`)
      return false
    }
    return !this.pending.isFull || !this.startAnew()
  }

  /** Resets the game when too many requests are unanswered for the connection to recover. */
  private startAnew(): boolean {
    const resetGame = findService('resetGame')
    if (!resetGame) return false
    tellDeveloper('(Socket) 消息队列超限制, 清了重连')
    this.pending.drop()
    resetGame.doResetGame(true)
    return true
  }

  /** Before the login the server answers nothing else. */
  private mayWrite(id: RequestId) {
    return this._socket?.isOpen && (this.loggedIn || id === RequestId.LOGIN || id === RequestId.HEART)
  }

  private answer({ o }: ServerFrame, reply: Reply) {
    const request = o ? this.pending.answer(Number(o), reply) : undefined
    if (!request) return
    if (reply.hasReason) tellRefusal(reply.text)
    else if (!reply.ok && !MsgIdSettings.isUnasked(request.id)) tellRefusal(reply.words)
    // What it brought may be older than the login reply, so that has the last word.
    if (request.isRepeated && this.loggedIn && !this.pending.hasRepeated)
      MvcMsgs.send(MvcMsgs.Names.START_LOGIN)
    const elapsed = host().now() - request.reqTime
    if (elapsed > 250 && elapsed < 10_000) findService('analytics')?.PostResponseTime(request.id, elapsed)
  }

  /** Resends the requests left unanswered by a lost connection, provided the same player has logged in. */
  private onLogin({ gameUid, k }: LoginReply) {
    const player = `${gameUid} on ${k}`
    if (this.player && this.player !== player) this.pending.drop()
    this.player = player
    this.loggedIn = true
    this.pending.resend(this.line, msg => this._socket?.send(msg))
  }
}

/** What is no JSON are plain words, such as those of a busy gateway, and meant for the player. */
function parse(text: string): ServerFrame | null {
  try {
    const frame = JSON.parse(text)
    return frame && typeof frame === 'object' ? frame : null
  } catch {
    tellWords(text)
    return null
  }
}

export const NET = NetMgr.getInst()
provide('net', () => NET)
