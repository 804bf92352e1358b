/*
 * Walks all data tables and looks up each filled cell in every folder that its column lists; empty
 * cells are skipped.
 */
import { expect, it } from 'vitest'
import { picture } from '#/assets/art/catalogue'
import { tables } from '#/content/tables'

it('serves every picture that a data table names', () => {
  // A set, so a picture that many rows name is reported once per column.
  const missing = new Set<string>()
  for (const { name, columns, rows } of Object.values(tables))
    for (const [column, { folders = [] }] of Object.entries(columns))
      for (const row of rows as unknown as Record<string, string>[])
        for (const folder of row[column] ? folders : [])
          if (!picture(folder + row[column])) missing.add(`${name}.${column}: ${folder}${row[column]}`)
  expect([...missing]).toEqual([])
})
