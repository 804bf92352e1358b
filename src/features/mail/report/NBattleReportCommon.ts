import type { ReportPlayer, ReportStr } from '#/protocol/battle'
import type { Mail } from '#/protocol/mail'
import { NBattleFate } from '@/core/const/battle'

const PREFAB_BASE_PATH = 'ko_prefab/battle_v3/'
const widget = (name: string) => `${PREFAB_BASE_PATH}PrefabNBattleMail${name}`

export const PREFAB_SUMMARY_PVP = widget('SummaryPvP')
export const PREFAB_PROP_CELL = 'ko_prefab/item/PropItem'
export const PREFAB_PROP_LIST = widget('PropList')
export const PREFAB_ARMY_CELL = widget('ArmyCell')
export const PREFAB_HERO_CELL = widget('HeroCell')
export const PREFAB_ARMY_LIST = widget('ArmyList')
export const PREFAB_BOSS_DAMAGE = widget('BossDamage')
export const PREFAB_SCOUT = widget('Scout')
export const PREFAB_CTREAD = widget('CtRead')
export const PREFAB_SUPER_SCOUT_ITEM = `${PREFAB_BASE_PATH}PrefabSuperScoutItem`

/** What the report panel loads, in this order: the cells of a widget come before the widget. */
export const REPORT_PREFABS = [
  PREFAB_SUMMARY_PVP,
  PREFAB_PROP_CELL,
  PREFAB_PROP_LIST,
  PREFAB_ARMY_CELL,
  PREFAB_HERO_CELL,
  PREFAB_ARMY_LIST,
  PREFAB_BOSS_DAMAGE,
  PREFAB_SCOUT,
  PREFAB_CTREAD,
  PREFAB_SUPER_SCOUT_ITEM,
]

/** In the order of an army list. */
export enum NBattleReportUnitRuntimeState {
  Live,
  Wounded,
  Dead,
}

export function stateOf(isDead?: NBattleFate): NBattleReportUnitRuntimeState {
  if (isDead === NBattleFate.Dead) return NBattleReportUnitRuntimeState.Dead
  return isDead === NBattleFate.Wounded
    ? NBattleReportUnitRuntimeState.Wounded
    : NBattleReportUnitRuntimeState.Live
}

export interface ReportDetail {
  reportStr: ReportStr
}

/** The component on the root of a part of the report. A later fill must leave nothing of the earlier one. */
export interface ReportWidget {
  /** Only an army list gets a player. */
  setMailData(mail: Mail, detail: ReportDetail, player: ReportPlayer | null): void
}
