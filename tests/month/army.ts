/*
 * Decides from the server's state what a player does with his units, and asks for it: heal, train,
 * merge, fight for an area, call in units he was given. The functions that return a boolean stop
 * at the first request that succeeds and return true; false means that nothing was done. Shortages
 * go through me.has into the day's notes, refusals are counted by me.ask. Nothing is kept here
 * between calls.
 */
import army from '#/content/tables/army/army'
import { LINES } from '#/content/tables/army/lines'
import building from '#/content/tables/island/building'
import science from '#/content/tables/science/science'
import { areaWars } from '#/content/tables/world/areaWars'
import type { ArmyRecord } from '#/protocol/home'
import { getPosID, getPositionCount, slotCapacity } from '@/core/tools/rules/slots'
import { standing } from './island'
import type { Regular } from './Regular'
import { roomFor } from './streets'

/** How many units of each line he keeps, in full formations. */
const FORMATIONS = [4, 2, 2]
const INJURED = 1
const QUEUE = 5
/** From this level on he merges a whole row at once. */
const BATCHES_FROM = 8
/** A unit may cost this share of his coins. */
const SHARE = 0.03

const lineOf = (armyId: number) => Math.floor(armyId / 10_000)
const powerOf = ({ armyId }: ArmyRecord) => army.row(armyId).power
export const strengthOf = (enemies: string): number =>
  enemies.split(',').reduce((sum, id) => sum + army.row(Number(id)).power, 0)

/**
 * Strongest first. The formation and the fight for an area both take from the front and rely on
 * this order.
 */
export const bestUnits = (me: Regular): ArmyRecord[] =>
  me.state.freeUnitsOf(me.game.player).sort((a, b) => powerOf(b) - powerOf(a))

/**
 * At most two heroes, and only those in state 0, ordered by level times id.
 */
const freeHeroes = (me: Regular) =>
  [...me.state.heroesOf(me.game.player).heroes.values()]
    .filter(({ state }) => state === 0)
    .sort((a, b) => b.level * b.id - a.level * a.id)
    .slice(0, 2)

/** The formation of his best units, and how strong it is. */
export function formation(me: Regular, heroes = freeHeroes(me)) {
  const slots = getPositionCount(me.level)
  const extra = me.state.extraPlaces(me.game.player, heroes)
  const free = bestUnits(me)
  const armyList: { pos: number; armyId: number; armyNum: number }[] = []
  let strength = 0
  // Each slot takes the kind of the strongest unit left, and only that kind. With room for three
  // and the units A A A A B, the first slot gets three A, the second a single A, the third B.
  for (let slot = 0; slot < slots && free.length > 0; slot++) {
    const { armyId } = free[0]!
    const most = slotCapacity(slot, slots, extra)
    const alike = free.filter(one => one.armyId === armyId).slice(0, most)
    for (const one of alike) free.splice(free.indexOf(one), 1)
    armyList.push({ pos: getPosID(slot, slots), armyId, armyNum: alike.length })
    strength += alike.length * army.row(armyId).power
  }
  // The strength is the sum of the units' power alone; the heroes march along but aren't counted.
  return { march: { armyList, heroList: heroes.map(({ id }) => id) }, strength }
}

/** The worker heals them all at once, apart from heavy wounds. */
export async function heal(me: Regular): Promise<boolean> {
  // Any one wounded unit whose rest is 0 will do, since its id stands for all in the request.
  // Without one nothing is sent.
  const wounded = me.island.troops.find(
    one => one.state === INJURED && me.state.restOf(me.game.player, one) === 0,
  )
  return (
    wounded !== undefined && (await me.ask('ARMY_HELP_ALL', { armyId: Number(wounded.id) })) !== undefined
  )
}

/**
 * Orders one unit, for the first line that is short of its number and has a factory that can take
 * the order. The highest factory is tried first.
 */
