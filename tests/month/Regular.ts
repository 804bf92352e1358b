import type { ParamsOf, ReplyOf, Requests } from '#/protocol'
import type { Game } from '#/tests/play'
import type { Reply } from '@/net'
import { RequestId } from '@/net/ids'

/** Seconds from one deed to the next: he looks, chooses and closes what pops up. */
const PACE = 6
/** He watches a battle, and orders units and houses in a row. */
const TAKES: Partial<Record<keyof Requests, number>> = {
  NBATTLE_START_PVE_OBSTACLE: 30,
  BUILD_ORDER: 2,
  ALLIANCE_DOANTE_SCIENCE: 2,
  BUILDING_MERGE: 2,
  BUILD_BUILDING: 2,
  BUILD_MOVE: 2,
  ARMY_MOVE: 2,
  WORLD_SEARCH_MONSTER: 3,
}
/** Seconds in which the local server has always answered. */
const PATIENCE = 60
const HOUR = 3600
/** The energy of all deeds. */
const ACTION = 1

/**
 * A player who knows the game well. He sends what a tap would send, and needs no picture: the phone's frames stand still,
 * which makes weeks of play short.
 */
export class Regular {
  /** What he would have done today, by what kept him from it. */
  readonly waits = new Map<string, number>()
  /** What the server has refused him today. He asks only for what looks possible, so each is worth a look. */
  readonly refusals = new Map<string, number>()

  /** What his next research lacks, by items. */
  readonly wanted = new Map<number, number>()

  /** Coins that he keeps for his next research, and doesn't put into houses. */
  saved = 0

  /** Counts what he does in turns. */
  turn = 0

  constructor(readonly game: Game) {}

  get island() {
    return this.game.island
  }

  /** What the server keeps for him, read as a player reads his screen. */
  get state() {
    return this.game.onServer
  }

  get level(): number {
    return this.game.client.DATA.UserData.Level
  }

  get coins(): number {
    return this.game.client.DATA.UserData.Resource.Coin
  }

  get gold(): number {
    return this.game.client.DATA.UserData.Resource.Gold
  }

  get energy(): number {
    return this.state.energyNow(this.game.player, ACTION).point
  }

  /** How many armies may be out. */
  get mostMarches(): number {
    return 2 + Math.max(0, (this.state.sciencesOf(this.game.player).get(324_000) ?? 324_000) - 324_000)
  }

  get marches(): number {
    return this.state.worldOf(this.game.server).marches.of(this.game.player).length
  }

  get now(): number {
    return this.game.client.DATA.ServerTime
  }

  countOf(itemId: number): number {
    return this.state.stockOf(this.game.player, 'items', itemId)
  }

  pass(seconds: number): Promise<void> {
    return this.game.stayInBackground(seconds / HOUR)
  }

  /** One tap, and the answer to its request. Nothing if the server has refused. */
  async ask<Name extends keyof Requests & keyof typeof RequestId>(
    name: Name,
    params: ParamsOf<Name> = {} as ParamsOf<Name>,
  ): Promise<ReplyOf<Name> | undefined> {
    const { NET } = this.game.client
    let answer: Reply<unknown> | undefined
    NET.send(RequestId[name] as never, params as never, (reply: Reply<unknown>) => (answer = reply))
    await this.pass(TAKES[name] ?? PACE)
    for (let waited = 0; !answer && waited < PATIENCE; waited++) await this.pass(1)
    if (answer?.ok) return (answer.data ?? {}) as ReplyOf<Name>
    const reason = answer?.hasReason
      ? this.game.client.service('local').getText(answer.text.split('|')[0]!)
      : 'impossible'
    const refusal = `${name} (${reason})`
    this.refusals.set(refusal, (this.refusals.get(refusal) ?? 0) + 1)
    return undefined
  }

  /** Notes what he is short of, and returns whether he has it. */
  has(what: string, isThere: boolean): boolean {
    if (!isThere) this.waits.set(what, (this.waits.get(what) ?? 0) + 1)
    return isThere
  }
}
