/*
 * Checks the plane's place on its route and the wait until the boss's hours.
 */
import { expect, test } from 'vitest'
import { legAfter, readRoute } from './flight'
import { secondsToHours } from './worldBoss'

const route = (durations: string) => readRoute(id => (id === 28201 ? '8,0|8,8|0,8|0,0' : durations))

test.each([
  [10, 0, 10],
  [11, 1, 1],
  [25, 2, 5],
  [40, 3, 10],
  [53, 1, 3],
])('after %i s the plane is on leg %i with %i s flown', (elapsed, index, flown) => {
  // The circuit takes 40 seconds: 53 leaves 13, three into leg 1, while 40 ends leg 3.
  expect(legAfter(route('10|10|10|10'), elapsed)).toEqual({ index, flown })
})

test('a route that lacks a duration is empty', () => {
  expect(route('10|10|10')).toEqual([])
})

test('the boss’s hours count in UTC+8 and are never behind', () => {
  // Hour 12 is 4:00 UTC, 15 hours after 13:00.
  expect(secondsToHours([12, 2, 21, 21.5], 13 * 3600).map(seconds => seconds / 3600)).toEqual([15, 5, 0, 0.5])
})
