/**
 * What a column holds. The wire type is what the client reads a cell as; the rest says what the values
 * point at, so that a missing row or text is found before a player meets it.
 */
export interface Column<V extends number | string = number | string> {
  readonly wire: 'int' | 'float' | 'string'
  /** The table whose rows the values name; 0 and the empty text name none. */
  readonly table?: string
  /** The values are ids of texts (see content/texts). */
  readonly words?: boolean
  /** The ids in a cell that holds more than one, or something else beside them. */
  readonly ids?: (cell: string) => string[]
  /** The values are pictures, to be found in each of these folders. */
  readonly folders?: readonly string[]
  /** Whether only the game server reads the column. Such a column stays out of the client's file. */
  readonly hidden?: boolean
  /** Never set: carries the type of the values. */
  readonly value?: V
}

/** A whole number. */
export const int: Column<number> = { wire: 'int' }
/** A number with a fraction. */
export const float: Column<number> = { wire: 'float' }
/** Any text, packed lists and paths included. */
export const text: Column<string> = { wire: 'string' }
/** The id of a text that players read. */
export const words: Column<string> = { wire: 'string', words: true }

/** A picture by its path, or by its name in folders that the client puts in front. */
export const picture = (...folders: string[]): Column<string> => ({
  wire: 'string',
  folders: folders.length > 0 ? folders : [''],
})

/** The key of a row in another table. */
export const key = (table: string): Column<number> => ({ wire: 'int', table })

/** Keys of another table's rows in one text: `keys('item', '|')` for `1|2`, `keys('item', ',', '|')` for
 * `1|10,2|5`, where the first field of each entry is the key. */
export const keys = (table: string, entries: string, fields?: string): Column<string> => ({
  wire: 'string',
  table,
  ids: cell => cell.split(entries).map(entry => (fields ? entry.split(fields)[0]! : entry)),
})

/** Text ids in one text. */
export const wordList = (entries: string): Column<string> => ({
  wire: 'string',
  words: true,
  ids: cell => cell.split(entries),
})

/** A column for the game server alone. */
export const hidden = <V extends number | string>(
  column: Column<V>,
): Column<V> & { readonly hidden: true } => ({
  ...column,
  hidden: true,
})

/** The ids a cell names; 0 and the empty text name nothing. */
export const idsIn = ({ ids }: Column, cell: number | string): string[] =>
  (ids ? ids(String(cell)) : [String(cell)]).filter(id => id !== '' && id !== '0')
