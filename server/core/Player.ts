import type { Push } from './Feature'
import type { GameServer } from './GameServer'
import { Slices } from './Slices'

/** How a ready-made player begins: brand new, with the tutorial finished and a lived-in island, or rich. */
export const PLAYER_KINDS = ['new', 'finished', 'rich'] as const
export type PlayerKind = (typeof PLAYER_KINDS)[number]
/** A new player whose account ends so begins just after the tutorial. */
export const SKIPS_TUTORIAL = ':taught'

/** An account. What a feature knows of it lies in a slice of the feature's own. */
export class Player extends Slices {
  /** Sends to the player's client, if one is connected. */
  push: Push = () => {}
  /** As his client named it at the last login. His mails are written in it. */
  language = 'en'
  /** The edition of his last login: "appios", "appandroid" or "wx". */
  platform = ''
  /** Whose link had started his client at the last login; 0 is nobody's. */
  inviter = 0
  /** When his last connection ended, in seconds. */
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
