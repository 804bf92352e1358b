import type { Rally } from '#/protocol/rallies'
import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { MONSTER_MODELS } from '@/core/world'
import { sameId } from '../store'

const { City, Throne, WorldSite } = GameDefine.WorldMapEntityType

export interface RallyTarget {
  name: string
  /** Missing for a player's city, and for a target without a table row. */
  picture?: string
  /** The prefab of a throne or monster. */
  model?: string
  isCity: boolean
  isMonster: boolean
}

type Aim = Pick<Rally, 'pointType' | 'itemId' | 'targetAid' | 'targetName'>

/** Whether the rally attacks a member of this alliance. */
export const isAgainst = ({ targetAid }: Pick<Rally, 'targetAid'>, aid: number): boolean =>
  aid > 0 && sameId(targetAid, aid)

/** The city, throne, site or monster that a rally attacks, as a member of the alliance `ownAid` sees it. */
export function rallyTargetOf(rally: Aim, ownAid: number): RallyTarget {
  const isCity = (rally.pointType ?? City) === City || isAgainst(rally, ownAid)
  if (isCity) return { name: rally.targetName, isCity, isMonster: false }
  const [name, picture, model] = lookOf(rally)
  const isMonster = model?.startsWith(MONSTER_MODELS) ?? false
  return { name: name ? LOCAL.getText(name) : '', picture, model, isCity, isMonster }
}

function lookOf({ pointType, itemId = 0 }: Aim): [name?: string, picture?: string, model?: string] {
  if (pointType === WorldSite) {
    const site = TABLE.getTableDataById('district', itemId)
    return site ? [site.name_default, `image/world_unit2/${site.model}`] : []
  }
  if (pointType === Throne) {
    const throne = TABLE.getTableDataById('throne', itemId)
    return throne ? [throne.name, throne.icon, `effect/prefab/${throne.model}`] : []
  }
  const group = TABLE.getTableDataById('monster_group', itemId)
  return group ? [group.name, group.icon, MONSTER_MODELS + group.model] : []
}
