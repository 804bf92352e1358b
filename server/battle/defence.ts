/*
 * Keeps the defence that a player has chosen and makes a force of it when the city is attacked.
 * The plan holds kinds of unit, not units, so `defenceOf` works out afresh who is at hand.
 */
import army from '#/content/tables/army/army'
import type { DefenceSlot } from '#/protocol/battle'
import { slotCapacity } from '@/core/tools/rules/slots'
import type { Call } from '../core/Feature'
import { type Player, slice } from '../core/Player'
import { must } from '../core/refusals'
import { heroesOf } from '../heroes/heroes'
import { extraPlaces } from './bonuses'
import { draw, type Force, freeUnitsOf, heroesIn, heroesMayFight, MOST_HEROES, slotsOf } from './forces'

/** The kind of unit that the player has chosen for each slot. */
export const defencePlanOf = slice(() => ({ slots: [] as DefenceSlot[] }))

/** Who defends the city now. The strongest units at home fill the slots that the plan leaves empty. */
export function defenceOf(player: Player): Force {
  // A chosen hero whose `state` is not 0 is passed over but keeps his `def`.
  const chosen = [...heroesOf(player).heroes.values()].filter(({ def, state }) => def === 1 && state === 0)
  const heroes = heroesMayFight(player) ? chosen : []
  const slots = slotsOf(player)
  const extra = extraPlaces(player, heroes)
  // `freeUnitsOf` returns a new array, so sorting it and drawing from it leave the island's own
  // list alone.
  const free = freeUnitsOf(player).sort((a, b) => army.row(b.armyId).power - army.row(a.armyId).power)
  const fill = (slot: number, armyId = 0) => ({
    slot,
    armyId,
    units: draw(free, armyId, slotCapacity(slot, slots, extra)),
  })
  const plan = defencePlanOf(player).slots
  const planned = Array.from({ length: slots }, (_, slot) =>
    fill(slot, plan.find(({ pos }) => pos === slot)?.armyId),
  )
  // Runs after all planned slots have drawn, so a filler cannot take units meant for a later slot.
  const stacks = planned.map(stack => (stack.units.length > 0 ? stack : fill(stack.slot, free[0]?.armyId)))
  return { player, slots, heroes, stacks: stacks.filter(({ units }) => units.length > 0) }
}

export function setDefence({ player, params: { armyInfo, heroIds } }: Call<'SetDefenseArmy'>) {
  must(heroIds.length <= MOST_HEROES && new Set(armyInfo.map(({ pos }) => pos)).size === armyInfo.length)
  must(armyInfo.every(({ pos, armyId }) => pos < slotsOf(player) && (armyId === 0 || army.find(armyId))))
  // Refuses before anything is written, so a bad request leaves the old defence standing.
  const defenders = heroesIn(player, heroIds)
  const changedHeroes = [...heroesOf(player).heroes.values()].filter(
    hero => hero.def !== Number(defenders.includes(hero)),
  )
  for (const hero of changedHeroes) hero.def = 1 - hero.def
  defencePlanOf(player).slots = armyInfo
  return { defenseArmyInfo: armyInfo, changedHeroes }
}
