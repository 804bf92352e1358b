import army from '#/content/tables/army/army'
import { BuffType } from '@/core/const/buffs'
import { heroFactor } from '../../battle/bonuses'
import { type Force, unitsIn } from '../../battle/forces'
import type { Player } from '../../core/Player'
import { withEffects } from '../../player/buffs'

const { ArmyLoad } = BuffType

/** Marks a force's units and heroes as away on a march, or as at home again, and tells their owner. */
export function setAway(owner: Player, force: Force, isAway: boolean): void {
  const armyInfos = unitsIn(force)
  for (const unit of armyInfos) unit.march = Number(isAway)
  owner.push('USERARMY_MARCHSTATE', { armyInfos })
  for (const hero of force.heroes)
    owner.push('PUSH_HERO_INFO', { hero: Object.assign(hero, { state: Number(isAway) }) })
}

/** How much a force carries, of coins or of anything else. */
export function loadOf(owner: Player, force: Force, ofCoins: boolean): number {
  const sum = unitsIn(force).reduce(
    (load, { armyId }) => load + army.row(armyId)[ofCoins ? 'load_coin' : 'load'],
    0,
  )
  return Math.floor(withEffects(owner, ArmyLoad, sum) * heroFactor(force.heroes, ArmyLoad))
}
