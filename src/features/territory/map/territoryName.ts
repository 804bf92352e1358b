import type { TerritoryPoint } from '#/protocol/worldPoints'
import { AllianceTerritoryBuildStatus } from '@/core/const/alliance'
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'

/** "[TIN]Fortress", with a note while it is under construction. Empty for a building that the tables don't have. */
export function getAllianceTerritoryName({ bid, st, a_tag }: TerritoryPoint): string {
  const row = TABLE.getTableDataById('alliance_building', bid)
  if (!row) return ''
  const state = st === AllianceTerritoryBuildStatus.Building ? `(${LOCAL.getText('alliance_120557')})` : ''
  return (a_tag ? `[${a_tag}]` : '') + LOCAL.getText(row.name) + state
}
