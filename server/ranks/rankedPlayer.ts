import type { RankedPlayer } from '#/protocol/core'
import type { Player } from '../core/Player'
import { profileOf } from '../profile/feature'
import { cityOf } from '../world/cities/City'

/** A player's row in any ranking. */
export const rankedPlayer = (player: Player, score: number): RankedPlayer => ({
  uid: player.uid,
  playerInfo: JSON.stringify(profileOf(player)),
  power: score,
  worldId: cityOf(player).province,
})
