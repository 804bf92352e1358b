import alliance_building from '#/content/tables/alliance/alliance_building'
import type { Position } from '#/protocol/core'
import type { Alliance } from '../alliance/Alliance'
import { allianceDid } from '../alliance/deeds'
import { cityOf } from '../world/cities/City'
import { centreOf, ROOM } from '../world/cities/settling'
import { firstAround } from '../world/map/places'
import { isNeighbour } from '../world/neighbours/neighbours'
import { worldOf } from '../world/World'
import { bossOf, FIRST_LEVEL } from './AllianceBoss'
import { type BuildingRow, FORTRESS_AREA, Fortress } from './Fortress'
import { allFortresses } from './land'

const [SMALL, MIDDLE] = [alliance_building.row(1), alliance_building.row(2)]
/** An alliance of neighbours with so many members has begun its second fortress. */
const LARGE = 10
/** Tiles across the middle of a province, where players settle, that the neighbours leave unclaimed. */
const COMMONS = 14

/** Gives a ready-made alliance a finished fortress near its leader, and a boss that can be summoned. */
export function furnishTerritory(alliance: Alliance): void {
  build(alliance, SMALL, 1)
  allianceDid(alliance, 'fortress')
  if (isNeighbour(alliance.leader) && alliance.members.size >= LARGE) build(alliance, MIDDLE, 0.9)
  Object.assign(bossOf(alliance), { level: FIRST_LEVEL, exp: 24 })
}

function build(alliance: Alliance, row: BuildingRow, share: number) {
  const { server, leader } = alliance
  const { tiles } = worldOf(server)
  const city = cityOf(leader)
  const claims = allFortresses(server).map(({ x, y, square }) => ({ x, y, w: square.w }))
  if (isNeighbour(leader)) claims.push({ ...centreOf(city.province), w: COMMONS })
  const fits = (place: Position) =>
    claims.every(({ x, y, w }) => Math.abs(place.x - x) + Math.abs(place.y - y) >= w + row.ligeance_width) &&
    tiles.isFree(place, FORTRESS_AREA) &&
    tiles.within({ ...place, ...ROOM }).length === 0
  new Fortress(alliance, row, firstAround(city, fits), Math.round(share * row.build_value)).place()
}
