import type { Bought, HonourShopRecord } from '#/protocol/allianceShop'
import { EventId } from '@/core/const'
import { getSimpleTimeShow } from '@/core/tools/time/durations'
import { EVENT } from '@/framework/events'
import { DATA } from '../../clock'
import { recordsOf, sameId } from '../../store'
import { AllianceShopItemData } from './AllianceShopItemData'

declare module '@/framework/events' {
  interface EventValues {
    AllianceShopItemDataUpdate: [item: AllianceShopItemData]
  }
}

/** What honour buys, until the server changes the goods. */
export class AllianceShopData {
  shopItemList: AllianceShopItemData[] = []
  /** Server seconds. */
  end_time = 0
  /** There are goods that the player hasn't seen. */
  new = false

  initByData(data?: HonourShopRecord | null): void {
    if (!data) return
    this.end_time = data.end_time ?? this.end_time
    this.shopItemList = recordsOf(data.items, 'items', item => new AllianceShopItemData(item))
    if (typeof data.new === 'boolean') this.mark(data.new)
  }

  /** Marks the goods as seen. */
  updateShopStatus(): void {
    this.mark(false)
  }

  updateItemData(data: Bought): void {
    const item = this.shopItemList.find(({ id }) => sameId(id, data.shopId))
    if (!item) return
    item.updateByData(data)
    EVENT.emit(EventId.AllianceShopItemDataUpdate, item)
  }

  updateItemList(list: Bought[]): void {
    for (const data of list) this.updateItemData(data)
  }

  /** Sorts the stored goods for display. Those without a row come last. */
  getSortShop(): AllianceShopItemData[] {
    const order = (item: AllianceShopItemData) => item.getCfg()?.order ?? Number.MAX_SAFE_INTEGER
    return this.shopItemList.sort((a, b) => order(a) - order(b))
  }

  /** The time until the refresh; empty once it has passed. */
  getLastTime(): string {
    return getSimpleTimeShow(this.end_time - DATA.ServerTime)
  }

  isShowRedPoint(): boolean {
    return this.new
  }

  private mark(unseen: boolean) {
    this.new = unseen
    EVENT.emit(EventId.AllianceShopStatus)
  }
}
