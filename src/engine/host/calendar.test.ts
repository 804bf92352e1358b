import { expect, test } from 'vitest'
import { dayOf, localDate, startOfDay, timeOfLocalDate } from './calendar'
import { FakeHost } from './FakeHost'
import { installHost } from './Host'

const HOUR = 3_600_000

/** A clock one hour ahead of UTC that changes to `summer` hours at the first time and back at the second. */
function changeClocks(summer: number, from: number, to: number) {
  const timeZoneOffset = (time = 0) => -60 * (time >= from && time < to ? summer : 1)
  installHost(Object.assign(new FakeHost(), { timeZoneOffset }))
}

test.each([
  ['at midnight', Date.UTC(2026, 2, 28, 23), Date.UTC(2026, 9, 24, 22)],
  ['at two', Date.UTC(2026, 2, 29, 1), Date.UTC(2026, 9, 25, 0)],
])('days begin at local midnight, also when the clocks change %s', (_, forward, back) => {
  changeClocks(2, forward, back)
  for (const change of [forward, back]) {
    const day = dayOf(change)
    for (let next = day - 2; next < day + 3; next++) {
      const start = startOfDay(next)
      expect([dayOf(start - 1), dayOf(start)]).toEqual([next - 1, next])
    }
    for (let time = change - 30 * HOUR; time < change + 30 * HOUR; time += HOUR / 2) {
      const shown = localDate(time)
      expect(localDate(timeOfLocalDate(shown))).toEqual(shown)
    }
  }
  // Half an hour that the clock skips.
  expect(timeOfLocalDate(new Date(forward + 1.5 * HOUR))).toBe(forward + HOUR / 2)
})
