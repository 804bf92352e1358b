import { WorldSiteState } from '@/core/const/world'
import { LOCAL } from '@/core/local'
import { MarchType } from '@/core/world'
import { DATA } from '@/data'
import { BattleType } from '@/data/battle'
import type { WorldSiteData } from '@/data/world'
import { checkFreeMarchSlot } from '@/features/world'
import { withService } from '@/framework/service'
import { askForShield, losesShield } from '@/ui/confirm/ownShield'
import * as tileChecks from '@/ui/worldMap/checks'
import { isAllied } from '@/ui/worldMap/rules'

/** Sites and the throne are for alliances. */
export const checkInAlliance = (): boolean =>
  tileChecks.check(DATA.UserData.Alliance.isInAlliance(), 'wonder_037')

/** Opens the formation screen for a march to the site. A march to a contested one ends the shield, so it asks first. */
export function WorldSiteMarch(site: WorldSiteData | undefined): void {
  if (!site || !checkFreeMarchSlot('101145')) return
  const isContested = site.State === WorldSiteState.FIGHT
  if (!losesShield(MarchType.WORLD_SITE, isContested)) return SureSendWorldSiteMarch(site, false)
  askForShield(site, () => SureSendWorldSiteMarch(site, true))
}

function SureSendWorldSiteMarch(
  { X: x = 0, Y: y = 0, PointId: siteId = 0, Owner }: WorldSiteData,
  breakAttack: boolean,
) {
  const extras = { targetPos: { x, y }, siteId, breakAttack, isOurs: isAllied(Owner.Aid) }
  withService('battle', battle =>
    battle.start(BattleType.WorldSite, { name: LOCAL.getText('103005') }, extras),
  )
}
