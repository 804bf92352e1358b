import { GameDefine } from '@/core/const'
import { type RowOf, TABLE } from '@/core/table'
import { ScienceController } from '@/features/science'
import { UI } from '@/ui'

const { BuildingGroup, ScienceType } = GameDefine

/** The research after which the bar offers a higher level of the family, for a player whose laboratory works. */
export function scienceOffer(family: number): RowOf<'science'> | undefined {
  const map = UI.HomeMap
  const laboratory = map?.getBuildingItemByBuildingGroup(BuildingGroup.SCIENCE)
  if (laboratory?.BuildingData?.Broken !== 0) return undefined
  const ids = TABLE.getTableIdByKeyValue('science', 'type', ScienceType.BuildBuilding) ?? []
  const rows = ids.map(id => TABLE.getTableDataById('science', id)!)
  const research = rows.find(({ para }) => TABLE.getTableDataById('building', para)?.group === family)
  return research && ScienceController.GetNextScienceDataByGroupId(research.group_id)
}
