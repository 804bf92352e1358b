import { type Alliance, allianceOf } from '../alliance/Alliance'
import type { AlliancePart } from '../alliance/parts'
import type { GameServer } from '../core/GameServer'
import type { Player } from '../core/Player'
import { garrisonRecord } from './garrisons'
import type { Stronghold } from './Stronghold'

/** Keeps these strongholds in step with the alliances that occupy them. */
export function occupiersOf(strongholds: (server: GameServer) => Stronghold[]) {
  const each = (alliance: Alliance, work: (stronghold: Stronghold) => void) => {
    for (const one of strongholds(alliance.server)) if (one.isOccupiedBy(alliance)) work(one)
  }

  /** A client keeps the garrisons that it has seen, and misses their pushes while offline or outside the alliance. */
  function tellGarrisons(player: Player): void {
    const { alliance } = allianceOf(player)
    if (alliance)
      each(alliance, one => player.push('WORLD_POINT_MARCH_PUSH', garrisonRecord(one, one.garrison)))
  }

  const hooks = {
    joined: (_, player) => tellGarrisons(player),
    left: (alliance, player) => each(alliance, one => one.forget(player)),
    changed: alliance => each(alliance, one => one.announce()),
    dissolved: alliance => each(alliance, one => one.handTo(undefined, 'march_alliance_over')),
  } satisfies AlliancePart
  return { hooks, tellGarrisons }
}
