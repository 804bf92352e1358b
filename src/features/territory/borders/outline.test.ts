/*
 * Checks the outline pieces against a real Territory, which decides who holds a cell. outlineOf
 * loads the squares and outlines the first of them, so the order of its arguments matters.
 */
import { expect, test } from 'vitest'
import { Territory } from '@/features/world/territory/Territory'
import { outline, wholeSides } from './outline'

const square = (x: number, y: number, owner: number, buildId = 1, time = 1) => ({
  x,
  y,
  w: 4,
  h: 4,
  owner,
  buildId,
  time,
})
type Square = ReturnType<typeof square>

function outlineOf(of: 'alliance' | 'building', ...squares: Square[]) {
  const land = new Territory()
  land.UpdateAllianceTerritory(squares, false)
  return outline(squares[0]!, (x, y) => land.getAllianceDataByPoint(x, y), of)
}

const HERE = square(100, 200, 7)
/**
 * The place of this side in the list that wholeSides returns.
 */
const LOWER_RIGHT = 1

test('a lone square has four whole sides, each centred on the middle of its side', () => {
  expect(outlineOf('alliance', HERE)).toEqual(wholeSides(4))
  expect(wholeSides(5).map(({ x, y, edges }) => `${x},${y} ${edges}`)).toEqual([
    '-200,145 5',
    '200,-145 5',
    '-200,-145 5',
    '200,145 5',
  ])
})

test('a common side is left out only between buildings of one alliance, and only in the outer line', () => {
  const [ally, rival] = [square(104, 204, 7, 2), square(104, 204, 8)]
  expect(outlineOf('alliance', HERE, ally)).toEqual(wholeSides(4).toSpliced(LOWER_RIGHT, 1))
  expect(outlineOf('building', HERE, ally)).toEqual(wholeSides(4))
  expect(outlineOf('alliance', HERE, rival)).toEqual(wholeSides(4))
})

test('an outline goes around what an older square holds, but that of the throne does not', () => {
  // The lower time makes this square the older one, and it overlaps a corner of two by two cells.
  const older = square(104, 200, 8, 1, 0)
  // The side breaks in two: row 1 is exposed at cells 2 and 3, row 3, the outermost, at cells 0
  // and 1. Rows are walked from the inside, so the inner piece comes first.
  const lowerRight = outlineOf('alliance', HERE, older).filter(({ dx, dy }) => dx === 1 && dy === -1)
  expect(lowerRight).toMatchObject([
    { x: 80, y: 58, edges: 2 },
    { x: 80, y: -174, edges: 2 },
  ])
  expect(outlineOf('alliance', square(100, 200, -1), older)).toEqual(wholeSides(4))
})
