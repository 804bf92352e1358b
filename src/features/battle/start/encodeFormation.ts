import type { ArmyList } from '#/protocol/battle'
import type { Id } from '#/protocol/core'
import { getPosID } from '@/core/tools/rules/slots'
import { DATA } from '@/data'
import { NBattleModel } from '../formation/NBattleModel'

/** The army of the scripted units in the tutorial's opening battle. The server knows nothing of them. */
export const TUTORIAL_HELPER = 90004

/** The placed units as requests name them: stacks for a march, the units' own ids for an area. */
export function encodeFormation(): { armyList: ArmyList; unitIds: Id[] } {
  const { attackers, myMaxArmysNum } = NBattleModel.instance
  const stacks = attackers.flatMap(units =>
    units ? { ...units[0]!.BattleItemCoreData, armyNum: units.length } : [],
  )
  const own = stacks.filter(({ id }) => !DATA.CurBattleData?.isFirstBattle || id !== String(TUTORIAL_HELPER))
  return {
    armyList: own.map(({ pos, armyid, armyNum }) => ({
      pos: getPosID(pos, myMaxArmysNum),
      armyId: armyid,
      armyNum,
    })),
    unitIds: own.map(({ id }) => id),
  }
}
