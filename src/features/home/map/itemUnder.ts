import { GameTools } from '@/core/tools'
import { type Point, point } from '@/engine'
import type { BaseItem } from '../items/BaseItem'
import { isOnFigure } from '../items/isOnFigure'
import type { HomeMap } from './HomeMap'

/** The highest picture reaches over so many rows of cells above its own. */
const ROWS = 12

/** The item that a touch targets: the frontmost one whose picture is hit, else the one on that cell. */
export function itemUnder(map: HomeMap, finger: Point): BaseItem | null {
  const cell = GameTools.getMapPos(finger)
  let front: BaseItem | null = null
  for (const below of cellsBelow(finger, cell))
    for (const item of [
      map.getBuildingItemByMapPos(below),
      map.getArmyItemByMapPos(below),
      map.getObstacleItemByMapPos(below),
    ])
      if (
        item &&
        !item.IsGround &&
        (!front || item.node.zIndex > front.node.zIndex) &&
        isOnFigure(item, finger)
      )
        front = item
  return front ?? map.getBaseItemByMapPos(cell) ?? map.getObstacleItemByMapPos(cell)
}

/** The cells crossed by a vertical line down from the point; they alternate between two columns. */
function* cellsBelow({ x }: Point, { x: column, y: row }: Point) {
  const side = x < GameTools.getNodePos(point(column, row)).x ? -1 : 1
  for (let down = 0; down < ROWS; down++) yield point(column + (down % 2) * side, row + down)
}
