import { idsIn } from './columns'
import type { Table } from './Table'

type Tables = Readonly<Record<string, Table>>

/** Every id that the columns name, with the place that names it. */
export function* named(tables: Tables, kind: 'table' | 'words') {
  for (const { name, columns, rows } of Object.values(tables)) {
    const keyColumn = Object.keys(columns)[0]!
    for (const [cell, column] of Object.entries(columns)) {
      if (!column[kind]) continue
      for (const row of rows) {
        for (const id of idsIn(column, row[cell]!)) {
          yield { id, table: column.table ?? '', place: `${name} ${row[keyColumn]}, ${cell}` }
        }
      }
    }
  }
}

/** Where tables name rows of others that aren't there. Most readers skip such a row without a word. */
export function missingRows(tables: Tables): string[] {
  const faults: string[] = []
  for (const { id, table, place } of named(tables, 'table')) {
    if (!tables[table]) faults.push(`${place}: there is no table ${table}`)
    else if (!tables[table].find(id)) faults.push(`${place}: ${table} has no row ${id}`)
  }
  return faults
}

/** The ids of all texts that tables show, with the first place that names each. */
export function textIds(tables: Tables): Map<string, string> {
  const ids = new Map<string, string>()
  for (const { id, place } of named(tables, 'words')) if (!ids.has(id)) ids.set(id, place)
  return ids
}

/** The paths of all pictures that tables show, with the first place that names each. */
export function picturePaths(tables: Tables): Map<string, string> {
  const paths = new Map<string, string>()
  for (const { name, columns, rows } of Object.values(tables)) {
    for (const [cell, { folders = [] }] of Object.entries(columns)) {
      for (const row of rows) {
        for (const folder of row[cell] === '' ? [] : folders) {
          const path = folder + row[cell]
          if (!paths.has(path)) paths.set(path, `${name} ${Object.values(row)[0]}, ${cell}`)
        }
      }
    }
  }
  return paths
}
