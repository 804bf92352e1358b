import army from '#/content/tables/army/army'
import area from '#/content/tables/island/area'
import building from '#/content/tables/island/building'
import init_obstacle from '#/content/tables/island/init_obstacle'
import type { Placed } from '#/content/tables/island/start'
import type { ArmyRecord, BuildingRecord } from '#/protocol/home'
import { GameDefine } from '@/core/const'
import { GameTools } from '@/core/tools'
import { ArmyState } from '@/data/home'
import { HomeCells } from '@/data/home/HomeCells'
import { isFloor, isOn, type Outline, shapeOf, standsOnFloor } from './ground'

export type Standing = BuildingRecord | ArmyRecord

export interface Place {
  x: number
  y: number
}

export interface War {
  /** The ordinal of this unlock; each one is a harder fight than the last. */
  unlock: number
  /** Stages won. */
  won: number
}

/** What stands where on a player's home map. Buildings, units and obstacles are kept as clients are told of them. */
export class Island {
  /** The open areas, in the order of their unlocking. */
  readonly areas: number[] = []
  /** How many areas the player has paid for. */
  unlocks = 0
  /** Areas that are paid for and still being fought for. */
  readonly wars = new Map<number, War>()
  collectorLevel = 1
  readonly buildings = new Map<number, BuildingRecord>()
  readonly units = new Map<number, ArmyRecord>()
  /** Keyed by position id. */
  readonly obstacles = new Map<number, Placed>()
  private readonly open = new Set<number>()
  /** Taken cells: those with floor tiles, and all others. */
  private readonly floor = new HomeCells<object>()
  private readonly ground = new HomeCells<object>()
  private lastId: number

  /** Ids start from a per-player base, so they are unique across players. */
  constructor(uid: number) {
    this.lastId = 100_000 * uid
  }

  /** Units that are not in training any more. */
  get troops(): ArmyRecord[] {
    return [...this.units.values()].filter(({ state }) => state !== ArmyState.Producing)
  }

  /** What buildings and units count in the player's power. */
  get power(): number {
    const standing = [...this.buildings.values()].map(({ buildingId }) => building.row(buildingId).power)
    const serving = this.troops.map(({ armyId }) => army.row(armyId).power)
    return [...standing, ...serving].reduce((sum, power) => sum + power, 0)
  }

  unlock(areaId: number): void {
    const { pos_x, pos_y, len_x, len_y } = area.row(areaId)
    this.areas.push(areaId)
    for (const cell of GameTools.getMapPosList(pos_x, pos_y, len_x, len_y)) this.open.add(cell)
  }

  isOpen(place: Place): boolean {
    return this.open.has(cellOf(place))
  }

  build({ id, x, y }: Placed, more: Partial<BuildingRecord> = {}): BuildingRecord {
    const state = building.row(id).tap_count
    const one = { id: ++this.lastId, buildingId: id, x, y, state, proTime: 0, broken: 0, ...more }
    this.buildings.set(this.lastId, one)
    this.take(one)
    return one
  }

  station({ id, x, y }: Placed, state = ArmyState.Normal, warehouse?: BuildingRecord): ArmyRecord {
    const one = { id: ++this.lastId, armyId: id, x, y, state, march: 0, warehouseId: '0' }
    this.units.set(this.lastId, one)
    if (warehouse) this.stow(one, warehouse)
    else this.take(one)
    return one
  }

  /** A stored unit takes no cell. */
  stow(unit: ArmyRecord, warehouse: BuildingRecord): void {
    this.free(unit)
    unit.warehouseId = String(warehouse.id)
  }

  /** Takes a unit out of its warehouse. False when there is no room at that place. */
  fetch(unit: ArmyRecord, place: Place): boolean {
    if (!this.fits({ armyId: unit.armyId, ...place })) return false
    this.take(Object.assign(unit, place, { warehouseId: '0' }))
    return true
  }

  grow(thing: Placed): void {
    const { width, height } = init_obstacle.row(thing.id)
    this.obstacles.set(cellOf(thing), thing)
    this.ground.take(thing, cellOf(thing), width, height, GameDefine.MapPointType.Obstacle)
  }

  clear(obstacle: Placed): void {
    this.obstacles.delete(cellOf(obstacle))
    this.ground.free(obstacle)
  }

  remove(thing: Standing): void {
    this.free(thing)
    if ('buildingId' in thing) this.buildings.delete(Number(thing.id))
    else this.units.delete(Number(thing.id))
  }

  /** Whether the thing fits at its position. */
  fits(thing: Outline): boolean {
    const { width, height, point_type, type } = shapeOf(thing)
    return GameTools.getMapPosList(thing.x, thing.y, width, height).every(cell => {
      const above = this.ground.points.get(cell)
      const isBare = !this.floor.points.has(cell)
      const isFree = isFloor(type)
        ? isBare && (!above || standsOnFloor(above.itemType))
        : !above && (isBare || standsOnFloor(type))
      return isFree && this.open.has(cell) && isOn(cell, point_type)
    })
  }

  /** Moves things atomically: all of them move, or none. They may take each other's cells. */
  move(...moves: [thing: Standing, to: Place][]): boolean {
    if (moves.some(([thing]) => 'armyId' in thing && thing.warehouseId !== '0')) return false
    const before = moves.map(([{ x, y }]) => ({ x, y }))
    for (const [thing] of moves) this.free(thing)
    const fit = moves.every(([thing, { x, y }]) => {
      Object.assign(thing, { x, y })
      if (!this.fits(thing)) return false
      this.take(thing)
      return true
    })
    if (fit) return true
    for (const [i, [thing]] of moves.entries()) {
      Object.assign(thing, before[i])
      this.take(thing)
    }
    return false
  }

  private take(thing: Standing) {
    const { width, height, type } = shapeOf(thing)
    const cells = isFloor(type) ? this.floor : this.ground
    cells.take(thing, cellOf(thing), width, height, type)
  }

  private free(thing: Standing) {
    this.floor.free(thing)
    this.ground.free(thing)
  }
}

export const cellOf = ({ x, y }: Place) => GameTools.getPosIdByMapPos(x, y)
