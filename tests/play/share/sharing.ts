import type { Game } from '#/tests/play'
import { roofOf } from '#/tests/play/island'
import type { BaseItem } from '@/features/home/items/BaseItem'
import type { HomeMap } from '@/features/home/map/HomeMap'
import type { ShareSheet } from '@/features/share/standIn/ShareSheet'

/** Seconds in which a video loads and plays to its end. */
export const VIDEO = 7

export async function tapAndWait(game: Game, target: string, seconds = 0.6): Promise<void> {
  game.tap(target)
  await game.wait(seconds)
}

export async function tapItem(game: Game, find: (map: HomeMap) => BaseItem | undefined): Promise<void> {
  const map = game.client.service('ui').HomeMap!
  const roof = roofOf(find(map)!)
  map.moveTo(roof, null, null, false)
  await game.wait(0.05)
  new game.client.engine.Finger(map.convertContainerToWorldPos(roof)).lift()
  await game.wait(1)
}

/** Takes the link from the share sheet, and returns its query. */
export async function copyLink(game: Game): Promise<Record<string, string>> {
  const { link } = game.client.screen.find('ShareSheet')!.getComponent('ShareSheet') as unknown as ShareSheet
  await tapAndWait(game, 'ShareSheet/copy')
  return Object.fromEntries(new URL(link).searchParams)
}

/** The game comes to the front by a link. Returns that follow each other within 3 s count as one. */
export async function follow(game: Game, query: Record<string, string>): Promise<void> {
  await game.wait(3)
  game.client.service('launch').wxOnShow({ query })
  await game.wait(0.5)
}

/** The units of this row in the player's bag. */
export const unitsInBag = (game: Game, id: number): number => game.onServer.stockOf(game.player, 'units', id)
