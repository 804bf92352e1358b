/*
 * Checks the helpers that prepare raw values for display: numbers, shares, JSON, names and text
 * heights, mostly at their limits and with empty input.
 */
import { expect, test, vi } from 'vitest'
import { GameTools } from '..'

// The bounds belong to the longer form: 10000 keeps two decimals, 10001 only one. The unit is
// chosen before rounding, so 999999 stays in K. A text that is no number fits no unit and comes
// back unchanged.
test.each([
  [null, ''],
  [-5, '0'],
  ['', '0'],
  [999, '999'],
  [12.5, '12.5'],
  ['0999', '0999'],
  ['none', 'none'],
  [1000, '1.00K'],
  ['1234567', '1.23M'],
  [1125, '1.13K'],
  [1005, '1.00K'],
  [10_000, '10.00K'],
  [10_001, '10.0K'],
  [100_000, '100.0K'],
  [100_001, '100K'],
  [999_999, '1000K'],
  [2_500_000_000, '2.50B'],
  [1e15, '1.00aa'],
  [1e72, '1.00tt'],
])('%j shows as "%s"', (value, shown) => {
  expect(GameTools.GetLargeNumberShow(value)).toBe(shown)
})

test('a label for six digits shortens only what is longer', () => {
  expect([0, 999_999, 602_620_203].map(GameTools.GetFittingNumberShow)).toEqual(['0', '999999', '603M'])
})

test('shares stay below their cap', () => {
  const { getFloatPercent } = GameTools
  // A cap of 0 lifts the limit, so 3 of 2 gives 1.5.
  expect([getFloatPercent(3, 0), getFloatPercent(3, 2), getFloatPercent(3, 2, 0)]).toEqual([0, 1, 1.5])
})

test('what is no JSON is null, and stays out of the log', () => {
  const warn = vi.spyOn(console, 'warn').mockReturnValue()
  const values = ['', 5, undefined, 'null', '0', '{"a":1,"b":null}', '{"token: 4711'].map(
    GameTools.JSON_PARSE,
  )
  // Only the last text reaches the parser and fails, hence the single warning; an empty text and
  // non-strings return earlier.
  expect(values).toEqual([null, null, null, null, 0, { a: 1 }, null])
  expect(warn).toHaveBeenCalledOnce()
  expect(String(warn.mock.calls)).not.toContain('4711')
})

test('a player has a name, whatever is known of him', () => {
  const players = [
    null,
    { username: '', nickname: '' },
    { username: 'Ann', nickname: 'A' },
    { nickname: 'Bo' },
  ]
  const profile = { getDisplayName: (def = '') => `profile, ${def}` }
  const names = [...players, profile].map(player => GameTools.getPlayerDisplayName(player, '?'))
  expect(names).toEqual(['?', '?', 'Ann', 'Bo', 'profile, ?'])
  // The spaces around empty brackets go with them, which joins "to" and "Ann".
  expect(['[] Ann', 'to [ ] Ann', '[AB] Ann'].map(GameTools.removeEmptyAllianceName)).toEqual([
    'Ann',
    'toAnn',
    '[AB] Ann',
  ])
})

test('the height of a text, guessed and measured', () => {
  expect(GameTools.getStringResizeByLength('', 20, 34, 100)).toEqual([0, 0])
  expect(GameTools.getStringResizeByLength('字'.repeat(10), 20, 34, 100)).toEqual([68, 2])
  // 15 letters of 0.6 each fill exactly 9 places.
  expect(GameTools.getStringResizeByLength('a'.repeat(15), 20, 34, 180)).toEqual([34, 1])
  // Five letters of 20 pixels fit the width, so 11 take three lines of 30.
  expect(GameTools.getStringResizeHeightSyn('字'.repeat(11), 20, 30, 100)).toEqual([90, 3])
})
