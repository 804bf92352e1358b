import { GameDefine } from '@/core/const'
import { TABLE } from '@/core/table'

/** Four of the best houses on every area that the level opens, and 60 % of that. */
export function coinsInTheory(playerLevel: number): number {
  const areas = Object.values(TABLE.getTableGroup('area_unlock') ?? {}).filter(
    row => row.min_level <= playerLevel,
  )
  const houses = Object.values(TABLE.getTableGroup('building') ?? {}).filter(
    row => row.produce_type === GameDefine.ResourceType.Coin && row.level >= playerLevel,
  )
  const level = Math.max(...houses.map(house => house.level))
  const best = houses.find(house => house.level === level)
  const each = best && best.produce_time > 0 ? best.para / best.produce_time : 0
  return 0.6 * Math.max(0, ...areas.map(area => area.id)) * 4 * each
}
