import type { Point } from '@/engine'

/** The map of an island, as others use it through `UI.HomeMap`. */
export interface HomeMapHandle {
  /** Drops what the player is placing and has not confirmed. */
  RemoveAddingItem(): void
  convertContainerToWorldPos(position: Point): Point
}
