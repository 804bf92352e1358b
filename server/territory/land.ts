import type { Position } from '#/protocol/core'
import type { TerritorySquare } from '#/protocol/world'
import { type Alliance, allianceOf } from '../alliance/Alliance'
import type { GameServer } from '../core/GameServer'
import type { Player } from '../core/Player'
import { sharedSlice } from '../core/Slices'
import type { Fortress } from './Fortress'

/** The fortresses of all alliances, the oldest first. */
export const standingOn = sharedSlice(() => ({ fortresses: new Set<Fortress>(), lastId: 0 }))

export const allFortresses = (server: GameServer): Fortress[] => [...standingOn(server).fortresses]

export const fortressesOf = (alliance: Alliance): Fortress[] =>
  allFortresses(alliance.server).filter(fortress => fortress.alliance === alliance)

/** Whether the diamond of a square holds the tile. */
export const covers = ({ x, y, w }: TerritorySquare, tile: Position): boolean =>
  Math.abs(tile.x - x) + Math.abs(tile.y - y - 1) < w

/** The alliance whose land the tile is. Where squares overlap, the oldest holds it. */
export const landlordOf = (server: GameServer, tile: Position): Alliance | undefined =>
  allFortresses(server).find(({ square }) => covers(square, tile))?.alliance

export function isForeignLand(player: Player, tile: Position): boolean {
  const landlord = landlordOf(player.server, tile)
  return landlord !== undefined && landlord !== allianceOf(player).alliance
}
