import { monsterId } from '#/content/tables/world/groups'
import monster from '#/content/tables/world/monster'
import monster_group from '#/content/tables/world/monster_group'
import resource from '#/content/tables/world/resource'
import type { Position } from '#/protocol/core'
import type { Player } from '../../core/Player'
import { progressOf } from '../../player/progress'
import { cityOf } from '../cities/City'
import { firstAround, nearest } from '../map/places'
import type { Tile } from '../map/Tiles'
import type { World } from '../World'
import { Mine } from './Mine'
import { LEVEL_OFFSETS, Monster } from './Monster'

/** How far from a city counts as near: a march of about half a minute. */
const REACH = { width: 14, height: 20 }

/** What stands near the player's city and is no march's target. Empty for a player without a city. */
export function unclaimedNear(world: World, player: Player): Tile[] {
  const { place } = cityOf(player)
  if (!place) return []
  world.unfold({ ...place, ...REACH })
  return world.tiles.within({ ...place, ...REACH }).filter(tile => world.marches.to(tile).length === 0)
}

/** The nearest unclaimed tile that fits. When none is near, one appears beside the city. */
export function findOrMake(
  world: World,
  player: Player,
  fits: (tile: Tile) => boolean,
  make: (place: Position) => Tile,
): Tile | undefined {
  const city = cityOf(player)
  if (!city.place) return undefined
  const found = nearest(city, unclaimedNear(world, player).filter(fits))
  if (found) return found
  const made = make(firstAround(city, place => world.wilds.hasRoom(place)))
  world.tiles.put(made)
  return made
}

/** The level of the weakest monsters that the player still meets. */
export const weakestFor = (player: Player): number =>
  Math.max(1, progressOf(player).level + Math.min(...LEVEL_OFFSETS))

/** Undefined when the player can't meet this group at this level. */
export function findMonster(world: World, player: Player, group: number, level: number): Tile | undefined {
  const offset = level - progressOf(player).level
  const occurs = offset >= Math.min(...LEVEL_OFFSETS) && offset <= Math.max(...LEVEL_OFFSETS)
  if (!occurs || !monster_group.find(group)?.search_show || !monster.find(monsterId(group, level)))
    return undefined
  return findOrMake(
    world,
    player,
    tile => tile instanceof Monster && tile.group === group && tile.levelFor(player) === level,
    ({ x, y }) => new Monster(x, y, group, offset),
  )
}

/** `kind` is a resource type. Undefined when there is no such mine. */
export function findMine(world: World, player: Player, kind: number, level: number): Tile | undefined {
  const row = resource.rows.find(one => one.resource_type === kind && one.level === level)
  if (!row) return undefined
  return findOrMake(
    world,
    player,
    tile => tile instanceof Mine && tile.row === row,
    ({ x, y }) => new Mine(x, y, kind, level),
  )
}
