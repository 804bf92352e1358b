/*
 * Pins down which cells a square covers, and who holds a cell that two squares cover.
 */
import { expect, test } from 'vitest'
import { cellsOf, Territory } from './Territory'

const square = (x: number, owner: number, time: number) => ({ x, y: 10, w: 2, h: 2, owner, time, buildId: 1 })

test('a square of two is the diamond below its anchor', () => {
  expect(cellsOf(square(10, 1, 0)).map(({ x, y }) => `${x},${y}`)).toEqual([
    '9,11',
    '10,12',
    '10,10',
    '11,11',
  ])
})

// Both squares cover (11,11). Time 50 beats 60; at equal times the anchor at x 12 wins by its
// higher key. Deleting goes by anchor, so the unknown square at 20 changes nothing.
test('the oldest square holds a shared cell, until it is removed', () => {
  const land = new Territory()
  const owners = () => [9, 11, 13].map(x => land.getAllianceDataByPoint(x, 11)?.owner)
  land.UpdateAllianceTerritory([square(10, 1, 50), square(12, 2, 60)], false)
  expect(owners()).toEqual([1, 1, 2])
  land.UpdateAllianceTerritory([square(12, 3, 50)], false)
  expect(owners()).toEqual([1, 3, 3])
  land.UpdateAllianceTerritory([square(12, 3, 50), square(20, 4, 0)], true)
  expect([owners(), land.AllianceTerritory.size]).toEqual([[1, 1, undefined], 1])
})
