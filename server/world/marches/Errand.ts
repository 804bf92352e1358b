import type { ServerMarch } from '#/protocol/marches'
import type { Player } from '../../core/Player'
import type { Tile } from '../map/Tiles'
import type { World } from '../World'
import type { March } from './March'

/** What a march takes and means, as known when it sets out. */
export interface Terms {
  energy?: number
  /** The player who is attacked, and warned. */
  victim?: Player
  /** The sender's peace shield falls as the march sets out. */
  endsShield?: boolean
  /** The target's table row, as the march record names it. */
  itemId?: number
  /** The level of the monster that its hunter has seen. It grows with him, also while his army walks. */
  level?: number
  /** It goes to a place that its owner's side holds, and fights for none that it has lost by then. */
  isPeaceful?: boolean
}

/** What one kind of march needs and does. A feature lists its kinds under `world.errands` in its `feature.ts`. */
export interface Errand<Target extends Tile = Tile> {
  /**
   * A rally may do this errand too, or only a rally may. `check` then runs for the leader, and `arrive` once, for his
   * march, whose `party` lists those of all members: `clash` lets them fight together, and each may `stay`.
   */
  readonly rally?: 'too' | 'only'
  /** Whether this kind of march can go to such a tile at all. */
  accepts(tile: Tile): tile is Target
  /** Throws a `Refusal` when the player may not go. Changes nothing. */
  check(player: Player, target: Target, world: World): Terms
  /** Runs only when the target is still there. Unless it calls `march.stay`, the march then goes home. */
  arrive(march: March<Target>): void
  /** A march that has stayed turns home, whatever the reason. */
  leave?(march: March<Target>): void
  /** The march is home again, whether or not it has reached its target. */
  comeHome?(march: March<Target>): void
  /** Its state or its times have changed, and its owner has been told. */
  changed?(march: March<Target>): void
  /** For a target that isn't a tile of the map: whether the arriving march still finds it. */
  finds?(march: March<Target>): boolean
  /** The seconds of the way home from the target, in place of the usual ones. */
  wayHome?(march: March<Target>, usual: number): number
  /** The record that clients get, for a march that they draw in a way of its own. */
  present?(march: March<Target>, record: ServerMarch): ServerMarch
  /** Whether this player may speed it up although it isn't his. */
  letsHurry?(player: Player): boolean
  /** Why the owner can't recall it or speed it up now, as a text id. */
  forbids?(march: March<Target>, what: 'recall' | 'speedUp'): string | undefined
}
