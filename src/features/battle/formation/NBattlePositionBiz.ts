import { GameDefine } from '@/core/const'
import { NBattleForces } from '@/core/const/battle'
import { getPositionCols } from '@/core/tools/rules/slots'
import { DATA } from '@/data'
import { BattleType } from '@/data/battle'
import { type Point, point } from '@/engine'
import { service } from '@/framework/service'

const DIST_SPACING = 160
/** Where the attacker's rows and columns run, in degrees counter-clockwise from the x axis. */
const ANGLE_V = -145
const ANGLE_H = -36

const step = (degrees: number) =>
  point(
    DIST_SPACING * Math.cos((degrees * Math.PI) / 180),
    DIST_SPACING * Math.sin((degrees * Math.PI) / 180),
  )
const ROW = step(ANGLE_V)
const COLUMN = step(ANGLE_H)

export const getPositionRows = (count: number): number => Math.ceil(count / getPositionCols(count))

/** The count rounded up to whole rows. */
export const getCells = (count: number): number => getPositionRows(count) * getPositionCols(count)

/** The scale at which so many slots fit a box. */
export function getPositionAreaScale(count: number, h = 320, w = 480): number {
  const [rows, cols] = [Math.max(0, getPositionRows(count) - 1), getPositionCols(count) - 1]
  const width = Math.abs(rows * ROW.x) + Math.abs(cols * COLUMN.x)
  const height = Math.abs(rows * ROW.y) + Math.abs(cols * COLUMN.y)
  return Math.min(1, width > height ? w / width : h / height)
}

/** Where a slot lies in its side's slot area. The defender's grid is the attacker's, turned by 180 degrees. */
export function getPosition(force: NBattleForces, index: number, count: number): Point {
  const isAttacker = force === NBattleForces.Attacker
  const [rows, cols] = [getPositionRows(count), getPositionCols(count)]
  const [row, column] = [Math.floor(index / cols), index % cols]
  const inRow = row === rows - 1 ? count % cols || cols : cols
  // A small formation of the attacker stands further back.
  const back = row + (isAttacker && rows === 1 ? 0.75 : isAttacker && rows === 2 ? 0.5 : 0)
  const centre = inRow > 1 ? (cols - 1) / 2 - (rows - 1) / 2 : 0
  // Two slots in a row of three leave the middle free.
  const across = column + Number(column > 0 && cols === 3 && inRow < cols) - centre
  const turn = isAttacker ? 1 : -1
  return point(turn * (back * ROW.x + across * COLUMN.x), turn * (back * ROW.y + across * COLUMN.y))
}

/** The unit places beyond one a slot that buffs and these heroes bring. */
export const extraPlacesWith = (heroIds: readonly number[]): number =>
  DATA.UserData.Buff.getBuffAddValue(GameDefine.BuffType.BattleArmyAddNum) +
  service('heroes').getMarchHeroArmyAdd(heroIds)

/** The same in the current battle; a battle for an area has none. */
export const getArmyAddNum = (heroIds: readonly number[]): number =>
  DATA.CurBattleData?.Type === BattleType.PVE_OBSTACLE ? 0 : extraPlacesWith(heroIds)
