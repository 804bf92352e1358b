import { EventId } from '@/core/const'
import { LOCAL } from '@/core/local'
import { EVENT } from '@/framework/events'
import { UI } from '@/ui'
import type { ArmyItem } from '../items/ArmyItem'
import type { BaseItem } from '../items/BaseItem'
import type { BuildingItem } from '../items/BuildingItem'
import type { HomeMap } from './HomeMap'

/** Texts for what may not stand on water (0) or on land (1), by the ground that it needs. */
const WRONG_GROUND: Record<number, string> = { 0: '100207', 1: '100208' }

/** New buildings and units: the player moves them about until he confirms their place. */
export class MapPlacing {
  /** The one that is being placed. */
  AddingItem: BaseItem | null = null

  /** Whatever the player places or holds, he lets go of it. */
  ClearCurrentItem(this: HomeMap): void {
    this.HoldingItem = null
    this.AddingItem = null
    EVENT.emit(EventId.ShowProductionIcon)
  }

  /** A panel opens: what was not confirmed goes. */
  RemoveAddingItem(this: HomeMap): void {
    if (!this.AddingItem) return
    this.AddingItem.node.destroy()
    this.ClearCurrentItem()
    EVENT.emit(EventId.UnlockTileOn)
  }

  CancleBuildBuilding(this: HomeMap, item: BuildingItem): void {
    UI.CloseUI('BuildingListPanel')
    EVENT.emit(EventId.UnlockTileOn)
    item.node.destroy()
    this.ClearCurrentItem()
  }

  CanclePutArmy(this: HomeMap, item: ArmyItem): void {
    item.node.destroy()
    this.ClearCurrentItem()
  }

  /** Why an item can't be put down, by the kind of ground that it needs. */
  itemPutDisableTips(needed: number): string {
    const text = WRONG_GROUND[needed]
    return text ? LOCAL.getText(text) : ''
  }
}
