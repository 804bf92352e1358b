import type { Game } from '#/tests/play/Game'

/** How many of an item the server says the player has. */
export const held = (game: Game, itemId: number): number =>
  game.onServer.stockOf(game.player, 'items', itemId)

/** Sets that number, and waits for the client to hear of it. */
export async function hold(game: Game, itemId: number, amount: number): Promise<void> {
  game.onServer.store(game.player, 'items', itemId, amount - held(game, itemId))
  await game.wait(0.2)
}

/** Opens the bag anew, with this item selected. */
export async function openAt(game: Game, itemId: number): Promise<void> {
  game.client.service('ui').CloseAllUI()
  await game.wait(0.5)
  game.client.service('bag').ShowView_Detail(itemId)
  await game.wait(0.5)
}
