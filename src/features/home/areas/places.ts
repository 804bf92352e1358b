import { type RowOf, TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { type Point, point } from '@/engine'
import { LAND_HEIGHT, middleOf } from '../items/places'

export type Area = RowOf<'area'>

/** Cells along a side of every area. */
export const SIDE = 4

/** The four edges of an area: the id offset of the neighbour, and the direction from the middle. */
export const EDGES = [
  { step: -100, x: 1, y: 1, way: 'right' },
  { step: -1, x: -1, y: 1, way: 'left' },
  { step: 100, x: -1, y: -1, way: 'right' },
  { step: 1, x: 1, y: -1, way: 'left' },
] as const

export const areaRow = (areaId: number | string): Area | undefined => TABLE.getTableDataById('area', areaId)

export const cellsOf = ({ pos_x, pos_y, len_x, len_y }: Area): number[] =>
  GameTools.getMapPosList(pos_x, pos_y, len_x, len_y)

/** The area's middle in map coordinates. Sea areas use the height of land, so that their edges meet. */
export function middleOfArea({ pos_x, pos_y, len_x, len_y }: Area): Point {
  const top = GameTools.getNodePos(point(pos_x, pos_y))
  const middle = middleOf({ Width: len_x, Height: len_y })
  return point(top.x + middle.x, top.y + middle.y + LAND_HEIGHT)
}
