import { EventId, GameDefine } from '@/core/const'
import { SOUND } from '@/core/sound'
import { DATA } from '@/data'
import { EVENT } from '@/framework/events'
import { findService, service } from '@/framework/service'
import { UI } from '@/ui'
import type { BuildingItem } from './BuildingItem'

const { BuildingType, GuideState } = GameDefine

/** What a tap on the building does. */
export class BuildingTaps {
  /** Handles a tap; returns false when the tap does not select the building. */
  click(this: BuildingItem): boolean {
    const { BuildingData: record, ItemData: row } = this
    if (!this._checkCanClick() || !record || !row) return false
    if (this.isUnderConstruction(record)) {
      this.construct(record)
      return false
    }
    if (record.Broken === 1) this.repair(record)
    else if (this.isReady) this.GetProduct()
    else if (row.type === BuildingType.None && record.Confirm === 0) {
      this.GetProduct()
      this.HoldingDown()
    } else {
      this.hop()
      if (row.click_sound) SOUND.playClip(row.click_sound)
      this.HoldingUp()
      findService('taskGuide')?.CheckClickTarget(this.node)
    }
    return true
  }

  /** Taps are ignored while the progress bar runs or the tutorial expects another action. */
  _checkCanClick(this: BuildingItem): boolean {
    const allowed = [GuideState.ProductArmy, GuideState.PVE, GuideState.Repair]
    return !service('tutorial').checkGuideTips(allowed) && this.BuildingData !== null && !this.AnimeRunning
  }

  /** A tap on the bubble of an idle building means the building. */
  OnIdleClick(this: BuildingItem): void {
    EVENT.emit(EventId.BaseItemHoldDown)
    if (!this.map?.BuildingClicked(this)) return
    UI.CloseUI('BuildingListPanel')
    this.clearMarks()
  }

  /** Handles a tap on the product bubble. */
  OnClickProductOrHarvest(this: BuildingItem): void {
    const { BuildingData: record } = this
    service('tutorial').ClearCount()
    if (!record) return
    if (this.isArmyBuilding) this.orderUnit(record)
    else if (record.ProductId > 0 && record.ProductTime <= DATA.ServerTime) this.OnProductGetClick()
  }
}
