// The taps of a battle, for every test that leads through one.
import type { Game } from '../Game'

/** Waits for the formation screen, and taps the piles of these army ids. */
export async function place(game: Game, ...armyIds: number[]): Promise<void> {
  await game.wait(1)
  for (const id of armyIds) game.tap(`pile${id}`)
  await game.wait(0.5)
}

export async function skipReplay(game: Game): Promise<void> {
  const isOver = () =>
    ['BattleWinPanel', 'BattleLosePanel'].some(name => game.client.service('ui').getUIByName(name))
  // The tutorial's battles can't be skipped.
  if (!isOver() && game.screenTexts().includes('Skip')) game.tap('Skip')
  for (let waited = 0; waited < 60 && !isOver(); waited++) await game.wait(1)
  await game.wait(1)
}

/** Fights for an area, up to the result panel. */
export async function fightWith(game: Game, ...armyIds: number[]): Promise<void> {
  await place(game, ...armyIds)
  game.tap('fight')
  await game.wait(1)
  await skipReplay(game)
}

export async function leaveResult(game: Game): Promise<void> {
  game.tap('btn_back')
  await game.wait(0.5)
}

/** Brings the island's tower into view, and taps its shield. */
export async function openDefence(game: Game): Promise<void> {
  const map = game.client.service('ui').HomeMap!
  const tower = map.BuildingItems.find(({ BuildingData }) => BuildingData?.Group() === 2500)!
  map.moveTo(tower.node.position, null, null, false)
  await game.wait(1)
  game.tap('BtnAllianceAssistance')
  await game.wait(1)
}
