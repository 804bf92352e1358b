/*
 * Draws one row of the shop_limit table and buys it for gold. UpdateItem stores the row that the
 * tap handler later reads, so the cell must be filled before a tap can do anything. The purchase
 * changes nothing here: the sold-out mark comes from the player's data at the next fill.
 */
import { LOCAL } from '@/core/local'
import { type RowOf, TABLE } from '@/core/table'
import { DATA } from '@/data'
import type { Label, Node } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { service } from '@/framework/service'
import { askUnlessSilenced } from '@/ui/confirm/askUnlessSilenced'
import { agreeOnPrice, hasGold } from '@/ui/confirm/spendGold'
import type { PropItem } from '@/ui/items'
import { discountText } from '../widgets/offerParts'

/** One good of the limited shop. A tap buys it. */
export class LimitedShopCellComponent extends ComponentBase {
  propItem!: PropItem
  LabName!: Label
  LabPrice!: Label
  DiscountNode!: Node
  LabDiscount!: Label
  SoldOutNode!: Node

  private row: RowOf<'shop_limit'> | undefined

  UpdateItem(shopId: number): void {
    const row = (this.row = TABLE.getTableDataById('shop_limit', shopId))
    // Cleared before the early return below, so that a reused cell whose id has no row doesn't
    // keep the former good.
    this.propItem.clear()
    this.LabName.text = row ? LOCAL.getText(TABLE.getTableDataById('item', row.item_id)?.name ?? '') : ''
    this.LabPrice.text = String(row?.price_shop ?? '')
    // `cut_off` is in tenths of the full price: 8 shows the tag with 8 and 20 per cent saved,
    // while 0 and 10 mean no discount.
    this.DiscountNode.active = !!row && row.cut_off > 0 && row.cut_off < 10
    this.SoldOutNode.active = DATA.UserData.LimitedShopData.PaidShopIds[shopId] === 1
    if (!row) return
    this.propItem.UpdateItem(row.item_id, row.number)
    this.propItem.SetClickDel(this.onItemClick, this)
    this.LabDiscount.text = discountText('vipshop003', row.cut_off)
  }

  /** Whether a good is sold out is for the server to say. */
  onItemClick(): void {
    // The cell may show another good by the time the player has answered.
    const { row } = this
    // Without enough gold the tap ends before any question is put.
    if (!row || !hasGold(row.price_shop)) return
    const buy = () => service('shop').limitedShopBuy(row.id, 1, true)
    const ask = (price: number, agree: () => void) =>
      askUnlessSilenced('BuyConfirm', LOCAL.getText('shop_limit_toast_002', price), this, agree, {
        title: '100127',
      })
    agreeOnPrice(() => row.price_shop, ask, buy)
  }
}
