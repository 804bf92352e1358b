import { GameDefine } from '@/core/const'
import { service } from '@/framework/service'
import type { EntryList } from '@/ui/lists'
import { OfferTab } from '../widgets/OfferTab'
import { PreferentialGiftCellComponent } from './PreferentialGiftCellComponent'

const { GiftShopTabType: Tab, GiftType } = GameDefine

/** The gift shop's tabs of special offers and of daily packs. */
export class PreferentialGiftComponent extends OfferTab {
  list!: EntryList

  /** Runs each time the tab is selected. The list stays empty until the server has named the present packs. */
  init(key: string): void {
    this._giftType = key === Tab[Tab.DAILY_BAG] ? GiftType.DAILY_BAG : GiftType.PREFERENTIAL_GIFT
    this.list.show([], PreferentialGiftCellComponent, () => {})
    service('exchange').requestDynamicExchangeByType(this._giftType)
  }

  protected override offersChanged(): void {
    if (this._giftType === undefined) return
    const packs = service('exchange').getCanPayExchangeConfigArrayByType(this._giftType)
    if (packs.length === 0) return super.offersChanged()
    packs.sort((a, b) => a.order - b.order)
    this.list.show(packs, PreferentialGiftCellComponent, (cell, pack) =>
      cell.init(pack, () => this.offersChanged()),
    )
  }
}
