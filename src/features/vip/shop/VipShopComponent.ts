import { ComponentBase } from '@/framework/component'
import type { EntryList } from '@/ui/lists'
import { getItems } from './goods'
import { VipShopCellComponent } from './VipShopCellComponent'

/** The VIP shop, a tab of the gift shop. It is filled each time it shows, so a new level unlocks its goods. */
export class VipShopComponent extends ComponentBase {
  list!: EntryList

  override cpnEnable(): void {
    this.list.show(getItems(), VipShopCellComponent, (cell, row) => cell.initShopItem(row))
  }
}
