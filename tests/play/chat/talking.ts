// The taps of the chat, for every test that leads through it.
import type { Game } from '../Game'

export const openChat = (game: Game, tab: 'worldTab' | 'allianceTab' | 'privateTab'): Promise<void> =>
  game.press('chatStrip', tab)

/** Writes into the open channel or conversation. */
export async function say(game: Game, words: string): Promise<void> {
  game.type('composer/input', words)
  await game.press('composer/send')
}

/** What the open list shows. */
export const lines = (game: Game): string => game.text('messages')
