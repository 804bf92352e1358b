import { GameDefine } from '@/core/const'
import { TABLE } from '@/core/table'
import { DATA } from '@/data'
import { service } from '@/framework/service'

const { GiftShopTabType: Tab } = GameDefine

/** The wait for the next gift for staying online has passed. */
function isSupplyReady(): boolean {
  const { timeReward } = DATA.UserData
  const wait = timeReward && TABLE.getTableDataById('online_reward', timeReward.times + 1)?.time
  return typeof wait === 'number' && DATA.ServerTime - timeReward!.rewardTime > wait
}

function isWeeklyCardReady(): boolean {
  const offers = service('exchange')
  return offers.isWeeklyCardInTime() && DATA.ServerTime > (offers.getWeeklyCard()?.nextRewardTime ?? 0)
}

const isFundReady = () => service('exchange').isGrowthFundBuy() && service('growthFund').ifHaveCanGet()

/** The tabs of the gift shop in which something waits to be claimed. */
export function tabsWithRedDot(): GameDefine.GiftShopTabType[] {
  return [
    ...(isFundReady() ? [Tab.GROWTH_FUND_GIFT] : []),
    ...(isWeeklyCardReady() ? [Tab.WEEKLY_CARD_GIFT] : []),
    ...(isSupplyReady() ? [Tab.SUPPLY_GIFT] : []),
  ]
}
