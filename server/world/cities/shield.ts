import { KIND } from '#/content/tables/goods/newItem'
import { MarchState } from '@/core/world'
import type { Player } from '../../core/Player'
import { Refusal, StatusRefusal } from '../../core/refusals'
import { seconds } from '../../core/time'
import { useOrBuy } from '../../shop/useOrBuy'
import type { March } from '../marches/March'
import type { World } from '../World'
import { cityOf } from './City'
import { showCity } from './settling'

/** The status with which a shield is refused while the player attacks another. */
const AT_WAR = 4

/** A march that has ended its owner's shield, and is under way or waits in a rally. */
const isAttack = ({ terms, state }: March) =>
  terms.endsShield && (state === MarchState.MARCHING || state === MarchState.RALLY_ASSEMBLED)

/** A shield without a city would protect nothing. */
export function mustHaveCity(player: Player): void {
  if (!cityOf(player).place) throw new Refusal('shield_no_city')
}

/** Uses or buys a shield item. A new shield replaces the one that runs. */
export function raiseShield(world: World, player: Player, itemId: number, buy = false): number {
  mustHaveCity(player)
  if (world.marches.of(player).some(isAttack)) throw new StatusRefusal(AT_WAR)
  const { para1 } = useOrBuy(player, itemId, KIND.peaceShield, buy)
  return setShield(world, player, seconds() + Number(para1))
}

/** Ends the shield for an attack. */
export function dropShield(world: World, player: Player): void {
  const city = cityOf(player)
  if (!city.isShielded) return
  city.foldedShield = city.shieldTime
  setShield(world, player, 0)
}

/** A march has come to nothing. If no other attacks, the shield that it may have ended opens again. */
export function reopenShield(march: March): void {
  const { owner, world } = march
  const city = cityOf(owner)
  if (world.marches.of(owner).some(one => one !== march && isAttack(one))) return
  if (city.foldedShield > Math.max(seconds(), city.shieldTime)) setShield(world, owner, city.foldedShield)
  spendShield(owner)
}

/** An attack has taken place, so the shield that had to end for it is gone. */
export function spendShield(player: Player): void {
  cityOf(player).foldedShield = 0
}

export function setShield(world: World, player: Player, shieldTime: number) {
  cityOf(player).shieldTime = shieldTime
  player.push('USER_SHIELD_PUSH', { shieldTime })
  showCity(world, player)
  return shieldTime
}
