import { GameDefine } from '@/core/const'
import { NBattleReportType } from '@/core/const/battle'
import { SETTING } from '@/core/const/settings'
import { endsShield, MarchType } from '@/core/world'
import { defenceOf } from '../../battle/defence'
import type { Force } from '../../battle/forces'
import type { Player } from '../../core/Player'
import { Refusal } from '../../core/refusals'
import { setting } from '../../core/settings'
import { seconds } from '../../core/time'
import { energyNow, gainEnergy } from '../../player/energy'
import { meansOf } from '../../player/means'
import { pay } from '../../player/purse'
import { give } from '../../player/rewards'
import { clash } from '../marches/clash'
import type { Errand } from '../marches/Errand'
import { loadOf } from '../marches/troops'
import type { World } from '../World'
import { areAllied, City } from './City'
import { centreOf, settle, showCity } from './settling'

const { CITY_DEF } = GameDefine.EnergyType

const ENERGY = setting(SETTING.attackEnergy)
/** An attacker can take one coin in so many. */
const PLUNDER = 10
/** Seconds for which a beaten city burns. */
const BURNS = 600
/** A destroyed city is rebuilt this far from the middle of its province, on the side away from its ruins. */
const EXILE = 24

export const SHIELDED = 'march_target_shielded'
export const ALLIED = 'march_target_allied'

export const plunderable = (player: Player) => ({
  coin: Math.floor(meansOf(player).resources.coin / PLUNDER),
})

/** The units at home, and the armies that others have stationed in the city. */
export const defendersOf = (world: World, city: City): Force[] => [
  defenceOf(city.owner),
  ...world.marches.stayingAt(city).map(({ force }) => force),
]

/** Why the player can't attack this city now, as a text id. */
const protection = (player: Player, city: City) =>
  areAllied(player, city.owner) ? ALLIED : city.isShielded ? SHIELDED : undefined

/** An attack on another player's city. */
export const raid: Errand<City> = {
  rally: 'too',
  accepts: tile => tile instanceof City,

  check(player, city) {
    const reason = protection(player, city)
    if (reason) throw new Refusal(reason)
    return { energy: ENERGY, victim: city.owner, endsShield: endsShield(MarchType.ATTACK_PLAYER, true) }
  },

  arrive(march) {
    const { owner, target: city, world } = march
    const reason = protection(owner, city)
    if (reason) {
      for (const one of march.party) one.callOff(reason)
      return
    }
    const share = Math.floor(plunderable(city.owner).coin / march.party.length)
    const won = clash(march, {
      fightType: NBattleReportType.PvP,
      defenders: defendersOf(world, city),
      onVictory({ owner, force }) {
        const coin = Math.min(share, loadOf(owner, force, true))
        pay(city.owner, { coin })
        return give(owner, { resource: { coin } })
      },
    })
    if (won) damage(world, city)
  },
}

/** The city burns and loses a point of its defence. Without any left it is destroyed, and rebuilt elsewhere. */
export function damage(world: World, city: City): void {
  const { owner, province } = city
  const { point, pointMax } = energyNow(owner, CITY_DEF)
  if (point > 1) {
    gainEnergy(owner, -1, CITY_DEF)
    city.fireTime = seconds() + BURNS
    return showCity(world, owner)
  }
  gainEnergy(owner, pointMax - point, CITY_DEF)
  city.fireTime = 0
  world.marches.turnBackFrom(city, 'march_city_destroyed')
  const { x, y } = centreOf(province)
  const place = settle(world, owner, province, { x: city.x < x ? x + EXILE : x - EXILE, y })
  city.isLossUnread = true
  // He may never answer the news of the loss.
  owner.push('PUSH_OWNER_WORLD_POINT_INFO', place)
  owner.push('PUSH_WORLD_DESTORYED', {})
}
