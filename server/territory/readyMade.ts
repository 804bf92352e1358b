import alliance_building from '#/content/tables/alliance/alliance_building'
import type { Position } from '#/protocol/core'
import { MemberDynamicType, AllianceTerritoryBuildStatus as Status } from '@/core/const/alliance'
import type { Alliance } from '../alliance/Alliance'
import { allianceDid } from '../alliance/deeds'
import { timesBetween } from '../alliance/living'
import { tellNews } from '../alliance/news'
import { neighboursIn } from '../alliance/readyMade'
import { addScore } from '../alliance/scores'
import type { Player } from '../core/Player'
import { cityOf } from '../world/cities/City'
import { centreOf, ROOM } from '../world/cities/settling'
import { firstAround } from '../world/map/places'
import { isNeighbour } from '../world/neighbours/neighbours'
import { worldOf } from '../world/World'
import { bossOf, FIRST_LEVEL } from './AllianceBoss'
import { type BuildingRow, FORTRESS_AREA, Fortress } from './Fortress'
import { allFortresses, fortressesOf } from './land'
import { unplacedEntry } from './unlocking'

const [SMALL, MIDDLE] = [alliance_building.row(1), alliance_building.row(2)]
/** An alliance of neighbours with so many members has begun its second fortress. */
const LARGE = 10
/** How often each of them gives to a fortress that is being built. */
const DONATIONS_A_DAY = 2
/** Tiles across the middle of a province, where players settle, that the neighbours leave unclaimed. */
const COMMONS = 14

/** Gives a ready-made alliance a finished fortress near its leader, and a boss that can be summoned. */
export function furnishTerritory(alliance: Alliance): void {
  build(alliance, SMALL, 1)
  allianceDid(alliance, 'fortress')
  if (isNeighbour(alliance.leader) && alliance.members.size >= LARGE) build(alliance, MIDDLE, 0.9)
  Object.assign(bossOf(alliance), { level: FIRST_LEVEL, exp: 24 })
}

/**
 * Goes on with what the ready-made members have built between these seconds. Where no player may place a fortress, they begin
 * the next one as soon as it is unlocked.
 */
export function buildMeanwhile(alliance: Alliance, since: number, until: number): void {
  const site = fortressesOf(alliance).find(({ state }) => state === Status.Building)
  if (!site) return beginNext(alliance)
  const { donation_value, donation_value_score } = site.row
  for (const member of neighboursIn(alliance)) {
    const times = timesBetween(member, DONATIONS_A_DAY, since, until)
    if (times === 0 || site.state !== Status.Building) continue
    site.donations.coinNum += times
    addScore(member, 'contribution', times * donation_value_score)
    site.advance(member, times * donation_value)
  }
}

function beginNext(alliance: Alliance) {
  const { leader, players } = alliance
  const next = alliance_building.rows.find(row => !fortressesOf(alliance).some(one => one.row === row))
  const mayPlace = (one: Player) => next!.jurisdiction.split(';').includes(String(alliance.rankOf(one)))
  if (!next || players.some(one => !isNeighbour(one) && mayPlace(one))) return
  if (unplacedEntry(alliance, next).st !== Status.CanBuild) return
  const { id } = build(alliance, next, 0)
  tellNews(alliance, MemberDynamicType.territory_build, leader, next.id, id)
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
  const fortress = new Fortress(alliance, row, firstAround(city, fits), Math.round(share * row.build_value))
  fortress.place()
  return fortress
}
