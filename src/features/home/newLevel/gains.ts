/*
 * Builds the stat lines for a unit or building row by comparing it with the row one level lower in
 * its type or group; buildings other than coin makers get one line without comparison.
 */
import { LOCAL } from '@/core/local'
import { type RowOf, TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'

/** One improved stat: its new value and the increase over the previous level. */
export interface Gain {
  text: string
  value?: string
  up?: string
}

/** Kinds of buildings. */
const MAKES_UNITS = 2
const MAKES_COINS = 6

const { GetLargeNumberShow } = GameTools
const grown = (text: string, now: number, before: number): Gain => ({
  text: LOCAL.getText(text),
  value: GetLargeNumberShow(now),
  up: `+${GetLargeNumberShow(Math.max(0, now - before))}`,
})

/**
 * A quarter of the power, rounded down but at least 1: 10 gives 2, and 3 gives 1.
 */
const attackOf = ({ power }: RowOf<'army'>) => Math.max(Math.floor(power / 4), 1)

export function unitGain(row: RowOf<'army'>): Gain[] {
  const before = TABLE.getTableByKey('army', 'type', row.type, 'level', row.level - 1)?.[0]
  if (!before) return []
  return [grown('118751', attackOf(row), attackOf(before)), grown('118752', row.power, before.power)]
}

/**
 * Rounds up, so 10 over 4 gives 3; the check avoids dividing by zero.
 */
const rateOf = ({ para, produce_time }: RowOf<'building'>) =>
  produce_time > 0 ? Math.ceil(para / produce_time) : 0

export function buildingGain(row: RowOf<'building'>): Gain[] {
  if (row.type === MAKES_UNITS) {
    const unit = TABLE.getTableDataById('army', row.para)?.name ?? ''
    return [{ text: LOCAL.getText('118754', LOCAL.getText(unit)) }]
  }
  if (row.type !== MAKES_COINS) return [{ text: LOCAL.getText(row.desc) }]
  const before = TABLE.getTableByKey('building', 'group', row.group, 'level', row.level - 1)?.[0]
  if (!before) return []
  // Without a positive produce_time the value is left out, so its label hides, while the increase
  // stays, clamped to zero.
  const { value, ...gain } = grown('118753', rateOf(row), rateOf(before))
  return [row.produce_time > 0 ? { ...gain, value } : gain]
}
