import army from '#/content/tables/army/army'
import hero from '#/content/tables/heroes/hero'
import { raisedByShare } from '@/core/tools/rules/slots'
import { ArmyState } from '@/data/home'
import { attackBonus, powerBonus } from './bonuses'
import type { Force, Stack } from './forces'
import type { Fighter, Side } from './rule'

export interface Soldiers extends Fighter {
  force: Force
  stack: Stack
  /** One uuid for each soldier. Soldiers fall from the last to the first. */
  uuids: string[]
}

export interface Line extends Side {
  forces: readonly Force[]
  fighters: Soldiers[]
}

/**
 * Puts the forces of a side into one formation. `nextId` numbers the soldiers that nobody owns. `isRaised` counts what
 * raises the power of a player's units.
 */
export function lineUp(forces: readonly Force[], nextId: () => number, isRaised = true): Line {
  const fighters = forces.flatMap(force => fightersOf(force, nextId, isRaised))
  if (forces.length === 1) return { forces, fighters, slots: forces[0]!.slots }
  // Several forces stand one behind the other, without gaps.
  for (const [slot, fighter] of fighters.entries()) fighter.slot = slot
  return { forces, fighters, slots: Math.max(fighters.length, ...forces.map(({ slots }) => slots)) }
}

function fightersOf(force: Force, nextId: () => number, isRaised: boolean): Soldiers[] {
  const { player, heroes } = force
  const fighters = force.stacks
    .toSorted((a, b) => a.slot - b.slot)
    .flatMap((whole): Soldiers | [] => {
      // A garrison can fight several battles: its wounded sit the later ones out.
      const stack = { ...whole, units: whole.units.filter(({ state }) => state === ArmyState.Normal) }
      const uuids = player ? stack.units.map(({ id }) => String(id)) : [String(nextId())]
      if (uuids.length === 0) return []
      const { type: kind, power: plain } = army.row(stack.armyId)
      const bonus = player && isRaised ? powerBonus(player, heroes, kind) : 0
      const power = stack.power ?? raisedByShare(plain, bonus)
      // A boss has far more life than it can deal out.
      const attack = (stack.power ? plain : power) * (1 + attackBonus(heroes, kind))
      const life = power * uuids.length
      return { force, stack, uuids, uuid: uuids[0]!, slot: stack.slot, kind, power, life, attack, heroes: [] }
    })
  for (const { id } of heroes) {
    const { type, skill } = hero.row(id)
    // A hero leads a stack of his own class, if there is one.
    const ownClass = fighters.filter(({ kind }) => kind === 100 * type + 1)
    const fitting = ownClass.length > 0 ? ownClass : fighters
    const led = fitting.find(fighter => fighter.heroes.length === 0) ?? fitting[0]
    led?.heroes.push({ id, skill })
  }
  return fighters
}
