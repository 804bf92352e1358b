import type { Bought } from '#/protocol/allianceShop'
import { LOCAL } from '@/core/local'
import { type RowOf, TABLE } from '@/core/table'
import { MOST_AT_ONCE } from '@/core/tools/rules/goods'
import { service } from '@/framework/service'

enum AllianceBuyType {
  coinType = 1,
  goldType = 2,
  scienceScore = 3,
}

/** The units left of a good without a limit. */
const UNLIMITED = -99

const honour = () => service('userData').Resource.Honor

/** One good of the honour shop. */
export class AllianceShopItemData {
  /** Its row in the table "alliance_shop". */
  id = 0
  /** Units that the player has bought since the last refresh. */
  buyTimes = 0

  constructor(data?: Bought | null) {
    this.updateByData(data)
  }

  updateByData(data?: Bought | null): void {
    this.id = Number(data?.shopId ?? this.id)
    this.buyTimes = data?.buyTimes ?? this.buyTimes
  }

  getCfg(): RowOf<'alliance_shop'> | undefined {
    return TABLE.getTableDataById('alliance_shop', this.id) ?? undefined
  }

  /** A text id, or the words for an unknown good. */
  getCfgName(): string {
    const row = this.getCfg()
    return (row && TABLE.getTableDataById('item', row.item_id)?.name) ?? LOCAL.getText('100566')
  }

  getBuyType(): AllianceBuyType {
    return this.getCfg()?.tyep ?? AllianceBuyType.coinType
  }

  /** In honour, whatever the buy type. */
  getBuyCommodityPrice(): number {
    return this.getCfg()?.price_shop ?? 0
  }

  isLimitCommodity(): boolean {
    return this.limit > 0
  }

  getLastCommodityCount(): number {
    return this.isLimitCommodity() ? this.limit - this.buyTimes : UNLIMITED
  }

  /** Whether the good is still in stock. */
  isBuyCommodity(): boolean {
    return !this.isLimitCommodity() || this.buyTimes < this.limit
  }

  /** The player can pay for one unit. */
  isBuyOneCommodity(): boolean {
    return honour() >= this.getBuyCommodityPrice()
  }

  /** The most units of one purchase. */
  getBuyMaxCount(): number {
    const [left, price] = [this.getLastCommodityCount(), this.getBuyCommodityPrice()]
    if (left > 0 && honour() >= left * price) return left
    return price > 0 ? Math.floor(honour() / price) : MOST_AT_ONCE
  }

  private get limit(): number {
    return this.getCfg()?.buy_limit ?? 0
  }
}
