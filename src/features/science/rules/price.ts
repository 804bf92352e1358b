/*
 * Works out what a science costs in coins and whether the player can pay for it. canResearch looks
 * for a group whose next level passes, and relies on canAfford, which takes its price from
 * getScienceLevelUpCoin.
 */
import { GameDefine } from '@/core/const'
import { type RowOf, TABLE } from '@/core/table'
import { researchCoins, wholeCoins } from '@/core/tools/rules/researchPrice'
import { CheckScienceLevelUpConditionEnough } from '@/core/tools/rules/science'
import { DATA } from '@/data'
import { ScienceController } from './ScienceController'

type Science = RowOf<'science'>

const { BuffType, ResourceType, ScienceType } = GameDefine

export function getScienceLevelUpCoin(row: Science, withBuff = true): number {
  const { UserData } = DATA
  // For this type the price also depends on the buildings the player owns. If `para` has no
  // building row, the plain coin price stands.
  const opened = row.type === ScienceType.BuildBuilding ? TABLE.getTableDataById('building', row.para) : null
  const price = opened
    ? researchCoins(
        row.coin,
        opened,
        UserData.Buildings.flatMap(one => one.Data ?? []),
      )
    : row.coin
  // This price has not been through wholeCoins.
  if (!withBuff) return price
  return wholeCoins(UserData.Buff.getValueWithBuff(price, BuffType.PlayerScienceReduceGold, false))
}

/** The player holds the items and the coins. */
export function canAfford(row: Science): boolean {
  const { UserData } = DATA
  // An item id without a row means that no item is needed.
  const needsItem = TABLE.getTableDataById('item', row.item_id) !== undefined
  if (needsItem && UserData.getItemAmount(row.item_id) < row.item_amount) return false
  return UserData.Resource.getResource(ResourceType.Coin) >= getScienceLevelUpCoin(row)
}

/** Whether the next level of any group can be learned and paid for now. */
export function canResearch(): boolean {
  const groups = new Set(Object.values(TABLE.getTableGroup('science') ?? {}).map(row => row.group_id))
  return [...groups].some(group => {
    const row = ScienceController.GetNextScienceDataByGroupId(group)
    // Complete groups, closed sciences and levels beyond the highest player level are ruled out
    // before the costlier checks.
    if (!row || row.is_open === 0 || row.unlock_level > DATA.UserData.getMaxLevel()) return false
    return CheckScienceLevelUpConditionEnough(row) && canAfford(row)
  })
}
