import type { Game } from '#/tests/play'
import type { Node, Rect } from '@/engine'
import type { HomeMap } from '@/features/home/map/HomeMap'
import { changes } from '../lines/looks'

/**
 * The woods on locked land are drawn by lot, coins get ready and are counted, the worker waits where he was, and a hand
 * comes and goes.
 */
const PASSING = /TreeSingle|UnlockAreaTrees|ProductResNode|CoinCollectNode.*Label|things\/Worker|Hand\//

/**
 * Every picture and text on the player's own island, in sight or not, with its place, size, opacity and depth:
 * "building 1705 #100026/ProductComplete/icon: coin at 952, -1330, …". What hangs in a layer that all things share is
 * named after its owner.
 */
export function islandLook({ client }: Game): string[] {
  const { service, engine } = client
  const { Sprite, TextRenderer, toLocal, toWorld, point } = engine
  const map = service('ui').HomeMap!
  const names = ownNames(map)
  const look: string[] = []
  // Things out of sight are transparent, and only those.
  const seen = map.getViewportRect(0, 0)
  for (const { node } of [...map.BuildingItems, ...map.ArmyItems, ...map.ObstacleItems])
    if (node.opacity === 0 && rectHas(seen, node)) look.push(`${names.get(node)} is hidden`)
  map.setViewport(0, 0, 0.1)

  const add = (node: Node, path: string, size: number, opacity: number, depth: string) => {
    if (!node.active || opacity < 2) return
    const shown = [
      node.getComponent(Sprite)?.spriteFrame?.name,
      ...node.getComponents(TextRenderer).map(({ runs }) => runs.map(({ text }) => text).join('')),
    ]
    const { x, y } = toLocal(map.containerNode, toWorld(node, point()))
    const place = `at ${Math.round(x)}, ${Math.round(y)}, size ${size.toFixed(1)}, opacity ${Math.round(opacity)}, depth ${depth}`
    for (const what of shown) if (what && !PASSING.test(path)) look.push(`${path}: ${what} ${place}`)
    for (const child of node.children)
      add(
        child,
        names.get(child) ?? `${path}/${child.name}`,
        size * Math.abs(child.scaleY),
        (opacity * child.opacity) / 255,
        child.zIndex ? `${depth}.${child.zIndex}` : depth,
      )
  }
  for (const layer of map.containerNode.children) add(layer, layer.name, 1, layer.opacity, '')
  return look
}

const rectHas = ({ x, y, width, height }: Rect, node: Node) =>
  node.x > x && node.x < x + width && node.y > y && node.y < y + height

function ownNames(map: HomeMap): Map<Node, string> {
  const names = new Map<Node, string>()
  const note = (node: Node, name: string) => {
    names.set(node, name)
    const layers: { node: Node }[] = Reflect.get(node.getComponent('VirtualNode') ?? {}, 'layers') ?? []
    for (const { node: part } of layers) names.set(part, `${name}/${part.name}`)
  }
  for (const { node, ID, ItemId } of map.BuildingItems) note(node, `building ${ItemId} #${ID}`)
  for (const { node, ID, ItemId } of map.ArmyItems) note(node, `unit ${ItemId} #${ID}`)
  for (const { node, ItemId, Pos } of map.ObstacleItems) note(node, `obstacle ${ItemId} at ${Pos}`)
  for (const [id, node] of map.AreaList) if (node) note(node, `area ${id}`)
  return names
}

/** What the island shows, and wouldn't after another login, or the other way round. */
export const staleLooks = async (game: Game): Promise<string[]> =>
  changedByLogin(game, await looksAtRest(game))

/** Several looks at the island with nothing selected: what moves isn't the same in all of them. */
export async function looksAtRest(game: Game): Promise<string[][]> {
  game.client.EVENT.emit('BaseItemHoldDown')
  game.client.EVENT.emit('SelUnlockTile', { tid: '' })
  const looks: string[][] = []
  for (const pause of [1, 0.1, 0.35, 0.5, 0.75, 0.2, 1.1]) {
    await game.wait(pause)
    looks.push(islandLook(game))
  }
  return looks
}

/** Starts the client anew, and compares. */
export async function changedByLogin(game: Game, played: string[][]): Promise<string[]> {
  await game.reload()
  await game.wait(5)
  return changes(await looksAtRest(game), played)
}
