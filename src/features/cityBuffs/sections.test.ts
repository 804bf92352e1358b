/*
 * Checks how a bonus value is written, and that building bonuses come from the best fountain and
 * not from the first one stored.
 */
import { expect, test } from 'vitest'
import { startAnew } from '#/tests/pushed'
import type { RowOf } from '@/core/table'
import { DATA } from '@/data'
import { buildingBuffs, valueText } from './sections'

const FOUNTAINS = 4140

test.each([
  [10_000, 1250, '12.5%'],
  [10_000, 0, '0%'],
  [10_000, -350, '0%'],
  [1, 1500, '1.50K'],
  [1, -2, '0'],
])('a sum of value type %i and %i reads "%3$s"', (value_type, sum, text) => {
  expect(valueText({ buff: { value_type } as RowOf<'effect_buff'>, sum })).toBe(text)
})

test('of several fountains the best counts, wherever it stands in the list', () => {
  startAnew()
  const shown = [1, 3, 2].map((level, x) => {
    DATA.UserData.UpdateBuilding({
      id: level,
      buildingId: FOUNTAINS + level,
      x: 4 * x,
      y: 0,
      state: 0,
      proTime: 0,
    })
    // Read after each new fountain: level 1 alone gives 2.0%, level 3 lifts it to 6.0%, and the
    // level 2 that follows changes nothing.
    return buildingBuffs().map(valueText)
  })
  expect(shown).toEqual([['2.0%'], ['6.0%'], ['6.0%']])
})
