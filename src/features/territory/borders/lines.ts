import { Tile_H, Tile_L, Tile_W } from '@/core/world'
import { Color, type Node, stopAllActions } from '@/engine'
import type { WorldMapComponent } from '@/features/world'
import type { Piece } from './outline'

type Pools = WorldMapComponent['pools']

export const ALLIANCE_LINE = 'ko_prefab/world/allianceLine'
export const OWN_LAND = Color.fromHex('00d8ff')
export const FOREIGN_LAND = Color.fromHex('ff1800')

const THICKNESS = 30
/** The slope of a tile's edge, in degrees. */
const SLOPE = (Math.atan2(Tile_H, Tile_W) * 180) / Math.PI

/** Lays a pooled line along a piece. The upper edge of its picture faces the inside of the land. */
export function drawOneLine(pools: Pools, parent: Node, { x, y, dx, dy, edges }: Piece, color: Color): Node {
  const line = pools.getNode(ALLIANCE_LINE)!
  line.name = 'around'
  line.color = color
  line.angle = dx === dy ? -SLOPE : SLOPE - 180
  line.setScale(1, -dx)
  line.setSize(Tile_L * edges, THICKNESS)
  line.setPosition(x, y)
  parent.addChild(line)
  return line
}

export function removeLines(pools: Pools, parent: Node): void {
  for (const line of [...parent.children]) {
    stopAllActions(line)
    pools.putNodeByKey(line, ALLIANCE_LINE)
  }
}
