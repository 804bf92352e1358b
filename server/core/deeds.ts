import type { DEEDS } from '../quests/counted'
import type { Player } from './Player'

/** What a player can do that quests, activities or the grow road count. */
export type Deed = keyof typeof DEEDS

export interface Done {
  times: number
  /** Which kind of thing he has done it with, such as a unit's type; 0 if there are none. */
  kind: number
}

/** The player has done something. All features that count it hear of it: `did(player, 'trainUnit', { kind: 201 })`. */
export function did(player: Player, deed: Deed, { times = 1, kind = 0 }: Partial<Done> = {}): void {
  for (const feature of player.server.features) feature.deedDone?.(player, deed, { times, kind })
}
