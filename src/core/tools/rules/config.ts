import { GameDefine } from '@/core/const'
import { SETTING } from '@/core/const/settings'
import { LOCAL } from '@/core/local'
import { getDataConfigData, setting } from '@/core/table'
import { service, serviceInUse } from '@/framework/service'
import { speedUpPrice } from './prices'

export { getDataConfigData }

/** Gold that ends the remaining time at once: 1 to 1000. */
export const GetCDGold = (seconds: number, hospital = false): number =>
  speedUpPrice(seconds, getDataConfigData(hospital ? SETTING.healingRates : SETTING.speedUpRates))

/** Rewarded videos that a player may watch each day. */
export const GetVideoShowMaxCount = (): number => setting(SETTING.videosADay, 10)

/** Whether the player has watched all of today's videos; shows a tip if so, unless `showTip` is false. */
export function CheckVideoShowMax(showTip = true): boolean {
  const { GoldVideoCount } = service('userData')
  const limit = GetVideoShowMaxCount()
  if (GoldVideoCount < limit) return false
  if (showTip)
    serviceInUse('ui')?.ShowTips(
      `${LOCAL.getText('100027')}${GoldVideoCount}/${limit}${LOCAL.getText('101002')}`,
    )
  return true
}

/** World sites that the player's alliance may hold. */
export const getWorldSiteMaxNum = (): number =>
  setting(SETTING.mostAllianceSites) +
  service('userData').Buff.getBuffAddValue(GameDefine.BuffType.WorldSiteNum)

/** The item that moves the city to the alliance: the free one as long as the player has it. */
export function getAllianceMoveInviteItem(): number {
  const free = setting(SETTING.allianceMoveItem)
  return service('userData').getItemAmount(free) > 0 ? free : setting(SETTING.cityMoveItem)
}
