import { GameDefine } from '@/core/const'
import { SETTING } from '@/core/const/settings'
import { setting } from '@/core/table'
import { raisedByShare } from '@/core/tools/rules/slots'
import { DATA } from '@/data'
import { BattleType } from '@/data/battle'
import { NBattleModel } from './NBattleModel'

const { FunctionKey, BuffType } = GameDefine

/** These battles count bonuses only while their switch is on. */
const SWITCHES: Partial<Record<BattleType, GameDefine.FunctionKey>> = {
  [BattleType.PVE_OBSTACLE]: FunctionKey.chapter_battle_replace,
  [BattleType.PVM]: FunctionKey.monster_battle_replace,
  [BattleType.PVP_MilitaryRank]: FunctionKey.rank_battle_replace,
}

export function checkPowerBuff(): boolean {
  const type = DATA.CurBattleData?.Type
  const key = type === undefined ? undefined : SWITCHES[type]
  return key ? DATA.UserData.FunctionOn(key) : type !== BattleType.WorldBoss
}

/** The share that buffs and the marching heroes add to the power of the player's units of a class. */
export function getPowerBuffProcent(armyType: number): number {
  if (!checkPowerBuff()) return 0
  const { Buff, Heros } = DATA.UserData
  const defence = NBattleModel.instance.attackerHeros.reduce((sum, id) => sum + (Heros.get(id)?.Def ?? 0), 0)
  const perPoint = setting(SETTING.healthPerDefence)
  return Buff.getBuffPercentValue(BuffType.ArmyPowerAdd, 'ArmyType', armyType) + defence * perPoint
}

/** The power of one of the player's units in the current battle. */
export const getPowerBuff = ({ power, type }: { power: number; type: number }): number =>
  raisedByShare(power, getPowerBuffProcent(type))
