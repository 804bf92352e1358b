import type { Game } from '#/tests/play'
import { taps } from '../world/travelling'

/** Taps from the main screen to the account hub, and on. */
export const inHub = (game: Game, ...more: string[]): Promise<void> =>
  taps(game, 'AuthorBtn', 'settings', ...more)
