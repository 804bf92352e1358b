import { type ClientFrame, RequestId, ResponseId, type ServerFrame } from '@/net/ids'
import { Refusal } from './Feature'
import type { Line, RequestName, ResponseIdName } from './frames'
import type { GameServer } from './GameServer'
import type { Player } from './Player'

const NAMES = new Map(Object.entries(RequestId).map(([name, id]) => [id as number, name as RequestName]))

/** One connection of a client. */
export class Session {
  player: Player | null = null

  constructor(
    private readonly server: GameServer,
    private readonly line: Line,
  ) {}

  receive(text: string): void {
    let frame: ClientFrame
    try {
      frame = JSON.parse(text)
    } catch {
      return this.close()
    }
    const name = NAMES.get(frame.c)
    if (!name) return this.send({ c: -1, o: frame.o, s: 1, d: `unknown request ${frame.c}` })
    if (name === 'LOGIN') this.login(frame)
    else if (this.player) this.answer(frame, name, this.player)
    else this.send({ c: -1, o: frame.o, s: 1, d: 'not logged in' })
  }

  push(id: ResponseIdName, data: unknown): void {
    this.send({ c: ResponseId[id], s: 0, d: asText(data) })
  }

  close(): void {
    this.line.close()
    this.closed()
  }

  /** The line is gone, from whichever end. */
  closed(): void {
    this.server.leave(this)
  }

  private login(frame: ClientFrame) {
    const reply = this.reply(frame, () => this.server.login(this, frame))
    this.send(reply)
  }

  /** The same sequence number in one run of a client is the same request: it is done once, answered twice. */
  private answer(frame: ClientFrame, name: RequestName, player: Player) {
    const { memory } = this.server
    const known = memory.answerTo(player, frame)
    if (known) return this.send(known)
    const answer = this.server.answerOf(name)
    const reply = this.reply(frame, () => {
      if (!answer) throw new Error(`no answer to ${name} yet`)
      return answer({ player, params: frame.p, server: this.server, push: (id, data) => this.push(id, data) })
    })
    memory.remember(player, frame, reply)
    this.send(reply)
  }

  private reply(frame: ClientFrame, work: () => unknown): ServerFrame {
    const { c, o } = frame
    try {
      return { c, o, s: 0, d: asText(work() ?? {}) }
    } catch (error) {
      if (error instanceof Refusal) return { c, o, s: error.status, d: error.message }
      this.server.report(error, frame)
      return { c: -1, o, s: 1, d: 'server error' }
    }
  }

  private send(frame: ServerFrame) {
    this.server.deliver(() => this.line.send(JSON.stringify(frame)), frame)
  }
}

const asText = (data: unknown) => (typeof data === 'string' ? data : JSON.stringify(data))