export async function train(me: Regular): Promise<boolean> {
  const slots = getPositionCount(me.level)
  for (const [i, line] of LINES.slice(0, 3).entries()) {
    const own = [...me.island.units.values()].filter(({ armyId }) => lineOf(armyId) === line.number)
    // With 6 slots he wants 24 units of the first line and 12 of each of the other two.
    if (own.length >= FORMATIONS[i]! * slots) continue
    const factories = standing(me)
      .filter(
        ({ buildingId, broken }) => building.row(buildingId).group === line.building.group && broken !== 1,
      )
      .sort((a, b) => b.buildingId - a.buildingId)
    for (const one of factories) {
      const { para, produce_coin } = building.row(one.buildingId)
      if ((one.productIds?.length ?? 0) >= QUEUE) continue
      // With fewer units than slots he spends up to his last coin. After that a unit may cost 3
      // percent: of 10,000 coins at most 300. Each factory that is too dear adds to the note about
      // coins.
      if (!me.has('coins', produce_coin <= (own.length < slots ? 1 : SHARE) * me.coins)) continue
      const place = roomFor(me, { armyId: para }, 1, true)
      if (!place) continue
      if (await me.ask('BUILD_ORDER', { id: Number(one.id), ...place })) return true
    }
  }
  return false
}

/** All of the weakest that are alike, as long as enough are left for a formation. */
export async function mergeUnits(me: Regular): Promise<boolean> {
  const learned = me.state.sciencesOf(me.game.player)
  const slots = getPositionCount(me.level)
  for (const [i, line] of LINES.slice(0, 3).entries()) {
    // Without research units merge up to level 5. With it the research's level counts, but never
    // more than five above his own level.
    const limit = Math.min(science.find(learned.get(320_000 + 1000 * i) ?? 0)?.level ?? 5, me.level + 5)
    const own = me.state.freeUnitsOf(me.game.player).filter(({ armyId }) => lineOf(armyId) === line.number)
    const kinds = [...new Set(own.map(({ armyId }) => armyId))].sort((a, b) => a - b)
    const weakest = kinds
      .map(kind => own.filter(({ armyId }) => armyId === kind))
      .find(alike => alike.length > 1)
    // A merge makes one unit of two, so each costs one unit. With 12 units and 9 slots three may
    // go, which is 6 units to merge, and 9 are left.
    const spare = 2 * (own.length - slots)
    if (!weakest || spare < 2) continue
    if (!me.has('research', army.row(weakest[0]!.armyId).level < limit)) continue
    const merged = weakest.slice(0, spare).map(({ id }) => Number(id))
    // Units go in pairs. At least two are alike and spare is at least 2, so a pair remains even
    // after the odd one is dropped.
    if (merged.length % 2) merged.pop()
    const isBatch = me.level >= BATCHES_FROM
    const done = isBatch
      ? await me.ask('ARMY_BATCH_MERGE', { armyIds: merged })
      : await me.ask('ARMY_MERGE', { targetId: merged[0]!, delId: merged[1]! })
    if (done) return true
  }
  return false
}

/** The next stage of the fight for an area, if he can win it. */
export async function fightForArea(me: Regular): Promise<boolean> {
  const [areaId, war] = [...me.island.wars][0] ?? []
  if (!areaId || !war) return false
  // The number of stages won is also the index of the next one, while areas count from 1.
  const { enemy_config, player_number, cost_energy } = areaWars[war.unlock - 1]!.stages[war.won]!
  const best = bestUnits(me).slice(0, player_number)
  const strength = best.reduce((sum, one) => sum + powerOf(one), 0)
  if (!me.has('energy', me.energy >= cost_energy)) return false
  // The sum must be greater, not equal. Energy is checked first, so a tired player doesn't note a
  // weak army.
  if (!me.has('army', strength > strengthOf(enemy_config))) return false
  // Stages count from 1 here: the third stage of area war 3 is 303.
  const pveId = 100 * war.unlock + war.won + 1
  const armyList = best.map(({ id }) => Number(id))
  const fought = await me.ask('NBATTLE_START_PVE_OBSTACLE', {
    areaId,
    pveId,
    armyList,
    heroList: freeHeroes(me).map(({ id }) => id),
  })
  return fought !== undefined
}

/** Units that he was given come onto the island. */
export async function callUnits(me: Regular): Promise<void> {
  for (const [armyId, count] of [...me.state.bagOf(me.game.player).units])
    for (let left = count; left > 0; left--) {
      // The island is looked at again for each unit. At 100 units, without a place or after a
      // refusal he gives up this kind and tries the next.
      const place = me.island.units.size < 100 && roomFor(me, { armyId }, 1, true)
      if (!place || !(await me.ask('ARMY_PUT', { armyId, ...place }))) break
    }
}
