/*
 * Fills one row of a skin list and handles its two buttons. `show` must come first: it stores the
 * caller's `use` action and the shop row that the taps later need, and lets at most one of the two
 * buttons appear.
 */
import { LOCAL } from '@/core/local'
import { type RowOf, TABLE } from '@/core/table'
import { DATA } from '@/data'
import { Component, type Label, type Node } from '@/engine'
import { service } from '@/framework/service'
import { hasGold } from '@/ui'
import type { PropItem } from '@/ui/items'

/** An item that gives a castle skin: used if the player holds one, else bought with gold. */
export class SkinItemRow extends Component {
  propItem!: PropItem
  nameLabel!: Label
  /** How long the skin lasts. */
  dayLabel!: Label
  useBtn!: Node
  buyBtn!: Node
  gold!: Label

  private good: RowOf<'shop'> | undefined
  private use = () => {}

  show({ id, name, para1 }: RowOf<'item'>, use: () => void): void {
    const held = DATA.UserData.getItemAmount(id)
    this.use = use
    // The first shop row that sells the item. Without one, an item the player doesn't hold has
    // neither button, and the price stays blank.
    this.good = TABLE.getTableByKey('shop', 'item_id', id)?.[0]
    this.node.name = String(id)
    this.propItem.UpdateItem(id, held)
    this.nameLabel.text = LOCAL.getText(name)
    // A positive number is followed by the unit's text; zero or anything that is not a number
    // counts as permanent.
    this.dayLabel.text = Number(para1) > 0 ? para1 + LOCAL.getText('100004') : LOCAL.getText('skin_permanent')
    this.useBtn.active = held > 0
    this.buyBtn.active = held <= 0 && this.good !== undefined
    this.gold.text = String(this.good?.price_shop ?? '')
  }

  onUseItemBtnClick(): void {
    this.use()
  }

  onBuyItemBtnClick(): void {
    // Buys one piece, and only if `hasGold` accepts the price.
    if (this.good && hasGold(this.good.price_shop)) service('shop').goldBuyItemByShopId(this.good.id, 1)
  }
}
