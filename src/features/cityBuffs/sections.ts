// The bonuses that the panel lists, read from the tables and the store.

import { type RowOf, TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { bonusText } from '@/core/tools/rules/bonus'
import { DATA } from '@/data'

export interface BuffLine {
  buff: RowOf<'effect_buff'>
  sum: number
  /** The server second at which a timed buff's running state ends. */
  endTime?: number
}

const UNORDERED = 1_000_000

/** One `type` of "effect_buff_table", with the player's permanent and timed values. */
export function cityBuffs(type: number): BuffLine[] {
  const { Buff } = DATA.UserData
  const rows = TABLE.getTableByKey('effect_buff_table', 'type', type) ?? []
  return linesOf(
    rows.map(({ buff_id: id, order }) => {
      const state = Buff.getStateDataByBuffId(id)
      const sum = (Buff.getBuffDataById(id)?.Value ?? 0) + (state?.Value ?? 0)
      return { id, sum, order, endTime: state?.EndTime }
    }),
  )
}

/**
 * The boosts from buildings. Of each family the server counts the best `buff_max_num`, so the list does too: with the first
 * ones of the store, a better decoration would seem to bring nothing.
 */
export function buildingBuffs(): BuffLine[] {
  const [counted, sums] = [new Map<number, number>(), new Map<number, number>()]
  for (const { Data } of DATA.UserData.Buildings.toSorted((a, b) => b.Data.level - a.Data.level)) {
    if (!Data.buff_id) continue
    const before = counted.get(Data.group) ?? 0
    if (before >= Data.buff_max_num) continue
    counted.set(Data.group, before + 1)
    for (const pair of Data.buff_id.split(',')) {
      const [id = 0, value = 0] = pair.split('|').map(Number)
      sums.set(id, (sums.get(id) ?? 0) + value)
    }
  }
  return linesOf([...sums].map(([id, sum]) => ({ id, sum })))
}

function linesOf(sums: { id: number; sum: number; order?: number; endTime?: number }[]): BuffLine[] {
  return sums
    .sort((a, b) => (a.order ?? UNORDERED) - (b.order ?? UNORDERED) || a.id - b.id)
    .flatMap(({ id, sum, endTime }) => {
      const buff = TABLE.getTableDataById('effect_buff', id)
      const isTimed = buff?.time_limit === 1
      return !buff || (isTimed && sum === 0) ? [] : { buff, sum, endTime: isTimed ? endTime : undefined }
    })
}

export const valueText = ({ buff, sum }: BuffLine): string =>
  bonusText(buff, Math.max(0, sum), { digits: sum > 0 ? 1 : 0, plain: GameTools.GetLargeNumberShow })
