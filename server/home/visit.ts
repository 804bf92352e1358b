/*
 * Shows a player the island of a friend. The request is refused unless the two are friends; then
 * the friend's buildings, units and obstacles are gathered into one list of points, together with
 * the island's areas.
 */
import building from '#/content/tables/island/building'
import type { VisitedHome } from '#/protocol/home'
import { GameDefine } from '@/core/const'
import type { Answers } from '../core/Feature'
import { must, Refusal } from '../core/refusals'
import { friendsOf } from '../friends/friendships'
import { cellOf, type Island } from './Island'
import { islandOf } from './islands'

const { Board, Building, Obstacle } = GameDefine.MapPointType
/** The type of units in a visit snapshot; the client uses another value internally. */
const UNIT = 2
const NO_FRIEND = '100026'

/** Everything on the island by its cell, on which several things may stand. */
export function snapshot(island: Island): VisitedHome {
  const points = new Map<number, VisitedHome['data'][number]>()
  // A thing is entered only at its own x and y, whatever its size. The first one on a cell creates
  // the point and later ones extend its list: a unit on a paved cell gives one point with two
  // entries, the paving first, because buildings are added before units.
  const add = ({ x, y }: { x: number; y: number }, i: number, t: number) => {
    const point = points.get(cellOf({ x, y })) ?? { x, y, im: true, li: [] }
    points.set(cellOf(point), { ...point, li: [...point.li!, { i, t }] })
  }
  for (const one of island.buildings.values())
    add(one, one.buildingId, building.row(one.buildingId).type === Board ? Board : Building)
  // Units with another `warehouseId` than '0' are left out of the snapshot.
  for (const unit of island.troops) if (unit.warehouseId === '0') add(unit, unit.armyId, UNIT)
  for (const obstacle of island.obstacles.values()) add(obstacle, obstacle.id, Obstacle)
  return { data: [...points.values()], areas: island.areas }
}

export const visitAnswers = {
  VISIT({ player, params, server }) {
    const uid = params.uid
    if (!friendsOf(player).friends.has(uid)) throw new Refusal(NO_FRIEND)
    const friend = server.playerOf(uid)
    must(friend)
    return snapshot(islandOf(friend))
  },
} satisfies Answers
