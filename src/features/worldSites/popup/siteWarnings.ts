import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import type { WorldSiteData } from '@/data/world'
import { askUnlessSilenced } from '@/ui/confirm/askUnlessSilenced'
import { isAllied } from '@/ui/worldMap/rules'

const WORDING = { title: '100127', sure: '102535' }

/** The two questions before an attack on a site: runs `attack` once the player has agreed to whatever applies. */
export function confirmSiteAttack(site: WorldSiteData, attack: () => void): void {
  const warnOfLoot = () =>
    askUnlessSilenced('NotNoticeLessRob', LOCAL.getText('wonder_049'), site, attack, WORDING)
  if (checkWorldSiteGetEnable(site)) warnOfLoot()
  else askUnlessSilenced('NotCheckGetEnable', LOCAL.getText('wonder_039'), site, warnOfLoot, WORDING)
}

/** Whether the player's alliance could keep the site when the fight ends. */
export function checkWorldSiteGetEnable({ DistrictData: district, TureOwnerAid }: WorldSiteData): boolean {
  const { UserData } = DATA
  if (!district || isAllied(TureOwnerAid)) return true
  const held = UserData.getWorldSiteNumOwned(UserData.Alliance.Aid)
  if (held >= GameTools.getWorldSiteMaxNum()) return false
  if (held === 0 && district.stronghold_level === 1) return true
  return GameTools.getNeighborAreas(district.display_id).some(id =>
    isAllied(UserData.getWorldSiteByDisplayId(id)?.TureOwnerAid),
  )
}
