import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import type { Rally } from './records/rallies'

const { City, Throne, WorldSite } = GameDefine.WorldMapEntityType

export interface RallyTarget {
  name: string
  /** Missing for a player's city, and for a target without a table row. */
  picture?: string
  isCity: boolean
}

type Aim = Pick<Rally, 'pointType' | 'itemId' | 'targetAid' | 'targetName'>

/** Whether the rally attacks a member of this alliance. */
export const isAgainst = ({ targetAid }: Pick<Rally, 'targetAid'>, aid: number): boolean =>
  aid > 0 && targetAid === aid

/** The city, throne, site or monster that a rally attacks, as a member of the alliance `ownAid` sees it. */
export function rallyTargetOf(rally: Aim, ownAid: number): RallyTarget {
  const isCity = (rally.pointType ?? City) === City || isAgainst(rally, ownAid)
  if (isCity) return { name: rally.targetName, isCity }
  const [name, picture] = lookOf(rally)
  return { name: name ? LOCAL.getText(name) : '', picture, isCity }
}

function lookOf({ pointType, itemId = 0 }: Aim): [name?: string, picture?: string] {
  if (pointType === WorldSite) {
    const site = TABLE.getTableDataById('district', itemId)
    return site ? [site.name_default, `image/world_unit2/${site.model}`] : []
  }
  const row = TABLE.getTableDataById(pointType === Throne ? 'throne' : 'monster_group', itemId)
  return row ? [row.name, row.icon] : []
}
