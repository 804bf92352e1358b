// Formations that are in place when the panel opens. Both take the units that they place out of `offered`.
import { DATA } from '@/data'
import { BattleArmyData } from '@/data/battle'
import { NBattleModel } from '../formation/NBattleModel'
import { getPowerBuffProcent } from '../formation/powerBuff'
import { FIRST_BATTLE } from '../scene/SlotArea'
import { TUTORIAL_HELPER } from '../start/encodeFormation'

const HELPER_POWER = 20
const HELPER_SLOTS = [2, 1, 0]

/** `offered` begins with the strongest unit. */
export function placeForTutorial(offered: BattleArmyData[]): void {
  const model = NBattleModel.instance
  const strongest = offered.shift()
  if (strongest) model.createAttackArmy(strongest, FIRST_BATTLE.ownSlot)
  if (!DATA.CurBattleData?.isFirstBattle) return
  // The helpers are made here, not taken from `offered`, so the piles lose nothing to them.
  for (const pos of HELPER_SLOTS)
    model.createAttackArmy(new BattleArmyData(TUTORIAL_HELPER), pos, HELPER_POWER)
}

export function placeStoredDefence(offered: BattleArmyData[]): void {
  const model = NBattleModel.instance
  for (const { pos, armyId } of DATA.UserData.DefenseArmyInfo) {
    const capacity = model.getMaxCoutByPos(pos)
    // Takes from the end of the list: of 5 matching units and a capacity of 3, the last 3 go here
    // and the first 2 stay for a later entry with the same army id.
    const group = offered.filter(unit => unit.armyID === armyId).slice(-capacity)
    // Must come before the removal below: a skipped entry leaves its units in `offered`, which the
    // caller turns into piles.
    if (group.length === 0 || pos >= model.myMaxArmysNum) continue
    for (const unit of group) offered.splice(offered.indexOf(unit), 1)
    const { power, type } = group[0]!.ArmyData
    // Power of the whole group: 3 units of 100 with a bonus of 0.1 give 330.
    model.createAttackArmyByCount(
      group,
      pos,
      power * (1 + getPowerBuffProcent(type)) * group.length,
      capacity,
    )
  }
}
