/*
 * Compares the island on the screen with the client's store and returns one sentence per
 * difference, or an empty list if they agree. Buildings, units and obstacles are turned into texts
 * on both sides and matched by `differences`. Covered areas, unfinished merges and a held item are
 * added after them.
 */
import type { Game } from '#/tests/play'
import { MapPointType } from '@/core/const/homeMap'
import type { BaseItem } from '@/features/home/items/BaseItem'

/** Where the player's own island, if it is on the screen, doesn't show what the store holds. */
export function islandFaults({ client }: Game): string[] {
  // Without a home map there is nothing to compare, which counts as no fault.
  const map = client.service('ui').HomeMap
  if (!map) return []
  const { Buildings, Armys, MapData, Areas } = client.DATA.UserData
  const shown = (item: BaseItem) => `${item.ID} (${item.ItemId}) at ${cellUnder(item)}`
  // A war displaces the obstacles of its area.
  const fought = map.NeedBattleArea()
  // Obstacles inside the battle area are left out of the stored side, so their absence from the
  // screen is no fault.
  const obstacles = [...MapData.values()].filter(
    point => point.IM && point.getPTData(MapPointType.Obstacle) && !fought.has(point.PosId),
  )
  return [
    ...differences(
      'building',
      map.BuildingItems.map(shown),
      Buildings.map(one => `${one.Id} (${one.BuildingId}) at ${one.Pos}`),
    ),
    ...differences(
      'unit',
      map.ArmyItems.map(shown),
      Armys.filter(one => !one.isStored).map(one => `${one.Id} (${one.ArmyId}) at ${one.Pos}`),
    ),
    ...differences(
      'obstacle at',
      map.ObstacleItems.map(item => `${item.Pos}`),
      obstacles.map(point => `${point.PosId}`),
    ),
    ...Areas.filter(id => map.AreaList.has(id)).map(id => `area ${id} is unlocked but covered`),
    ...[...map.BuildingItems, ...map.ArmyItems]
      .filter(item => item.merging)
      .map(item => `${shown(item)} is still merging`),
    ...(map.HoldingItem ? [`${shown(map.HoldingItem)} is held by no finger`] : []),
  ]
}

/**
 * Turns a node's position back into a cell number: x 884 and y -1715 give 12 and 34, hence 12034.
 * Rounding absorbs small offsets.
 */
const cellUnder = ({ node }: BaseItem) => 1000 * Math.round(node.x / 68 - 1) + Math.round(-node.y / 49 - 1)

/**
 * Texts must match whole, so a building shown one cell off gives two lines, one for each side.
 */
const differences = (kind: string, shown: string[], stored: string[]) => [
  ...shown.filter(one => !stored.includes(one)).map(one => `${kind} ${one} shows but isn't in the store`),
  ...stored.filter(one => !shown.includes(one)).map(one => `${kind} ${one} is in the store but doesn't show`),
]
