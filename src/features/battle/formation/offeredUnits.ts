import type { Id } from '#/protocol/core'
import { NBattleForces } from '@/core/const/battle'
import { DATA } from '@/data'
import { BattleArmyData, BattleType } from '@/data/battle'
import { NBattleModel } from './NBattleModel'

/** The player's units that may stand in a formation of this type. */
export function offeredUnits(type: BattleType): BattleArmyData[] {
  // Units on a march will be home again when the city needs them.
  const fit = DATA.UserData.Armys.filter(unit =>
    type === BattleType.Protect_Select_solider ? unit.Normal : unit.CanBattle,
  )
  return fit.map(unit => new BattleArmyData(unit.ArmyId, unit.Id))
}

const keyOf = (id: Id, armyId: number) => `${id} ${armyId}`

/**
 * Once a unit that was offered has left or is wounded, offers those that may fight now, and returns the ones that aren't
 * placed. Its slot gives back all of its units. Until then nothing changes, also when others arrive.
 */
export function followUnits(): BattleArmyData[] | undefined {
  const { Type, Attacker } = DATA.CurBattleData ?? {}
  const before = Attacker?.armys
  if (Type === undefined || !before) return undefined
  const now = offeredUnits(Type)
  const fit = new Set(now.map(unit => keyOf(unit.serverID, unit.armyID)))
  if (before.every(unit => fit.has(keyOf(unit.serverID, unit.armyID)))) return undefined
  before.splice(0, before.length, ...now)
  const model = NBattleModel.instance
  const placed = () => model.unitsOf(NBattleForces.Attacker).map(unit => unit.BattleItemCoreData)
  for (const { id, armyid, pos } of placed()) if (!fit.has(keyOf(id, armyid))) model.takeBack(pos)
  const kept = new Set(placed().map(({ id }) => String(id)))
  return now.filter(({ serverID }) => !kept.has(String(serverID)))
}
