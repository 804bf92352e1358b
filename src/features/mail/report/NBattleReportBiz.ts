// Questions about a report, as the player sees it. A player who took no part counts as a defender.

import type { ReportPlayer, ReportSide, ReportUnit } from '#/protocol/battle'
import type { Id } from '#/protocol/core'
import { TABLE } from '@/core/table'
import { DATA } from '@/data'
import { isAttacker_Report, isOnSide, isWinner_Report } from '@/data/battle'
import { sameId } from '@/data/store'
import type { ReportDetail } from './NBattleReportCommon'

/** The report's sides, the attacker first. A scout report may have no attacker. */
const sidesOf = ({ reportStr: { battle } }: ReportDetail): ReportSide[] =>
  [battle.attacker, battle.defender].filter(Boolean)

/** The side that the player leads or is listed in: 1 for the attacker's, 2 for the defender's, 0 for neither. */
export function findUidForce({ reportStr }: Partial<ReportDetail>, uid: Id): 0 | 1 | 2 {
  const belongs = (side?: ReportSide) => !!side && (sameId(side.uid, uid) || isOnSide(side, uid))
  if (belongs(reportStr?.battle?.attacker)) return 1
  return belongs(reportStr?.battle?.defender) ? 2 : 0
}

export const isAttacker = ({ reportStr }: ReportDetail, uid?: Id | null): boolean =>
  isAttacker_Report(reportStr.battle, uid)

export const isWinner = ({ reportStr }: ReportDetail): boolean => isWinner_Report(reportStr.battle)

/** The player's own side is drawn on the left. */
export function getSideByLeftRight(detail: ReportDetail, left: boolean): ReportSide | undefined {
  const { attacker, defender } = detail.reportStr.battle
  const hasAttacked = findUidForce(detail, DATA.UserData.UID) === 1
  return left === hasAttacked ? attacker : defender
}

export const getPlayerInfo = (detail: ReportDetail, uid: Id): ReportPlayer | null =>
  sidesOf(detail)
    .flatMap(({ players }) => players ?? [])
    .find(player => sameId(player.uid, uid)) ?? null

/** The leader of a side. */
export function getPlayerByLeftRight(detail: ReportDetail, left: boolean): ReportPlayer | null {
  const side = getSideByLeftRight(detail, left)
  return side ? getPlayerInfo(detail, side.uid) : null
}

export const getUnitsOf = (detail: ReportDetail, uid: Id): ReportUnit[] =>
  sidesOf(detail)
    .flatMap(({ units }) => units ?? [])
    .filter(unit => sameId(unit.uid, uid))

/** The power of the units that a side has lost for good. */
export const getForcePowerOffset = (side?: ReportSide): number =>
  (side?.unitGroup ?? [])
    .flatMap(({ standings }) => standings ?? [])
    .reduce((sum, { armyId, dead }) => sum + dead * (TABLE.getTableDataById('army', armyId)?.power ?? 0), 0)
