import { expect, test } from 'vitest'
import { missingRows } from './check'
import { tables } from './index'

test('every row that a table names is there', () => {
  expect(missingRows(tables)).toEqual([])
})
