import army from '#/content/tables/army/army'
import type { ArmyList } from '#/protocol/battle'
import type { HeroRecord } from '#/protocol/heroes'
import type { ArmyRecord } from '#/protocol/home'
import { SETTING } from '@/core/const/settings'
import { BASE_SLOTS, getIndexFromPosID, getPositionCount, slotCapacity } from '@/core/tools/rules/slots'
import type { Player } from '../core/Player'
import { must, Refusal } from '../core/refusals'
import { setting } from '../core/settings'
import { heroOf } from '../heroes/heroes'
import { islandOf } from '../home/islands'
import { isAtHand } from '../home/things'
import { progressOf } from '../player/progress'
import { extraPlaces } from './bonuses'

export interface Stack {
  slot: number
  armyId: number
  /** The owner's own records. A stack without an owner has none, and counts as one soldier. */
  units: ArmyRecord[]
  /** Replaces the table's power. */
  power?: number
}

/** What one player, or one monster, brings to a battle. */
export interface Force {
  player?: Player
  slots: number
  stacks: Stack[]
  heroes: HeroRecord[]
}

const NO_UNITS = '100013'
const TOO_MANY = 'battle_121514'
const UNITS_AWAY = 'battle_units_away'
const HERO_AWAY = 'battle_hero_away'
export const MOST_HEROES = 2

export const slotsOf = (player: Player) => getPositionCount(progressOf(player).level)
export const unitsIn = (force: Force): ArmyRecord[] => force.stacks.flatMap(({ units }) => units)
export const freeUnitsOf = (player: Player) => islandOf(player).troops.filter(isAtHand)
export const heroesMayFight = (player: Player) => progressOf(player).level >= setting(SETTING.heroesLevel)

/** The player's own heroes of these ids, or a refusal. */
export function heroesIn(player: Player, heroIds: readonly number[]): HeroRecord[] {
  must(new Set(heroIds).size === heroIds.length && (heroIds.length === 0 || heroesMayFight(player)))
  return heroIds.map(id => heroOf(player, id))
}

/** The same, for heroes who leave the city now. */
function freeHeroes(player: Player, heroIds: readonly number[]): HeroRecord[] {
  must(heroIds.length <= MOST_HEROES)
  const heroes = heroesIn(player, heroIds)
  if (heroes.some(({ state }) => state !== 0)) throw new Refusal(HERO_AWAY)
  return heroes
}

/** Takes up to `most` units of a kind out of `free`. */
export function draw(free: ArmyRecord[], armyId: number, most: number): ArmyRecord[] {
  const drawn = free.filter(unit => unit.armyId === armyId).slice(0, most)
  for (const unit of drawn) free.splice(free.indexOf(unit), 1)
  return drawn
}

/** Checks the formation of a march and picks its units, or refuses. Changes nothing: the caller marks them as away. */
export function muster(
  player: Player,
  { armyList, heroList }: { armyList: ArmyList; heroList: number[] },
): Force {
  if (armyList.length === 0) throw new Refusal(NO_UNITS)
  const heroes = freeHeroes(player, heroList)
  const slots = slotsOf(player)
  const extra = extraPlaces(player, heroes)
  const free = freeUnitsOf(player)
  const stacks = armyList.map(({ pos, armyId, armyNum }) => {
    const slot = getIndexFromPosID(pos, slots)
    must(slot < slots)
    if (armyNum > slotCapacity(slot, slots, extra)) throw new Refusal(TOO_MANY)
    const units = draw(free, armyId, armyNum)
    if (units.length < armyNum) throw new Refusal(UNITS_AWAY)
    return { slot, armyId, units }
  })
  must(new Set(stacks.map(({ slot }) => slot)).size === stacks.length)
  return { player, slots, stacks, heroes }
}

/** The same for a battle on the island, where each slot holds one unit that the request names by its id. */
export function musterUnits(player: Player, unitIds: number[], heroIds: number[], slots: number): Force {
  if (unitIds.length === 0) throw new Refusal(NO_UNITS)
  must(unitIds.length <= slots && new Set(unitIds).size === unitIds.length)
  const stacks = unitIds.map((id, slot) => {
    const unit = islandOf(player).units.get(id)
    if (!unit || !isAtHand(unit)) throw new Refusal(UNITS_AWAY)
    return { slot, armyId: unit.armyId, units: [unit] }
  })
  return { player, slots, stacks, heroes: freeHeroes(player, heroIds) }
}

/** Monsters and guards, from army ids between commas. `power` replaces that of each, for a boss. */
export function wildForce(enemyConfig: string, power?: number): Force {
  const ids = enemyConfig.split(',').map(id => army.row(Number(id)).id)
  const stacks = ids.map((armyId, slot) => ({ slot, armyId, units: [], power }))
  return { slots: Math.max(BASE_SLOTS, ids.length), stacks, heroes: [] }
}
