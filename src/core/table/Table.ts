import { type AnyRow, isTable, parseTable } from './parseTable'

/** One table: its rows by key, and indexes of the columns that somebody has searched. */
export class Table {
  private readonly indexes = new Map<string, Map<unknown, string[]>>()
  private parsed: Readonly<Record<string, AnyRow>> | undefined

  constructor(private text: string) {
    if (!isTable(text)) throw new Error('A table needs names and types of its columns')
  }

  /** Read when first asked for: most tables are for panels that the player opens later, or never. */
  get rows(): Readonly<Record<string, AnyRow>> {
    if (!this.parsed) {
      this.parsed = parseTable(this.text)
      this.text = ''
    }
    return this.parsed
  }

  /** The keys of all rows whose column may equal the value, strictly or loosely, in the table's order. */
  candidates(column: string, value: unknown): readonly string[] {
    let index = this.indexes.get(column)
    if (!index) {
      index = new Map()
      for (const key in this.rows) {
        const bucket = bucketOf(this.rows[key]![column])
        const keys = index.get(bucket)
        if (keys) keys.push(key)
        else index.set(bucket, [key])
      }
      this.indexes.set(column, index)
    }
    return index.get(bucketOf(value)) ?? []
  }
}

/** The same for all values that are loosely equal: 3, "3" and " 3". */
function bucketOf(value: unknown): unknown {
  if (value === null || value === undefined) return null
  const number = Number(value)
  return Number.isNaN(number) ? value : number
}
