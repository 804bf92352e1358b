/*
 * Decides how many slots the player can fill, from the battle's type, his level and, for some
 * types, a function switch that must be on before the level counts.
 */
import { GameDefine } from '@/core/const'
import { BASE_SLOTS, getPositionCount } from '@/core/tools/rules/slots'
import { DATA } from '@/data'
import { type BattleExtras, BattleType } from '@/data/battle'

const { monster_battle_replace, rank_battle_replace } = GameDefine.FunctionKey

/** How many slots the attacker may fill in a battle of this type. */
export function slotCountFor(type: BattleType, extras?: BattleExtras): number {
  const { UserData } = DATA
  const byLevel = getPositionCount(UserData.Level)
  switch (type) {
    case BattleType.PVE:
    case BattleType.REPLAY:
    case BattleType.REPLAY_NewFight:
      return BASE_SLOTS
    case BattleType.PVE_OBSTACLE:
      // Without a level, or a number in it, the base count applies. A 0 would stay 0, since ??
      // replaces only null and undefined.
      return extras?.levelId?.pve_level?.player_number ?? BASE_SLOTS
    case BattleType.PVM:
    case BattleType.PVR:
    case BattleType.WorldBoss:
    case BattleType.AllianceBoss:
    case BattleType.Protect_Select_solider:
      return UserData.FunctionOn(monster_battle_replace) ? byLevel : BASE_SLOTS
    case BattleType.PVP_Alliance:
    case BattleType.PVP_MilitaryRank:
      return UserData.FunctionOn(rank_battle_replace) ? byLevel : BASE_SLOTS
    default:
      return byLevel
  }
}
