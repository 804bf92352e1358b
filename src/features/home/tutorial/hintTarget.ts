/*
 * Finds the map node that the tutorial hand points at, given the step and, for two of the steps, a
 * unit's position. A missing worker, ruin, area tile or building gives null or undefined instead
 * of an error, so a caller must handle both. The lookup is not purely a read, as it may select the
 * barracks.
 */
import { GameDefine } from '@/core/const'
import type { Node } from '@/engine'
import { CONST_FIRST_ARMY_BUILDING_ID, GuideAreaId, UnLockBuildingIds } from '@/features/tutorial'
import { UnLockTile } from '../areas/UnLockTile'
import type { HomeMap } from '../map/HomeMap'

const { GuideState } = GameDefine
/** The position of the ruin that is repaired first. */
const FIRST_RUIN = 16_024

export type HintKey = GameDefine.GuideState | 'Area'

/** The node that the hand points at in a step of the tutorial. */
export function hintTarget(map: HomeMap, key: HintKey, armyPos: number): Node | null | undefined {
  switch (key) {
    case GuideState.Help:
      return map.Worker?.GuideNode
    case GuideState.Repair:
      return ruinMark(map)
    case GuideState.ProductArmy:
    case GuideState.PVE:
      // With 0 the hand goes to the barracks; another value must equal a unit's RealPos, or there
      // is no node.
      return armyPos === 0 ? trainingBubble(map) : map.ArmyItems.find(unit => unit.RealPos === armyPos)?.node
    case 'Area':
      return guardedArea(map)
    default:
      return null
  }
}

export function guardedArea(map: HomeMap): Node | undefined {
  const tile = map.AreaList.get(GuideAreaId)
  return tile?.isValid ? tile.getComponent(UnLockTile)?.centerToMoveNode : undefined
}

function ruinMark(map: HomeMap) {
  const ruins = map.BuildingItems.filter(
    ({ BuildingData, ItemId }) => BuildingData?.Broken === 1 && !UnLockBuildingIds.includes(ItemId),
  )
  // Without a ruin at the preferred position the last in the list serves; an empty list gives
  // undefined.
  return (ruins.find(({ RealPos }) => RealPos === FIRST_RUIN) ?? ruins.at(-1))?.BrokenNode
}

/** The bubble only shows on a selected building. */
function trainingBubble(map: HomeMap) {
  const barracks = map.getBuildingItemByBuildingId(CONST_FIRST_ARMY_BUILDING_ID)
  if (!barracks?.ProductingNode?.active) barracks?.HoldingUp()
  return barracks?.ProductingNode
}
