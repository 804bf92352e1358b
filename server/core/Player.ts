import type { Push } from './Feature'
import type { GameServer } from './GameServer'
import { Slices } from './Slices'

/** How a ready-made player begins: brand new, with the tutorial finished and a lived-in island, or rich. */
export const PLAYER_KINDS = ['new', 'finished', 'rich'] as const
export type PlayerKind = (typeof PLAYER_KINDS)[number]
/** An account of a new player who gets all that somebody has played for: "day30:anything". */
export const PLAYED_ON = /^day\d+(?=:)/
/** Each server has a range of its own, so a uid names one character in all worlds. */
export const UIDS_A_WORLD = 100_000
/** A new account whose name has this suffix starts just after the tutorial. */
export const SKIPS_TUTORIAL = ':taught'

/** An account. What a feature knows of it lies in a slice of the feature's own. */
export class Player extends Slices {
  /** Sends to the player's client, if one is connected. */
  push: Push = () => {}
  /** The language that the client reported at the last login; mails are written in it. */
  language = 'en'
  /** The edition of the last login: "appios", "appandroid" or "wx". */
  platform = ''
  /** The player whose link started the client at the last login; 0 for none. */
  inviter = 0
  /** When the player's last connection ended, in seconds. */
  lastSeen = 0

  constructor(
    readonly uid: number,
    /** What the client's platform login proves: one account for each. */
    readonly account: string,
    readonly kind: PlayerKind,
    readonly server: GameServer,
  ) {
    super()
  }
}

/**
 * A feature's part of the player's state:
 *
 *     export const bagOf = slice(() => ({ items: new Map<number, number>() }))
 *     bagOf(player).items.get(200003)
 */
export function slice<S>(make: (player: Player) => S): (player: Player) => S {
  const key = {}
  return player => player.slice(key, make)
}
