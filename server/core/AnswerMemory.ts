import type { ClientFrame, ServerFrame } from '@/net/ids'
import type { Player } from './Player'

const KEPT_ANSWERS = 100
/** An account may have played on as many other devices before one comes back with what it had sent. */
const KEPT_RUNS = 5

/** A client from its start to its end. Its sequence numbers only grow. */
interface Run {
  name: string
  newest: number
  answers: Map<string, ServerFrame>
}

/** The last answers to each player, for requests that a reconnected client sends again. */
export class AnswerMemory {
  /** The run that plays now comes first. */
  private readonly runs = new Map<Player, Run[]>()

  /** Clients name their runs. Without names, a login with a lower number starts a new run. */
  login(player: Player, { o }: ClientFrame, name = ''): void {
    const known = this.runs.get(player) ?? []
    const run = known.find(one => one.name === name && one.newest < Number(o))
    const others = known.filter(one => one.name !== name).slice(0, KEPT_RUNS - 1)
    this.runs.set(player, [{ name, answers: run?.answers ?? new Map(), newest: Number(o) }, ...others])
  }

  answerTo(player: Player, frame: ClientFrame): ServerFrame | undefined {
    const answer = this.runs.get(player)?.[0]?.answers.get(frame.o)
    return answer && Number(answer.c) === frame.c ? answer : undefined
  }

  remember(player: Player, frame: ClientFrame, reply: ServerFrame): void {
    const run = this.runs.get(player)?.[0]
    if (!run || reply.c === -1) return
    run.newest = Math.max(run.newest, Number(frame.o))
    run.answers.set(frame.o, reply)
    if (run.answers.size > KEPT_ANSWERS) run.answers.delete(run.answers.keys().next().value!)
  }
}
