/*
 * Checks the table store from the text of a table to the lookups on its rows. The first test reads
 * the hosted files and compares them with the content they were written from; most others build
 * small texts with `parse`, which always fills the table `sample`, and query it through `LOOSE`.
 * Each `parse` replaces what `sample` held, so the expectations depend on the order of the calls
 * within a test. The last test is about types and has no expectations at run time.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { hostedFile } from '#/content/host'
import { tables } from '#/content/tables'
import { X } from '@/framework/errors'
import { purgeServices } from '@/framework/service'
import { type AnyRow, START_TABLES, TABLE } from '.'

const hosted = (name: string) => String(hostedFile(`/DynRes/1/assets/table/${name}_1.txt`)!.body)
/**
 * The first two rows must be the names and the types of the columns; data starts with the third.
 */
const parse = (...rows: string[]) => TABLE.parseTable(rows.join('^|'), 'sample')
/** The store without its types, for tables that only these tests have. */
const LOOSE = TABLE as unknown as {
  getTableGroup(name: string): Record<string, AnyRow> | undefined
  getTableDataById(name: string, key: unknown): AnyRow | undefined
  getTableIdByKeyValue(name: string, column: string, value: unknown): string[] | undefined
  getTableByKey(name: string, ...pairs: unknown[]): AnyRow[] | undefined
}
const rows = () => LOOSE.getTableGroup('sample')

beforeEach(() => purgeServices())

test('each table of the host is fetched at the start and reads as it was written', () => {
  const advice = 'List a new table in TableRows.ts and startTables.ts of src/core/table'
  expect([...START_TABLES].sort(), advice).toEqual(Object.keys(tables).sort())
  for (const name of START_TABLES) {
    TABLE.parseTable(hosted(name), name)
    const sent = Object.entries(tables[name]!.columns).filter(([, column]) => !column.hidden)
    // Hidden columns are left out because the hosted text lacks them.
    const written = tables[name]!.rows.map(row => Object.fromEntries(sent.map(([key]) => [key, row[key]])))
    // The order counts too: an object lists whole-number keys in ascending order first, so a table
    // with such ids has to be written in ascending order to match.
    expect(Object.values(TABLE.getTableGroup(name)!)).toEqual(written)
  }
})

// Whole numbers stop at the first character that doesn't fit, so "1e3" is 1, yet hexadecimal is
// read: "0x1F" is 31. Decimals know exponents but no hexadecimal, so "0x10" is 0. A `long` is an
// ordinary number and rounds beyond 2^53. Type names are case-sensitive: "Int" has no reader and
// leaves the cell as text.
test.each([
  ['int', { '12.9': 12, '1e3': 1, ' 7kg': 7, '0x1F': 31, '-3': -3, '': 0, abc: 0 }],
  [
    'float',
    { '2.50': 2.5, '.5': 0.5, '1e-3x': 0.001, '0x10': 0, '': 0, '-Infinity': Number.NEGATIVE_INFINITY },
  ],
  ['long', { '9007199254740993': 9007199254740992 }],
  ['Int', { '12': '12', ' a': ' a' }],
])('cells of type %s', (type, cells) => {
  parse('id`cell', `string\`${type}`, ...Object.keys(cells).map((cell, i) => `${i}\`${cell}`))
  expect(Object.values(rows()!).map(row => row.cell)).toEqual(Object.values(cells))
})

test('rows end at "^|" or line breaks; a later row replaces one of its key; numbers come first', () => {
  // The blank line between names and types does no harm, because a run of line breaks is one row
  // end.
  TABLE.parseTable('id`name\r\n\r\nint`string\n10`a\n^|9`b\r\nx`c^|02`d^|^|10`e^|7', 'sample')
  expect(Object.entries(rows()!)).toEqual([
    ['7', { id: 7 }],
    ['9', { id: 9, name: 'b' }],
    ['10', { id: 10, name: 'e' }],
    ['x', { id: 0, name: 'c' }],
    ['02', { id: 2, name: 'd' }],
  ])
  // Here "^|" and the line break count as two row ends with an empty row between them. That empty
  // row is taken for the types, so all cells stay text and the real types become a row with the
  // key "int".
  TABLE.parseTable('id`name^|\nint`string^|\n1`a', 'sample')
  expect(Object.keys(rows()!)).toEqual(['1', 'int'])
})

test('rows are found by key, and by columns strictly or loosely', () => {
  parse('id`group`level`note', 'int`int`int`string', '5`1700`3` 3', '6`1700`4`', '7`1701`3`3', '8`1701')
  const ids = (...pairs: unknown[]) => LOOSE.getTableByKey('sample', ...pairs)?.map(row => row.id)
  // Keys are compared as text, so 5 finds "5" but "05" doesn't. The rows have no prototype, which
  // keeps "constructor" from finding anything.
  expect([5, '5', '05', 'constructor'].map(key => LOOSE.getTableDataById('sample', key)?.id)).toEqual([
    5,
    5,
    undefined,
    undefined,
  ])
  expect(LOOSE.getTableIdByKeyValue('sample', 'level', 3)).toEqual(['5', '7'])
  expect(LOOSE.getTableIdByKeyValue('sample', 'level', '3')).toBeUndefined()
  expect(LOOSE.getTableIdByKeyValue('sample', 'note', undefined)).toBeUndefined()
  expect(ids('group', '1700', 'level', '3')).toEqual([5])
  // Loose comparison turns text into a number when the other side is one: " 3" and "3" both equal
  // 3, and the empty note equals 0. Two texts must match exactly, and null finds the row that has
  // no such cell.
  expect(ids('note', 3)).toEqual([5, 7])
  expect(ids('note', '3')).toEqual([7])
  expect(ids('note', 0)).toEqual([6])
  expect(ids('note', null)).toEqual([8])
  expect(ids()).toEqual([5, 6, 7, 8])
  // Filling the table again must also renew what lookups by column find, not only the rows.
  parse('id`level', 'int`int', '9`3')
  expect(LOOSE.getTableIdByKeyValue('sample', 'level', 3)).toEqual(['9'])
})

test('what is missing is logged and found empty', () => {
  const log = vi.spyOn(X, 'log')
  expect(LOOSE.getTableDataById('production', 1)).toBeUndefined()
  expect(LOOSE.getTableByKey('production', 'level', 3)).toEqual([])
  expect(log).toHaveBeenLastCalledWith('表读取失败：production')
  // An odd number of arguments gives undefined, unlike a missing table, which gives an empty list.
  expect(LOOSE.getTableByKey('production', 'level', 3, 'group')).toBeUndefined()
  expect(log).toHaveBeenLastCalledWith('table.getTableByKey所需参数不是完整的key-value')
  parse('id', 'int', '1')
  // A text without a row end is refused before it can replace the rows already there.
  expect(() => parse('no table')).toThrow()
  expect(Object.keys(rows()!)).toEqual(['1'])
})

test('the compiler knows the tables and their columns', () => {
  TABLE.getTableByKey('building', 'group', 1700, 'level', 3)?.[0]?.build_coin
  // @ts-expect-error a misspelt table
  TABLE.getTableDataById('buildings', 1701)
  // @ts-expect-error a misspelt table
  TABLE.getTableGroup('buildings')
  // @ts-expect-error a misspelt column
  TABLE.getTableDataById('building', 1701)?.build_coins
  // @ts-expect-error a misspelt column
  TABLE.getTableByKey('building', 'group', 1700, 'levle', 3)
  // @ts-expect-error a misspelt column
  TABLE.getTableIdByKeyValue('building', 'levle', 3)
})
