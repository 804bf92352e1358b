import { expect, test } from 'vitest'
import type { RowOf } from '@/core/table'
import { valueText } from './sections'

test.each([
  [10_000, 1250, '12.5%'],
  [10_000, 0, '0%'],
  [10_000, -350, '0%'],
  [1, 1500, '1.50K'],
  [1, -2, '0'],
])('a sum of value type %i and %i reads "%3$s"', (value_type, sum, text) => {
  expect(valueText({ buff: { value_type } as RowOf<'effect_buff'>, sum })).toBe(text)
})
