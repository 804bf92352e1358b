/*
 * Checks the shortest way out on a screen with a right column and a foot bar, and the case without
 * any way.
 */
import { expect, test } from 'vitest'
import { rect } from '@/engine'
import { nearestRoom } from './nearestRoom'

const SCREEN = rect(0, 0, 640, 1200)
const COLUMN = rect(540, 400, 100, 500)
const FOOT = rect(0, 0, 640, 110)

test.each([
  ['stays where it is clear', rect(100, 500, 200, 60), [0, 0]],
  ['moves beside a column', rect(400, 600, 200, 60), [-60, 0]],
  ['comes back into the screen', rect(-50, 600, 200, 60), [50, 0]],
  ['moves into a corner between two', rect(500, 50, 200, 60), [-60, 60]],
  ['takes the shorter way past an end of the column', rect(400, 880, 200, 60), [0, 20]],
])('a box %s', (_, box, [x, y]) => {
  // In the last row the box reaches from y 880 to 940 and the column ends at 900, so 20 up beats
  // 60 to the left.
  expect(nearestRoom(box, SCREEN, [COLUMN, FOOT])).toEqual({ x, y })
})

test('a box that is too large finds no room', () => {
  // At a width of 700 in 640, the way across would have to be at least 0 and at most -60, so no
  // candidate is left.
  expect(nearestRoom(rect(0, 0, 700, 10), SCREEN, [])).toBeNull()
})
