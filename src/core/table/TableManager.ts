import { X } from '@/framework/errors'
import { service, singleton } from '@/framework/service'
import type { Cell } from './parseTable'
import { Table } from './Table'
import type { RowOf, TableRows } from './TableRows'

declare module '@/framework/service' {
  interface Services {
    table: TableManager
  }
}

/** A name that is no table widens `N` to all tables; the compiler's error then includes the advice. */
type Named<N> = N | (Name extends N ? 'Unknown table: correct the name, or list it in TableRows.ts' : never)
type Name = keyof TableRows
type Pair<N extends Name> = [column: keyof RowOf<N> & string, value: Cell | null | undefined]
type Pairs<N extends Name> = [] | Pair<N> | [...Pair<N>, ...Pair<N>] | [...Pair<N>, ...Pair<N>, ...Pair<N>]

/**
 * The game's data tables, as the resource host sends them:
 *
 *     TABLE.getTableDataById('building', 1701)?.build_coin
 *
 * Rows belong to the store; nobody writes to them. A whole table is walked in the order of its numeric keys.
 */
export class TableManager {
  private readonly tables = new Map<string, Table>()

  static getInst(): TableManager {
    return service('table')
  }

  /** Stores the table, in the place of an earlier one. A text that is no table changes nothing and throws. */
  parseTable(text: string, name: string): void {
    X.log(`parse table:${name}`)
    this.tables.set(name, new Table(text))
  }

  getTableGroup<N extends Name>(name: Named<N>): Readonly<Record<string, RowOf<N>>> | undefined {
    return this.find(name)?.rows as Record<string, RowOf<N>> | undefined
  }

  getTableDataById<N extends Name>(name: Named<N>, key: Cell): RowOf<N> | undefined {
    return this.find(name)?.rows[key] as RowOf<N> | undefined
  }

  /** The keys of the rows whose column holds exactly this value; nothing rather than an empty list. */
  getTableIdByKeyValue<N extends Name, C extends keyof RowOf<N> & string>(
    name: Named<N>,
    column: C,
    value: RowOf<N>[C],
  ): string[] | undefined {
    const table = this.find(name)
    if (!table || value === undefined) return undefined
    const keys = table.candidates(column, value).filter(key => table.rows[key]![column] === value)
    return keys.length > 0 ? keys : undefined
  }

  /** The rows that match all pairs of column and value: `('building', 'group', '1700', 'level', 3)`. */
  getTableByKey<N extends Name>(name: Named<N>, ...pairs: Pairs<N>): RowOf<N>[] | undefined {
    if (pairs.length % 2 !== 0) {
      X.log('table.getTableByKey所需参数不是完整的key-value')
      return undefined
    }
    const table = this.find(name)
    if (!table) return []
    const keys = pairs.length > 0 ? table.candidates(String(pairs[0]), pairs[1]) : Object.keys(table.rows)
    const rows = keys.map(key => table.rows[key]!)
    return rows.filter(row => matches(row, pairs)) as RowOf<N>[]
  }

  private find(name: string): Table | undefined {
    const table = this.tables.get(name)
    if (!table) X.log(`表读取失败：${name}`)
    return table
  }
}

function matches(row: Readonly<Record<string, unknown>>, pairs: readonly unknown[]): boolean {
  for (let i = 0; i < pairs.length; i += 2) {
    // biome-ignore lint/suspicious/noDoubleEquals: callers find numbers by their texts, and the other way round
    if (row[String(pairs[i])] != pairs[i + 1]) return false
  }
  return true
}

export const TABLE = singleton('table', () => new TableManager(), { isImpersonal: true })
