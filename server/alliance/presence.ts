import { HOUR } from '@/core/const/time'
import type { Player } from '../core/Player'
import { seconds } from '../core/time'
import { isNeighbour } from '../world/neighbours/neighbours'

/** For how many seconds the player has been offline; 0 while he plays. One neighbour in three is always away. */
export function timeAway(player: Player): number {
  if (player.server.sessionOf(player)) return 0
  if (isNeighbour(player)) return player.uid % 3 === 0 ? HOUR * (1 + (player.uid % 40)) : 0
  return Math.max(1, seconds() - player.lastSeen)
}
