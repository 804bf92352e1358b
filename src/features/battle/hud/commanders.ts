import { NBattleForces } from '@/core/const/battle'
import { LOCAL } from '@/core/local'
import { PlayerInfoTool } from '@/core/sprite'
import { type BattleData, monsterOf, readProfile } from '@/data/battle'
import { BattleReport } from '../report/BattleReport'

/** The name and the portrait that stand for a side: a picture of the game's own, or an avatar address. */
export interface Commander {
  name: string
  iconUrl?: string | null
  wxUrl?: string | null
}

/**
 * The setup of a replayed mail names nobody. Then the report's monster or first player stands for the side, or else its
 * first unit.
 */
export function commanderOf(setup: BattleData, force: NBattleForces): Commander {
  const {
    itemName: name,
    iconUrl,
    wxUrl,
    armys,
  } = force === NBattleForces.Attacker ? setup.Attacker : setup.Defender
  if (name || iconUrl || wxUrl) return { name, iconUrl, wxUrl }
  const monster = force === NBattleForces.Defender && monsterOf(BattleReport.current?.pveId)
  if (monster) return { name: monster.name, iconUrl: monster.icon }
  const profile = readProfile(BattleReport.current?.getSide(force).players?.[0]?.playerInfo)
  if (profile)
    return {
      name: PlayerInfoTool.getNameFromTPlayerInfo(profile),
      wxUrl: PlayerInfoTool.getAvatarUrlFromTPlayerInfo(profile),
    }
  const unit = armys?.[0]
  if (!unit?.modelData) return { name }
  return { name: LOCAL.getText(unit.ArmyData.name), iconUrl: `UI/ko_icon_army/${unit.modelData.icon}` }
}
