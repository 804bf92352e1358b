import type { Node, Point } from '@/engine'

/** The map of an island, as others use it through `UI.HomeMap`. */
export interface HomeMapHandle {
  /** Drops what the player is placing and has not confirmed. */
  RemoveAddingItem(): void
  convertContainerToWorldPos(position: Point): Point
}

/** The effect of a rose gift, on its prefab's root. */
export interface ValentineEffect {
  setPlayer(giver: string, receiver: string): void
}

/** A bar that announces something across the screen. */
export interface NoticeBar<Notice> {
  readonly node: Node
  NoticeByNoticeData(notice: Notice): void
}
