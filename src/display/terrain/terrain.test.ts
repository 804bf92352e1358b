/*
 * Checks which picture a terrain tile gets from the land around it. Each test starts with an empty
 * layer, sets or clears cells with `setCell`, and reads tiles back through `tile`, which turns the
 * layer's neighbour flags into touched corners and these into a picture name.
 */
import { beforeEach, expect, test } from 'vitest'
import { convertoDirectFlags, getDirectFlagsText, TerrainLayer, TileImageNames } from '.'

let layer: TerrainLayer
/**
 * Without land around, no corner is touched and the lookup at 0 gives undefined.
 */
const tile = (col: number, row: number) => TileImageNames[convertoDirectFlags(layer.getResult(col, row))]

/** From (10, 10): those that share an edge, and those that share a corner. */
const edges = [
  [9, 9],
  [11, 9],
  [9, 11],
  [11, 11],
] as const
const corners = [
  [8, 10],
  [12, 10],
  [10, 8],
  [10, 12],
] as const
const around = (places: readonly (readonly [number, number])[]) =>
  new Set(places.map(place => tile(...place)))

beforeEach(() => {
  layer = new TerrainLayer(56, 57)
})

test('a beach surrounds land, and shallow water the beach', () => {
  expect(tile(10, 10)).toBeUndefined()
  layer.setCell(10, 10)
  // Setting a cell twice must count once, as the single removal below has to clear everything.
  layer.setCell(10, 10)
  expect([tile(10, 10), around(edges), around(corners)]).toEqual([
    'land1',
    new Set(['sand']),
    new Set(['sea']),
  ])
  expect([tile(10, 14), tile(10, 9)]).toEqual([undefined, undefined])
  layer.setCell(10, 10, false)
  expect(around([[10, 10], ...edges, ...corners])).toEqual(new Set([undefined]))
})

test('land that goes leaves what its neighbours make', () => {
  layer.setCell(10, 10)
  layer.setCell(12, 12)
  // Never set itself: each land cell touches two of its corners, together all four.
  expect(tile(11, 11)).toBe('land1')
  layer.setCell(12, 12, false)
  expect([tile(11, 11), tile(12, 12)]).toEqual(['sand', undefined])
})

test('the coast of the outermost land lies outside the grid', () => {
  layer.setCell(0, 0)
  expect([tile(-1, -1), tile(-2, 0), tile(56, 0)]).toEqual(['sand', 'sea', undefined])
})

test('a gap of the grid is never land', () => {
  layer.setCell(10, 11)
  expect(tile(10, 11)).toBeUndefined()
})

// The expected values are sums of corners: 3 is LeftTop 1 + RightTop 2, and 10 is RightTop 2 +
// RightBottom 8.
test.each([
  [7, 3],
  [28, 10],
  [112, 12],
  [193, 5],
])('land along one side (%i) touches two corners', (flags, expected) => {
  expect([convertoDirectFlags(flags), TileImageNames[expected]]).toEqual([expected, 'sand'])
})

test('corners can be read', () => {
  expect([0, 6, 15].map(getDirectFlagsText)).toEqual([
    { row1: '..', row2: '..' },
    { row1: '.O', row2: 'O.' },
    { row1: 'OO', row2: 'OO' },
  ])
})
