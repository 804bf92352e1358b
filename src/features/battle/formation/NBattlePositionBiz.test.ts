/*
 * Pins the slot layout and the slot rules to fixed numbers, calling the functions directly without
 * setting up any battle.
 */
import { expect, test } from 'vitest'
import { NBattleForces } from '@/core/const/battle'
import {
  getIndexFromPosID,
  getPosID,
  getPositionCount,
  raisedByShare,
  slotCapacity,
} from '@/core/tools/rules/slots'
import { getPosition, getPositionAreaScale } from './NBattlePositionBiz'

const { Attacker, Defender } = NBattleForces

test.each([
  [Attacker, 0, 1, -98.3, -68.83],
  [Attacker, 1, 2, 31.14, -162.87],
  [Attacker, 0, 5, -130.25, 1.14],
  [Attacker, 4, 5, -2.43, -278.73],
  [Defender, 3, 5, 195.79, 44.75],
  [Attacker, 8, 9, -3.24, -371.64],
  [Defender, 5, 9, -127.82, 279.86],
])('side %i: slot %i of %i lies at (%f, %f)', (force, slot, count, x, y) => {
  expect(getPosition(force, slot, count)).toEqual({ x: expect.closeTo(x, 1), y: expect.closeTo(y, 1) })
})

test('large formations shrink', () => {
  const scales = [0, 6, 9, 12, 16, 20, 30].map(count => Number(getPositionAreaScale(count).toFixed(3)))
  expect(scales).toEqual([1, 1, 0.921, 0.738, 0.614, 0.527, 0.409])
})

test('slots: their number, capacities and position codes', () => {
  expect([34, 35, 49, 50].map(getPositionCount)).toEqual([5, 6, 8, 9])
  // Five slots with 7 extra units hold 12 together: two in each make 10, and the remaining two go
  // to the lowest slots.
  expect([0, 1, 2, 3, 4].map(slot => slotCapacity(slot, 5, 7))).toEqual([3, 3, 2, 2, 2])
  // The tens of a code count rows from 0, the ones count columns from 1: slot 4 of 9 is row 1,
  // column 2, hence 12.
  expect([0, 4, 8].map(slot => getPosID(slot, 9))).toEqual([1, 12, 23])
  expect([0, 1, 5, 13].map(code => getIndexFromPosID(code, 6))).toEqual([0, 0, 4, 5])
  expect([4, 14, 23].map(code => getIndexFromPosID(code, 12))).toEqual([3, 7, 10])
})

test('a bonus is rounded up, but not for a floating-point error', () => {
  // As doubles, 100 * 1.1 gives 110.00000000000001, which a bare Math.ceil would turn into 111.
  expect([raisedByShare(100, 0.055), raisedByShare(100, 0.1)]).toEqual([106, 110])
})
