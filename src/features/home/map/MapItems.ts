import type { Id } from '#/protocol/core'
import { GameDefine } from '@/core/const'
import { type RowOf, TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import type { PointData } from '@/data/home'
import type { Point } from '@/engine'
import type { BuildingItem } from '../buildings/BuildingItem'
import type { BaseItem } from '../items/BaseItem'
import { ItemGrid } from '../items/ItemGrid'
import { hasReached } from '../items/tutorialStep'
import type { ObstacleItem } from '../obstacles/ObstacleItem'
import type { ArmyItem } from '../units/ArmyItem'
import type { HomeMap } from './HomeMap'

const { GuideState, ResourceType } = GameDefine

/** Holds and looks up the items of the player's own island. A visited island's items are not listed. */
export class MapItems {
  // In creation order. Others read these lists; only `enter` and `leave` change them.
  BuildingItems: BuildingItem[] = []
  ArmyItems: ArmyItem[] = []
  ObstacleItems: ObstacleItem[] = []
  readonly itemGrid = new ItemGrid()
  private readonly buildingById = new Map<string, BuildingItem>()
  private readonly armyById = new Map<string, ArmyItem>()
  private lastOrder = 0

  enter(this: HomeMap, item: BaseItem): void {
    item.order = ++this.lastOrder
    item.grid = this.itemGrid
    this.itemGrid.update(item)
    if (isBuilding(item)) {
      this.BuildingItems.push(item)
      this.buildingById.set(item.ID, item)
    } else if (isArmy(item)) {
      this.ArmyItems.push(item)
      this.armyById.set(item.ID, item)
    } else this.ObstacleItems.push(item as ObstacleItem)
  }

  leave(this: HomeMap, item: BaseItem): void {
    item.grid = null
    this.itemGrid.remove(item)
    if (isBuilding(item)) {
      this.BuildingItems = without(this.BuildingItems, item)
      this.buildingById.delete(item.ID)
    } else if (isArmy(item)) {
      this.ArmyItems = without(this.ArmyItems, item)
      this.armyById.delete(item.ID)
    } else this.ObstacleItems = without(this.ObstacleItems, item as ObstacleItem)
  }

  getAllBuildItems(): BuildingItem[] {
    return this.BuildingItems
  }

  getAllArmyItems(): ArmyItem[] {
    return this.ArmyItems
  }

  // ── lookup by id or kind: first match ──

  getBuildingItemById(id: Id): BuildingItem | null {
    return this.buildingById.get(String(id)) ?? null
  }

  getArmyItemByID(id: Id): ArmyItem | null {
    return this.armyById.get(String(id)) ?? null
  }

  getBuildingItemByItemId(buildingId: Id): BuildingItem | null {
    return this.BuildingItems.find(item => item.ItemId === Number(buildingId)) ?? null
  }

  getBuildingItemByBuildingId(buildingId: Id, _freeItem = false): BuildingItem | null {
    return this.getBuildingItemByItemId(buildingId)
  }

  getDoubleBuildingItemByBuildingId(buildingId: Id): BuildingItem[] {
    return this.BuildingItems.filter(item => item.ItemId === Number(buildingId)).slice(0, 2)
  }

  getBuildingItemByBuildingGroup(group: Id): BuildingItem | null {
    return this.BuildingItems.find(item => item.ItemData?.group === Number(group)) ?? null
  }

  /** The building that trains this unit. */
  getBuildingItemByArmyId(armyId: Id): BuildingItem | null {
    return this.BuildingItems.find(({ ItemData }) => trains(ItemData) === Number(armyId)) ?? null
  }

  /** The building that trains units of this type. */
  getBuildingItemByArmyGroup(type: Id): BuildingItem | null {
    return this.BuildingItems.find(({ ItemData }) => trainsType(ItemData) === Number(type)) ?? null
  }

  /** The group of the building that trains this unit type, from the table, whether or not the player owns one. */
  getBuildingGroupIdByArmyGroup(type: Id): number {
    const rows = Object.values(TABLE.getTableGroup('building') ?? {})
    return rows.find(row => trainsType(row) === Number(type))?.group ?? 0
  }

  getObstacleItemByItemId(obstacleId: Id): ObstacleItem | null {
    return this.ObstacleItems.find(item => item.ItemId === Number(obstacleId)) ?? null
  }

  countArmyLevelCount(level: number): number {
    return this.ArmyItems.filter(item => item.ItemData?.level === level).length
  }

  // ── by cells ──

  /** The building on the cell; a floor tile is returned only if no other building is there. */
  getBuildingItemByMapPos(cell: Point): BuildingItem | null {
    return onTop(this.itemGrid.present.at(idOf(cell)).filter(isBuilding))
  }

  /** Like `getBuildingItemByMapPos`, by the positions known to the server. */
  getBuildingItemByRealPos(cell: Point): BuildingItem | null {
    return onTop(this.itemGrid.recorded.at(idOf(cell)).filter(isBuilding))
  }

  /** The building whose top cell is `pos`. */
  getBuildItemByPosIdx(pos: number): BuildingItem | null {
    return first(this.itemGrid.resting.at(pos).filter(isBuilding))
  }

  /** The unit on the cell; always null until the tutorial has introduced units. */
  getArmyItemByMapPos(cell: Point): ArmyItem | null {
    return hasUnits() ? first(this.itemGrid.present.at(idOf(cell)).filter(isArmy)) : null
  }

  getArmyItemByRealPos(cell: Point): ArmyItem | null {
    return hasUnits() ? first(this.itemGrid.recorded.at(idOf(cell)).filter(isArmy)) : null
  }

  getArmyItemByPosIdx(pos: number): ArmyItem | null {
    return first(this.itemGrid.resting.at(pos).filter(isArmy))
  }

  /** The item that a touch on the cell targets: a building, else a unit, else the floor tile. */
  getBaseItemByMapPos(this: HomeMap, cell: Point): BuildingItem | ArmyItem | null {
    return overFloor(this.getBuildingItemByMapPos(cell), this.getArmyItemByMapPos(cell))
  }

  /** Like `getBaseItemByMapPos`, by server positions. With `groundPriority` a floor tile wins over a unit on it. */
  getBaseItemByRealPos(this: HomeMap, cell: Point, groundPriority = false): BuildingItem | ArmyItem | null {
    const [building, army] = [this.getBuildingItemByRealPos(cell), this.getArmyItemByRealPos(cell)]
    return groundPriority ? (building ?? army) : overFloor(building, army)
  }

  getObstacleItemByMapPos(cell: Point): ObstacleItem | null {
    return first(this.itemGrid.present.at(idOf(cell)).filter(isObstacle))
  }

  // ── removing obstacles ──

  /** Only unregisters the obstacle; the item destroys its own node. */
  removeObstacleFromMap(this: HomeMap, { X, Y }: PointData): void {
    const item = this.VisitHome ? null : this.getObstacleItemByMapPos({ x: X, y: Y })
    if (item) this.leave(item)
  }
}

const { BaseItemType, MapPointType } = GameDefine

const isBuilding = (item: BaseItem): item is BuildingItem => item.ItemType === BaseItemType.Building
const isArmy = (item: BaseItem): item is ArmyItem => item.ItemType === BaseItemType.Army
const isObstacle = (item: BaseItem): item is ObstacleItem => item.ItemMPType === MapPointType.Obstacle

const idOf = ({ x, y }: Point) => GameTools.getPosIdByMapPos(x, y)
const hasUnits = () => hasReached(GuideState.ProductArmy)

const without = <T>(list: readonly T[], gone: T) => list.filter(one => one !== gone)

/** The earliest created of the items. */
const first = <T extends BaseItem>(items: readonly T[]): T | null =>
  items.reduce<T | null>((found, item) => (found && found.order < item.order ? found : item), null)

const onTop = (items: readonly BuildingItem[]) => first(items.filter(item => !item.IsGround)) ?? first(items)

const overFloor = (building: BuildingItem | null, army: ArmyItem | null) =>
  building && !building.IsGround ? building : (army ?? building)

const trains = (row: RowOf<'building'> | null) => (row?.produce_type === ResourceType.Army ? row.para : 0)
const trainsType = (row: RowOf<'building'> | null) => TABLE.getTableDataById('army', trains(row))?.type
