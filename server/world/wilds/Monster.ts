import monster_refresh from '#/content/tables/world/monster_refresh'
import { GameDefine } from '@/core/const'
import { pointIdOf } from '@/core/world'
import type { Player } from '../../core/Player'
import { seconds } from '../../core/time'
import { progressOf } from '../../player/progress'
import type { Tile } from '../map/Tiles'

/** The levels at which monsters stand around a city, relative to its owner's level. */
export const LEVEL_OFFSETS = monster_refresh.rows.map(row => row.level_relative)

/** Seconds that a band stays. The next band of its kind then takes over the camp. */
const STAY = 2 * 3600

/** An ordinary monster. Each player meets it at a level relative to his own. */
export class Monster implements Tile {
  readonly type = GameDefine.WorldMapEntityType.Monster
  private readonly since: number

  constructor(
    readonly x: number,
    readonly y: number,
    readonly group: number,
    private readonly levelOffset: number,
  ) {
    // Bands that appear together leave at different times.
    this.since = seconds() - ((37 * pointIdOf(this)) % (STAY / 2))
  }

  levelFor(player: Player): number {
    return Math.max(progressOf(player).level + this.levelOffset, 1)
  }

  get changesAt(): number {
    const now = seconds()
    return now + STAY - ((now - this.since) % STAY)
  }

  describe(viewer: Player) {
    return {
      m: {
        itemId: this.group,
        level: this.levelFor(viewer) - progressOf(viewer).level,
        mid: pointIdOf(this),
        expireTime: this.changesAt,
      },
    }
  }
}
