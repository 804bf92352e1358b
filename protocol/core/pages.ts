import { int } from './pieces'

/** The first and the last position of a page, counted from 0 and both included. Spread it: `request({ ...page })`. */
export const page = { start: int.min(0), end: int.min(0) }

/** A player in a ranking. */
export interface RankedPlayer {
  uid: number
  /** The player's profile as a JSON text. */
  playerInfo: string
  /** Whatever the ranking measures. */
  power: number
  /** The player's province; -1 for none. */
  worldId: number
}
