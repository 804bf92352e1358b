import type { Table } from './Table'

/** A table as the client fetches it: column names, types and rows, cells apart by a backtick. */
export function toWire({ columns, rows }: Table): string {
  const sent = Object.entries(columns).filter(([, column]) => !column.hidden)
  const lines = [
    sent.map(([name]) => name),
    sent.map(([, column]) => column.wire),
    ...rows.map(row => sent.map(([name]) => row[name])),
  ]
  return lines.map(cells => cells.join('`')).join('^|')
}
