import { type ClientFrame, MsgIdSettings, type ServerFrame } from '@/net/ids'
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
  /** The second in which the player was last granted something here. */
  acted: number
  /** The sequence number below which its requests are refused: since then he has played on elsewhere. */
  overtakenBelow: number
  answers: Map<string, ServerFrame>
}

/** Up to which second its player has seen the state. A login that it hasn't taken over may never have reached it. */
function lastKnown(run?: Run): number {
  if (!run) return Number.POSITIVE_INFINITY
  return Math.min(run.heard, run.knows)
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
    const newest = Number(o)
    const run = known.find(one => one.name === name && one.newest < newest)
    const others = known.filter(one => one.name !== name).slice(0, KEPT_RUNS - 1)
    const { answers = new Map(), acted = 0 } = run ?? {}
    const knows = lastKnown(run)
    const overtakenBelow = others.some(one => one.acted > knows) ? newest : (run?.overtakenBelow ?? 0)
    this.runs.set(player, [
      { name, answers, newest, heard: seconds(), knows, acted, overtakenBelow },
      ...others,
    ])
  }

  /**
   * Whether a request was made on a lost line before the player went on playing on another device. There he has seen that
   * nothing came of it, and may have done the same.
   */
  isOvertaken(player: Player, { c, o }: ClientFrame): boolean {
    const [run] = this.runs.get(player) ?? []
    if (!run || MsgIdSettings.isUnasked(c) || MsgIdSettings.isEarned(c)) return false
    return Number(o) < run.overtakenBelow
  }

  /** Whether the player's client has only begun: not so at a login after a lost line, and not at midnight. */
  hasJustStarted(player: Player): boolean {
    return this.runs.get(player)?.[0]?.answers.size === 0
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
      if (!MsgIdSettings.isUnasked(frame.c)) run.acted = seconds()
    }
    run.newest = Math.max(run.newest, Number(frame.o))
    run.answers.set(frame.o, reply)
    if (run.answers.size > KEPT_ANSWERS) run.answers.delete(run.answers.keys().next().value!)
  }
}
