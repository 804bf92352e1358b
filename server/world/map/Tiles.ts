import { terrain } from '#/content/terrain'
import type { Position } from '#/protocol/core'
import type { MapPoint } from '#/protocol/worldPoints'
import { GameDefine } from '@/core/const'
import { footprint, pointIdOf } from '@/core/world'
import { clearTimer } from '@/engine'
import type { Player } from '../../core/Player'
import { at, seconds } from '../../core/time'
import { onSuccess } from '../../core/transaction'
import type { Sight } from '../cities/scouting'
import { isInside } from './places'
import type { Box, Viewers } from './Viewers'

/** Something that stands on the map. A feature adds a kind by implementing this, and calls `world.tiles.put`. */
export interface Tile extends Position {
  readonly type: GameDefine.WorldMapEntityType
  /** How many tiles it covers; its own position is the lowest of them. 1 when missing. */
  readonly area?: 1 | 4 | 9
  /** The kind's own part of the point record, such as `{ m: … }`. */
  describe(viewer: Player): Partial<MapPoint>
  /** Tells of a change, where clients know more of it than its point record. */
  announce?(): void
  /** The second at which its record changes by itself, such as the time until which a band of monsters stays. */
  readonly changesAt?: number
  /** The second at which it leaves the map. */
  readonly leavesAt?: number
  /** What a scout finds, where that isn't just the armies that stay on it. */
  sight?(): Sight
}

export const pointOf = (tile: Tile, viewer: Player): MapPoint => ({
  k: viewer.server.id,
  x: tile.x,
  y: tile.y,
  id: pointIdOf(tile),
  pointType: tile.type,
  ...tile.describe(viewer),
})

const keyOf = ({ x, y }: Position) => 4096 * y + x

/** What stands where. Every change is pushed to those who look at the place. */
export class Tiles {
  private readonly byCell = new Map<number, Tile>()
  private readonly cellsOf = new Map<Tile, Position[]>()
  private readonly changes = new WeakMap<Tile, number>()
  /** The tiles that somebody has seen and whose records change by themselves, with the second of the next change. */
  private readonly awaited = new Map<Tile, number>()
  private timer: { second: number; id: number } | undefined

  constructor(private readonly viewers: Viewers) {}

  /** What covers this place. */
  at(place: Position): Tile | undefined {
    return this.byCell.get(keyOf(place))
  }

  has(tile: Tile): boolean {
    return this.cellsOf.has(tile)
  }

  /** The second in which it has last changed. */
  changeOf(tile: Tile): number {
    return this.changes.get(tile) ?? 0
  }

  /** For a change that players hear of in another way than by its record. */
  noteChange(tile: Tile): void {
    this.changes.set(tile, seconds())
  }

  within({ x, y, width, height }: Box): Tile[] {
    const found = new Set<Tile>()
    for (let row = y - height; row <= y + height; row++) {
      for (let column = x - width; column <= x + width; column++) {
        const tile = this.at({ x: column, y: row })
        if (tile) found.add(tile)
      }
    }
    return [...found]
  }

  /** Whether something of this area fits here: on open ground, and over nothing but `itself`. */
  isFree(place: Position, area = 1, itself?: Tile): boolean {
    return footprint(place, area).every(
      cell => isInside(cell) && (this.at(cell) ?? itself) === itself && terrain.isOpenGround(cell.x, cell.y),
    )
  }

  /** Adds a tile, or announces that its record or its area has changed. */
  put(tile: Tile): void {
    this.release(tile)
    const cells = footprint(tile, tile.area ?? 1)
    this.cellsOf.set(tile, cells)
    this.noteChange(tile)
    for (const cell of cells) this.byCell.set(keyOf(cell), tile)
    this.tell(tile)
  }

  remove(tile: Tile): void {
    if (!this.has(tile)) return
    this.release(tile)
    this.tell({ x: tile.x, y: tile.y, type: GameDefine.WorldMapEntityType.Blank, describe: () => ({}) })
  }

  /** Somebody looks at these tiles: whoever still does when one changes by itself hears of it. */
  follow(seen: readonly Tile[]): void {
    const changing = seen.filter(({ changesAt }) => changesAt)
    // A refused request must not take the running timer with it.
    if (changing.length > 0) onSuccess(() => this.awaitChanges(changing))
  }

  private awaitChanges(tiles: Tile[]) {
    for (const tile of tiles) this.awaited.set(tile, tile.changesAt!)
    const second = Math.min(...this.awaited.values())
    if (this.awaited.size === 0 || (this.timer && this.timer.second <= second)) return
    if (this.timer) clearTimer(this.timer.id)
    this.timer = { second, id: at(second, () => this.tellChanged()) }
  }

  private tellChanged() {
    this.timer = undefined
    const due = [...this.awaited].flatMap(([tile, second]) => (second <= seconds() ? tile : []))
    for (const tile of due) this.awaited.delete(tile)
    for (const tile of due) if (this.has(tile)) this.tell(tile)
    this.awaitChanges([])
  }

  private release(tile: Tile) {
    for (const cell of this.cellsOf.get(tile) ?? []) this.byCell.delete(keyOf(cell))
    this.cellsOf.delete(tile)
  }

  private tell(tile: Tile) {
    const viewers = this.viewers.of(tile)
    for (const viewer of viewers) viewer.push('PUSH_TILEINFO', { pointInfos: [pointOf(tile, viewer)] })
    if (viewers.length > 0) this.follow([tile])
  }
}
