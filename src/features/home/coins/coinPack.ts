import { GameDefine } from '@/core/const'
import { type RowOf, TABLE } from '@/core/table'
import { DATA } from '@/data'
import { findService } from '@/framework/service'

/** By the type of its row in the shop: how many houses of the player's level a pack could pay for. */
const SIZES: Record<number, number | undefined> = { 2: 5020, 3: 5021 }
const HOUSES = 1700
/** At once, where the shop sets no limit. */
const MOST = 99

interface CoinPack {
  row: RowOf<'shop'>
  coins: number
  /** So many more can be bought today, of so many; null is no limit. */
  left: number
  limit: number | null
}

/** The coins that the shop sells for gold: the last such row on its shelf. */
export function coinPack(): CoinPack | null {
  const shop = findService('shop')
  const row = shop?.getGoldCanBuyItem().findLast(({ type }) => SIZES[type ?? 1] !== undefined)
  if (!shop || !row) return null
  const size = Number(TABLE.getTableDataById('data_config', SIZES[row.type!]!)?.value ?? 0)
  const coins = housePrice() * size
  const ownLimit = row.buy_limit ?? -1
  if (ownLimit < 0) return { row, coins, left: MOST, limit: null }
  const limit = DATA.UserData.Buff.getValueWithBuff(ownLimit, GameDefine.BuffType.ShopBuyGold, true)
  return { row, coins, left: Math.max(limit - shop.getBuyTimes(row.id), 0), limit }
}

function housePrice(): number {
  const { Level } = DATA.UserData
  const rows = Object.values(TABLE.getTableGroup('building') ?? {})
  return rows.find(({ group, level }) => group === HOUSES && level === Level)?.build_coin ?? 0
}
