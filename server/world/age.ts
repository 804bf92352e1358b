import type { GameServer } from '../core/GameServer'
import type { Player } from '../core/Player'
import { sharedSlice } from '../core/Slices'
import { seconds } from '../core/time'

/** When the world began, up to when the neighbours have lived, and who they are, once somebody has met them. */
export const lifeOf = sharedSlice(() => ({ began: seconds(), lived: seconds(), people: [] as Player[] }))

/** How old the world is, in seconds. */
export const ageOf = (server: GameServer): number => Math.max(0, seconds() - lifeOf(server).began)

/** Makes the world at least as old as somebody who has played since that second. */
export function beganBy(server: GameServer, second: number): void {
  const life = lifeOf(server)
  if (second >= life.began) return
  life.began = second
  life.lived = second
}
