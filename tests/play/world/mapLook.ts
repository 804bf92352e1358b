import type { Game } from '#/tests/play'
import type { Coord } from '@/core/world'
import type { WorldMapComponent } from '@/features/world/scene/WorldMapComponent'
import { looksOf } from '../lines/looks'
import { enterWorld } from './travelling'

/** What stands on the map; marches go on between two looks. */
const LAYERS = ['unit', 'label', 'bmLabel', 'effect']
const MARCHES = /^prefabWorldMarch/

export const sceneOf = ({ client }: Game) =>
  client.screen.find('WorldMap')!.getComponent<WorldMapComponent>('WorldMapComponent')!

/** The tile in the middle of the screen. */
export function centreOf(game: Game): Coord {
  const { x, y } = game.client.service('worldMapModel').getCoordByWorldPos(sceneOf(game).camera.node.position)
  return { x, y }
}

/** Every picture and text that belongs to a tile in view, with its place on the map. */
export function mapLook(game: Game): string[] {
  const { client } = game
  const view = sceneOf(game).getViewportRect()
  return LAYERS.flatMap(name =>
    client.screen.find(`world/${name}`)!.children.flatMap(node => {
      const { x, y } = node
      const isSeen = x > view.x && x < view.x + view.width && y > view.y && y < view.y + view.height
      const place = `${node.name} at ${Math.round(x)}, ${Math.round(y)}`
      return isSeen && node.active && !MARCHES.test(node.name)
        ? [place, ...looksOf(node, client).map(look => place + look)]
        : []
    }),
  )
}

/** Leaves the map, and looks at the same part of it again. */
export async function mapMadeAnew(game: Game): Promise<string[]> {
  const { node, zoomRatio } = sceneOf(game).camera
  const place = centreOf(game)
  await game.press('btn_Home')
  await game.wait(3)
  game.client.service('worldMap').jumpToCoord = place
  await enterWorld(game)
  sceneOf(game).setViewport(node.x, node.y, zoomRatio)
  await game.wait(3)
  return mapLook(game)
}
