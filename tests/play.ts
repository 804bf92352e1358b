import type { Game } from './play/Game'
import { type Start, World } from './play/World'

export type { Game }

/**
 * Starts a real client against the real game server, in this process and on a clock of their own:
 *
 *     const game = await play({ player: 'finished' })
 *     await game.press('bagNode')
 *     expect(game.isOpen('BagPanel')).toBe(true)
 *
 * `game.server.faults` breaks lines and answers; `game.join` brings further players; `timeZone: 8` lets everybody play
 * in China.
 */
export const play = async ({ timeZone, ...start }: Start & { timeZone?: number } = {}): Promise<Game> =>
  (await World.begin(timeZone)).join(start)
