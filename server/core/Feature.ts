import type {
  CheckedParamsOf,
  LoginReply,
  Pushable,
  Pushes,
  ReplyOf,
  Requests,
  Undescribed,
  UndescribedRequest,
} from '#/protocol'
import type { PushName } from '@/net/ids'
import type { ItemUses } from '../bag/using'
import type { Deed, Done } from './deeds'
import type { GameServer } from './GameServer'
import type { Player } from './Player'

export type Push = <Name extends PushName>(name: Pushable<Name>, data: Pushes[Name & keyof Pushes]) => void

/** One request of a player, who is known from the connection and never from a parameter. */
export interface Call<Name extends keyof Requests = keyof Requests> {
  player: Player
  /** Validated against the request's schema. The handler must still check that the player may do this. */
  params: CheckedParamsOf<Name>
  server: GameServer
  /** Pushes are sent before the reply, since views redraw on the reply. */
  push: Push
}

/** Answers to requests. Each returns the reply's payload, or throws a `Refusal` when the player may not. */
export type Answers = { [Name in keyof Requests]?: (call: Call<Name>) => ReplyOf<Name> } & {
  [Name in UndescribedRequest]?: Undescribed
}

/** What one feature adds to the game server; `server/<feature>/feature.ts` exports it as default. */
export interface Feature {
  /** A feature with several tables lists them: spreading them into one would hide a name that is used twice. */
  answers?: Answers | Answers[]
  /** What using an item of the bag does, by the item's kind: `{ [KIND.peaceShield]: useShield }`. */
  itemUses?: ItemUses
  /** What the feature adds to the player's buffs, by rows of "effect_buff". After a change, call `tellChanges`. */
  lastingBuffs?(player: Player): { id: number; val: number }[]
  /** Fills in the feature's keys of the login reply. */
  login?(player: Player, reply: LoginReply, server: GameServer): void
  /** Runs before each login and at midnight, to work out what has gone on by itself since it last ran. */
  timePassed?(server: GameServer): void
  /** Runs at each login, to push what the login reply has no key for. */
  welcome?(player: Player, server: GameServer): void
  /** Runs for each level that the player gains, after the client has been notified. */
  levelReached?(player: Player, level: number): void
  /** Runs for each deed that is reported by `did`. */
  deedDone?(player: Player, deed: Deed, done: Done): void
  /** Runs when the player's client disconnects. */
  departed?(player: Player): void
  /** The character is being deleted, and nobody will play it any more. */
  retired?(player: Player): void
  /** Fills a new account as its kind says; features furnish in the order of their names. */
  furnish?(player: Player, server: GameServer): void
}
