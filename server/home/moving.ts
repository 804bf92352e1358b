/*
 * Moves buildings and units to other cells, one alone or two trading places. Each call first looks
 * the things up among the player's own, where an unknown id is refused, and then hands them with
 * their targets to the island's `move`, whose falsy result becomes a refusal.
 */
import type { Answers, Call } from '../core/Feature'
import type { Player } from '../core/Player'
import { must, Refusal, StatusRefusal } from '../core/refusals'
import { shapeOf } from './ground'
import type { Standing } from './Island'
import { islandOf } from './islands'
import { buildingOf, placeIn, unitOf } from './things'

/** The refusal status on which the client moves the item back. */
const STAYS_THERE = 22
const NO_ROOM = '100206'

/** Returns where it was, and the thing itself. */
function move({ player, params }: Call<'BUILD_MOVE' | 'ARMY_MOVE'>, thing: Standing) {
  const { x, y } = thing
  if (!islandOf(player).move([thing, placeIn(params)])) throw new StatusRefusal(STAYS_THERE, String(thing.id))
  return { x, y }
}

/** The kinds of things that change places, as the client writes them. */
const UNIT = 0
const BUILDING = 1

/**
 * Any type other than 0 is looked up as a building.
 */
const find = (player: Player, id: number, type: number): Standing =>
  type === UNIT ? unitOf(player, id) : buildingOf(player, id)

function swap({ player, params }: Call<'CHANGE_POSITION'>) {
  const [one, other] = [find(player, params.ida, params.atype), find(player, params.idb, params.btype)]
  const [a, b] = [shapeOf(one), shapeOf(other)]
  // Width must equal width and height must equal height, so 1 by 2 can't trade with 2 by 1.
  must(one !== other && a.width === b.width && a.height === b.height)
  // Both go in one call, as each target is a place that the other still holds. The copies keep the
  // old coordinates even if a record changes during the move.
  if (!islandOf(player).move([one, { ...other }], [other, { ...one }])) throw new Refusal(NO_ROOM)
  return {
    infos: [one, other],
    types: [one, other].map(thing => String('buildingId' in thing ? BUILDING : UNIT)),
  }
}

export const movingAnswers = {
  BUILD_MOVE(call) {
    const building = buildingOf(call.player, call.params.id)
    return { ...move(call, building), building }
  },
  ARMY_MOVE(call) {
    const army = unitOf(call.player, call.params.id)
    return { ...move(call, army), army }
  },
  CHANGE_POSITION: swap,
} satisfies Answers
