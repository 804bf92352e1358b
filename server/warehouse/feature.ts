/*
 * Stores army units in the warehouse buildings of a player's island and merges them there. A unit
 * stays in the island's `troops` wherever it is: its `warehouseId` tells the place, and '0' means
 * outside. Requests that name a building go through `warehouseOf` first, which refuses buildings
 * that hold no army or don't work. Room is never stored as such, but worked out from the free
 * slots, the bought ones and the units inside.
 */
import army from '#/content/tables/army/army'
import building from '#/content/tables/island/building'
import player_level from '#/content/tables/player/player_level'
import type { ArmyRecord, BuildingRecord } from '#/protocol/home'
import type { WarehouseRecord } from '#/protocol/warehouse'
import { GameDefine } from '@/core/const'
import { SETTING } from '@/core/const/settings'
import { ArmyState } from '@/data/home'
import { spend } from '../bag/stock'
import type { Answers, Feature } from '../core/Feature'
import { type Player, slice } from '../core/Player'
import { CHANGED, must, Refusal } from '../core/refusals'
import { setting } from '../core/settings'
import { tellChanges } from '../home/changes'
import { islandOf } from '../home/islands'
import { canMerge, mergeUnits } from '../home/merging'
import { buildingOf, isAtHand, placeIn, unitOf, works } from '../home/things'
import { admit } from '../hospital/wards'

const { Land, Sea, Air } = GameDefine.ArmyType
/** Which army a warehouse holds, by its building's type. */
const HOLDS: Record<number, number> = { 16: Land, 17: Sea, 18: Air }
const FREE_SLOTS = 12
const SLOT_ITEM = setting(SETTING.warehouseSlotItem)
const [FULL, NOBODY, NO_PAIR, NO_ROOM] = ['warehouse_full', 'warehouse_nobody', 'defaultLattice008', '100212']
/** The levels of the tanks that the rich player has put by; the first two are in hospital. */
const RICH_STOCK = [9, 7, 6, 6, 5, 5, 5, 4]
const TANKS = 10_000

/** Bought slots, by the warehouse's id. */
const boughtOf = slice(() => new Map<number, number>())
/**
 * Gives undefined for a building of another type, and `warehouseOf` turns that into a refusal.
 */
const armyOf = (one: BuildingRecord) => HOLDS[building.row(one.buildingId).type]

function warehouseOf({ player, params }: { player: Player; params: { buildId: number } }): BuildingRecord {
  const one = buildingOf(player, params.buildId)
  must(armyOf(one) && works(one), CHANGED)
  return one
}

/**
 * With 2 bought slots this gives `latticeNum` 14 and `addLatticeNum` 2. The map's keys are
 * numbers, so the record's id has to pass through `Number` both here and where a slot is bought.
 */
function recordOf(player: Player, { id, buildingId }: BuildingRecord): WarehouseRecord {
  const addLatticeNum = boughtOf(player).get(Number(id)) ?? 0
  return { warehouseId: id, itemId: buildingId, latticeNum: FREE_SLOTS + addLatticeNum, addLatticeNum }
}

/**
 * Without a place this finds the units that stand outside, since null becomes '0'.
 */
const unitsIn = (player: Player, place: BuildingRecord | null): ArmyRecord[] =>
  islandOf(player).troops.filter(({ warehouseId }) => warehouseId === String(place?.id ?? 0))

/** The idle units of the lowest kind that has a pair and may merge. */
function nextToMerge(player: Player, warehouse: BuildingRecord): ArmyRecord[] | undefined {
  const idle = unitsIn(player, warehouse).filter(isAtHand)
  // The set leaves one entry for each kind, and the sort compares numbers, as the default order
  // would put 10 before 9. The result holds all idle units of the chosen kind, not just two.
  return [...new Set(idle.map(({ armyId }) => armyId))]
    .sort((a, b) => a - b)
    .filter(kind => canMerge(player, kind))
    .map(kind => idle.filter(({ armyId }) => armyId === kind))
    .find(alike => alike.length > 1)
}

