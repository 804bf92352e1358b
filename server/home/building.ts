/*
 * Takes a building from purchase through its construction steps to repair or deletion. `place` is
 * shared with the requests that build from the bag; they differ in how `pay` collects the cost and
 * in the starting state. Requests check first, then charge, then change the record. `tellChanges`
 * comes last, since it compares the finished island with what the client was last told.
 */
import building from '#/content/tables/island/building'
import type { Answers, Call } from '../core/Feature'
import type { Player } from '../core/Player'
import { CHANGED, must, Refusal } from '../core/refusals'
import { fillWards } from '../hospital/wards'
import { useEnergy } from '../player/energy'
import { progressOf } from '../player/progress'
import { invest, type Price } from '../player/purse'
import { give } from '../player/rewards'
import { buildingsOffered } from '../science/opened'
import { tellChanges } from './changes'
import { gather, startWork } from './harvest'
import { islandOf } from './islands'
import { buildingOf, placeIn } from './things'

type Row = ReturnType<typeof building.row>

/**
 * Counts the exact row, so other levels of the same family do not add to it, while broken and
 * unfinished buildings do.
 */
const standing = (player: Player, id: number) =>
  [...islandOf(player).buildings.values()].filter(({ buildingId }) => buildingId === id).length

/** Enforces a building's count limit, whatever the building's source. */
export function checkNumber(player: Player, { id, build_count }: Row): void {
  // A `build_count` of 0 sets no limit; with 2, the third is refused.
  if (build_count > 0 && standing(player, id) >= build_count) throw new Refusal('enough_buildings')
}

/** The price of a building from the build bar; refuses one that is not offered to the player. */
export function priceOf(player: Player, { is_open, is_buy, ...row }: Row): Price {
  must(is_open && is_buy && row.level <= buildingsOffered(player, row.group), CHANGED)
  if (row.player_level > progressOf(player).level) throw new Refusal('100090', row.player_level)
  return { coin: row.build_coin, oil: row.build_oli }
}

/** Puts a building on the island once `pay` has taken its cost. Bought buildings still need the worker. */
export function place(
  { player, params }: Call<'BUILD_BUILDING' | 'Build_ByBox' | 'NewBuilding_ByItem'>,
  id: number,
  pay: (row: Row) => void,
  isBought = false,
): void {
  const island = islandOf(player)
  const row = building.find(id)
  must(row)
  checkNumber(player, row)
  const at = placeIn(params)
  // The ground is checked before `pay`, so a spot that does not fit costs nothing, and a payment
  // that throws leaves no building behind.
  if (!island.fits({ buildingId: row.id, ...at })) throw new Refusal('100206')
  pay(row)
  const one = island.build({ id: row.id, ...at }, isBought ? { state: 0 } : {})
  // Does nothing for a building that is not yet operational; `construct` and `repair` call it
  // again after their own change.
  startWork(one)
  player.push('PUSH_BUILDING', one)
  tellChanges(player)
}

function buy(call: Call<'BUILD_BUILDING'>) {
  const { player, params } = call
  place(call, params.buildingId, row => invest(player, priceOf(player, row)), true)
  return {}
}

/** One step of a construction. */
function construct({ player, params }: Call<'BUILD_STATE_UP'>) {
  const one = buildingOf(player, params.id)
  const { tap_count, ...row } = building.row(one.buildingId)
  // With a `tap_count` of 3, states 0, 1 and 2 accept a step and state 3 is refused.
  must(one.state < tap_count, CHANGED)
  // Read before the state rises: state 0 pays `tap1_energy`, state 1 `tap2_energy`. Beyond the
  // third column a step costs 0 and still earns 2 experience.
  const energy = [row.tap1_energy, row.tap2_energy, row.tap3_energy][one.state] ?? 0
  useEnergy(player, energy)
  one.state++
  startWork(one)
  player.push('PUSH_BUILDING', one)
  // Building earns the same experience as clearing an obstacle.
  const reward = give(player, { exp: 2 + energy })
  tellChanges(player)
  return { building: one, reward }
}

function repair({ player, params }: Call<'BUILD_REPAIR'>) {
  const one = buildingOf(player, params.id)
  const { repair_level, repair_cost_coin, repair_cost_wood } = building.row(one.buildingId)
  must(one.broken === 1 && islandOf(player).isOpen(one), CHANGED)
  if (progressOf(player).level < repair_level) throw new Refusal('100222', repair_level)
  invest(player, { coin: repair_cost_coin, wood: repair_cost_wood })
  one.broken = 0
  startWork(one)
  player.push('PUSH_BUILDING', one)
  fillWards(player)
  tellChanges(player)
  return {}
}

function remove({ player, params }: Call<'DELETE_BUILDING'>) {
  const one = buildingOf(player, params.id)
  const { build_count, is_destroy } = building.row(one.buildingId)
  // For a building limited to one, a surplus copy may go: of two standing, the first deletion
  // passes and the second finds just one left.
  const isSpare = build_count === 1 && standing(player, one.buildingId) > 1
  // Buildings without a count limit pass whatever `is_destroy` says.
  if (build_count > 0 && !is_destroy && !isSpare) throw new Refusal('100213')
  if (one.productIds?.length) throw new Refusal('110061')
  // Must precede the removal, as `gather` looks at standing buildings and would miss the coins
  // that this house has due for the collector.
  gather(player)
  islandOf(player).remove(one)
  tellChanges(player)
  return { building: one }
}

export const buildingAnswers = {
  BUILD_BUILDING: buy,
  BUILD_STATE_UP: construct,
  BUILD_REPAIR: repair,
  DELETE_BUILDING: remove,
} satisfies Answers
