import type { TouchPoint } from '@/display/map/camera/TouchPoint'
import type { ArmyItem } from '../items/ArmyItem'
import type { BaseItem } from '../items/BaseItem'
import type { BuildingItem } from '../items/BuildingItem'
import type { HomeMap } from './HomeMap'

/** Fingers on the map: taps, long presses and drags of items. What none of these takes moves the camera. */
export class MapTouch {
  /** On which the touch began. */
  TouchingItem: BaseItem | null = null
  private holdingItem: BaseItem | null = null

  /** In the player's hand. */
  get HoldingItem(): BaseItem | null {
    return this.holdingItem
  }

  set HoldingItem(item: BaseItem | null) {
    this.holdingItem = item
    if (item) item.HoldingDownPos = item.Pos
  }

  /** False for what takes no taps now. */
  BuildingClicked(this: HomeMap, item: BuildingItem): boolean {
    return !this.VisitHome && !this.AddingItem && item.click()
  }

  ArmyClicked(this: HomeMap, item: ArmyItem): boolean {
    if (this.VisitHome || this.AddingItem || !item.ArmyData) return false
    item.ArmyItemClick()
    return true
  }

  onTouchBegin(_first: TouchPoint | undefined, _all: readonly TouchPoint[]): unknown {
    return false
  }

  onTouchMove(this: HomeMap, _first: TouchPoint | undefined, _all: readonly TouchPoint[]): unknown {
    this.CloseUnlockingTile()
    return false
  }

  onTouchEnd(this: HomeMap, _first: TouchPoint | undefined, _all: readonly TouchPoint[]): unknown {
    this.CloseUnlockingTile()
    return false
  }

  /** Ends like a lifted finger. */
  onTouchCancel(this: HomeMap, first: TouchPoint | undefined, all: readonly TouchPoint[]): unknown {
    return first && this.onTouchEnd(first, all)
  }
}
