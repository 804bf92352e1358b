import type { Id } from '#/protocol/core'
import type { BuildingRecord } from '#/protocol/home'
import { EventId, GameDefine } from '@/core/const'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import type { ArmyData, BuildingData, PointData } from '@/data/home'
import { FWSAssertCaches } from '@/display/assets'
import { FRAME_TASKS, FrameTask } from '@/display/frames'
import { VirtualNode } from '@/display/map'
import { type ComponentClass, fadeIn, instantiate, type Node, runAction } from '@/engine'
import { EVENT, type Hears, hearing } from '@/framework/events'
import { BuildingItem } from '../buildings/BuildingItem'
import type { BaseItem } from '../items/BaseItem'
import { moveHome } from '../items/moveHome'
import { itemPoint } from '../items/places'
import { leadWorkerTo } from '../moving/awaitMove'
import { ObstacleItem } from '../obstacles/ObstacleItem'
import { ArmyItem } from '../units/ArmyItem'
import type { HomeMap } from './HomeMap'

const { Obstacle } = GameDefine.MapPointType
const FADE = 1

/** Keeps the items in step with the player's records: each building, obstacle and unit outside a warehouse has one item. */
export class MapRecords {
  static readonly hears: Hears = hearing<HomeMap>({
    [EventId.Building_Update]: 'BuildingUpdate',
    [EventId.Buildings_Update]: 'BuildingsUpdate',
    [EventId.Building_Drop]: 'buildingDrop',
    [EventId.Army_Update]: 'ArmyUpdate',
    [EventId.Armys_Update]: 'ArmysUpdate',
    [EventId.MapPoint_Update]: 'followObstacles',
    [EventId.Army_Drop]: 'ArmyDropFromHomeMap',
    StoreRenewed: 'placeAnew',
  })

  /** True once the initial units have all been created. */
  HomeOpenComplete = false
  /** False while the island is built; they come last. */
  hasObstacles = false

  // ── at the start ──

  InitBuildings(this: HomeMap): void {
    for (const record of DATA.UserData.Buildings) this.AddOneBuildingToMap(record)
    FRAME_TASKS.addTask(new FrameTask(() => this.isLive() && this.loadBuildingOver(), 'BuildingItem'))
  }

  InitArmys(this: HomeMap): void {
    for (const record of DATA.UserData.Armys) this.AddOneArmyToMap(record)
    this.checkHomeOpen()
  }

  InitObstacles(this: HomeMap): void {
    this.hasObstacles = true
    this.followObstacles()
  }

  /** Takes away the obstacles that the store no longer has or a war displaces, and adds those that are new. */
  followObstacles(this: HomeMap, fades = false): void {
    if (!this.hasObstacles) return
    const fought = this.NeedBattleArea()
    const records = [...DATA.UserData.MapData.values()].filter(
      one => one.IM && one.getPTData(Obstacle) && !fought.has(one.PosId),
    )
    const missing = new Map(records.sort((a, b) => a.PosId - b.PosId).map(one => [one.PosId, one]))
    for (const item of this.ObstacleItems) {
      if (Number(missing.get(item.Pos)?.getPTData(Obstacle)?.Id) === item.ItemId) missing.delete(item.Pos)
      else item.RemoveItem()
    }
    for (const record of missing.values())
      if (fades) this.AddObstacleToMap_FadeIn(record)
      else this.AddObstacleToMap(record)
  }

  // ── one item ──

  /** `isNew` marks a building that was just built, which plays its placement effect. */
  AddOneBuildingToMap(this: HomeMap, record: BuildingData, isNew = false): void {
    if (this.getBuildingItemById(record.Id)) return
    const item = this.makeItem(BuildingItem, this.BuildingNode)
    if (!item) return
    item.ID = record.Id
    // Register the item first, so that events raised while it is set up can find it.
    this.enter(item)
    item.IsPlayClickAni = isNew
    item.UpdateUserItem(record, this)
    this.placeItem(item, record.Pos)
    if (item.IsGround) item.BoardUpdate(record.Pos)
    if (isNew) item.PlayBuildingAnime()
  }

  AddOneArmyToMap(this: HomeMap, record: ArmyData, isNew = false): void {
    if (record.isStored || this.getArmyItemByID(record.Id)) return
    const item = this.makeItem(ArmyItem, this.BuildingNode)
    if (!item) return
    item.ID = String(record.Id)
    this.enter(item)
    item.IsPlayClickAni = isNew
    item.UpdateUserItem(record, this)
    this.placeItem(item, record.Pos)
    this.checkHomeOpen()
  }

