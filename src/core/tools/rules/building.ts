import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { service } from '@/framework/service'
import { NumUtil } from '@/framework/tool'
import { getResourceName } from '../pictures/resources'

const { ResourceType } = GameDefine

const owned = (buildingId: number) => service('userData').getBuildingArrayByBuildingId(buildingId).length

/** The message for a building that the player can't afford; empty when it is affordable. */
export function BuildBuildingCheck(id: number | string): string {
  const row = TABLE.getTableDataById('building', id)
  if (!row) return ''
  const count = owned(row.id)
  return (
    CheckResourceEnough(ResourceType.Coin, row.build_coin, count) ||
    CheckResourceEnough(ResourceType.Oil, row.build_oli, count)
  )
}

/** The same for one resource. Costs rise with each building owned: "100,200,400"; the last stays. */
export function CheckResourceEnough(
  type: number,
  costs: number | string | null | undefined,
  count: number,
): string {
  const steps = String(costs ?? '').split(',')
  const cost = NumUtil.toInt(steps[count] ?? steps.at(-1))
  const enough = cost <= 0 || service('userData').Resource.getResource(type) >= cost
  return enough ? '' : LOCAL.getText('resource_short', getResourceName(type))
}

/** Whether the building's count limit is reached. */
export const CheckBuildingNumMax = (row: { id: number; build_count: number }): boolean =>
  row.build_count !== 0 && owned(row.id) >= row.build_count
