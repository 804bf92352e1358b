/*
 * Lays crates on the map when the plane passes its stops, and tells the players. Each stop has its
 * own chain of timers: a pass sets the next one, clears old crates of that stop and lays new ones.
 * A crate is kept both in the set here and in the world's tiles, so `drop` and `remove` change the
 * two together and broadcast it.
 */
import deploy from '#/content/tables/world/deploy'
import type { CrateRecord } from '#/protocol/airDrops'
import type { Position } from '#/protocol/core'
import { CRATE_GONE, pointIdOf, WorldMapEntityType } from '@/core/world'
import { Dice } from '../core/Dice'
import type { GameServer } from '../core/GameServer'
import { sharedSlice } from '../core/Slices'
import { at, seconds } from '../core/time'
import { firstAround } from '../world/map/places'
import type { Tile } from '../world/map/Tiles'
import { worldOf } from '../world/World'
import { flightAt, PERIOD, STOPS, type Stop, takeOff } from './flights'

/** Rows of "deploy": small crates are common. */
const KINDS = [1, 1, 1, 2, 2, 3]
const AT_EACH_STOP = 2
const [DROPPED, REMOVED] = [1, 2]

export class Crate implements Tile {
  readonly type = WorldMapEntityType.AirDrop
  readonly area = 4
  readonly x: number
  readonly y: number

  constructor(
    readonly id: number,
    { x, y }: Position,
    readonly row: ReturnType<typeof deploy.row>,
    readonly stop: Stop,
    private readonly time: number,
  ) {
    this.x = x
    this.y = y
  }

  get record(): CrateRecord {
    return { id: this.id, point: pointIdOf(this), state: 0, item: this.row.id }
  }

  describe() {
    return { ad: { item: this.row.id, time: this.time } }
  }
}

/** The plane's flights and the crates on the map. A crate lies until it is taken or the plane comes by again. */
export class Drops {
  readonly crates = new Set<Crate>()
  private lastId = 0
  private isAnnouncing = false

  constructor(private readonly server: GameServer) {}

  /** From now on every take-off is pushed to all players. */
  announceFlights(): void {
    if (this.isAnnouncing) return
    this.isAnnouncing = true
    at(takeOff(seconds()) + PERIOD, () => {
      // The flag must fall first, or the call below would return at once and end the chain.
      this.isAnnouncing = false
      this.server.broadcast('PUSH_AIRDROP_AIRPLANE', flightAt(seconds()))
      this.announceFlights()
    })
  }

  /** Lays out what the plane has last dropped at each stop. `onDrop` hears of one crate of each later drop. */
  begin(onDrop: (crate: Crate) => void): void {
    // The next pass is reckoned from the time this drop was due, not from the clock, so delays
    // don't add up. `onDrop` is called from the timer alone, so the first layout doesn't report
    // its crates.
    const pass = (stop: Stop, time: number): Crate => {
      at(time + PERIOD, () => onDrop(pass(stop, time + PERIOD)))
      return this.drop(stop, time).at(-1)!
    }
    // With a PERIOD of 1000, a stop at 300 and the clock at 2100, takeOff(1800) is 1000, so the
    // last drop fell at 1300. Without taking `after` off first, the result would be 2300, which is
    // still to come.
    for (const stop of STOPS) pass(stop, takeOff(seconds() - stop.after) + stop.after)
  }

  remove(crate: Crate): void {
    this.crates.delete(crate)
    worldOf(this.server).tiles.remove(crate)
    this.server.broadcast('PUSH_AIRDROP_DROP_CHANGE', {
      op: REMOVED,
      info: { ...crate.record, state: CRATE_GONE },
    })
  }

  private drop(stop: Stop, time: number): Crate[] {
    const { tiles, wilds, marches } = worldOf(this.server)
    // A crate that a march is heading for stays, so a stop can hold more than two.
    for (const old of this.crates) if (old.stop === stop && marches.to(old).length === 0) this.remove(old)
    const roll = new Dice(time)
    return Array.from({ length: AT_EACH_STOP }, () => {
      // Each crate is put on the map before the next place is sought, or both could get the same
      // one. The 4 matches the crate's `area`.
      const place = firstAround(stop, one => wilds.hasRoom(one) && tiles.isFree(one, 4))
      const crate = new Crate(++this.lastId, place, deploy.row(roll.pick(KINDS)!), stop, time)
      this.crates.add(crate)
      tiles.put(crate)
      this.server.broadcast('PUSH_AIRDROP_DROP_CHANGE', { op: DROPPED, info: crate.record })
      return crate
    })
  }
}

export const dropsOf = sharedSlice(server => new Drops(server))