const answers = {
  GET_WAREHOUSE_INFO: call => recordOf(call.player, warehouseOf(call)),
  ADD_WAREHOUSE_LATTICE(call) {
    const { player } = call
    const warehouse = warehouseOf(call)
    // The number of the slot to buy is also the `player_level` row with its price: the first
    // purchase reads row 1. A missing row or price ends the buying.
    const next = recordOf(player, warehouse).addLatticeNum + 1
    const price = player_level.find(next)?.lattice_price
    must(price, CHANGED)
    spend(player, 'items', SLOT_ITEM, price)
    // Recorded only after `spend` has returned, so a payment that throws adds no slot.
    boughtOf(player).set(Number(warehouse.id), next)
    return recordOf(player, warehouse)
  },
  ARMY_STORE(call) {
    const { player } = call
    const warehouse = warehouseOf(call)
    // With 12 slots and 9 units inside, room is 3: of 5 fitting units outside, the first 3 go in
    // and 2 stay.
    const room = recordOf(player, warehouse).latticeNum - unitsIn(player, warehouse).length
    const outside = unitsIn(player, null).filter(
      unit => !unit.march && army.row(unit.armyId).type === armyOf(warehouse),
    )
    if (outside.length === 0) throw new Refusal(NOBODY)
    // Without this check a negative room would make `slice` count from the end and still pick
    // units.
    if (room <= 0) throw new Refusal(FULL)
    const updateArmys = outside.slice(0, room)
    for (const unit of updateArmys) islandOf(player).stow(unit, warehouse)
    player.push('ARMY_INFO_LIST', { updateArmys })
    return {}
  },
  ARMY_WAREHOUSE_MERGE(call) {
    const { targetId, delId } = call.params
    const stored = unitsIn(call.player, warehouseOf(call))
    // Both units must be in this very warehouse. `includes` compares objects, so `unitOf` has to
    // return the same ones that `troops` holds.
    must(
      [targetId, delId].every(id => stored.includes(unitOf(call.player, id))),
      CHANGED,
    )
    return { res: 'suc', armyId: mergeUnits(call, [targetId, delId]).next, targetId: String(targetId) }
  },
  ARMY_WAREHOUSE_BATCH_MERGE(call) {
    const warehouse = warehouseOf(call)
    let alike = nextToMerge(call.player, warehouse)
    if (!alike) throw new Refusal(NO_PAIR)
    // The stock is read anew after each merge, so that idle results can pair up in turn. Each
    // merge must leave fewer idle units of its kind, or the same group would be found forever.
    for (; alike; alike = nextToMerge(call.player, warehouse))
      mergeUnits(
        call,
        alike.map(({ id }) => Number(id)),
      )
    return {}
  },
  MOVE_ARMY_OUT_WAREHOUSE({ player, params }) {
    const unit = unitOf(player, params.id)
    // The unit itself tells whether it is stored, so no building is looked up here.
    must(unit.warehouseId !== '0', CHANGED)
    must(!unit.march, 'unit_on_march')
    if (!islandOf(player).fetch(unit, placeIn(params))) throw new Refusal(NO_ROOM)
    player.push('PUSH_ARMY', unit)
    return {}
  },
} satisfies Answers

export default {
  answers,
  furnish(player) {
    const island = islandOf(player)
    const depot = [...island.buildings.values()].find(one => armyOf(one) === Land)
    if (player.kind !== 'rich' || !depot) return
    // Level 9 becomes the unit id 10009. The eight units fit into the 12 free slots.
    const stock = RICH_STOCK.map(level =>
      island.station({ id: TANKS + level, x: 0, y: 0 }, ArmyState.Normal, depot),
    )
    admit(player, stock.slice(0, 2))
    tellChanges(player)
  },
} satisfies Feature
