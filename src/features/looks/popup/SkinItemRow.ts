import { LOCAL } from '@/core/local'
import { type RowOf, TABLE } from '@/core/table'
import { DATA } from '@/data'
import { Component, type Label, type Node } from '@/engine'
import { service } from '@/framework/service'
import { hasGold } from '@/ui'
import type { PropItem } from '@/ui/items'
import type { Sale } from '../model/sales'

type Way = NonNullable<Sale['get']>

/** An item that gives a castle skin: used if the player holds one, else bought with gold or got elsewhere. */
export class SkinItemRow extends Component {
  propItem!: PropItem
  nameLabel!: Label
  /** How long the skin lasts. */
  dayLabel!: Label
  useBtn!: Node
  buyBtn!: Node
  gold!: Label
  /** Leads to where an item is got that the shop doesn't sell. */
  wayBtn!: Node
  wayLabel!: Label

  private good: RowOf<'shop'> | undefined
  private use = () => {}
  private way: Way | undefined

  show({ id, name, para1 }: RowOf<'item'>, use: () => void, way?: Way): void {
    const held = DATA.UserData.getItemAmount(id)
    this.use = use
    this.good = TABLE.getTableByKey('shop', 'item_id', id)?.[0]
    this.node.name = String(id)
    this.propItem.UpdateItem(id, held)
    this.nameLabel.text = LOCAL.getText(name)
    this.dayLabel.text = Number(para1) > 0 ? para1 + LOCAL.getText('100004') : LOCAL.getText('skin_permanent')
    this.useBtn.active = held > 0
    this.buyBtn.active = held <= 0 && this.good !== undefined
    this.gold.text = String(this.good?.price_shop ?? '')
    this.way = way
    const isUnsold = held <= 0 && this.good === undefined
    this.wayBtn.active = isUnsold && way?.press !== undefined
    this.wayLabel.text = LOCAL.getText(way?.text ?? '')
    if (isUnsold && !this.wayBtn.active) this.dayLabel.text = LOCAL.getText('skin_not_now')
  }

  onUseItemBtnClick(): void {
    this.use()
  }

  onWayClick(): void {
    this.way?.press?.()
  }

  onBuyItemBtnClick(): void {
    if (this.good && hasGold(this.good.price_shop)) service('shop').goldBuyItemByShopId(this.good.id, 1)
  }
}
