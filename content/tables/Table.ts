import type { Column } from './columns'

export type Columns = Readonly<Record<string, Column>>
type Cells<C extends Columns> = { readonly [K in keyof C]: C[K] extends Column<infer V> ? V : never }
/** A row as the game server reads it: every column is there. */
export type Row<C extends Columns = Columns> = Cells<C>
/** A row as it is written: what is left out is 0 or empty. */
export type RowSource<C extends Columns> = Partial<Cells<C>>

const UNSENDABLE = /[`\r\n]|\^\|/

/** One data table: its rows in the order of their keys, which are whole numbers. */
export class Table<C extends Columns = Columns> {
  readonly rows: readonly Row<C>[]
  private readonly byKey = new Map<number, Row<C>>()

  constructor(
    readonly name: string,
    readonly columns: C,
    rows: readonly RowSource<C>[],
  ) {
    const keyColumn = Object.keys(columns)[0]!
    for (const source of rows) {
      const row = this.complete(source)
      const key = row[keyColumn] as number
      if (source[keyColumn] === undefined || !Number.isInteger(key) || key < 0) {
        throw this.fault(source, `needs a whole number as its ${keyColumn}`)
      }
      if (this.byKey.has(key)) throw this.fault(source, `comes twice`)
      this.byKey.set(key, row)
    }
    this.rows = [...this.byKey].sort(([a], [b]) => a - b).map(([, row]) => row)
  }

  /** The row with this key, if there is one. */
  find(key: number | string): Row<C> | undefined {
    return this.byKey.get(Number(key))
  }

  /** The row with this key, which must be there. */
  row(key: number | string): Row<C> {
    const row = this.find(key)
    if (!row) throw new Error(`The table ${this.name} has no row ${key}`)
    return row
  }

  private complete(source: RowSource<C>): Row<C> {
    const row: Record<string, number | string> = {}
    for (const [name, column] of Object.entries(this.columns)) {
      row[name] = source[name] ?? (column.wire === 'string' ? '' : 0)
      const fault = faultOf(column, row[name])
      if (fault) throw this.fault(source, `${name} is ${JSON.stringify(row[name])}, ${fault}`)
    }
    // Rows that a formula computes escape the compiler's test for misspelt columns.
    const unknown = Object.keys(source).find(name => !(name in this.columns))
    if (unknown) throw this.fault(source, `has a column ${unknown} that isn't declared`)
    return row as Row<C>
  }

  private fault(source: RowSource<C>, what: string): Error {
    return new Error(`Table ${this.name}, row ${Object.values(source)[0]}: ${what}`)
  }
}

function faultOf(column: Column, value: number | string): string | undefined {
  if (column.wire === 'string') {
    if (typeof value !== 'string') return 'not a text'
    return UNSENDABLE.test(value) ? 'which the file format cannot carry' : undefined
  }
  if (!Number.isFinite(value)) return 'not a number'
  // A whole number is read up to its first letter, so 1e21 would arrive as 1.
  return column.wire === 'int' && !/^-?\d+$/.test(String(value)) ? 'not a whole number' : undefined
}

/**
 * Declares a table: the columns once, then its rows as data or computed. The first column is the key.
 *
 *     export default table('online_reward', { id: int, time: int, reward: key('reward') }, [
 *       { id: 1, time: 60, reward: 3101 },
 *     ])
 */
export const table = <const C extends Columns>(name: string, columns: C, rows: readonly RowSource<C>[]) =>
  new Table(name, columns, rows)

/** One row for each whole number from first to last. */
export const range = <T>(first: number, last: number, row: (n: number) => T): T[] =>
  Array.from({ length: last - first + 1 }, (_, i) => row(first + i))
