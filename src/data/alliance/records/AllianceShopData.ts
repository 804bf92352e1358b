import { EventId } from '@/core/const'
import { EVENT } from '@/framework/events'
import { recordsOf } from '../../store'

declare module '@/framework/events' {
  interface EventValues {
    AllianceShopItemDataUpdate: [item: AllianceShopData['shopItemList'][number]]
  }
}

type Data = Record<string, any>

/** A row of the table "alliance_shop", and how often the player bought it. */
export interface AllianceShopItemData {
  id: number
  buyTimes: number
}

/** What honour buys, until the server changes the goods. */
export class AllianceShopData {
  shopItemList: AllianceShopItemData[] = []
  /** Server seconds. */
  end_time = 0
  /** There are goods that the player hasn't seen. */
  new = false

  initByData(data?: Data | null): void {
    if (!data) return
    this.end_time = data.end_time ?? this.end_time
    this.shopItemList = recordsOf(data.items, 'items', ({ shopId, buyTimes }) => ({
      id: shopId ?? 0,
      buyTimes: buyTimes ?? 0,
    }))
    if (typeof data.new === 'boolean') this.mark(data.new)
  }

  /** The player has seen them. */
  updateShopStatus(): void {
    this.mark(false)
  }

  updateItemData({ shopId, buyTimes }: Data): void {
    const item = this.shopItemList.find(({ id }) => id === shopId)
    if (!item) return
    item.buyTimes = buyTimes ?? item.buyTimes
    EVENT.emit(EventId.AllianceShopItemDataUpdate, item)
  }

  private mark(unseen: boolean) {
    this.new = unseen
    EVENT.emit(EventId.AllianceShopStatus)
  }
}
