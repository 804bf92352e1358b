import type { Game } from '#/tests/play'
import { openAt } from '../bag/holding'

/** The pictures that the player sees. */
export const pictures = ({ client }: Game, within?: string): string =>
  client.screen
    .visible(within ? client.screen.find(within) : undefined)
    .flatMap(node => node.getComponent(client.engine.Sprite)?.spriteFrame?.name ?? [])
    .join()

/** Uses the item that gives a look, which puts the look on. */
export async function unpack(game: Game, itemId: number): Promise<void> {
  await openAt(game, itemId)
  await game.press('use')
  game.client.service('ui').CloseAllUI()
  await game.wait(1)
}

/** The second row of looks lies below the edge of a short screen. */
export async function scrollDown(game: Game, page = 'skinNode'): Promise<void> {
  game.drag(`${page}/list`, 0, 140)
  await game.wait(1.5)
}
