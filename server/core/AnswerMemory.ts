import type { ClientFrame, ServerFrame } from '@/net/ids'
import type { Player } from './Player'

const KEPT = 100

interface Run {
  newest: number
  answers: Map<string, ServerFrame>
}

/** The last answers to each player, for requests that a reconnected client sends again. */
export class AnswerMemory {
  private readonly runs = new Map<Player, Run>()

  /** Sequence numbers only grow while a client runs, so a login with a lower number starts a new run. */
  login(player: Player, frame: ClientFrame): void {
    const run = this.runs.get(player)
    if (!run || Number(frame.o) <= run.newest) this.runs.set(player, { newest: 0, answers: new Map() })
    this.runs.get(player)!.newest = Number(frame.o)
  }

  answerTo(player: Player, frame: ClientFrame): ServerFrame | undefined {
    const answer = this.runs.get(player)?.answers.get(frame.o)
    return answer && Number(answer.c) === frame.c ? answer : undefined
  }

  remember(player: Player, frame: ClientFrame, reply: ServerFrame): void {
    const run = this.runs.get(player)
    if (!run || reply.c === -1) return
    run.newest = Math.max(run.newest, Number(frame.o))
    run.answers.set(frame.o, reply)
    if (run.answers.size > KEPT) run.answers.delete(run.answers.keys().next().value!)
  }
}
