export type Cell = number | string
export type AnyRow = Readonly<Record<string, any>>

const ROW_END = /[\r\n]+|\^\|/

/** The rows of a table or language file. */
export const splitRows = (text: string) => text.split(ROW_END)

/** A table has at least the names and the types of its columns. */
export const isTable = (text: string) => ROW_END.test(text)

// biome-ignore lint/correctness/useParseIntRadix: cells may be hexadecimal, 0x1F
const integer = (cell: string) => Number.parseInt(cell) || 0
const decimal = (cell: string) => Number.parseFloat(cell) || 0
const READERS: Record<string, (cell: string) => Cell> = {
  int: integer,
  float: decimal,
  double: decimal,
  long: decimal,
}
const asText = (cell: string) => cell

/**
 * A table's rows by the text of their first cell. The file holds the names of the columns, their types, and then the
 * rows; backticks part the cells.
 */
export function parseTable(text: string): Record<string, AnyRow> {
  const lines = splitRows(text)
  const names = lines[0]!.split('`')
  const types = lines[1]!.split('`')
  const readers = names.map((_, i) => READERS[types[i] ?? ''] ?? asText)
  // Copies of one full row are filled twice as fast as empty ones.
  const full = Object.fromEntries(names.map(name => [name, 0 as Cell]))
  const rows: Record<string, AnyRow> = Object.create(null)
  for (let i = 2; i < lines.length; i++) {
    const line = lines[i]!
    if (!line) continue
    const cells = line.split('`')
    const count = Math.min(cells.length, names.length)
    const row = count < names.length ? {} : { ...full }
    for (let j = 0; j < count; j++) row[names[j]!] = readers[j]!(cells[j]!)
    rows[cells[0]!] = row
  }
  return rows
}
