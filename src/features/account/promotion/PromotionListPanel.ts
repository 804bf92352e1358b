import { DATA } from '@/data'
import { BaseUI } from '@/ui'
import type { EntryList } from '@/ui/lists'
import { PromotionItem } from './PromotionItem'

/** Other games that pay gold for a try. The account hub has fetched them. */
export class PromotionListPanel extends BaseUI {
  list!: EntryList

  override onShow(para: []): void {
    super.onShow(para)
    this.list.show(DATA.UserData.PromotionList, PromotionItem, (row, entry) => row.ShowData(entry))
  }
}
