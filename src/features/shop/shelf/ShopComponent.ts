import { ComponentBase } from '@/framework/component'
import { service } from '@/framework/service'
import type { EntryList } from '@/ui/lists'
import { ShopCellComponent } from './ShopCellComponent'

/** The grid of the item shop, a tab of the gift shop. */
export class ShopComponent extends ComponentBase {
  list!: EntryList

  /** Each time the tab is selected. */
  init(): void {
    this.list.show(service('shop').getGoldCanBuyItem(), ShopCellComponent, (cell, row) =>
      cell.initShopItem(row),
    )
  }
}
