import { TABLE } from '@/core/table'
import { DATA } from '@/data'
import type { Node } from '@/engine'
import type { BuildingItem } from '@/features/home/buildings/BuildingItem'
import type { BaseItem } from '@/features/home/items/BaseItem'
import type { HomeMap } from '@/features/home/map/HomeMap'
import type { ObstacleItem } from '@/features/home/obstacles/ObstacleItem'
import { tip } from '@/ui'

const isOnOwnLand = ({ Pos }: BaseItem) => DATA.UserData.HomeFreePoints.has(Pos)

/**
 * What to tap instead of the build bar, where the bar would be a dead end: a building of the group that only waits for
 * the worker, or an obstacle when there is no room for a new one.
 */
export function beforeBuilding(map: HomeMap, group: number): Node | null {
  const waiting = map.BuildingItems.find(item => {
    const record = item.BuildingData
    if (record?.Data.group !== group || !isOnOwnLand(item)) return false
    return record.Broken === 1 || item.isUnderConstruction(record)
  })
  if (waiting) return waiting.BuildingData?.Broken === 1 ? waiting.BrokenNode : waiting.ItemNode

  const row = TABLE.getTableDataById('building', group + 1)
  return row && !map.hasRoomFor(row) ? makeRoom(map) : null
}

/** The same for barracks whose next unit would have nowhere to stand. */
export const beforeTraining = (map: HomeMap, { Pos, ItemData }: BuildingItem): Node | null =>
  ItemData && map.GetFreePosForArmy(Pos, ItemData.para) === -1 ? makeRoom(map) : null

function makeRoom(map: HomeMap): Node | null {
  const obstacle = obstacleToClear(map)
  if (obstacle) tip('guide_make_room')
  return obstacle?.ItemNode ?? null
}

/** Plants and rocks have the lowest ids; the others want a video or a fight. */
export const obstacleToClear = (map: HomeMap): ObstacleItem | undefined =>
  map.ObstacleItems.filter(isOnOwnLand).sort((a, b) => a.ItemId - b.ItemId)[0]
