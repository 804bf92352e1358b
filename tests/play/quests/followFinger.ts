import type { Game } from '#/tests/play'
import type { Node } from '@/engine'

/** Patience for each step, in seconds: a scene may have to load. */
const PATIENCE = 12

/** Taps where the finger or the hand points. Returns what the last step points at, or the popup that the guide opened. */
export async function followFinger(game: Game): Promise<string> {
  const { engine, reach, screen, service } = game.client
  const finger = service('taskGuide')
  // A training leads home before its finger shows.
  for (let waited = 0; !finger.CurrGuideData && waited < PATIENCE; waited++) await game.wait(0.5)
  for (let waited = 0; finger.CurrGuideData && waited < PATIENCE; waited++) {
    await game.wait(1)
    if (awaitsTapOnMine(game)) game.tap('WorldMap')
    const hand = screen.find('TipsGuide/Hand') ?? screen.find('TaskGuide/tip')
    if (!finger.Target || !hand) continue
    if (!finger.CurrGuideData?.next_id) return nameOf(game, finger.Target)
    new engine.Finger(reach.spotOf(hand).point).lift()
    waited = 0
  }
  await game.wait(2)
  return service('ui').popLayer.children.at(-1)?.name ?? 'nothing'
}

/** The search has marked a mine, and the finger goes on in the mine's popup. */
export const awaitsTapOnMine = ({ client: { screen, service } }: Game): boolean =>
  service('taskGuide').CurrGuideData?.ui_name === 'WorldResourcePopup' &&
  screen.find('pinNode') !== undefined &&
  service('ui').GetPopViewNum() === 0

function nameOf(game: Game, target: Node): string {
  const { BuildingItems, ArmyItems, ObstacleItems } = (game.client.service('ui').HomeMap as any) ?? {}
  const item = [BuildingItems, ArmyItems, ObstacleItems]
    .flat()
    .find(one => one && (one.node === target || one.ItemNode === target))
  return item ? [item.constructor.name, item.GroupId].filter(part => part !== -1).join(' ') : target.name
}
