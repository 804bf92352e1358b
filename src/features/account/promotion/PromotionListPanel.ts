import { DATA } from '@/data'
import type { PromotionData } from '@/data/share'
import { BaseUI } from '@/ui'
import type { MList } from '@/ui/lists'

/** Other games that pay gold for a try. The account hub has fetched them. */
export class PromotionListPanel extends BaseUI {
  list!: MList<PromotionData>

  override onShow(para: []): void {
    super.onShow(para)
    this.list.setData(DATA.UserData.PromotionList)
  }
}
