import { GameConst } from '@/core/const'
import { TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { type Point, point } from '@/engine'

const LAND = 1
/** Pixels by which land lies higher than the sea. */
export const LAND_HEIGHT = 13
const WIDE = GameConst.BW / 4
const HIGH = GameConst.BH / 4

/** Where the node of an item stands whose top cell is given. */
export function itemPoint(pos: number): Point {
  const place = GameTools.getNodePos(GameTools.getMapPosByPosId(pos))
  if (GameTools.getHomePointType(pos) === LAND) place.y += LAND_HEIGHT
  return place
}

/** Whether the cell is in a locked area of the island being shown. */
export function isLockedLand(pos: number): boolean {
  const { VisitData } = DATA.UserData
  if (!VisitData) return !GameTools.CheckFreenPoints(pos)
  return !VisitData.areas.some(id => {
    const row = TABLE.getTableDataById('area', id)
    return row && GameTools.getMapPosList(row.pos_x, row.pos_y, row.len_x, row.len_y).includes(pos)
  })
}

interface Cells {
  Width: number
  Height: number
}

// The offsets below are relative to the item's node.

/** The middle of an item's cells. */
export const middleOf = ({ Width, Height }: Cells): Point =>
  point(WIDE * (Width - Height), -HIGH * (Width + Height - 2))

export const frontCornerOf = ({ Width, Height }: Cells): Point =>
  point(WIDE * (Width - Height), -2 * HIGH * (Width + Height - 1))

export const aboveOf = ({ Width, Height }: Cells): Point => point(0, 2 * HIGH * (Width + Height - 1))

/** Pixels from the middle of the cells down to their lowest corner, where pictures end. */
export const depthBelow = ({ Width, Height }: Cells): number => HIGH * (Width + Height)
