import type { LimitedShelf } from '#/protocol/shop'

/** The shop that opens for a while with a few goods of its own. Times are server seconds. */
export class LimitedShopData {
  StartTime = 0
  EndTime = 0
  /** Rows of the table "shop_limit", in the order of the shelf. */
  ShopIds: number[] = []
  /** The rows that have been bought, by the id's text. */
  PaidShopIds: Record<string, 1> = {}

  UpdateData(data?: LimitedShelf | null): void {
    if (!data) return
    this.StartTime = data.startTime
    this.EndTime = data.endTime
    this.ShopIds = idsIn(data.shopIds).map(Number)
    this.PaidShopIds = Object.fromEntries(idsIn(data.paidShopIds).map(id => [id, 1]))
  }
}

const idsIn = (list: string) =>
  String(list ?? '')
    .split(',')
    .map(id => id.trim())
    .filter(Boolean)
