// Which widgets a report shows, and in which order.
import type { ReportPlayer, ReportSide, ReportStr } from '#/protocol/battle'
import { NBattleReportType } from '@/core/const/battle'
import { sameId } from '@/data/store'
import {
  PREFAB_ARMY_LIST,
  PREFAB_BOSS_DAMAGE,
  PREFAB_CTREAD,
  PREFAB_PROP_LIST,
  PREFAB_SCOUT,
  PREFAB_SUMMARY_PVP,
  PREFAB_SUPER_SCOUT_ITEM,
} from './NBattleReportCommon'

/** The oldest format of a battle that can be shown. */
const MIN_VER = 1

export interface Placed {
  prefab: string
  /** Tells several widgets of one prefab apart. */
  addonKey?: string
  player?: ReportPlayer
}

export const isReadable = (report?: ReportStr | null): report is ReportStr =>
  (report?.battle?.ver ?? 0) >= MIN_VER

export const UNREADABLE: Placed[] = [{ prefab: PREFAB_CTREAD }]

export function battleLayout({ battle: { fightType, attacker, defender } }: ReportStr): Placed[] {
  const [summary, spoils] = [{ prefab: PREFAB_SUMMARY_PVP }, { prefab: PREFAB_PROP_LIST }]
  const [attackers, defenders] = [armyLists('_attacker', attacker), armyLists('_defender', defender)]
  switch (fightType) {
    case NBattleReportType.Throne:
      return [summary, ...attackers, ...defenders]
    case NBattleReportType.PvB:
    case NBattleReportType.PvB_Alliance:
      return [summary, spoils, ...attackers, { prefab: PREFAB_BOSS_DAMAGE }]
    default:
      return fightType in NBattleReportType ? [summary, spoils, ...attackers, ...defenders] : []
  }
}

/** An advanced scout of a shielded city learns only when the shield ends. */
export const isShieldReport = ({ shieldTime = 0 }: ReportStr): boolean => shieldTime > 0

export function scoutLayout(report: ReportStr): Placed[] {
  const scout = { prefab: PREFAB_SCOUT }
  if (isShieldReport(report)) return [scout, { prefab: PREFAB_SUPER_SCOUT_ITEM }]
  if (report.flag === 1) return [scout]
  const { fightType, defender } = report.battle
  const spoils = fightType === NBattleReportType.Throne ? [] : [{ prefab: PREFAB_PROP_LIST }]
  return [scout, ...spoils, ...armyLists('_defender', defender)]
}

/** One for each player, although the server may list him twice. */
const armyLists = (key: string, side?: ReportSide): Placed[] =>
  (side?.players ?? [])
    .filter(({ uid }, i, all) => all.findIndex(other => sameId(other.uid, uid)) === i)
    .map((player, i) => ({ prefab: PREFAB_ARMY_LIST, addonKey: `${key}_${i}`, player }))
