import type { Game } from '#/tests/play'

/** Brings the first building of a family into view, and taps the mark of this name over it. */
export async function tapMark(game: Game, group: number, mark: string): Promise<void> {
  const { engine, service } = game.client
  const map = service('ui').HomeMap!
  const item = map.getBuildingItemByBuildingGroup(group)!
  map.moveTo(item.getCenterPointPosInMap(), null, null, false)
  await game.wait(1)
  engine.tap(item.NodeByKey(mark as never)!)
  await game.wait(1)
}

export const goldOf = (game: Game): number => game.client.DATA.UserData.Resource.Gold

/** Presses the confirm dialog's consent. */
export async function agree(game: Game): Promise<void> {
  game.tap('button_yes')
  await game.wait(1)
}
