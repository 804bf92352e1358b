import { TABLE } from '@/core/table'
import { EntryType, type ItemBuildData, type ItemData } from '@/data/bag'
import type { Point } from '@/engine'
import { NET, RequestId } from '@/net'
import { boxed } from '../buildingList/GetBuildingList'

/** What in the bag becomes the building: a kit, or the building itself in its box. */
export type Bagged = ItemData | ItemBuildData

/** A kit becomes a building without a box. */
export const isKit = (bagged: Bagged | null): boolean => bagged?.Type === EntryType.Item

/** Whether the building must be paid for, rather than taken from the bag or a box. */
export function isBought(buildingId: number, bagged: Bagged | null): boolean {
  return !bagged && boxed(buildingId) === 0 && TABLE.getTableDataById('building', buildingId)?.is_buy !== 0
}

/** Requests a building with its top cell at the point. The building's push arrives before the reply. */
export function orderBuilding(
  buildingId: number,
  { x, y }: Point,
  bagged: Bagged | null,
  answer: (isBuilt: boolean) => void,
): void {
  const done = ({ ok }: { ok: boolean }) => answer(ok)
  if (bagged && isKit(bagged)) NET.send(RequestId.NewBuilding_ByItem, { x, y, itemId: bagged.ItemId }, done)
  else if (isBought(buildingId, bagged)) NET.send(RequestId.BUILD_BUILDING, { x, y, buildingId }, done)
  else NET.send(RequestId.Build_ByBox, { x, y, buildId: buildingId }, done)
}
