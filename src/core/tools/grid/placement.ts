import { GameDefine } from '@/core/const'
import { service } from '@/framework/service'
import { getMapPosList } from './homeGrid'

const { Board } = GameDefine.MapPointType
const NOTHING = -1

/**
 * Whether something may be put on the cell. The kind that may already be there tells what it is: floor tiles go under
 * decorations and units, these go onto floor tiles, and all else needs a bare cell.
 */
export function checkPointLegal(posId: number, sharedWith: number = NOTHING): boolean {
  const { HomeFreePoints, HomeObstaclePoints, HomeItemPoints, GroundPoints } = service('userData')
  if (!HomeFreePoints.has(posId) || HomeObstaclePoints.has(posId)) return false
  const { itemType } = HomeItemPoints.get(posId) ?? { itemType: NOTHING }
  return [NOTHING, sharedWith].includes(itemType) && (sharedWith === Board || !GroundPoints.has(posId))
}

export const checkBoxLegal = (
  x: number,
  y: number,
  width: number,
  height: number,
  sharedWith: number = NOTHING,
): boolean => getMapPosList(x, y, width, height).every(cell => checkPointLegal(cell, sharedWith))

/** The cell lies in an unlocked area. */
export const CheckFreenPoints = (posId: number): boolean => service('userData').HomeFreePoints.has(posId)

/** The kind of ground; 0 is water. */
export const getHomePointType = (posId: number): number => service('userData').MapPoints.get(posId) ?? 0

export const checkPointTypeLegal = (posId: number, type: number): boolean => getHomePointType(posId) === type

export const checkBoxTypeLegal = (
  x: number,
  y: number,
  width: number,
  height: number,
  type: number,
): boolean => getMapPosList(x, y, width, height).every(cell => checkPointTypeLegal(cell, type))
