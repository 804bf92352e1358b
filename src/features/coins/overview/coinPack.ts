import { GameDefine } from '@/core/const'
import type { RowOf } from '@/core/table'
import { isCoinPack, MOST_AT_ONCE } from '@/core/tools/rules/goods'
import { DATA } from '@/data'
import { packOf } from '@/data/shop/packOf'
import { service } from '@/framework/service'

interface CoinPack {
  row: RowOf<'shop'>
  coins: number
  /** How many more packs can be bought today. A `limit` of null means any number. */
  left: number
  limit: number | null
}

/** The coins that the shop sells for gold: the last such row on its shelf. */
export function coinPack(): CoinPack | null {
  const shop = service('shop')
  const row = shop.getGoldCanBuyItem().findLast(({ type }) => isCoinPack(type))
  if (!row) return null
  const coins = packOf(row.type)!.amount
  const ownLimit = row.buy_limit ?? -1
  if (ownLimit < 0) return { row, coins, left: MOST_AT_ONCE, limit: null }
  const limit = DATA.UserData.Buff.getValueWithBuff(ownLimit, GameDefine.BuffType.ShopBuyGold, true)
  return { row, coins, left: Math.max(limit - shop.getBuyTimes(row.id), 0), limit }
}
