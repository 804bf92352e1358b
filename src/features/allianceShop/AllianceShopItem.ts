import { LOCAL } from '@/core/local'
import type { AllianceShopItemData } from '@/data/alliance'
import type { Label, Node } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { tip } from '@/ui'
import type { PropItem } from '@/ui/items'
import { chooseCount } from '@/ui/items/chooseCount'

/** One good of the honour shop. Its button opens the quantity dialog, which buys. */
export class AllianceShopItem extends ComponentBase {
  propItem!: PropItem
  nameLabel!: Label
  priceLabel!: Label
  canBuyCountNode!: Node
  canBuyCountLabel!: Label

  private good: AllianceShopItemData | null = null

  /** The good must have a row. */
  onDataChange(good: AllianceShopItemData): void {
    this.good = good
    const left = good.getLastCommodityCount()
    this.nameLabel.text = LOCAL.getText(good.getCfgName())
    this.priceLabel.text = String(good.getBuyCommodityPrice())
    this.canBuyCountNode.active = good.isLimitCommodity()
    this.canBuyCountLabel.text = left > 0 ? LOCAL.getText('100394') + left : LOCAL.getText('100395')
    this.propItem.clear()
    this.propItem.UpdateItem(good.getCfg()!.item_id)
    // The picture takes no tap, neither for details nor for the purchase.
    this.propItem.setButtonInteractable(false)
  }

  buyBtnClick(): void {
    const { good } = this
    if (!good) return
    if (!good.isBuyCommodity()) return tip('100396')
    if (!good.isBuyOneCommodity()) return tip('100397')
    const most = good.getBuyMaxCount()
    chooseCount({
      shopConfig: good.getCfg(),
      shopItemNums: most,
      maxCounts: most,
      minCounts: 1,
      defaultCounts: 1,
    })
  }
}
