import { LINES } from '#/content/tables/army/lines'
import area from '#/content/tables/island/area'
import area_unlock from '#/content/tables/island/area_unlock'
import building from '#/content/tables/island/building'
import init_obstacle from '#/content/tables/island/init_obstacle'
import science from '#/content/tables/science/science'
import type { BuildingRecord } from '#/protocol/home'
import type { Regular } from './Regular'

const HOUSES = 1700
export const COLLECTOR = 1801
/** Neighbours differ by one of these. */
const STEPS = [1, -1, 100, -100]
/** Minutes in which a house has to pay for itself. */
const ONCE = 5 * 1440
const VIDEO_OBSTACLE = 2

type Row = ReturnType<typeof building.row>

const rowOf = ({ buildingId }: BuildingRecord) => building.row(buildingId)
export const standing = (me: Regular): BuildingRecord[] => [...me.island.buildings.values()]
export const ownsWorking = (me: Regular, id: number): boolean =>
  standing(me).some(
    ({ buildingId, broken, state }) =>
      buildingId === id && broken !== 1 && state >= building.row(id).tap_count,
  )

/** The level that research has opened in this group, or what needs none. */
const opened = (me: Regular, group: number, free: number): number =>
  science.find(me.state.sciencesOf(me.game.player).get(group) ?? 0)?.level ?? free

/** The first free ground for a thing of this size, in the order in which the areas were opened. */
export function roomFor(
  me: Regular,
  thing: { buildingId: number } | { armyId: number },
  side: number,
  last = false,
) {
  const areas = last ? me.island.areas.toReversed() : me.island.areas
  for (const id of areas) {
    const { pos_x, pos_y, len_x, len_y } = area.row(id)
    for (let right = 0; right < len_x; right += side)
      for (let left = 0; left < len_y; left += side) {
        const place = { x: pos_x + right - left, y: pos_y + right + left }
        if (me.island.fits({ ...thing, ...place } as never)) return place
      }
  }
  return undefined
}

/** Empties the collector and starts it again. */
export async function collect(me: Regular): Promise<void> {
  const collector = standing(me).find(({ buildingId, broken }) => buildingId === COLLECTOR && broken !== 1)
  if (!collector) {
    for (const one of standing(me))
      if (rowOf(one).group === HOUSES && one.broken !== 1 && one.proTime <= me.now)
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
      one.broken === 1 && me.island.isOpen(one) && me.level >= repair_level && me.coins >= repair_cost_coin
    )
  })
  return ruin !== undefined && (await me.ask('BUILD_REPAIR', { id: Number(ruin.id) })) !== undefined
}

/** Goes on with what the worker builds. */
export async function construct(me: Regular): Promise<boolean> {
  const site = standing(me).find(one => one.broken !== 1 && one.state < rowOf(one).tap_count)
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
      row.type >= 10 &&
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
  if (!ownsWorking(me, 1901)) return false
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
    if (!me.has('plans', canPay) || !me.has('coins', me.coins >= 1.2 * row.coin)) continue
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

export async function clearGround(me: Regular): Promise<boolean> {
  const plant = [...me.island.obstacles.values()].find(
    one => init_obstacle.row(one.id).type < VIDEO_OBSTACLE && me.island.isOpen(one),
  )
  if (!plant || me.energy < 3) return false
  return (await me.ask('RemoveHomeObstaclePoint', { x: plant.x, y: plant.y })) !== undefined
}

/**
 * The best that he can do for his income with one more house: it takes free ground, the place of two that merge or of a
 * poor one, or merges itself.
 */
export async function buildHouse(me: Regular): Promise<boolean> {
  const houses = standing(me)
    .filter(one => rowOf(one).group === HOUSES && one.broken !== 1 && me.island.isOpen(one))
    .sort((a, b) => a.buildingId - b.buildingId)
  const sold = Math.min(opened(me, 300_000, 1), 50)
  const limit = Math.min(opened(me, 310_000, 5), me.level + 5)
  const row = building.row(HOUSES + sold)
  const income = (level: number) => building.row(HOUSES + level).para
  const levelOf = (one: BuildingRecord) => one.buildingId - HOUSES
  const buy = (place: { x: number; y: number }) => me.ask('BUILD_BUILDING', { buildingId: row.id, ...place })
  const idOf = (one: BuildingRecord) => Number(one.id)

  const place = roomFor(me, { buildingId: row.id }, 2)
  const pair = houses.findIndex(
    (one, i) => one.buildingId === houses[i + 1]?.buildingId && levelOf(one) < limit,
  )
  const [a, b] = [houses[pair], houses[pair + 1]]
  const twin = houses.find(one => one.buildingId === row.id)
  const [worst] = houses
  const options: [gain: number, act: () => Promise<unknown>][] = []
  if (place) options.push([income(sold), () => buy(place)])
  else {
    if (a && b) {
      const gain = income(levelOf(a) + 1) - 2 * income(levelOf(a)) + income(sold)
      options.push([gain, () => me.ask('BUILDING_MERGE', { targetId: idOf(a), delId: idOf(b), isNew: 0 })])
    }
    if (twin && sold < limit)
      options.push([
        income(sold + 1) - income(sold),
        () => me.ask('BUILDING_MERGE', { targetId: idOf(twin), isNew: 1 }),
      ])
    if (worst && levelOf(worst) < sold)
      options.push([
        income(sold) - income(levelOf(worst)),
        () => me.ask('DELETE_BUILDING', { id: idOf(worst) }),
      ])
  }
  const [gain, act] = options.sort(([one], [other]) => other - one)[0] ?? [0]
  if (!act || !me.has('houses', gain > 0 && row.build_coin / gain < ONCE)) return false
  return me.has('coins', me.coins >= row.build_coin) && (await act()) !== undefined
}
