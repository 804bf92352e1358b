import { LOCAL } from '@/core/local'
import { DATA } from '@/data'
import { service } from '@/framework/service'
import { CONFIRM, tip } from '@/ui'
import { agreeOnPrice } from '@/ui/confirm/spendGold'

/** What the open button and the open-all button open at most. */
export const [SOME, ALL] = [10, 99]

/** Places in the list of a box's animations. Only `Shine` loops. */
export enum BoxAnime {
  Appear,
  Open,
  NextCard,
  Result,
  Shine,
}

const PREFIXES = [
  'baoxiang_chuchang_',
  'baoxiang_dakai_',
  'baoxiang_tankapai_',
  'baoxiangkai_',
  'baoxiang_shanguang_',
]

export const getTreasureAnimeList = (itemId: number): string[] => PREFIXES.map(prefix => prefix + itemId)

/** Negative for a box that isn't sold. */
export const costOfBoxes = (itemId: number, count: number): number =>
  service('shop').getGoldShopItemPriceByItemId(itemId) * count

/** Asks, then buys without a reward panel. `bought` runs only on success. */
export function buyBoxes(asking: object, itemId: number, count: number, bought: () => void): void {
  const ask = (cost: number, agree: () => void) =>
    CONFIRM.ShowView(LOCAL.getText('100159', cost, count), LOCAL.getText('100160'), asking, agree)
  const buy = (cost: number) => {
    if (DATA.UserData.Resource.Gold < cost) tip('100161')
    else service('shop').goldBuyItem(itemId, count, false, bought)
  }
  agreeOnPrice(() => costOfBoxes(itemId, count), ask, buy)
}
