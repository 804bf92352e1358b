import { LOCAL } from '@/core/local'
import type { RowOf } from '@/core/table'
import { MOST_AT_ONCE } from '@/core/tools/rules/goods'
import { FWSComponent } from '@/display/component'
import type { Label, Node } from '@/engine'
import { service } from '@/framework/service'
import { tip } from '@/ui'
import { chooseCount } from './chooseCount'
import type { PropItem } from './PropItem'

/** One good of a shop, by its row. A tap opens the quantity dialog. */
export abstract class GoodCell<Row extends RowOf<'shop'> | RowOf<'vip_shop'>> extends FWSComponent {
  propItem!: PropItem
  nameLabel!: Label
  priceLabel!: Label
  canBuyCountNode!: Node
  canBuyCountLabel!: Label
  protected row: Row | null = null
  private left = MOST_AT_ONCE

  /** How often the good is sold to a player; null for no limit. */
  protected abstract limitOf(row: Row): number | null

  /** Tells a player who has bought his share; false while there is more for him. */
  protected tellSoldOut(): boolean {
    if (this.left <= 0) tip('100462')
    return this.left <= 0
  }

  protected chooseCount(choice: { shopItemNums: number; isVip?: 1 }): void {
    const counts = { minCounts: 1, maxCounts: this.left, defaultCounts: 1 }
    chooseCount({ shopConfig: this.row, ...choice, ...counts })
  }

  onFMessage_MVC_SHOP_BUY_LIMIT_UPDATE(): boolean {
    this.setBuyLimit()
    return true
  }

  protected setBuyLimit(): void {
    if (!this.row) return
    const limit = this.limitOf(this.row)
    this.left =
      limit === null
        ? MOST_AT_ONCE
        : Math.max(0, Math.floor(limit) - service('shop').getBuyTimes(this.row.id))
    this.canBuyCountNode.active = limit !== null
    this.canBuyCountLabel.text = LOCAL.getText('101182', this.left)
  }
}
