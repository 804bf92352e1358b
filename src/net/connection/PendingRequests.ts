import { TimerWrap } from '@/framework/component'
import { ErrorInfo, ErrorUtils, eErrorTypes } from '@/framework/errors'
import { EVENT } from '@/framework/events'
import { NO_ANSWER, Reply } from '../dispatch'
import { MsgIdSettings } from '../ids'

type OnReply = (reply: Reply<any>) => void

interface PendingRequest {
  readonly id: number
  /** Its sequence number. */
  readonly gid: number
  /** The frame, kept so that a lost one can be sent again. */
  readonly msg: string
  /** Milliseconds since 1970. */
  readonly reqTime: number
  /** Who waits for the reply. */
  readonly cbs: OnReply[]
  /** Whether it takes something from the player. */
  readonly isOrder: boolean
  /** Whether it pays a price to which the player has agreed. */
  readonly isPayment: boolean
  /** Id and parameters of a fetch; undefined for other requests. */
  readonly fetch: string | undefined
  /** Serial number of the connection on which it was last sent; 0 while it is unsent. */
  line: number
  /** True once it has been sent on more than one connection. */
  isRepeated?: boolean
}

/**
 * The requests still in flight. Each ends exactly once, with the server's reply or as a failure. Failures are delivered
 * on the next tick, so that a callback never runs inside its own `send`.
 */
export class PendingRequests {
  /** In the order in which they were sent. */
  private _msgDict: PendingRequest[] = []
  /** The last one sent, apart from steady ones. It may have been answered. */
  private last: PendingRequest | undefined

  get isFull(): boolean {
    return this._msgDict.length >= MsgIdSettings.MSG_QUEUE_MAX
  }

  /** Whether a request of this id waits for its answer. */
  has(id: number): boolean {
    return this._msgDict.some(request => request.id === id)
  }

  /** When the player ordered the first thing that isn't answered yet, in milliseconds since 1970. */
  get firstOrder(): number | undefined {
    return this._msgDict.find(({ isOrder }) => isOrder)?.reqTime
  }

  get hasPayment(): boolean {
    return this._msgDict.some(({ isPayment }) => isPayment)
  }

  /** Whether the server may have acted on one of them before the last login. */
  get hasRepeated(): boolean {
    return this._msgDict.some(({ isRepeated }) => isRepeated)
  }

  /** Whether another request of this id may be queued; some ids drop their newest pending request to make room. */
  makeRoom(id: number): boolean {
    const { limitCount, keepLast } = MsgIdSettings.getSetting(id)
    const same = this._msgDict.filter(request => request.id === id)
    if (limitCount <= 0 || same.length < limitCount) return true
    if (keepLast) this.drop(request => request === same.at(-1))
    return keepLast === true
  }

  /**
   * Lets `cb`, too, hear the answer to an equal fetch, if nothing else has been asked on this line since: so impatient taps
   * don't put it off. Another request may change the answer, or ask for something that has to show before this.
   */
  join(fetch: string, line: number, cb?: OnReply): boolean {
    const { last } = this
    if (last?.fetch !== fetch || last.line !== line || !this._msgDict.includes(last)) return false
    if (cb) last.cbs.push(cb)
    EVENT.emit('RequestSent', last.gid)
    return true
  }

  /** Removes an older equal fetch, and returns who waits for it: they get the newer answer. So one of a kind waits at a time. */
  takeOver(fetch: string): OnReply[] {
    return this.remove(one => one.fetch === fetch).flatMap(({ cbs }) => cbs)
  }

  add(request: PendingRequest): void {
    this._msgDict.push(request)
    if (!MsgIdSettings.isSteady(request.id)) this.last = request
    EVENT.emit('RequestSent', request.gid)
  }

  /** Ends the request of that number, if it is still waiting. */
  answer(gid: number, reply: Reply): PendingRequest | undefined {
    const [request] = this.remove(one => one.gid === gid)
    if (!request) return undefined
    tell(request, reply)
    return request
  }

  /** Fails the matching requests, or all of them by default. */
  drop(matches: (request: PendingRequest) => boolean = () => true): void {
    for (const { id, cbs } of this.remove(matches)) this.fail(id, cbs)
  }

  private remove(matches: (request: PendingRequest) => boolean) {
    const gone = this._msgDict.filter(matches)
    this._msgDict = this._msgDict.filter(request => !gone.includes(request))
    for (const { gid } of gone) EVENT.emit('RequestEnded', gid)
    return gone
  }

  fail(id: number, cbs: OnReply[]): void {
    if (cbs.length > 0) TimerWrap.setTimeout(() => tell({ id, cbs }, new Reply(NO_ANSWER)))
  }

  /** Sends the requests not yet sent on this connection. */
  resend(line: number, write: (msg: string) => void): void {
    for (const request of this._msgDict) {
      if (request.line === line) continue
      request.isRepeated = request.line > 0
      request.line = line
      write(request.msg)
    }
  }
}

function tell({ id, cbs }: Pick<PendingRequest, 'id' | 'cbs'>, reply: Reply) {
  for (const [i, cb] of cbs.entries())
    try {
      // The store may keep and change a payload, so each gets his own.
      cb(i === 0 ? reply : reply.copy())
    } catch (error) {
      const customInfo = `reply to ${id} status ${reply.status}`
      ErrorUtils.errorMessage(
        new ErrorInfo({ errMsgType: eErrorTypes.Catch, errMsgInfo: error, funcName: 'NET.send', customInfo }),
      )
    }
}
