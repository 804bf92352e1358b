import { COLLECTOR } from '@/core/const/buildings'
import { SETTING } from '@/core/const/settings'
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import { ladderPrice } from '@/core/tools/rules/goods'
import { DATA } from '@/data'

export const TOP_LEVEL = COLLECTOR.topLevel
/** Seconds that each level adds to the player's own charge; a friend's help or a video brings as much. */
export const BLOCK = COLLECTOR.shift
const COLLECTOR_BUFF = 921010

export const chargeLevel = (): number => DATA.UserData.CollectorSelfMultiple

/** "+8": the hours of one charge. */
export const hoursText = (level: number): string => `+${(level * BLOCK) / 3600}`

/** The level's entry of a setting's list; the last one serves all higher levels. */
export const getDataConfigDataByChargeLevel = (configId: number, level: number): number =>
  ladderPrice(GameTools.getDataConfigData(configId), level - 1) || 0

export function chargeBonusText(): string {
  const buff = DATA.UserData.Buff.getBuffDataById(COLLECTOR_BUFF)?.Value ?? 0
  const hundredths = getDataConfigDataByChargeLevel(SETTING.collectorBonuses, chargeLevel()) + buff
  return LOCAL.getText('112122', (hundredths / 100).toFixed(1))
}
