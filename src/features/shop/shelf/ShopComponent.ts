import { EventId } from '@/core/const'
import { ComponentBase } from '@/framework/component'
import { hearing } from '@/framework/events'
import { service } from '@/framework/service'
import type { EntryList } from '@/ui/lists'
import { ShopCellComponent } from './ShopCellComponent'

/** The grid of the item shop, a tab of the gift shop. */
export class ShopComponent extends ComponentBase {
  /** With each level the packs on the shelf change. */
  static override readonly hears = hearing<ShopComponent>({ [EventId.PlayerLevelUpUpdate]: 'init' })

  list!: EntryList

  /** Each time the tab is selected. */
  init(): void {
    this.list.show(service('shop').getGoldCanBuyItem(), ShopCellComponent, (cell, row) =>
      cell.initShopItem(row),
    )
  }
}
