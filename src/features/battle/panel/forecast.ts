// What the formation panel tells of the placed units.

import type { Id } from '#/protocol/core'
import { GameDefine } from '@/core/const'
import { NBattleForces } from '@/core/const/battle'
import { TABLE } from '@/core/table'
import { PER_CENT } from '@/core/tools/rules/prices'
import { DATA } from '@/data'
import { service } from '@/framework/service'
import type { BattleItemCoreData } from '../formation/BattleItem'
import { NBattleModel } from '../formation/NBattleModel'

const { Attacker, Defender } = NBattleForces
/** The row of "data_config" with the ratios at which the comparison's levels end. */
const LEVEL_RATIOS = 13001
const COIN = 1

const total = (force: NBattleForces, valueOfUnit: (unit: BattleItemCoreData) => number) =>
  NBattleModel.instance.unitsOf(force).reduce((sum, unit) => sum + valueOfUnit(unit.BattleItemCoreData), 0)

export const ownPower = (): number => total(Attacker, ({ power }) => power)

/** 0 weak, 1 even, 2 strong; -1 when there is nothing to compare. */
export function comparePower(): number {
  const [own, enemy] = [Attacker, Defender].map(force => total(force, ({ power }) => power ** 2))
  const ratios = TABLE.getTableDataById('data_config', LEVEL_RATIOS)?.value.split('|').map(Number)
  if (!enemy || !ratios) return -1
  const level = ratios.findIndex(ratio => own! / enemy < ratio)
  return level < 0 ? ratios.length - 1 : level
}

/** What the placed units carry away from a tile of this row of "resource", and the seconds that it takes. */
export function gathering(itemId: Id = 0): { load: number; seconds: number } {
  const resource = TABLE.getTableDataById('resource', itemId)
  if (!resource) return { load: 0, seconds: 0 }
  const { resource_type: kind } = resource
  const factor = (type: number, para1?: number) =>
    1 + service('heroes').getSkillSum(NBattleModel.instance.attackerHeros, type, para1) / PER_CENT
  const load =
    factor(GameDefine.BuffType.ArmyLoad) *
    total(Attacker, unit => (kind === COIN ? unit.armyCfg.load_coin : unit.load))
  const coinSpeed = TABLE.getTableDataById('player_level', DATA.UserData.Level)?.gather_coin_speed ?? 0
  const speed =
    factor(GameDefine.BuffType.WorldGatherSpeed, kind) * (kind === COIN ? coinSpeed : resource.gather_speed)
  return { load, seconds: speed > 0 ? load / speed : 0 }
}
