import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import type { WorldSiteData } from '@/data/world'
import { isAllied } from '@/features/world'
import { singleton } from '@/framework/service'
import { CONFIRM } from '@/ui'

declare module '@/framework/service' {
  interface Services {
    siteWarnings: SiteWarnings
  }
}

/** The two questions before an attack on a site. The player can silence each until the game restarts. */
class SiteWarnings {
  private NotCheckGetEnable = false
  private NotNoticeLessRob = false

  /** Runs `attack` once the player has agreed to whatever applies. */
  confirm(site: WorldSiteData, attack: () => void): void {
    const afterFar = (isTicked: boolean) => {
      this.NotCheckGetEnable ||= isTicked
      if (this.NotNoticeLessRob) attack()
      else this.ask('wonder_049', afterLessRob)
    }
    const afterLessRob = (isTicked: boolean) => {
      this.NotNoticeLessRob ||= isTicked
      attack()
    }
    if (this.NotCheckGetEnable || checkWorldSiteGetEnable(site)) afterFar(false)
    else this.ask('wonder_039', afterFar)
  }

  private ask(contentId: string, agree: (isTicked: boolean) => void) {
    const [content, title, yes] = [contentId, '100127', '102535'].map(id => LOCAL.getText(id))
    CONFIRM.ShowView(content!, title, this, agree, null, yes, '', true)
  }
}

export const SITE_WARNINGS = singleton('siteWarnings', () => new SiteWarnings())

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
