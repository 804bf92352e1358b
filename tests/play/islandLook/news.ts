/*
 * Changes the island on the server while the client looks on, or is elsewhere. An entry either
 * calls a request's handler through ask or alters a server record and pushes it. NEWS holds
 * changes that reach the client by push, SILENT those it learns of only at a login. Entries run
 * one after another on the same island, so they search the server's records afresh instead of
 * relying on fixed ids. winArea also serves a test on its own.
 */
import type { Game } from '#/tests/play'
import { ArmyState } from '@/data/home/ArmyData'
import type { RequestName } from '@/net/ids'

const [FLOOR, LABORATORY, COLLECTOR, ACADEMY] = [4001, 1901, 1801, 2601]
/** Areas beside the rich player's land, and beside each other. */
const [WOODS, BEYOND, PAID] = [809, 709, 504]

type News = Record<string, (game: Game) => void>

/** The player asks for it on another phone: of the answer this client hears only the pushes. */
function ask({ player, server }: Game, name: RequestName, params: object): void {
  // The handler is called directly and what it returns is dropped, so the client gets no answer to
  // a request it never sent; player.push is its only source.
  server.answers.get(name)!({ player, params: params as never, server, push: player.push })
}

/**
 * Without an upper bound the range is a single id: 4001 finds floor tiles only, while 1701 to 1799
 * takes in houses of every kind.
 */
const buildings = ({ island }: Game, least: number, most = least) =>
  [...island.buildings.values()].filter(({ buildingId: id }) => id >= least && id <= most)
const houses = (game: Game) => buildings(game, 1701, 1799)
const barracks = (game: Game) => buildings(game, 1041, 1099)[0]!
/**
 * Leaves out units in a warehouse and on the march, so the one that sets off is not picked by
 * later entries.
 */
const units = ({ island }: Game, state = ArmyState.Normal) =>
  [...island.units.values()].filter(one => one.state === state && one.warehouseId === '0' && !one.march)

/** Two of the same kind. */
function twins<T>(things: readonly T[], kindOf: (thing: T) => number): [T, T] {
  // The first thing that has an equal, and below the last equal to it, are two different ones: for
  // kinds 3, 5, 7, 5, 5 they are the second and the fifth. Without a pair the entry fails.
  const one = things.find(thing => things.some(other => other !== thing && kindOf(other) === kindOf(thing)))!
  return [one, things.findLast(other => kindOf(other) === kindOf(one))!]
}

/** Ground for one more. */
function room({ island }: Game, kind: { buildingId: number } | { armyId: number }) {
  for (let cell = 0; ; cell++) {
    // Walks 57 columns, with odd ones a step lower: cells 0, 1, 2 give (0, 0), (1, 1), (2, 0), and
    // cell 57 gives (0, 2). So x + y is even throughout.
    const place = { x: cell % 57, y: 2 * Math.floor(cell / 57) + ((cell % 57) % 2) }
    // The place is spread last, so that it overrides the old x and y when kind is a whole record,
    // as for the moved tile. The loop has no end of its own: some cell must fit.
    if (island.fits({ ...kind, ...place })) return place
  }
}

const build = (game: Game, buildingId: number) =>
  ask(game, 'BUILD_BUILDING', { buildingId, ...room(game, { buildingId }) })

