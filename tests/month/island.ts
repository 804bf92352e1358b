import { LINES } from '#/content/tables/army/lines'
import area from '#/content/tables/island/area'
import area_unlock from '#/content/tables/island/area_unlock'
import building from '#/content/tables/island/building'
import science from '#/content/tables/science/science'
import type { BuildingRecord } from '#/protocol/home'
import { BuildingGroup, firstOf } from '@/core/const/buildings'
import type { Regular } from './Regular'
import { plansTown, roomFor } from './streets'

const HOUSES = BuildingGroup.HOUSE
/** The research that lets him build better houses, and merge them further. */
const FOR_HOUSES = [300_000, 310_000]
/** He saves for it if that takes no longer. */
const HALF_A_DAY = 43_200
export const COLLECTOR = firstOf(BuildingGroup.AUTO_COLLECT)
/** Neighbours differ by one of these. */
const STEPS = [1, -1, 100, -100]
export const BROKEN = 1

type Row = ReturnType<typeof building.row>

export const rowOf = ({ buildingId }: BuildingRecord) => building.row(buildingId)
export const standing = (me: Regular): BuildingRecord[] => [...me.island.buildings.values()]
export const ownsWorking = (me: Regular, id: number): boolean =>
  standing(me).some(
    ({ buildingId, broken, state }) =>
      buildingId === id && broken !== BROKEN && state >= building.row(id).tap_count,
  )

/** The level that research has opened in this group, or what needs none. */
const opened = (me: Regular, group: number, free: number): number =>
  science.find(me.state.sciencesOf(me.game.player).get(group) ?? 0)?.level ?? free

/** Empties the collector and starts it again. */
export async function collect(me: Regular): Promise<void> {
  const collector = standing(me).find(
    ({ buildingId, broken }) => buildingId === COLLECTOR && broken !== BROKEN,
  )
  if (!collector) {
    for (const one of standing(me))
      if (rowOf(one).group === HOUSES && one.broken !== BROKEN && one.proTime <= me.now)
        await me.ask('GET_ORDER', { id: Number(one.id) })
    return
  }
  await me.ask('BUILD_ORDER', { id: Number(collector.id) })
  if (collector.proCount) await me.ask('GET_ORDER', { id: Number(collector.id) })
}

export async function repair(me: Regular): Promise<boolean> {
  const ruin = standing(me).find(one => {
    const { repair_level, repair_cost_coin } = rowOf(one)
    return (
      one.broken === BROKEN &&
      me.island.isOpen(one) &&
      me.level >= repair_level &&
      me.coins >= repair_cost_coin
    )
  })
  return ruin !== undefined && (await me.ask('BUILD_REPAIR', { id: Number(ruin.id) })) !== undefined
}

/** Goes on with what the worker builds. */
export async function construct(me: Regular): Promise<boolean> {
  const site = standing(me).find(one => one.broken !== BROKEN && one.state < rowOf(one).tap_count)
  return (
    site !== undefined &&
    me.energy >= 3 &&
    (await me.ask('BUILD_STATE_UP', { id: Number(site.id) })) !== undefined
  )
}

/** Each building that opens a feature, as soon as it is sold. */
export async function buildFeature(me: Regular): Promise<boolean> {
  const wanted = building.rows.find(
    row =>
      row.build_count === 1 &&
      row.is_buy &&
      row.player_level <= me.level &&
      !standing(me).some(({ buildingId }) => buildingId === row.id),
  )
  return wanted !== undefined && build(me, wanted)
}

async function build(me: Regular, row: Row): Promise<boolean> {
  const place = roomFor(me, { buildingId: row.id }, 2)
  return (
    me.has('ground', place !== undefined) &&
    me.has('coins', me.coins >= row.build_coin) &&
    (await me.ask('BUILD_BUILDING', { buildingId: row.id, ...place! })) !== undefined
  )
}

/** The best factory of each line that he may buy; a better one takes the place of the older ones. */
export async function buildFactory(me: Regular): Promise<boolean> {
  for (const [i, line] of LINES.slice(0, 3).entries()) {
    const { group } = line.building
    const own = standing(me).filter(one => rowOf(one).group === group)
    const best = Math.max(0, ...own.map(one => rowOf(one).level))
    const level = opened(me, 301_000 + 1000 * i, 1)
    const row = building.find(group + level)
    if (!row || level <= best || row.player_level > me.level) continue
    if (!me.has('coins', me.coins >= 3 * row.build_coin)) continue
    const idle = own.filter(one => !one.productIds?.length)
    if (own.length > 1 && idle.length > 0) await me.ask('DELETE_BUILDING', { id: Number(idle[0]!.id) })
    if (await build(me, row)) return true
  }
  return false
}

