import type { Game } from '#/tests/play'

/** The pictures that the player sees. */
export const pictures = ({ client }: Game, within?: string): string =>
  client.screen
    .visible(within ? client.screen.find(within) : undefined)
    .flatMap(node => node.getComponent(client.engine.Sprite)?.spriteFrame?.name ?? [])
    .join()

/** The second row of looks lies below the edge of a short screen. */
export async function scrollDown(game: Game, page = 'skinNode'): Promise<void> {
  game.drag(`${page}/list`, 0, 140)
  await game.wait(1.5)
}
