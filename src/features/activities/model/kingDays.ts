import { SETTING } from '@/core/const/settings'
import { DAY } from '@/core/const/time'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'

/** Days until a day page of the king's tasks opens; 0 once it is open. */
export function daysUntilPage(begintime: number, page: number): number {
  const waits = (GameTools.getDataConfigData(SETTING.kingPageDays) || '0,0,0,1,2').split(',').map(Number)
  const today = Math.ceil((DATA.ServerTime - GameTools.getZeroTimeByTime(begintime)) / DAY)
  return page < 1 ? 0 : Math.max(0, (waits[page - 1] ?? 0) + 1 - today)
}

/** When the chests can be opened, in server seconds; 0 without a waiting time. */
export const chestTimeOf = (begintime: number, days = 0): number =>
  days ? GameTools.getZeroTimeByTime(begintime) + days * DAY : 0
