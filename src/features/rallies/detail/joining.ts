/*
 * Leads from a rally's detail to the choice of troops. The checks that need no request come first;
 * for a city the player's own shield and energy follow, and only then does the battle service
 * start. The panel itself is passed along rather than its rally, so that each stage reads the
 * state and the record of that moment.
 */
import type { Rally } from '#/protocol/rallies'
import { WorldMapEntityType } from '@/core/world'
import { DATA } from '@/data'
import { BattleType } from '@/data/battle'
import { withService } from '@/framework/service'
import { RequestId } from '@/net'
import { tip } from '@/ui'
import { askForShield } from '@/ui/confirm/ownShield'
import type { Asker } from '@/ui/controls'
import * as checks from '@/ui/worldMap/checks'
import { avatarIn, mostMembers, targetOf } from '../rules'

const { City } = WorldMapEntityType
const GONE = 'rally_gone'

interface Shown {
  assaultData: Rally
  /** False once the rally has left or ended, which may happen behind a question. */
  readonly isOpen: boolean
}

/** Checks whether the player may join, and opens the formation screen with the record that the panel shows by then. */
export function sureJoin(panel: Shown, asker: Asker): void {
  if (!panel.isOpen) return tip(GONE)
  const { UserData } = DATA
  // A rally without a point type is treated as one on a city, and so takes the longer way.
  const { members, pointType = City } = panel.assaultData
  // The first failed check ends the chain, so the later ones don't run. With a limit of 10, 9
  // members pass and 10 don't.
  const may =
    checks.checkRallyHall(checks.hasRallyHall() && UserData.Alliance.isInAlliance()) &&
    checks.checkRallySlot() &&
    checks.check(members.length < mostMembers(), 'public103')
  if (!may) return
  if (pointType !== City) return chooseTroops(panel)

  // Runs either at once or after the question about the shield, so energy is checked at the last
  // moment before the troops.
  const attackCity = () => {
    if (checks.checkEnergy(UserData.getAttackCostEnergy(), '100286')) chooseTroops(panel)
  }
  asker.send(RequestId.GET_MYWORLDCITY_SHIELD, {}).draw(({ data }) => {
    // Only a missing time stops here; a time of 0 goes on and counts as a shield that has run out.
    if (data?.shieldTime === undefined) return
    // The end itself counts as over: at server time 500, a shield until 500 attacks at once, one
    // until 501 asks first.
    if (data.shieldTime <= DATA.ServerTime) attackCity()
    else askForShield(panel, attackCity, '100114')
  })
}

/**
 * Taking the parameter apart reads isOpen now, so callers must pass the live panel and not a copy
 * made before a question.
 */
function chooseTroops({ isOpen, assaultData: rally }: Shown) {
  if (!isOpen) return tip(GONE)
  const { name, picture: icon, isCity } = targetOf(rally)
  const opponent = { name, icon, avatar: isCity ? avatarIn(rally.targetPlayerInfo) : undefined }
  const extras = { targetPos: rally.targetPos, enemyInfo: rally, teamId: rally.teamId }
  withService('battle', battle => battle.start(BattleType.PVP_Alliance_Assembly_Join, opponent, extras))
}