  AddObstacleToMap(this: HomeMap, record: PointData): ObstacleItem | null {
    const item = this.makeItem(ObstacleItem, this.vnBuildingObstacleNode)
    if (!item) return null
    item.UpdateUserItem(record)
    item.node.position = GameTools.getNodePos({ x: record.X, y: record.Y })
    item.UpdatePos(record.X, record.Y)
    if (!this.VisitHome) this.enter(item)
    return item
  }

  AddObstacleToMap_FadeIn(this: HomeMap, record: PointData): ObstacleItem | null {
    const item = this.AddObstacleToMap(record)
    if (!item) return null
    item.node.opacity = 0
    runAction(item.node, fadeIn(FADE))
    return item
  }

  /** Instantiates an item from its prefab, which the loading screen has cached. */
  makeItem<Item extends BaseItem>(this: HomeMap, type: ComponentClass<Item>, parent: Node): Item | null {
    const prefab = FWSAssertCaches.getPrefab(`ko_prefab/item/${type.name}`)
    if (!prefab) return null
    const node = instantiate(prefab)
    parent.addChild(node)
    return node.getComponent(type)
  }

  placeItem(item: BaseItem, pos: number): void {
    const { x, y } = GameTools.getMapPosByPosId(pos)
    item.UpdatePos(x, y)
    item.node.position = itemPoint(pos)
  }

  private checkHomeOpen(this: HomeMap) {
    if (this.HomeOpenComplete) return
    if (this.ArmyItems.length !== DATA.UserData.Armys.filter(({ isStored }) => !isStored).length) return
    this.HomeOpenComplete = true
    this.fixGroundsOnce()
  }

  // ── changes ──

  /**
   * Puts everything where a newly built island has it. Call it when the map has missed changes of place: pushes are lost
   * with the line, and while a battle covers the map, the shared layers don't follow.
   */
  placeAnew(this: HomeMap): void {
    for (const item of [...this.BuildingItems, ...this.ArmyItems]) moveHome(item, item.RealPos, false)
    for (const parts of this.containerNode.getComponentsInChildren(VirtualNode)) parts.RefreshVirtuaNode()
    this.loadWelomeRewardBuilding()
  }

  BuildingUpdate(this: HomeMap, id: Id): void {
    const record = DATA.UserData.getBuildingByBuildingUuid(id)
    if (!record) return
    const item = this.getBuildingItemById(id)
    const cells = new Set([item?.RealPos ?? record.Pos, record.Pos])
    if (item) {
      item.UpdateUserItem(record, this)
      item.resetPos()
    } else this.AddOneBuildingToMap(record, true)
    if (cells.size > 1) leadWorkerTo(record)
    // Floor tiles and the like: those beside the old and the new cell draw their borders anew.
    if (record.Data.build_count === 0) for (const cell of cells) EVENT.emit(EventId.Board_Update, cell)
  }

  BuildingsUpdate(this: HomeMap, list: readonly BuildingRecord[]): void {
    for (const { id } of list) this.BuildingUpdate(id)
  }

  ArmyUpdate(this: HomeMap, id: Id): void {
    const record = DATA.UserData.getArmyByArmyUuid(id)
    if (!record) return
    if (record.isStored) return this.RemoveArmyFromHomeMap(id)
    const item = this.getArmyItemByID(id)
    if (!item) return this.AddOneArmyToMap(record, true)
    item.UpdateUserItem(record, this)
    item.resetPos(true)
  }

  ArmysUpdate(this: HomeMap): void {
    for (const record of DATA.UserData.Armys) {
      const item = this.getArmyItemByID(record.Id)
      if (record.isStored) this.RemoveArmyFromHomeMap(record.Id)
      else if (item) item.UpdateUserItem(record, this)
      else this.AddOneArmyToMap(record, true)
    }
  }

  buildingDrop(this: HomeMap, id: Id): void {
    this.removeBuildingFromMap(id)
  }

  removeBuildingFromMap(this: HomeMap, id: Id): void {
    const item = this.getBuildingItemById(id)
    if (!item) return
    this.leave(item)
    if (item.IsGround) EVENT.emit(EventId.Board_Update, item.Pos)
    if (this.HoldingItem?.ID === item.ID) this.ClearCurrentItem()
    item.node.destroy()
  }

  ArmyDropFromHomeMap(this: HomeMap, { id }: { id: Id }): void {
    this.RemoveArmyFromHomeMap(id)
  }

  RemoveArmyFromHomeMap(this: HomeMap, id: Id): void {
    const item = this.getArmyItemByID(id)
    if (!item) return
    this.leave(item)
    if (this.TouchingItem === item) this.TouchingItem = null
    if (this.HoldingItem === item) this.HoldingItem = null
    item.node.destroy()
  }
}
