import type { GameDefine } from '@/core/const'
import type { GameServer } from '../core/GameServer'
import { sharedSlice } from '../core/Slices'
import { City } from './cities/City'
import { Tiles } from './map/Tiles'
import { type Box, Viewers } from './map/Viewers'
import type { Errand } from './marches/Errand'
import { Marches } from './marches/Marches'
import { Wilds } from './wilds/Wilds'

/** What a feature adds to the world map, under `world` in its `feature.ts`. */
export interface WorldPart {
  /** Puts the feature's tiles on the map. Runs once, when the map is first needed. */
  populate?(world: World): void
  /** What the feature's kinds of marches need and do. */
  errands?: Partial<Record<GameDefine.MarchType, Errand<any>>>
}

declare module '../core/Feature' {
  interface Feature {
    world?: WorldPart
  }
}

/** The shared map of one server. It holds only cities until somebody looks at it. */
export class World {
  readonly viewers: Viewers
  readonly tiles: Tiles
  readonly marches: Marches
  readonly wilds = new Wilds(this)
  private readonly parts: WorldPart[]
  private populated = false

  constructor(readonly server: GameServer) {
    this.parts = server.features.flatMap(feature => feature.world ?? [])
    this.viewers = new Viewers(server)
    this.tiles = new Tiles(this.viewers)
    this.marches = new Marches(this, Object.assign({}, ...this.parts.map(part => part.errands)))
  }

  /** Makes everything that belongs in this part of the map. Call it before reading `tiles` there. */
  unfold(box: Box): void {
    if (!this.populated) {
      this.populated = true
      for (const part of this.parts) part.populate?.(this)
    }
    this.wilds.cover(box)
    for (const tile of this.tiles.within(box)) if (tile instanceof City) this.wilds.surround(tile)
  }
}

export const worldOf = sharedSlice(server => new World(server))
