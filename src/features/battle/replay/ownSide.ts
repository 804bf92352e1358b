import type { Battle } from '#/protocol/battle'
import { NBattleResult, NBattlePvPDataProcessType as Step } from '@/core/const/battle'
import { DATA } from '@/data'
import { isOnSide } from '@/data/battle'

const { AttackerWon, DefenderWon } = NBattleResult
/** The `skill` of an EnterHero step, by the hero's side. */
const HERO_OF = { attacker: 1, defender: 2 }

/**
 * The battle as the player saw it. The screen draws the attacker in blue on the left, where a player looks for his own
 * army, so the sides of an attack on him change places.
 */
export function withOwnSideFirst(battle: Battle): Battle {
  const { attacker, defender, result, process } = battle
  const { UID } = DATA.UserData
  if (isOnSide(attacker, UID) || !isOnSide(defender, UID)) return battle
  return {
    ...battle,
    attacker: defender,
    defender: attacker,
    result: result === AttackerWon ? DefenderWon : AttackerWon,
    process: process?.map(step => {
      if (step.t !== Step.EnterHero) return step
      return { ...step, skill: step.skill === HERO_OF.defender ? HERO_OF.attacker : HERO_OF.defender }
    }),
  }
}
