import {
  type ClientFrame,
  MsgIdSettings,
  type PushName,
  RequestId,
  type RequestName,
  ResponseId,
  type ServerFrame,
} from '@/net/ids'
import type { GameServer } from './GameServer'
import type { Player } from './Player'
import { CHANGED, must, Refusal } from './refusals'
import { checkParams } from './requests'
import { knowing, mustHaveSeen } from './sight'
import { allOrNothing, onSuccess } from './transaction'

/** Where text frames go to and come from: a WebSocket, or a pair of ends in memory. */
export interface Line {
  send(text: string): void
  close(): void
}

const NAMES = byNumber(RequestId)
byNumber(ResponseId)

/** One connection of a client. */
export class Session {
  player: Player | null = null
  isClosed = false

  constructor(
    private readonly server: GameServer,
    private readonly line: Line,
  ) {}

  /** What still comes after the end is left to the client's next connection: it repeats there what got no answer. */
  receive(text: string): void {
    if (this.isClosed) return
    const frame = frameIn(text)
    if (!frame) return this.close()
    const name = NAMES.get(frame.c)
    if (!name) return this.send(errorTo(frame, `unknown request ${frame.c}`))
    const answer = () => this.answer(frame, name)
    const fault = this.server.faults.take(name)
    if (fault) fault(this, frame, answer)
    else this.send(answer())
  }

  push(name: PushName, data: unknown): void {
    this.send({ c: ResponseId[name], s: 0, d: asText(data) })
  }

  send(frame: ServerFrame): void {
    const text = JSON.stringify(frame)
    onSuccess(() => this.line.send(text))
  }

  close(): void {
    onSuccess(() => {
      this.line.close()
      this.closed()
    })
  }

  /** Called when either end has closed the connection. */
  closed(): void {
    this.isClosed = true
    this.server.leave(this)
  }

  private answer(frame: ClientFrame, name: RequestName): ServerFrame {
    if (name === 'LOGIN') return this.reply(frame, () => this.server.login(this, frame))
    if (!this.player) return errorTo(frame, 'not logged in')
    return this.answerPlayer(frame, name, this.player)
  }

  /** A repeated sequence number within a client run is a resend: it gets the stored reply and is not executed again. */
  private answerPlayer(frame: ClientFrame, name: RequestName, player: Player): ServerFrame {
    const { server } = this
    const known = server.memory.answerTo(player, frame)
    if (known) return known
    const answer = server.answers.get(name)
    const work = () => {
      if (!answer) throw new Error(`no answer to ${name} yet`)
      must(!server.memory.isOvertaken(player, frame), CHANGED)
      if (MsgIdSettings.isInTurn(frame.c)) mustHaveSeen(server.memory.lastGrant(player, frame.c))
      const params = checkParams(name, frame.p)
      return allOrNothing(() =>
        answer({ player, params, server, push: (name, data) => this.push(name as PushName, data) }),
      )
    }
    const reply = this.reply(frame, () => knowing(server.memory.hear(player), work))
    server.memory.remember(player, frame, reply)
    return reply
  }

  private reply(frame: ClientFrame, work: () => unknown): ServerFrame {
    const { c, o } = frame
    try {
      return { c, o, s: 0, d: asText(work() ?? {}) }
    } catch (thrown) {
      if (thrown instanceof Refusal) return { c, o, s: thrown.status, d: thrown.message }
      this.server.report(thrown, frame)
      return errorTo(frame, 'server error')
    }
  }
}

/** Parses a frame; undefined for malformed text. The parameters are checked later, by the request's schema. */
function frameIn(text: string): ClientFrame | undefined {
  try {
    const { c, o, p } = JSON.parse(text)
    return Number.isInteger(c) && typeof o === 'string' ? { c, o, p } : undefined
  } catch {
    return undefined
  }
}

/** Says that a request failed for no fault of the player's. */
export const errorTo = ({ o }: ClientFrame, d: string): ServerFrame => ({ c: -1, o, s: 1, d })
const asText = (data: unknown) => (typeof data === 'string' ? data : JSON.stringify(data))

/** Throws where two messages have one number: one would be taken for the other. */
function byNumber<Name extends string>(ids: Record<Name, number>): Map<number, Name> {
  const names = new Map<number, Name>()
  for (const [name, id] of Object.entries(ids) as [Name, number][]) {
    if (names.has(id))
      throw new Error(`${names.get(id)} and ${name} have the same number, ${id}: give the new one another`)
    names.set(id, name)
  }
  return names
}
