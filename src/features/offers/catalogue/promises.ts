// What packs bring by the player's own progress.
import { SETTING } from '@/core/const/settings'
import { TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import {
  type GIFT_UNITS,
  giftUnitId,
  LAND_RESEARCH,
  modelHouseOf,
  promisedCoins,
} from '@/core/tools/rules/gifts'
import { DATA } from '@/data'
import { service } from '@/framework/service'

/** The coins that a pack promises at the player's level. */
export function coinEstimate(): number {
  const { Level } = DATA.UserData
  const house = TABLE.getTableDataById('building', modelHouseOf(Level))
  return promisedCoins(
    Level,
    house,
    Number.parseInt(GameTools.getDataConfigData(SETTING.promisedIncomeSeconds), 10),
  )
}

/** The unit that a pack promises after the player's research, a row of "army". */
export function promisedUnit(rule: typeof GIFT_UNITS.advance): number {
  const level = service('science').GetCurScienceDataByGroupId(LAND_RESEARCH)?.level
  return giftUnitId(rule, level, id => TABLE.getTableDataById('army', id))
}
