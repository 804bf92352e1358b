import type { Dice } from '#/server/core/Dice'
import type { Faults } from '#/server/core/Faults'
import type { GameServer } from '#/server/core/GameServer'
import type { Session } from '#/server/core/Session'
import type { Game } from '#/tests/play'

type RequestName = Parameters<Faults['take']>[0]

/** The share of requests that meet a fault, and of moves before which the network goes or returns. */
const CHANCE = { fault: 0.25, offline: 0.01, online: 0.15 }
const LONGEST_DELAY = 12

/** Breaks the players' lines and spoils the server's answers at random, until it is mended. */
export class BadLine {
  private readonly silent: Session[] = []
  private readonly server: GameServer

  constructor(
    private readonly games: Game[],
    private readonly dice: Dice,
    private readonly note: (text: string) => void,
  ) {
    this.server = games[0]!.server
    this.server.faults.onRequest = name => dice.chance(CHANCE.fault) && this.spoil(name)
  }

  /** Between two moves a phone may lose its network, or find it again. */
  flicker(): void {
    const game = this.dice.pick(this.games)!
    if (!this.dice.chance(game.online ? CHANCE.offline : CHANCE.online)) return
    game.online = !game.online
    this.note(`~ ${game.player.account} ${game.online ? 'online' : 'offline'}`)
  }

  mend(): void {
    this.server.faults.onRequest = null
    for (const game of this.games) game.online = true
    for (const session of this.silent) session.close()
  }

  private spoil(name: RequestName) {
    const { faults } = this.server
    const seconds = Math.ceil(this.dice.between(0, LONGEST_DELAY))
    // A login's answer is the whole state, and pushes build on it: no server lets them overtake it. Other requests take
    // their time; nothing that is said meanwhile is newer than their answer.
    const late = name === 'LOGIN' ? 'stall' : 'slow'
    const choices: [weight: number, what: string, plan: () => void][] = [
      [8, `answered ${seconds} s late`, () => faults[late](name, seconds)],
      [3, 'answered twice', () => faults.answerTwice(name)],
      [3, 'refused', () => faults.refuse(name, '100080')],
      [2, 'fails', () => faults.fail(name)],
      [1, 'lost with the line', () => faults.loseRequest(name)],
      [2, 'done, then the line breaks', () => faults.loseAnswer(name)],
      [0.3, 'never answered: the line goes silent', () => faults.plan(name, line => this.silence(line))],
    ]
    const [, what, plan] = this.dice.weighted(choices, ([weight]) => weight)
    this.note(`~ ${name} ${what}`)
    plan()
  }

  /** Nobody closes such a line: only the client's heartbeat finds out. */
  private silence(session: Session) {
    session.send = session.receive = () => {}
    this.silent.push(session)
  }
}
