import { SETTING } from '@/core/const/settings'
import { setting } from '@/core/table'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { NumUtil } from '@/framework/tool'

const MORE_SHAKES = 970004

export const freeShakesADay = (): number => setting(SETTING.freeShakesADay)

export function paidShakesADay(): number {
  const paid = GameTools.getDataConfigData(SETTING.paidShakesADay)
  const bonus = DATA.UserData.Buff.getBuffDataById(MORE_SHAKES)?.Value ?? 0
  return paid ? NumUtil.toInt(paid, 0) + bonus : 0
}

/** How often the coin tree can be shaken, for free and for gold. */
export const shakesADay = (): number => freeShakesADay() + paidShakesADay()
