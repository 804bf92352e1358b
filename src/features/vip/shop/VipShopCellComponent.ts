/*
 * Shows one row of the VIP shop and handles the tap on its buy button. `initShopItem` must run
 * first: it stores the row and sets the lock that `buyBtnClick` later reads from the node itself.
 */
import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { type RowOf, TABLE } from '@/core/table'
import { COIN_PACK_ID } from '@/core/tools/rules/goods'
import { DATA } from '@/data'
import type { Label, Node } from '@/engine'
import { UI } from '@/ui'
import { GoodCell } from '@/ui/items'
import { discountOf } from './goods'

/** One good of the VIP shop. */
export class VipShopCellComponent extends GoodCell<RowOf<'vip_shop'>> {
  priceNode!: Node
  unlockNode!: Node
  unlockLabel!: Label
  offNode!: Node
  offLabel!: Label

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
    // An `off` of 8 gives 8 tenths to pay and 20 per cent saved; 85 gives 8.5 and 15.
    this.offLabel.text = LOCAL.getText('vipshop003', ...discountOf(off))
    this.propItem.UpdateItem(item_id)
    this.propItem.SetClickDel(this.buyBtnClick, this)
    this.nameLabel.text = LOCAL.getText(TABLE.getTableDataById('item', item_id)?.name ?? '')
    this.setBuyLimit()
  }

  buyBtnClick(): void {
    if (this.tellSoldOut()) return
    // A locked good answers with its unlock text and never reaches the choice of a count.
    if (this.unlockNode.active) return UI.ShowTips(this.unlockLabel.text)
    this.chooseCount({ shopItemNums: 1, isVip: 1 })
  }

  /**
   * Null for a limit that is missing, zero or negative. The coin pack's limit passes through a
   * buff first and is rounded down, so 5.5 counts as 5.
   */
  protected limitOf({ id, buy_limit = -1 }: RowOf<'vip_shop'>): number | null {
    const limit =
      id === COIN_PACK_ID
        ? Math.floor(DATA.UserData.Buff.getValueWithBuff(buy_limit, GameDefine.BuffType.ShopBuyGold, true))
        : buy_limit
    return limit > 0 ? limit : null
  }
}
