import type { Player } from '#/server/core/Player'
import type { Game } from '#/tests/play'
import { MsgIdSettings, RequestId, type RequestName } from '@/net/ids'

/** What a changed client might write in place of a parameter. */
const FORGED = [undefined, -1, 0, 0.5, 1e9, Number.MAX_SAFE_INTEGER, '', '__proto__', {}, []]
/** How often he asks for the same thing once more: some have several free tries. */
const MORE = 10
/** What belongs to a player, by the keys of his login reply. */
const POSSESSIONS = [
  'resource',
  'items',
  'buildings',
  'armys',
  'armyBoxs',
  'sciences',
  'armyEquips',
  'exp',
] as const
/** The numbers of these keys are never below 0. */
const NEGATIVE = /"(coin|gold|amount|itemCount|armyNum|exp|point)":-\d/

/**
 * Listens to what a playing client asks. The first request of a name that succeeds is also tried with forged parameters,
 * and in the names of an ally and a stranger. Every try is taken back, so the game goes on as if nothing had happened.
 */
export class Wiretap {
  readonly faults: string[] = []
  private readonly heard = new Set<RequestName>()
  private readonly others: Player[]

  constructor(private readonly game: Game) {
    const { server, player, onServer } = game
    const [stranger, ally] = ['rich:stranger', 'rich:ally'].map(account => server.player(account)) as [
      Player,
      Player,
    ]
    onServer.dissolveAlliance(onServer.ownAlliance(ally))
    onServer.joinAlliance(onServer.ownAlliance(player), ally)
    this.others = [stranger, ally]
    server.faults.onRequest = name => {
      if (name === 'LOGIN' || this.heard.has(name)) return
      server.faults.plan(name, (session, frame, answer) => {
        this.forge(name, frame.p as Record<string, unknown>)
        session.send(answer())
      })
    }
  }

  private forge(name: RequestName, params: Record<string, unknown>) {
    const { player } = this.game
    if (this.attempt(player, name, params) !== undefined) return
    this.heard.add(name)
    if (!MsgIdSettings.isInTurn(RequestId[name])) this.repeat(name, params)
    for (const key of Object.keys(params))
      for (const value of FORGED) this.attempt(player, name, { ...params, [key]: value })
    const possessions = this.possessions()
    for (const other of this.others)
      this.attempt(other, name, params, () => {
        if (this.possessions() !== possessions)
          this.faults.push(
            `${name} ${JSON.stringify(params)} of ${other.account} changes another player's things`,
          )
      })
  }

  /**
   * A button can't show a price that rises with each request, or free tries that end, before the answer. And what costs
   * nothing must not pay for ever.
   */
  private repeat(name: RequestName, params: object) {
    const { player, onServer } = this.game
    const taken = (before: Map<string, number>) => {
      const now = this.purse()
      return new Map([...before].map(([thing, amount]) => [thing, amount - (now.get(thing) ?? 0)]))
    }
    const start = this.purse()
    this.attempt(player, name, params, () => {
      const first = taken(start)
      if (!MsgIdSettings.isOrder(RequestId[name], params) && Math.max(...first.values()) > 0)
        this.faults.push(`${name} ${JSON.stringify(params)} takes something: it must be one of the orders`)
      let last = first
      for (let more = 0; more < MORE; more++) {
        const before = this.purse()
        if (onServer.attempt(player, name, params)) return
        last = taken(before)
        const dearer = [...last].find(([thing, amount]) => amount > Math.max(0, first.get(thing) ?? 0))
        if (!dearer) continue
        const [thing, amount] = dearer
        this.faults.push(
          `${name} ${JSON.stringify(params)} takes ${first.get(thing)} ${thing}, then ${amount}: it must be in turn`,
        )
        return
      }
      const amounts = [...last.values()]
      if (Math.min(...amounts) < 0 && Math.max(...amounts) <= 0)
        this.faults.push(`${name} ${JSON.stringify(params)} pays each time, and takes nothing`)
    })
  }

  /** How much of everything the player has. */
  private purse() {
    const { resource, items } = this.game.server.stateOf(this.game.player)
    return new Map([
      ...Object.entries(resource),
      ...items.map(({ itemId, amount }) => [`of item ${itemId}`, amount] as const),
    ])
  }

  /** Returns the words of a refusal. */
  private attempt(player: Player, name: RequestName, params: object, inspect = () => {}): string | undefined {
    const fault = (what: string) => this.faults.push(`${name} ${JSON.stringify(params)} ${what}`)
    try {
      return this.game.onServer.attempt(player, name, params, () => {
        const state = written(player.server.stateOf(player))
        if (state.includes('"NaN"') || NEGATIVE.test(state)) fault('leaves a number that is none, or below 0')
        inspect()
      })
    } catch (error) {
      fault(`throws ${(error as Error).stack?.slice(0, 400)}`)
      return 'thrown'
    }
  }

  private possessions() {
    const state = this.game.server.stateOf(this.game.player)
    return written(POSSESSIONS.map(key => state[key]))
  }
}

/** Plain JSON would write a number that is none as null. */
const written = (state: object) =>
  JSON.stringify(state, (_, value) => (typeof value === 'number' && !Number.isFinite(value) ? 'NaN' : value))
