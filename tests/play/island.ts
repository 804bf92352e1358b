import { type Game, play } from '#/tests/play'
import * as GameDefine from '@/core/const/GameDefine'
import type { BaseItem } from '@/features/home/items/BaseItem'
import type { Movable } from '@/features/home/items/Movable'
import type { RequestName } from '@/net/ids'

/** A point on an item's roof, in pixels of the map. Things in front of the item hide the rest of it. */
export function roofOf({ node, ItemNode }: BaseItem) {
  const [figure] = ItemNode.children
  const height = figure!.height * (1 - figure!.anchorY) * figure!.scale
  return { x: node.x + ItemNode.x, y: node.y + ItemNode.y + 0.75 * height }
}

/** Brings a building or unit into view, and taps it. */
export async function tapItem(game: Game, item: BaseItem): Promise<void> {
  const map = game.client.service('ui').HomeMap!
  map.moveTo(roofOf(item), null, null, false)
  await game.wait(0.3)
  new game.client.engine.Finger(map.convertContainerToWorldPos(roofOf(item))).lift()
  await game.wait(1)
}

/** A lived-in island and a finger on it. Places are position ids: 12024 is the cell (12, 24). */
export async function island(start?: Parameters<typeof play>[0]) {
  const game = await play(start)
  const { client, server } = game
  const map = client.service('ui').HomeMap!
  // A drag near the screen's edge would move the map along.
  map.camera!.zoomRatio = 0.8
  const { point, Finger } = client.engine
  const cellOf = (pos: number) => point(Math.floor(pos / 1000), pos % 1000)
  const pointOf = (pos: number) => point((cellOf(pos).x + 1) * 68, -(cellOf(pos).y + 1) * 49)

  /** What a finger there takes hold of. */
  const at = (pos: number) => map.getBaseItemByMapPos(cellOf(pos)) as Movable

  /** A point of the item's own cells at which no other picture covers it. */
  const gripOf = (item: Movable) => {
    const { x, y } = item.getCenterPointPosInMap()
    const spots = [0, 20, 35].flatMap(up => [0, -25, 25].map(aside => point(x + aside, y + up)))
    return spots.find(spot => client.itemUnder(map, spot) === item) ?? point(x, y)
  }

  /** Puts a finger on the item there, or on the ground. */
  const press = (pos: number) => {
    const item = at(pos)
    map.moveTo(pointOf(pos), null, null, false)
    return new Finger(map.convertContainerToWorldPos(item && !item.IsGround ? gripOf(item) : pointOf(pos)))
  }

  /** Moves from place to place without letting go. */
  const carry = async (finger: ReturnType<typeof press>, from: number, to: number, seconds = 0.5) => {
    const [start, end, { zoomRatio }] = [pointOf(from), pointOf(to), map.camera!]
    for (let step = 0; step < 10; step++) {
      finger.move(((end.x - start.x) * zoomRatio) / 10, ((end.y - start.y) * zoomRatio) / 10)
      await game.wait(seconds / 10)
    }
    return finger
  }
  const drag = (from: number, to: number, seconds?: number) => carry(press(from), from, to, seconds)
  const drop = async (from: number, to: number) => (await drag(from, to)).lift()

  const heard: RequestName[] = []
  for (const [name, answer] of server.answers)
    server.answers.set(name, call => {
      heard.push(name)
      return answer(call)
    })

  /** Where an item is: as the player sees it, as his client knows it, and as the server does. */
  const placesOf = ({ ID, node, ItemType }: Movable) => {
    const { UserData } = client.DATA
    const isUnit = ItemType === GameDefine.BaseItemType.Army
    const record = isUnit ? UserData.getArmyByArmyUuid(ID) : UserData.getBuildingByBuildingUuid(ID)
    const thing = (isUnit ? game.island.units : game.island.buildings).get(Number(ID))
    const seen = 1000 * Math.round(node.x / 68 - 1) + Math.round(-node.y / 49 - 1)
    return [seen, record?.Pos, thing && 1000 * thing.x + thing.y]
  }

  return { game, client, map, pointOf, at, press, carry, drag, drop, heard, placesOf }
}
