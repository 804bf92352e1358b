import type { ItemBuildData, ItemData } from '@/data/bag'
import type { Node, Point } from '@/engine'

/** The map of an island, as others use it through `UI.HomeMap`. */
export interface HomeMapHandle {
  /** Drops what the player is placing and has not confirmed. */
  RemoveAddingItem(): void
  /** Shows a building for the player to place; `bagged` is the kit or box that pays for it. */
  BuildNewBuilding(id: number, near: number, isFast: boolean, bagged: ItemData | ItemBuildData): void
  /** Puts a unit from the bag on free ground. */
  PutRewardArmyDown(armyId: number): void
  getAllBuildItems(): { node: Node }[]
  getAllArmyItems(): { node: Node }[]
  /** The ground tiles. */
  readonly TileNode: Node | null
  convertContainerToWorldPos(position: Point): Point
}
