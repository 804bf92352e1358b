// The taps of the chat, for every test that leads through it.
import type { Game } from '../Game'
import { taps } from '../world/travelling'

export const openChat = (game: Game, tab: 'worldTab' | 'allianceTab' | 'privateTab'): Promise<void> =>
  taps(game, 'chatStrip', tab)

/** Writes into the open channel or conversation. */
export async function say(game: Game, words: string): Promise<void> {
  game.type('composer/input', words)
  await taps(game, 'composer/send')
}

/** What the open list shows. */
export const lines = (game: Game): string => game.text('messages')
