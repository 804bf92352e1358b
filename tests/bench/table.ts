/*
 * Times `parseTable` on generated text against a parser that is written for exactly these columns.
 * `prepare` makes the text once, so both sides read the same string and its making isn't part of a
 * step.
 */
import { parseTable } from '@/core/table/parseTable'
import type { Bench } from './parts/Bench'

const ROWS = 20_000
const COLUMNS = ['id', ...Array.from({ length: 19 }, (_, i) => `column${i + 1}`)]
/**
 * The pattern repeats every four columns, and `byHand` relies on it: `id` is an int, `column1` a
 * string, `column2` a float, `column3` an int.
 */
const TYPES = COLUMNS.map((_, i) => ['int', 'string', 'float', 'int'][i % 4]!)

/** Numbers, fractions and short texts, as in the game's tables. */
function makeTable(): string {
  // In row 2, `id` is 1002, `column1` is `text_15` and `column2` is 16 / 8 = 2.
  const cell = { int: (n: number) => n, float: (n: number) => n / 8, string: (n: number) => `text_${n}` }
  const rows = [COLUMNS, TYPES]
  for (let row = 0; row < ROWS; row++)
    rows.push(TYPES.map((type, i) => String(i ? cell[type as 'int']((row * 7 + i) % 3000) : 1000 + row)))
  return rows.map(cells => cells.join('`')).join('^|')
}

/** Knows all columns beforehand. */
function byHand(text: string) {
  const rows: Record<string, object> = {}
  const lines = text.split('^|')
  // Skips the two leading lines, which hold the names and types.
  for (let i = 2; i < lines.length; i++) {
    const c = lines[i]!.split('`')
    // Ids run from 1000 without repeats, so no row replaces another.
    rows[c[0]!] = {
      id: Number.parseInt(c[0]!, 10),
      column1: c[1],
      column2: Number.parseFloat(c[2]!),
      column3: Number.parseInt(c[3]!, 10),
      column4: Number.parseInt(c[4]!, 10),
      column5: c[5],
      column6: Number.parseFloat(c[6]!),
      column7: Number.parseInt(c[7]!, 10),
      column8: Number.parseInt(c[8]!, 10),
      column9: c[9],
      column10: Number.parseFloat(c[10]!),
      column11: Number.parseInt(c[11]!, 10),
      column12: Number.parseInt(c[12]!, 10),
      column13: c[13],
      column14: Number.parseFloat(c[14]!),
      column15: Number.parseInt(c[15]!, 10),
      column16: Number.parseInt(c[16]!, 10),
      column17: c[17],
      column18: Number.parseFloat(c[18]!),
      column19: Number.parseInt(c[19]!, 10),
    }
  }
  return rows
}

export default {
  name: 'table.parse',
  place: 'node',
  limit: 1.5,
  ours: 'a table of 20,000 rows and 20 columns',
  bare: 'splitting the text and building rows by hand',
  steps: 3,
  prepare() {
    const text = makeTable()
    return { ours: () => void parseTable(text), bare: () => void byHand(text) }
  },
} satisfies Bench
