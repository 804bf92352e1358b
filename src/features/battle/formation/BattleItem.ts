import type { Id } from '#/protocol/core'
import type { NBattleForces } from '@/core/const/battle'
import type { RowOf } from '@/core/table'

/** A copy of an "army" row that the units of one slot share. `power` is that of one; hits lower the two totals. */
export type ArmyCfg = RowOf<'army'> & { maxPower: number; maxNum: number }

export interface BattleItemCoreData {
  armyid: number
  /** The unit's server id. */
  id: Id
  /** In this battle, with all bonuses. */
  power: number
  cp: number
  load: number
  force: NBattleForces
  armyCfg: ArmyCfg
  pos: number
}

/** One unit in a slot. */
export class BattleItem {
  constructor(readonly BattleItemCoreData: BattleItemCoreData) {}
}
