import army from '#/content/tables/army/army'
import building from '#/content/tables/island/building'
import { store } from '../bag/stock'
import type { Answers } from '../core/Feature'
import { type Player, slice } from '../core/Player'
import { must } from '../core/refusals'
import { islandOf } from './islands'

/** Kinds of things that merge, as clients number them. */
const UNIT = 1
const BUILDING = 2
/** Lower levels are reached too quickly to announce: units in the tutorial, buildings right after it. */
const UNITS_FROM = 4
const BUILDINGS_FROM = 6
/** Clients claim the gift for the first level 4 unit under this id. */
const CLAIMS: Record<number, number> = { 10004: 30008 }

/** What merges have brought for the first time: rows that the client is yet to show, and units to be given. */
const firstsOf = slice(() => ({
  /** The highest level of each family that came by merging. */
  best: new Map<string | number, number>(),
  buildings: new Set<number>(),
  units: new Set<number>(),
  /** Units to be given, by the ids under which they are claimed; null once given. */
  gifts: new Map<number, number | null>(),
}))

/** Call before buildings merge to this row: marks it for announcement if it is the player's first of that level. */
export function noteBuilding(player: Player, id: number): void {
  const { group, level } = building.row(id)
  const owned = [...islandOf(player).buildings.values()].map(({ buildingId }) => building.row(buildingId))
  const family = owned.filter(row => row.group === group)
  if (level < BUILDINGS_FROM || !isFirst(player, group, level, family)) return
  firstsOf(player).buildings.add(id)
  tell(player)
}

/** Notes the first unit of a kind, and gives one more of it as a gift. */
export function noteUnit(player: Player, id: number): void {
  const { key_name, level } = army.row(id)
  const family = islandOf(player)
    .troops.map(({ armyId }) => army.row(armyId))
    .filter(row => row.key_name === key_name)
  if (level < UNITS_FROM || !isFirst(player, key_name, level, family)) return
  firstsOf(player).units.add(id)
  firstsOf(player).gifts.set(CLAIMS[id] ?? id, id)
  tell(player)
}

function isFirst(player: Player, family: string | number, level: number, owned: { level: number }[]) {
  const { best } = firstsOf(player)
  if (level <= Math.max(best.get(family) ?? 0, ...owned.map(row => row.level))) return false
  best.set(family, level)
  return true
}

function tell(player: Player) {
  const { buildings, units } = firstsOf(player)
  const shareTips = { buildingTips: [...buildings].join(), armyTips: [...units].join() }
  player.push('PUSH_MAX_ITEM', { shareTips })
}

export const firstsAnswers = {
  /** The client confirms that it has shown the announcement. */
  SetMaxItem({ player, params }) {
    const { buildings, units } = firstsOf(player)
    const due = { [UNIT]: units, [BUILDING]: buildings }[params.type]
    if (due?.delete(params.itemid)) tell(player)
    return {}
  },
  /** Grants the gift copy of a new unit, once. A client that was closed before the answer asks again, and must hear of it. */
  ShareDoubleArmy({ player, params }) {
    const { gifts } = firstsOf(player)
    const gift = gifts.get(params.armyid)
    must(gift !== undefined)
    if (gift !== null) store(player, 'units', gift)
    gifts.set(params.armyid, null)
    return {}
  },
} satisfies Answers
