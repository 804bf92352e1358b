import type { Game } from '#/tests/play'

/** Taps from the main screen to the account hub, and on. */
export const inHub = (game: Game, ...more: string[]): Promise<void> =>
  game.press('AuthorBtn', 'settings', ...more)
