import { LOCAL } from '@/core/local'
import { DATA } from '@/data'
import type { Label, Node } from '@/engine'
import { hearing } from '@/framework/events'
import { service, withService } from '@/framework/service'
import { BaseUI } from '@/ui'
import { SimpleDescTips } from '@/ui/information/SimpleDescTips'
import type { EntryList } from '@/ui/lists'
import { AllianceShopItem } from './AllianceShopItem'

const shop = () => DATA.UserData.Alliance.shopData

/** The goods that honour buys. They and the balance show once the fetch of this opening has been answered. */
export class AllianceShopPanel extends BaseUI {
  static override readonly hears = hearing<AllianceShopPanel>({
    AllianceShopData: 'refreshView',
    AllianceShopDataUpdate: 'refreshView',
    AllianceShopItemDataUpdate: 'refreshCells',
    HONOR_UPDATE: 'refreshScoreView',
  })

  list!: EntryList
  BtnHonor!: Node
  labHonor!: Label
  lastTime!: Label

  private isFilled = false

  override onShow(para: []): void {
    super.onShow(para)
    withService('allianceShop', net => net.getShopData())
  }

  override cpnUpdate1000MS(): void {
    if (this.isFilled) this.lastTime.text = shop().getLastTime()
  }

  refreshView(): void {
    this.isFilled = true
    this.refreshScoreView()
    this.lastTime.text = shop().getLastTime()
    // A good that the table doesn't know has no item and no price, and can't be offered.
    const goods = shop()
      .getSortShop()
      .filter(good => good.getCfg())
    this.list.show(goods, AllianceShopItem, (cell, good) => cell.onDataChange(good))
    if (service('alliance').haveAllianceShopRefresh())
      withService('allianceShop', net => net.readShopStatus())
  }

  refreshCells(): void {
    this.list.redraw()
  }

  refreshScoreView(): void {
    this.labHonor.text = String(DATA.UserData.Resource.Honor)
  }

  onHonorTips(): void {
    SimpleDescTips.ShowView(this.BtnHonor, LOCAL.getText('alliance_honour_tip'))
  }
}
