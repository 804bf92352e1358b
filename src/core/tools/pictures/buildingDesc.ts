/*
 * Builds a building's description from its table row, filling in numbers for ornaments only. An
 * unknown id gives an empty text.
 */
import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { PER_CENT } from '../rules/prices'
import { GetLargeNumberShow } from '../values/numbers'

const { Ornament, OrnamentFloor } = GameDefine.BuildingType

/** What the building is for. Ornaments tell their effect, and of how many it adds up. */
export function getBuildingDesc(id: number | string): string {
  const row = TABLE.getTableDataById('building', id)
  if (!row) return ''
  const text = LOCAL.getText(row.desc)
  if (![Ornament, OrnamentFloor].includes(row.type)) return text
  const most = row.buff_max_num
  // A text with a second place takes the effect and then the limit; any other takes the limit
  // alone.
  return text.includes('{1}')
    ? LOCAL.getText(row.desc, effectOf(row.buff_id), most)
    : LOCAL.getText(row.desc, most)
}

function effectOf(buff: string): string {
  const [id = '', value] = buff.split('|')
  if (!value) return ''
  const isPercent = TABLE.getTableDataById('effect_buff', id)?.value_type === PER_CENT
  // "7|250" becomes "2.50" for a percentage, without a sign.
  return isPercent ? (Number(value) / 100).toFixed(2) : GetLargeNumberShow(value)
}
