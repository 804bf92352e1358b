import type { AllianceInfo } from '#/protocol/alliance'
import type { Position } from '#/protocol/core'
import type { Player } from '../core/Player'
import type { Alliance } from './Alliance'

/** How a feature takes part in alliances, under `alliance` in its `feature.ts`. */
export interface AlliancePart {
  /** The feature's keys of the alliance info that a member gets. */
  info?(alliance: Alliance, member: Player): Partial<AllianceInfo>
  /** Gives a ready-made alliance its past. Runs once, when its ready-made members have joined. */
  furnish?(alliance: Alliance): void
  /** Makes up for what the ready-made members have done between these seconds, a day at most, while nobody looked. */
  lived?(alliance: Alliance, since: number, until: number): void
  /** The player is a member by now. Also runs for the founder. */
  joined?(alliance: Alliance, player: Player): void
  /** The player is no member any more: he left, was expelled, or the alliance was dissolved. */
  left?(alliance: Alliance, player: Player): void
  /** Runs first when an alliance is dissolved, while it has its members; `left` follows for each of them. */
  dissolved?(alliance: Alliance): void
  /** The alliance's name, tag, badge, colour or conditions have changed. */
  changed?(alliance: Alliance): void
  /** Where the alliance's building with this id stands, for an invitation to move beside it. */
  placeOfBuilding?(alliance: Alliance, buildId: number): Position | undefined
}

declare module '../core/Feature' {
  interface Feature {
    alliance?: AlliancePart
  }
}

export const partsOf = ({ server }: Alliance): AlliancePart[] =>
  server.features.flatMap(feature => feature.alliance ?? [])