/** What pushes tell of the island. An entry here is tried wherever the player is. */
export const NEWS: News = {
  'a house is placed': game => build(game, 1701),
  'a building becomes a site': game =>
    game.push('PUSH_BUILDING', Object.assign(buildings(game, ACADEMY)[0]!, { state: 1 })),
  'a floor tile is laid': game => build(game, FLOOR),
  'a floor tile is moved'(game) {
    const [tile] = buildings(game, FLOOR)
    ask(game, 'BUILD_MOVE', { id: tile!.id, ...room(game, tile!) })
    // A move is told only in its answer, which ask drops, so the tile is pushed by hand. It must
    // come after the move to carry the new place.
    game.push('PUSH_BUILDING', tile!)
  },
  'houses merge'(game) {
    const [one, other] = twins(houses(game), ({ buildingId }) => buildingId)
    ask(game, 'BUILDING_MERGE', { targetId: one.id, delId: other.id, isNew: 0 })
  },
  'a house is harvested'(game) {
    const now = game.client.DATA.ServerTime
    // A proTime of 0 is passed over, as is one still ahead of the server's time; a house whose
    // time has gone by must exist.
    ask(game, 'GET_ORDER', { id: houses(game).find(({ proTime }) => proTime > 0 && proTime < now)!.id })
  },
  'a building falls to ruin': game =>
    game.push('PUSH_BUILDING', Object.assign(buildings(game, LABORATORY)[0]!, { broken: 1 })),
  'the collector is wound up': game => ask(game, 'BUILD_ORDER', { id: buildings(game, COLLECTOR)[0]!.id }),
  'units merge'(game) {
    const [one, other] = twins(units(game), ({ armyId }) => armyId)
    ask(game, 'ARMY_MERGE', { targetId: one.id, delId: other.id })
  },
  'a unit is healed': game => ask(game, 'ARMY_HELP', { armyId: units(game, ArmyState.Injured)[0]!.id }),
  'a unit comes to the hospital': game => {
    const [unit] = units(game)
    // The unit is admitted before it is pushed, so that the push tells of its new state.
    game.onServer.admit(game.player, [unit!])
    game.push('PUSH_ARMY', unit!)
  },
  'a unit is dismissed': game => ask(game, 'DELETE_ARMY', { id: units(game).at(-1)!.id }),
  'a unit sets off': game =>
    game.push('USERARMY_MARCHSTATE', { armyInfos: [Object.assign(units(game)[1]!, { march: 1 })] }),
  'a unit is trained': game =>
    ask(game, 'BUILD_ORDER', { id: barracks(game).id, ...room(game, { armyId: 10001 }) }),
  'a unit leaves its warehouse'(game) {
    const { id, armyId } = [...game.island.units.values()].find(
      one => one.warehouseId !== '0' && one.state === 0,
    )!
    ask(game, 'MOVE_ARMY_OUT_WAREHOUSE', { id, ...room(game, { armyId }) })
  },
  'an area is paid for'(game) {
    const { island, onServer, player } = game
    // The record is stored before tellWar passes it on, so that server and client hold the same.
    island.wars.set(PAID, { unlock: 3, won: 0 })
    onServer.tellWar(player, PAID, island.wars.get(PAID)!)
  },
  'an area is won': game => winArea(game, WOODS),
  'the next area is won': game => winArea(game, BEYOND),
}

/** One won stage opens the area. */
export function winArea(game: Game, areaId: number): void {
  const { island, player, onServer } = game
  // Written before the fight is asked for, and with won back at 0, so the area starts from the
  // same point whatever happened there earlier.
  island.wars.set(areaId, { unlock: 2, won: 0 })
  const armyList = onServer.freeUnitsOf(player).map(({ id }) => id)
  ask(game, 'NBATTLE_START_PVE_OBSTACLE', {
    areaId,
    pveId: 201,
    armyList: armyList.slice(0, 5),
    heroList: [],
  })
}

/** Told only in the answer, so that this client learns of it by its next login. */
export const SILENT: News = {
  'a house moves': game => {
    const { id, buildingId } = houses(game)[0]!
    ask(game, 'BUILD_MOVE', { id, ...room(game, { buildingId }) })
  },
  'a unit moves': game => {
    const { id, armyId } = units(game)[0]!
    ask(game, 'ARMY_MOVE', { id, ...room(game, { armyId }) })
  },
  'a house is pulled down': game => ask(game, 'DELETE_BUILDING', { id: houses(game)[1]!.id }),
  'a fountain goes into the bag': game =>
    ask(game, 'Build_In_Box', { id: buildings(game, 4141, 4199)[0]!.id }),
  'an obstacle is cleared': game => {
    // Takes the first obstacle that the island counts as open; at least one must be left.
    const { x, y } = [...game.island.obstacles.values()].find(one => game.island.isOpen(one))!
    ask(game, 'RemoveHomeObstaclePoint', { x, y })
  },
}
