/*
 * Checks how servers are sorted and paged, and which state a rate gets.
 */
import { expect, test } from 'vitest'
import type { ServerData } from '@/data/player/ServerData'
import { getStateByRate, pageCount, serversOn, Tab } from './serverPages'

test('servers are recommended by rate, and paged by id', () => {
  // Id 2 has rate 0, so it is missing from the recommended tab but stays on page 1.
  const servers = [
    [15, 50],
    [2, 0],
    [11, 50],
    [3, 90],
  ].map(([Id, Rate]) => ({ Id, Rate }) as ServerData)
  const ids = (tab: number) => serversOn(tab, servers).map(({ Id }) => Id)
  expect([Tab.Recommended, 1, 2].map(ids)).toEqual([
    [3, 11, 15],
    [2, 3],
    [11, 15],
  ])
  expect([0, 10, 11].map(count => pageCount(Array(count)))).toEqual([1, 1, 2])
})

test('the first threshold that a rate reaches gives its state', () => {
  // 30 reaches only the 20, in third place; 10 reaches none and falls back to 3.
  expect([90, 50, 30, 10].map(rate => getStateByRate(rate, '80|50|20'))).toEqual([1, 2, 3, 3])
  expect(getStateByRate(90, '')).toBe(3)
})