/** The next research that he can pay; what opens houses and units comes first in the table. */
export async function research(me: Regular): Promise<boolean> {
  const learned = me.state.sciencesOf(me.game.player)
  if (!ownsWorking(me, firstOf(BuildingGroup.SCIENCE))) return false
  me.saved = 0
  const next = new Map<number, (typeof science.rows)[number]>()
  for (const row of science.rows)
    if (row.id > (learned.get(row.group_id) ?? 0) && !next.has(row.group_id)) next.set(row.group_id, row)
  for (const row of [...next.values()].sort((a, b) => a.coin - b.coin)) {
    if (row.unlock_level > me.level) continue
    const conditions = row.condition_science.split(',').map(Number)
    if (conditions.some(id => id > 0 && (learned.get(science.row(id).group_id) ?? 0) < id)) continue
    const missing = Math.max(0, row.item_amount - me.countOf(row.item_id))
    if (missing > 0) me.wanted.set(row.item_id, missing)
    else me.wanted.delete(row.item_id)
    const gold = 10 * missing
    const canPay = gold === 0 || (gold <= 30 && me.gold > gold + 100)
    if (!me.has('plans', canPay)) continue
    if (!me.has('coins', me.coins >= 1.2 * row.coin)) {
      const isNear = row.coin < me.state.coinsIn(me.game.player, HALF_A_DAY)
      if (isNear && FOR_HOUSES.includes(row.group_id)) me.saved = 1.2 * row.coin
      continue
    }
    if (await me.ask('Science_LevelUp', { scienceId: row.id, gold })) return true
  }
  return false
}

/** The area of the first ruin that he can't reach yet. */
const ruinFor = ({ island }: Regular) =>
  building.rows
    .filter(row => row.repair_level > 1 && !island.areas.includes(row.area))
    .sort((a, b) => a.repair_level - b.repair_level)[0]?.area

/** Land first; he buys some sea when there is none left, or now and then for his ships. */
export async function openArea(me: Regular): Promise<boolean> {
  const { island } = me
  if (island.wars.size > 0) return false
  const price = area_unlock.find(island.unlocks + 1)
  const open = new Set(island.areas)
  const next = area.rows.filter(({ id }) => !open.has(id) && STEPS.some(step => open.has(id + step)))
  const land = next.filter(({ terrain_type }) => terrain_type > 0)
  const goal = land.find(({ id }) => id === ruinFor(me)) ?? land[0] ?? next[0]
  if (!price || !goal || !me.has('level', me.level >= price.min_level)) return false
  if (!me.has('coins', me.coins >= price.cost_coin)) return false
  return (await me.ask('UNLOCK_AREA_WAR', { id: goal.id })) !== undefined
}

/** On one lot of five he leaves a house as it was built, until it is this many levels behind. */
const ANTIQUE = 8
const isKept = ({ x, y }: BuildingRecord) => (x + 2 * y) % 5 === 0

/**
 * One more house: on free ground, or merged into one of its level. Else he merges the two lowest that are alike, which
 * makes room for the next; so there are houses of many levels.
 */
export async function buildHouse(me: Regular): Promise<boolean> {
  const sold = HOUSES + Math.min(opened(me, FOR_HOUSES[0]!, 1), 50)
  const limit = HOUSES + Math.min(opened(me, FOR_HOUSES[1]!, 5), me.level + 5)
  if (!me.has('coins', me.coins >= building.row(sold).build_coin + me.saved)) return false
  const place = roomFor(me, { buildingId: sold }, 2)
  if (place) return (await me.ask('BUILD_BUILDING', { buildingId: sold, ...place })) !== undefined

  const houses = standing(me)
    .filter(one => rowOf(one).group === HOUSES && one.broken !== BROKEN && me.island.isOpen(one))
    .sort((a, b) => a.buildingId - b.buildingId)
  const [worst] = houses
  if (worst && worst.buildingId < sold - ANTIQUE)
    return (await me.ask('DELETE_BUILDING', { id: Number(worst.id) })) !== undefined

  const merging = houses.filter(one => one.buildingId < limit && (!plansTown(me) || !isKept(one)))
  for (const [i, { id, buildingId }] of merging.entries()) {
    const [targetId, twin] = [Number(id), merging[i + 1]]
    if (buildingId === sold) return (await me.ask('BUILDING_MERGE', { targetId, isNew: 1 })) !== undefined
    if (buildingId === twin?.buildingId)
      return (await me.ask('BUILDING_MERGE', { targetId, delId: Number(twin.id), isNew: 0 })) !== undefined
  }
  return me.has('houses', false)
}
