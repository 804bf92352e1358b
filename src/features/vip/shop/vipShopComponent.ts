import { ComponentBase } from '@/framework/component'
import type { EntryList } from '@/ui/lists'
import { getItems } from './goods'
import { vipShopCellComponent } from './vipShopCellComponent'

/** The VIP shop, a tab of the gift shop. It is filled each time it shows, so a new level unlocks its goods. */
export class vipShopComponent extends ComponentBase {
  list!: EntryList

  override cpnEnable(): void {
    this.list.show(getItems(), vipShopCellComponent, (cell, row) => cell.initShopItem(row))
  }
}
