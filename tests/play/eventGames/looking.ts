import type { Game } from '../Game'

/** The first component of that class among the panels. */
export const find = (game: Game, className: string): any =>
  game.client.service('ui').node.getComponentInChildren(className)

export async function until(game: Game, holds: () => boolean, seconds = 10): Promise<void> {
  for (let waited = 0; !holds(); waited += 0.1) {
    if (waited > seconds) throw new Error(`Still waiting at: ${game.screenTexts().join(' | ')}`)
    await game.wait(0.1)
  }
}
