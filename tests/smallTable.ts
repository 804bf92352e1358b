import { TABLE, type TableRows } from '@/core/table'

type Row = Record<string, number | string>

/** Loads a data table of a few rows: `smallTable('item', { id: 7, icon: 'UI/apple' })`. */
export function smallTable(name: keyof TableRows, ...rows: Row[]): void {
  const columns = [...new Set(rows.flatMap(Object.keys))]
  const types = columns.map(column => (typeof rows[0]![column] === 'number' ? 'float' : 'string'))
  const lines = rows.map(row => columns.map(column => row[column] ?? ''))
  TABLE.parseTable([columns, types, ...lines].map(cells => cells.join('`')).join('^|'), name)
}
