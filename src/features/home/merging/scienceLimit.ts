import { EventId, GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { DATA } from '@/data'
import { EVENT } from '@/framework/events'
import { findService, service } from '@/framework/service'
import { CONFIRM, tip } from '@/ui'
import type { BuildingItem } from '../buildings/BuildingItem'
import type { HomeMap } from '../map/HomeMap'

/** Receives whether the merge is allowed. May be called at once, after a prompt, or never. */
export type OnLimit = (isEnough: boolean) => void

const { BuildingGroup, ScienceType, TaskGuideId } = GameDefine

/** Level, family and highest level of what merges, and what research knows of it. */
const KINDS = {
  building: {
    research: ScienceType.MergeBuilding,
    withoutLaboratory: '100201',
    familyOf: (id: unknown) => TABLE.getTableDataById('building', id as number)?.group,
    highest: (family: number) => DATA.UserData.getMergeBuildingMaxLevel(family),
  },
  army: {
    research: ScienceType.MergeArmy,
    withoutLaboratory: '100204',
    familyOf: (id: unknown) => TABLE.getTableDataById('army', id as number)?.type,
    highest: (family: number) => DATA.UserData.getMergeArmyMaxLevel(family),
  },
}

/**
 * Checks the merge level allowed by research. At the limit, shows the player how to raise it: a ruined laboratory is
 * pointed at, unless a panel covers the island.
 */
export function checkScienceLimit(
  map: HomeMap,
  kind: keyof typeof KINDS,
  id: number,
  answer: OnLimit,
  isCovered = false,
): boolean {
  const { familyOf, highest, withoutLaboratory } = KINDS[kind]
  const family = familyOf(id)
  const level = TABLE.getTableDataById(kind, id)?.level
  if (family === undefined || level === undefined) return false
  if (highest(family) > level) {
    answer(true)
    return true
  }
  const laboratory = map.getBuildingItemByBuildingGroup(BuildingGroup.SCIENCE)
  if (!laboratory) askForLaboratory(map, withoutLaboratory)
  else if (laboratory.BuildingData?.Broken && isCovered) tip('100203')
  else if (laboratory.BuildingData?.Broken) pointAtRuin(map, laboratory, kind === 'army')
  else if (learn(scienceGroupOf(kind, id), answer)) return false
  answer(false)
  return false
}

/** The group of sciences that raises the limit for what is of the same family, or −1. */
function scienceGroupOf(kind: keyof typeof KINDS, id: number): number {
  const { research, familyOf } = KINDS[kind]
  const rows = Object.values(TABLE.getTableGroup('science') ?? {})
  const row = rows.find(({ type, para }) => type === research && familyOf(para) === familyOf(id))
  return row?.group_id ?? -1
}

function learn(group: number, answer: OnLimit): boolean {
  return group > 0 && (service('scienceGuide').ShowLearnGuidScience(group, answer) ?? false)
}

function askForLaboratory(map: HomeMap, text: string) {
  const build = () =>
    findService('taskGuide')?.StartSpecialGuide(TaskGuideId.BuildBuilding, BuildingGroup.SCIENCE)
  CONFIRM.ask({
    content: LOCAL.getText(text),
    title: LOCAL.getText('101012'),
    delegate: map,
    sureCallBack: build,
    btnSureString: LOCAL.getText('100202'),
  })
}

/** Points at the ruined laboratory, or at its area if that must be unlocked first. */
function pointAtRuin(map: HomeMap, { node, ItemData }: BuildingItem, mayBeFar: boolean) {
  const isFar = mayBeFar && ItemData?.area && !map.checkAreaUnLock(ItemData.area)
  const area = isFar ? map.getUnLockArea(true) : null
  tip(area ? '112352' : '100203')
  const target = area ?? node
  EVENT.emit(EventId.ShowGuideTips, target)
  map.cpnScheduleOnce(map, () => map.MoveMapToItemCenter(target), 0.05)
}
