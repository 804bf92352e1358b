import army from '#/content/tables/army/army'
import building from '#/content/tables/island/building'
import init_obstacle from '#/content/tables/island/init_obstacle'
import { type Placed, START } from '#/content/tables/island/start'
import { GameDefine } from '@/core/const'
import { GameTools } from '@/core/tools'
import type { ArmyRecord, BuildingRecord } from '@/data/home'
import { HomeCells } from '@/data/home/HomeCells'

const { Army, Board, Obstacle } = GameDefine.MapPointType

export interface War {
  /** Which of the player's unlocks it is: each is a harder fight than the last. */
  unlock: number
  /** Stages won. */
  won: number
}

/** What stands where on a player's home map. Buildings, units and obstacles are kept as clients are told of them. */
export class Island {
  /** In the order of their unlocking. */
  readonly areas: number[] = []
  /** Areas that the player has paid for and now fights for. */
  readonly wars = new Map<number, War>()
  readonly buildings = new Map<number, BuildingRecord>()
  readonly units = new Map<number, ArmyRecord>()
  readonly obstacles = new Map<number, Placed>()
  /** Taken cells: those with floor tiles, on which other things may stand, and all others. */
  readonly floor = new HomeCells<object>()
  readonly ground = new HomeCells<object>()
  private lastId = 0

  /** Areas that the player has unlocked himself. */
  get unlocks(): number {
    return this.areas.length - START.areas.length
  }

  /** What buildings and units count in the player's power. */
  get power(): number {
    const standing = [...this.buildings.values()].map(({ buildingId }) => building.row(buildingId).power)
    const serving = [...this.units.values()].map(({ armyId }) => army.row(armyId).power)
    return [...standing, ...serving].reduce((sum, power) => sum + power, 0)
  }

  build({ id, x, y }: Placed, more: Partial<BuildingRecord> = {}): BuildingRecord {
    const row = building.row(id)
    const one = {
      id: ++this.lastId,
      buildingId: id,
      x,
      y,
      state: row.tap_count,
      proTime: 0,
      broken: 0,
      ...more,
    }
    this.buildings.set(this.lastId, one)
    const cells = row.type === Board ? this.floor : this.ground
    cells.take(one, cellOf(one), row.width, row.height, row.type)
    return one
  }

  station({ id, x, y }: Placed): ArmyRecord {
    const { width, height } = army.row(id)
    const one = { id: ++this.lastId, armyId: id, x, y, state: 0, march: 0, warehouseId: '0' }
    this.units.set(this.lastId, one)
    this.ground.take(one, cellOf(one), width, height, Army)
    return one
  }

  grow(thing: Placed): void {
    const { width, height } = init_obstacle.row(thing.id)
    this.obstacles.set(cellOf(thing), thing)
    this.ground.take(thing, cellOf(thing), width, height, Obstacle)
  }
}

const cellOf = ({ x, y }: { x: number; y: number }) => GameTools.getPosIdByMapPos(x, y)
