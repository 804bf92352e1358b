import monster_group from '#/content/tables/world/monster_group'
import { RESOURCES } from '#/content/tables/world/resource'
import { terrain } from '#/content/terrain'
import type { Position } from '#/protocol/core'
import { DAY } from '@/core/const/time'
import { Dice } from '../../core/Dice'
import { at, seconds } from '../../core/time'
import { ageOf } from '../age'
import type { Tile } from '../map/Tiles'
import type { Box } from '../map/Viewers'
import type { World } from '../World'
import { Mine } from './Mine'
import { LEVEL_OFFSETS, Monster } from './Monster'

/** The map is stocked in squares of this many coordinates, each when it is first needed. */
const PATCH = 16
const MONSTERS = 5
const MINES = 4
/** At least so many monsters, and as many mines, stand around each city, within this many coordinates: what a phone shows of the map. */
const AT_THE_GATES = { count: 2, width: 2, height: 5, tries: 24 }
/** Seconds until something new appears for what was beaten or used up. */
export const COMES_BACK = 120
/** Random places that are tried for one thing; in woods and mountains none may be free. */
const TRIES = 8

const GROUPS = monster_group.rows.filter(row => row.search_show).map(({ id }) => id)
/** Poor mines are common. */
const MINE_LEVELS = [1, 1, 1, 2, 2, 2, 3, 3, 4, 5]

type Wild = Monster | Mine
type Maker = (place: Position, roll: Dice) => Wild
const monster: Maker = ({ x, y }, roll) => new Monster(x, y, roll.pick(GROUPS)!, roll.pick(LEVEL_OFFSETS)!)
const mine: Maker = ({ x, y }, roll) => new Mine(x, y, roll.pick(RESOURCES)!.kind, roll.pick(MINE_LEVELS)!)

interface Patch {
  corner: Position
  size: Position
  tries: number
  roll: Dice
}

/** The monsters and mines of the map. */
export class Wilds {
  private readonly patches = new Map<number, Patch>()
  private readonly surrounded = new Set<Tile>()
  private readonly patchOf = new WeakMap<Wild, Patch>()

  constructor(private readonly world: World) {}

  cover({ x, y, width, height }: Box): void {
    const patch = (coordinate: number) => Math.floor(Math.max(coordinate, 0) / PATCH)
    for (let row = patch(y - height); row <= patch(y + height); row++)
      for (let column = patch(x - width); column <= patch(x + width); column++) this.stock(column, row)
  }

  /** Adds what a city lacks of monsters and mines, once. Those that are used up come back around its first place. */
  surround(city: Tile): void {
    if (this.surrounded.has(city)) return
    this.surrounded.add(city)
    const { count, width, height, tries } = AT_THE_GATES
    const corner = { x: city.x - width, y: city.y - height }
    const size = { x: 2 * width + 1, y: 2 * height + 1 }
    const patch = { corner, size, tries, roll: this.diceFor(1000 * city.y + city.x) }
    const near = this.world.tiles.within({ x: city.x, y: city.y, width, height })
    for (let i = near.filter(tile => tile instanceof Mine).length; i < count; i++) this.grow(patch, mine)
    for (let i = near.filter(tile => tile instanceof Monster).length; i < count; i++)
      this.grow(patch, monster)
  }

  /** Takes it off the map. Its patch gets another of its sort later. */
  remove(wild: Wild): void {
    this.world.tiles.remove(wild)
    const patch = this.patchOf.get(wild)
    if (patch) at(seconds() + COMES_BACK, () => this.grow(patch, wild instanceof Mine ? mine : monster))
  }

  /** Whether a monster or mine may appear here: on free ground, with free tiles all around but left and right. */
  hasRoom(place: Position): boolean {
    const { tiles } = this.world
    return tiles.isFree(place) && tiles.within({ ...place, width: 1, height: 2 }).length === 0
  }

  /** Every server begins with the same world, and an older one looks different each day. */
  private diceFor(place: number): Dice {
    return new Dice(place + 1e6 * Math.floor(ageOf(this.world.server) / DAY))
  }

  private stock(column: number, row: number) {
    const key = 1000 * row + column
    if (this.patches.has(key)) return
    const corner = { x: column * PATCH, y: row * PATCH }
    const patch = { corner, size: { x: PATCH, y: PATCH }, tries: TRIES, roll: this.diceFor(key) }
    this.patches.set(key, patch)
    for (let i = 0; i < MONSTERS + MINES; i++) this.grow(patch, i < MONSTERS ? monster : mine)
  }

  private grow(patch: Patch, make: Maker) {
    const { corner, size, tries, roll } = patch
    for (let i = 0; i < tries; i++) {
      const [x, y] = [corner.x + roll.below(size.x), corner.y + roll.below(size.y)]
      const place = { x, y: y + ((x + y) & 1) }
      // Right behind a mountain it would seem to stand on the peak.
      if (!this.hasRoom(place) || !terrain.isOpenGround(place.x, place.y + 2)) continue
      const wild = make(place, roll)
      this.patchOf.set(wild, patch)
      return this.world.tiles.put(wild)
    }
  }
}
