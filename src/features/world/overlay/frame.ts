// The overlay's small map. Its origin is its upper left corner, and y points up.
import { UpdateSpriteFrame } from '@/core/sprite'
import { GameTools } from '@/core/tools'
import { type Coord, Tile_Count_X, Tile_Count_Y } from '@/core/world'
import { Node, type Point, point, SizeMode, Sprite } from '@/engine'
import { nearestTile } from '../search/nearestTile'

export const FRAME = { side: 170, margin: 10 }
const { side, margin } = FRAME

/** The scale leaves the large map in sight, and the distance from the foot leaves room for the quest bubble. */
const [SCALE, FOOT] = [0.75, 258]
export const smallMapScale = (): number => SCALE * GameTools.tabletScale()
/** Its upper edge, from the foot of the screen. */
export const smallMapTop = (): number => FOOT + (side + 2 * margin) * smallMapScale()

export const getNodePosByMapPos = ({ x, y }: Coord): Point =>
  point(margin + (side * x) / Tile_Count_X, -(margin + (side * y) / Tile_Count_Y))

/** Undefined on the margin. */
export function tileInFrame({ x, y }: Point): Coord | undefined {
  const [across, down] = [(x - margin) / side, (-y - margin) / side]
  if (Math.min(across, down) < 0 || Math.max(across, down) > 1) return undefined
  return nearestTile(across * Tile_Count_X, down * Tile_Count_Y)
}

export function addMark(parent: Node, scale: number): Sprite {
  const node = new Node('mark')
  node.scale = scale
  const sprite = node.addComponent(Sprite)
  sprite.sizeMode = SizeMode.Raw
  parent.addChild(node)
  return sprite
}

export function showMark(mark: Sprite, icon: string, tile: Coord): void {
  UpdateSpriteFrame(`image/world_common/${icon}`, mark)
  mark.node.position = getNodePosByMapPos(tile)
}
