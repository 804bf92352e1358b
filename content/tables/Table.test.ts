/*
 * Pins what a table promises its users: numeric key order, lookup by number or digits, gaps filled
 * in, and bad rows refused while it is built.
 */
import { expect, test } from 'vitest'
import { float, hidden, int, text } from './columns'
import { range, table } from './Table'
import { toWire } from './wire'

const columns = { id: int, speed: float, name: text, secret: hidden(int) }

test('a table gives its rows by key and in the order of keys', () => {
  const cars = table('cars', columns, [
    { id: 10, name: 'jeep', secret: 7 },
    { id: 9, speed: 2.5 },
  ])
  // Keys sort as numbers; sorted as text, 10 would come before 9.
  expect(cars.rows.map(row => row.id)).toEqual([9, 10])
  // A key may arrive as text, since the lookup converts it with `Number` first.
  expect(cars.row('10').secret).toBe(7)
  expect(cars.find(8)).toBeUndefined()
  expect(() => cars.row(8)).toThrow('The table cars has no row 8')
  // What a row leaves out is 0 or empty, and hidden columns stay here.
  expect(toWire(cars)).toBe('id`speed`name^|int`float`string^|9`2.5`^|10`0`jeep')
})

test.each([
  ['twice the same key', [{ id: 1 }, { id: 1 }]],
  ['no key', [{ name: 'jeep' }]],
  ['a fraction for a whole number', [{ id: 1.5 }]],
  ['a number too long to be written out', [{ id: 1, secret: 1e21 }]],
  ['a text that ends the cell', [{ id: 1, name: 'a`b' }]],
  ['a text that ends the row', [{ id: 1, name: 'a^|b' }]],
  ['a misspelt column', range(1, 1, id => ({ id, nmae: 'jeep' }))],
])('refuses %s', (_, rows) => {
  // The capital T matters: it matches the constructor's message, not the "The table cars" of a
  // failed lookup.
  expect(() => table('cars', columns, rows)).toThrow('Table cars')
})
