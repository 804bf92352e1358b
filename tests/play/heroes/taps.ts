import type { Game } from '../Game'

/** Taps OK on each hero that the result presents, until all cells show. Returns what those popups said. */
export async function watchReveal(game: Game): Promise<string[]> {
  const presented: string[] = []
  for (let calm = 0; calm < 5; calm++) {
    await game.wait(1)
    if (!game.sees('HeroGetNewPopup/button')) continue
    await game.wait(0.5)
    presented.push(game.text('HeroGetNewPopup'))
    await game.press('HeroGetNewPopup/button')
    calm = 0
  }
  return presented
}

/** Taps a draw button, watches the result and closes it. */
export async function draw(game: Game, ...targets: string[]): Promise<string[]> {
  await game.press(...targets)
  const presented = await watchReveal(game)
  await game.press('HeroRecruitResultPopup/button')
  return presented
}
