import type { Position } from '#/protocol/core'
import { GameDefine } from '@/core/const'
import type { Player } from '../../core/Player'
import { firstAround } from '../map/places'
import type { World } from '../World'
import { City, cityOf } from './City'

const { WorldMapEntityType } = GameDefine

export const OPEN_LEVEL = 5
/** The tip for the owners of armies that were on their way to a city, or in it, when it moved. */
export const CITY_MOVED = 'march_city_moved'
/** Where the rich player and most neighbours live. */
export const FIRST_PROVINCE = 1

/**
 * A ring around the throne area. Each lies near a corner of districts, far from the sites in their middles. The terrain
 * repeats the throne's bare square every 128 columns, so the two centres level with it keep away from those.
 */
const CENTRES: Position[] = [
  { x: 57, y: 529 },
  { x: 128, y: 384 },
  { x: 256, y: 384 },
  { x: 384, y: 384 },
  { x: 441, y: 529 },
  { x: 384, y: 640 },
  { x: 256, y: 640 },
  { x: 128, y: 640 },
]
export const centreOf = (provinceId: number): Position => CENTRES[provinceId - 1]!

/** No other city stands this near a new one, so that their name labels don't overlap. */
export const ROOM = { width: 3, height: 4 }
/** The tiles that a phone shows around a city. No boss stands there when a newcomer arrives: he couldn't beat it. */
const IN_SIGHT = { width: 4, height: 9 }
/** A new city has room for a castle skin. */
const CASTLE = 4

/** Founds or rebuilds the player's city on the first good place near the given one. */
export function settle(
  world: World,
  player: Player,
  provinceId: number,
  near = centreOf(provinceId),
): Position {
  const { tiles } = world
  const place = firstAround(
    near,
    at =>
      tiles.isFree(at, CASTLE) &&
      world.wilds.hasRoom(at) &&
      !tiles.within({ ...at, ...ROOM }).some(tile => tile instanceof City) &&
      !tiles.within({ ...at, ...IN_SIGHT }).some(({ type }) => type === WorldMapEntityType.RALLY_BOSS),
  )
  cityOf(player).province = provinceId
  moveCity(world, player, place)
  return place
}

/** The caller has checked that the place is free. */
export function moveCity(world: World, player: Player, { x, y }: Position): void {
  const city = cityOf(player)
  world.tiles.remove(city)
  world.tiles.put(Object.assign(city, { x, y }))
}

/** Tells those who look on that the record of the player's city has changed, and those of the tiles where his armies stay. */
export function showCity(world: World, player: Player): void {
  if (cityOf(player).place) world.tiles.put(cityOf(player))
  for (const { isStaying, target } of world.marches.of(player)) {
    if (!isStaying || !world.tiles.has(target)) continue
    if (target.announce) target.announce()
    else world.tiles.put(target)
  }
}
