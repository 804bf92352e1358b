import { type RowOf, TABLE } from '@/core/table'
import { ArmyType } from '../../const/armies'
import { PER_CENT, percentOf } from './prices'

type Effect = Pick<RowOf<'effect_buff'>, 'value_type'>

interface Form {
  /** Decimals of a share; as many as it has, unless given. */
  digits?: number
  plain?: (value: number) => string
}

/** The effect of values that are hundredths of a per cent, whatever their row says. */
export const SHARE: Effect = { value_type: PER_CENT }

/** The value of an effect as players read it: "7.00%" for hundredths of a per cent, the number itself for all others. */
export function bonusText(
  { value_type }: Effect,
  value: number,
  { digits, plain = String }: Form = {},
): string {
  if (value_type !== PER_CENT) return plain(value)
  const percent = value / 100
  return `${digits === undefined ? percent : percent.toFixed(digits)}%`
}

/** What a part adds to an army, in whole per cent, rounded up; undefined for other items. */
export function partBonus(itemId: number | string, army: number = ArmyType.Land): number | undefined {
  const part = TABLE.getTableDataById('enhance', itemId)
  const id = army === ArmyType.Sea ? part?.buff_sea : army === ArmyType.Air ? part?.buff_air : part?.buff_land
  const effect = TABLE.getTableDataById('effect_buff', id ?? '')
  return part && effect ? percentOf(part.para, effect.value_type) : undefined
}
