import type { PushName, PushOf, Replies, RequestName } from '@/net/ids'
import type { GameServer } from './GameServer'
import type { Player } from './Player'

/** One request of a player, who is known from the connection and never from a parameter. */
export interface Call {
  player: Player
  /** What the client sent: check before use. */
  params: Record<string, any>
  server: GameServer
  /** Leaves before the reply, since views redraw on the reply. */
  push<Name extends PushName>(name: Name, data: PushOf<Name>): void
}

/** Returns the reply's payload; throws a `Refusal` when the player may not. */
export type Answer<Name = string> = (call: Call) => Name extends keyof Replies ? Replies[Name] : unknown

/** What one feature adds to the game server; `server/<feature>/feature.ts` exports it as default. */
export interface Feature {
  answers?: { [Name in RequestName]?: Answer<Name> }
  /** The feature's keys of the login reply. */
  login?(player: Player, server: GameServer): Record<string, unknown>
  /** Fills a new account as its kind says; features furnish in the order of their names. */
  furnish?(player: Player, server: GameServer): void
}

/** A refusal that the player reads: a text id and its arguments. */
export class Refusal extends Error {
  readonly status: number = 3
  constructor(textId: string, ...values: (string | number)[]) {
    super([textId, ...values].join('|'))
  }
}

/** A refusal that only the request's sender understands. */
export class StatusRefusal extends Refusal {
  constructor(
    override readonly status: number,
    payload = '',
  ) {
    super(payload)
  }
}
