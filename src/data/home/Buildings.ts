import type { Id } from '#/protocol/core'
import type { BuildingRecord } from '#/protocol/home'
import { EventId, GameDefine } from '@/core/const'
import { TABLE } from '@/core/table'
import { EVENT } from '@/framework/events'
import { eachEntry, type LoginSteps, reportBad, type UserData, unlisted } from '../store'
import { BuildingData } from './BuildingData'

declare module '@/framework/events' {
  interface EventValues {
    Building_Update: [id: Id]
    Buildings_Update: [list: BuildingRecord[]]
    Building_Drop: [id: Id]
  }
}

const { BuildingType, MapPointType } = GameDefine

/** The buildings on the home map, in the order in which they came. */
export class Buildings {
  readonly Buildings: BuildingData[] = []
  private readonly buildingById = new Map<string, BuildingData>()
  /** The highest building level of each group. */
  private readonly _BuildingMaxLevel = new Map<number, number>()

  UpdateBuildings(this: UserData, list: BuildingRecord[]): void {
    eachEntry(list, 'updateBuilding::data', data => this.keepBuilding(data))
    this.UpdateHaverstDatas()
    EVENT.emit(EventId.Buildings_Update, list)
  }

  /** Adds or updates the building. It releases its old cells and takes the new ones. */
  UpdateBuilding(this: UserData, data: BuildingRecord): void {
    const building = this.keepBuilding(data)
    // The other buildings' harvest depends on the collector's working time.
    if (building && building === this.Harvester) this.UpdateHaverstDatas()
    else if (building) this.UpdateHaverstData(building)
  }

  private keepBuilding(this: UserData, data: BuildingRecord): BuildingData | undefined {
    const row = TABLE.getTableDataById('building', data.buildingId)
    if (!row) {
      reportBad(`building ${data.id}`, `no row ${data.buildingId} in the table building`)
      return undefined
    }
    let building = this.getBuildingByBuildingUuid(data.id)
    if (!building) {
      building = new BuildingData(this, row)
      this.Buildings.push(building)
      this.buildingById.set(String(data.id), building)
    }
    building.UpdateData(data, row)
    this.takeHomeCells(building, building.Pos, row, row.type)
    if (row.type === BuildingType.Collector) this.Harvester = building
    if (row.level > this.getBuildingMaxLevel(row.group)) this._BuildingMaxLevel.set(row.group, row.level)
    return building
  }

  /** Changes only the building's position. */
  moveBuilding(this: UserData, building: BuildingData, pos: number): void {
    building.Pos = pos
    this.takeHomeCells(building, pos, building.Data, building.Data.type)
  }

  DeleteBuilding(this: UserData, { id }: { id: Id }): void {
    const building = this.getBuildingByBuildingUuid(id)
    if (!building) return
    this.freeHomeCells(building)
    this.Buildings.splice(this.Buildings.indexOf(building), 1)
    this.buildingById.delete(building.Id)
    this.UpdateHaverstCache(building.Id, 0)
    if (building === this.Harvester) {
      this.Harvester = null
      this.UpdateHaverstDatas()
    }
    const group = building.Group()
    if (building.Data.level < this.getBuildingMaxLevel(group)) return
    const highest = this.getBuildingMaxLevelByGroup(group)
    if (highest > 0) this._BuildingMaxLevel.set(group, highest)
    else this._BuildingMaxLevel.delete(group)
  }

  /** Deletes the building and notifies the current map. */
  dropBuilding(this: UserData, id: Id): void {
    this.DeleteBuilding({ id })
    EVENT.emit(EventId.Building_Drop, id)
  }

  /** Finds a building by its server id. */
  getBuildingByBuildingUuid(uuid: Id): BuildingData | undefined {
    return this.buildingById.get(String(uuid))
  }

  /** Finds a building by its row in the table "building", as does the next method. */
  getBuildingByBuildingId(buildingId: Id): BuildingData | undefined {
    return this.Buildings.find(building => building.BuildingId === Number(buildingId))
  }

  getBuildingArrayByBuildingId(buildingId: Id): BuildingData[] {
    return this.Buildings.filter(building => building.BuildingId === Number(buildingId))
  }

  getBuildingArrayByBuildingGroup(group: Id): BuildingData[] {
    return this.Buildings.filter(building => building.Group() === Number(group))
  }

  getBuildingByPosId(pos: number): BuildingData | undefined {
    return this.Buildings.find(building => building.Pos === pos)
  }

  /** The floor tile there. */
  getBoardByPosId(pos: number): BuildingData | undefined {
    return this.Buildings.find(building => building.Pos === pos && building.Data.type === MapPointType.Board)
  }

  /** The highest level among all buildings. */
  getBuildingMaxLv(): number {
    return highest(this.Buildings)
  }

  getBuildingMaxLevel(group: number): number {
    return this._BuildingMaxLevel.get(group) ?? 0
  }

  getBuildingMaxLevelByGroup(group: Id): number {
    return highest(this.getBuildingArrayByBuildingGroup(group))
  }

  /** Whether the player has a building of the group; a ruin doesn't count. */
  checkBuildingGroupExists(group: number): boolean {
    return this.Buildings.some(building => building.Group() === group && building.Broken !== 1)
  }

  static readonly login: LoginSteps = {
    buildings: (user, list) => {
      if (!list) return
      for (const { Id } of unlisted(user.Buildings, list)) user.dropBuilding(Id)
      user.UpdateBuildings(list)
    },
  }
}

const highest = (buildings: BuildingData[]) =>
  buildings.reduce((max, { Data }) => Math.max(max, Data.level), 0)
