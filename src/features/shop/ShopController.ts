import type { ParamsOf } from '#/protocol'
import { SETTING } from '@/core/const/settings'
import { LOCAL } from '@/core/local'
import { type RowOf, setting, TABLE } from '@/core/table'
import { GoodType, MOST_AT_ONCE } from '@/core/tools/rules/goods'
import { DATA } from '@/data'
import { service } from '@/framework/service'
import { RequestId, SingleRequest } from '@/net'
import { tip, UI } from '@/ui'
import { chooseCount } from '@/ui/items/chooseCount'
import { announcePurchase } from './announcePurchase'

type ShopRow = RowOf<'shop'>
/** A row of any of the shops' tables. */
export type Good = Pick<ShopRow, 'id' | 'type' | 'item_id' | 'price_shop' | 'is_open'>

/** The `tab` of goods that only popups sell. */
const HIDDEN = 999

/** Answers what a good costs and whether it is sold, and buys it: `service('shop').goldBuyItem(itemId, 3)`. */
export class ShopController {
  private readonly rows = Object.values(TABLE.getTableGroup('shop') ?? {})
  /** The row that sells an item for gold. If two rows do, the one with the higher id counts. */
  private readonly GOLD_SHOP_CONFIG_BY_ITEMID = new Map(
    this.rows.filter(row => row.item_id && this.isUseGold(row.type)).map(row => [row.item_id, row]),
  )
  private readonly purchases = new SingleRequest()

  // ── questions ──

  isUseMilitary(type: number): boolean {
    return type === GoodType.Military
  }

  isUseAllianceScore(type: number): boolean {
    return type === GoodType.Alliance
  }

  isUseGold(type: number): boolean {
    return !this.isUseMilitary(type) && !this.isUseAllianceScore(type)
  }

  getShopConfigByShopId(shopId: number): ShopRow | undefined {
    return TABLE.getTableDataById('shop', shopId)
  }

  getGoldShopConfigByItemId(itemId: number): ShopRow | undefined {
    return this.GOLD_SHOP_CONFIG_BY_ITEMID.get(Number(itemId))
  }

  /** −1 for an item that has no price in gold. */
  getGoldShopItemPriceByItemId(itemId: number): number {
    return this.getGoldShopConfigByItemId(itemId)?.price_shop ?? -1
  }

  /** How often a row was bought today. */
  getBuyTimes(shopId: number): number {
    return DATA.UserData.shopBuyLimitMapping[shopId] ?? 0
  }

  canGoldBuyItem(itemId: number): { config?: ShopRow; canBuy: boolean } {
    const config = this.getGoldShopConfigByItemId(itemId)
    return { config, canBuy: !!config?.is_open && this.leftOf(config) !== 0 }
  }

  /** The shelf of the item shop, in its order. Sold-out goods stay on it. */
  getGoldCanBuyItem(): ShopRow[] {
    const sellsExperience = DATA.UserData.Level >= setting(SETTING.experiencePackLevel)
    return this.rows
      .filter(({ is_open, type, tab }) => is_open && this.isUseGold(type) && tab !== HIDDEN)
      .filter(({ type }) => type !== GoodType.Experience || sellsExperience)
      .sort((a, b) => a.order - b.order)
  }

  /** Purchases left today; null is no limit. */
  private leftOf({ id, buy_limit = -1 }: ShopRow): number | null {
    return buy_limit < 0 ? null : Math.max(0, buy_limit - this.getBuyTimes(id))
  }

  // ── buying ──

  /** Lets the player choose how many. Nothing opens for an item that has no price in gold. */
  showByItemIdAndCounts(itemId: number, counts: number, unlimitBuy = false): void {
    const shopConfig = this.getGoldShopConfigByItemId(itemId)
    if (!shopConfig) return
    const maxCounts = this.leftOf(shopConfig) ?? Math.max(MOST_AT_ONCE, unlimitBuy ? counts : 0)
    chooseCount({
      shopConfig,
      shopItemNums: 1,
      minCounts: 1,
      maxCounts,
      defaultCounts: counts,
    })
  }

  /** `bought` runs only on success. Whether the reward shows may depend on where the player is by then. */
  goldBuyItem(
    itemId: number,
    amount: number,
    showReward: boolean | (() => boolean) = true,
    bought?: () => void,
  ): void {
    this.doBuyByConfig(this.getGoldShopConfigByItemId(itemId), amount, showReward, false, bought)
  }

  goldBuyItemByShopId(shopId: number, amount: number, showReward = true, bought?: () => void): void {
    this.doBuyByConfig(this.getShopConfigByShopId(shopId), amount, showReward, false, bought)
  }

  limitedShopBuy(shopId: number, amount: number, showReward = true): void {
    this.doBuyByConfig(TABLE.getTableDataById('shop_limit', shopId), amount, showReward, true)
  }

  /** The caller has checked the gold. */
  goldBuyItemByVipShopId(shopId: number, amount: number, showReward = true): void {
    const good = TABLE.getTableDataById('vip_shop', shopId)
    if (good) this.send(RequestId.GoldBuyItem, good, { shopId: good.id, amount, isVip: 1 }, showReward)
  }

  /** Checks the gold. Callers check the other currencies. */
  doBuyByConfig(
    good: Good | undefined,
    amount: number,
    showReward: boolean | (() => boolean) = true,
    limited = false,
    bought?: () => void,
  ): void {
    if (!good?.is_open) return
    const cost = amount * (good.price_shop ?? 0)
    if (this.isUseGold(good.type) && !hasGold(cost)) return
    const request = limited ? RequestId.Limit_Shop_Buy : RequestId.GoldBuyItem
    this.send(request, good, { shopId: good.id, amount }, showReward, bought)
  }

  private send(
    request: typeof RequestId.GoldBuyItem | typeof RequestId.Limit_Shop_Buy,
    good: Good,
    params: ParamsOf<'GoldBuyItem'>,
    showReward: boolean | (() => boolean),
    bought?: () => void,
  ) {
    this.purchases.send(request, params, ({ data }) => {
      if (data?.failReason) return UI.ShowTips(LOCAL.getNetMsgText(data.failReason))
      if (!data?.reward) return
      bought?.()
      const isShown = typeof showReward === 'function' ? showReward() : showReward
      announcePurchase(good, data.reward, { showReward: isShown, isVip: !!params.isVip })
    })
  }
}

/** Who is short of gold is led to the gift shop. */
function hasGold(cost: number): boolean {
  const offers = service('exchange')
  const isEnough = offers.checkGoldEnough(cost, true)
  if (!isEnough && !offers.giftShopShow()) tip('100130')
  return isEnough
}
