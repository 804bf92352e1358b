import type { ClientFrame, ServerFrame } from '@/net/ids'
import type { Player } from './Player'
import { seconds } from './time'

const KEPT_ANSWERS = 100
/** An account may have played on as many other devices before one comes back with what it had sent. */
const KEPT_RUNS = 5

/** A client from its start to its end. Its sequence numbers only grow. */
interface Run {
  name: string
  newest: number
  /** The second in which it was last heard. */
  heard: number
  /** Up to which second it knew the state when it made the requests that come now: it may repeat older ones. */
  knows: number
  answers: Map<string, ServerFrame>
}

/** The last answers to each player, for requests that a reconnected client sends again. */
export class AnswerMemory {
  /** The run that plays now comes first. */
  private readonly runs = new Map<Player, Run[]>()
  /** For each player the second in which each kind of request was last granted. */
  private readonly granted = new Map<Player, Map<number, number>>()

  /** Clients name their runs. Without names, a login with a lower number starts a new run. */
  login(player: Player, { o }: ClientFrame, name = ''): void {
    const known = this.runs.get(player) ?? []
    const run = known.find(one => one.name === name && one.newest < Number(o))
    const others = known.filter(one => one.name !== name).slice(0, KEPT_RUNS - 1)
    const { answers = new Map(), heard: knows = Number.POSITIVE_INFINITY } = run ?? {}
    this.runs.set(player, [{ name, answers, newest: Number(o), heard: seconds(), knows }, ...others])
  }

  /** The client has taken over the login reply: what it sends from now on rests on the present state. */
  caughtUp(player: Player): void {
    const [run] = this.runs.get(player) ?? []
    if (run) run.knows = Number.POSITIVE_INFINITY
  }

  /** Up to which second the player knew the state when he made the request that has just come. */
  hear(player: Player): number {
    const [run] = this.runs.get(player) ?? []
    if (run) run.heard = seconds()
    return run?.knows ?? Number.POSITIVE_INFINITY
  }

  /** When the player was last granted a request of this kind, on whichever device. */
  lastGrant(player: Player, id: number): number {
    return this.granted.get(player)?.get(id) ?? 0
  }

  answerTo(player: Player, frame: ClientFrame): ServerFrame | undefined {
    const answer = this.runs.get(player)?.[0]?.answers.get(frame.o)
    return answer && Number(answer.c) === frame.c ? answer : undefined
  }

  remember(player: Player, frame: ClientFrame, reply: ServerFrame): void {
    const run = this.runs.get(player)?.[0]
    if (!run || reply.c === -1) return
    if (reply.s === 0) {
      if (!this.granted.has(player)) this.granted.set(player, new Map())
      this.granted.get(player)!.set(frame.c, seconds())
    }
    run.newest = Math.max(run.newest, Number(frame.o))
    run.answers.set(frame.o, reply)
    if (run.answers.size > KEPT_ANSWERS) run.answers.delete(run.answers.keys().next().value!)
  }
}
