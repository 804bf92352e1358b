import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { type RowOf, TABLE } from '@/core/table'
import { COIN_PACK_ID, MOST_AT_ONCE } from '@/core/tools/rules/goods'
import { DATA } from '@/data'
import { FWSComponent } from '@/display/component'
import type { Label, Node } from '@/engine'
import { service } from '@/framework/service'
import { tip, UI } from '@/ui'
import type { PropItem } from '@/ui/items'
import { discountOf } from './goods'

/** One good of the VIP shop. A tap opens the quantity dialog. */
export class VipShopCellComponent extends FWSComponent {
  propItem!: PropItem
  nameLabel!: Label
  priceNode!: Node
  priceLabel!: Label
  unlockNode!: Node
  unlockLabel!: Label
  canBuyCountNode!: Node
  canBuyCountLabel!: Label
  offNode!: Node
  offLabel!: Label
  private row: RowOf<'vip_shop'> | null = null
  private _maxBuyCounts = MOST_AT_ONCE

  initShopItem(row: RowOf<'vip_shop'>): void {
    const { item_id, need_vip_level = 0, off = 0, price_shop } = row
    const isLocked = need_vip_level > DATA.UserData.VipLevel
    this.row = row
    this.node.name = `good${row.id}`
    this.priceNode.active = !isLocked
    this.priceLabel.text = String(price_shop)
    this.unlockNode.active = isLocked
    this.unlockLabel.text = LOCAL.getText('vipshop002', need_vip_level)
    this.offNode.active = off !== 0
    this.offLabel.text = LOCAL.getText('vipshop003', ...discountOf(off))
    this.propItem.UpdateItem(item_id)
    this.propItem.SetClickDel(this.buyBtnClick, this)
    this.nameLabel.text = LOCAL.getText(TABLE.getTableDataById('item', item_id)?.name ?? '')
    this.setBuyLimit()
  }

  buyBtnClick(): void {
    if (this._maxBuyCounts <= 0) return tip('100462')
    if (this.unlockNode.active) return UI.ShowTips(this.unlockLabel.text)
    UI.OpenUI('ItemNumSelectPanel', {
      isShopBuy: true,
      shopConfig: this.row,
      shopItemNums: 1,
      isVip: 1,
      minCounts: 1,
      maxCounts: this._maxBuyCounts,
      defaultCounts: 1,
    })
  }

  onFMessage_MVC_SHOP_BUY_LIMIT_UPDATE(): boolean {
    this.setBuyLimit()
    return true
  }

  private setBuyLimit() {
    if (!this.row) return
    const { id, buy_limit = -1 } = this.row
    const limit =
      id === COIN_PACK_ID
        ? Math.floor(DATA.UserData.Buff.getValueWithBuff(buy_limit, GameDefine.BuffType.ShopBuyGold, true))
        : buy_limit
    this._maxBuyCounts = limit > 0 ? Math.max(0, limit - service('shop').getBuyTimes(id)) : MOST_AT_ONCE
    this.canBuyCountNode.active = limit > 0
    this.canBuyCountLabel.text = LOCAL.getText('101182', this._maxBuyCounts)
  }
}
