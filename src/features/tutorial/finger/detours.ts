import { TABLE } from '@/core/table'
import { DATA } from '@/data'
import type { BuildingItem } from '@/features/home/buildings/BuildingItem'
import type { BaseItem } from '@/features/home/items/BaseItem'
import type { HomeMap } from '@/features/home/map/HomeMap'
import type { ObstacleItem } from '@/features/home/obstacles/ObstacleItem'
import { tip } from '@/ui'

const isOnOwnLand = ({ Pos }: BaseItem) => DATA.UserData.HomeFreePoints.has(Pos)

/** A building of the group that only needs the worker: a ruin, or one under construction. */
export const siteOf = (map: HomeMap, group: number): BuildingItem | undefined =>
  map.BuildingItems.find(item => {
    const record = item.BuildingData
    if (record?.Data.group !== group || !isOnOwnLand(item)) return false
    return record.Broken === 1 || item.isUnderConstruction(record)
  })

/** An obstacle to clear first, when there is no room for a new building of the group. */
export function beforeBuilding(map: HomeMap, group: number): ObstacleItem | undefined {
  const row = TABLE.getTableDataById('building', group + 1)
  return row && !map.hasRoomFor(row) ? makeRoom(map) : undefined
}

/** The same for barracks whose next unit would have nowhere to stand. */
export const beforeTraining = (map: HomeMap, { Pos, ItemData }: BuildingItem): ObstacleItem | undefined =>
  ItemData && map.GetFreePosForArmy(Pos, ItemData.para) === -1 ? makeRoom(map) : undefined

function makeRoom(map: HomeMap): ObstacleItem | undefined {
  const obstacle = obstacleToClear(map)
  if (obstacle) tip('guide_make_room')
  return obstacle
}

/** Plants and rocks have the lowest ids; the others want a video or a fight. */
export const obstacleToClear = (map: HomeMap): ObstacleItem | undefined =>
  map.ObstacleItems.filter(isOnOwnLand).sort((a, b) => a.ItemId - b.ItemId)[0]
