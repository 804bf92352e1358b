import type { Label, Node } from '@/engine'
import { service } from '@/framework/service'
import { BaseUI, UI } from '@/ui'
import { addPage } from '@/ui/frame/awaitPictures'
import { LoadManager } from '@/ui/loading'

const SUPPLY_CELL = 'ko_prefab/ui/prefabSupplyGiftCell'

/** The panel of the financial building: the supply gifts, and the way to the growth fund. */
export class FinancialCenterComponent extends BaseUI {
  supplyGiftNode!: Node
  growthFundNode!: Node
  allGoldNumLabel!: Label

  override onShow(_para: []): void {
    this.growthFundNode.active = service('exchange').isGrowthFundShow()
    this.allGoldNumLabel.text = String(service('growthFund').getGoldNums())
    this.supplyGiftNode.destroyChildren()
    LoadManager.loadPrefab(
      SUPPLY_CELL,
      (_, prefab) => {
        // The panel may have been drawn twice meanwhile.
        if (!prefab || this.supplyGiftNode.childCount > 0) return
        addPage(this.supplyGiftNode, prefab)
        this.AddBtnSound()
      },
      this,
    )
  }

  growthFundDetailBtnClick(): void {
    UI.OpenUI('GrowthFundPanel')
  }
}
