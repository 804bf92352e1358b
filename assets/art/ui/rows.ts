// Plates that stand in lists, and the medals of the first three.
import { disc, edge, place, rect, shape, stroke } from '../core/svg'
import type { Recipe } from '../families/family'
import { down, INK, vertical } from './enamel'
import { fixed, type Reach, sheet } from './part'

/**
 * Makes the recipes for list plates and for the medals of ranks 1 to 3. Each colour triple in
 * PLATES goes through sheet, whose callback passes the width and height on to plate. A rank goes
 * through rosette, which composes its medal around the origin before the recipe moves it to 30, 30
 * in a field of 60 × 76. Strings are joined from back to front, so their order decides what covers
 * what.
 */
const PLATES = {
  row: ['#fffdf6', '#ffefcf', '#d3a874'],
  row_read: ['#f1e2c6', '#e8d3ae', '#c2a077'],
  row_own: ['#e9ffb8', '#b9ec7a', '#5ba53a'],
  row_gold: ['#fff3a8', '#ffcf4a', '#c9781a'],
  row_silver: ['#f4f8ff', '#cbd7ea', '#7a8bb0'],
  row_copper: ['#ffe0c4', '#f0aa78', '#a85a34'],
  row_blue: ['#dff3ff', '#a9d8fb', '#4a86cf'],
}
const REACH: Reach = [3, 3, 3, 3]
/** A tin plate: ink rim, thin lip, lit face. */
const plate = (w: number, h: number, [light, mid, dark]: string[], r = 20) =>
  rect(-2.5, -2.5, w + 5, h + 5, r + 2.5, INK) +
  rect(0, 0, w, h, r, dark) +
  rect(0, 0, w, h - 5, r, down(light, mid)) +
  rect(2.5, 2.5, w - 5, h - 10, r - 2.5, 'none', 'stroke="#fff" stroke-width="2.5" opacity=".7"')

const METALS = [
  ['#fff6a8', '#ffc93f', '#c9741a'],
  ['#ffffff', '#c9d5e8', '#7a8bb0'],
  ['#ffe0c4', '#e89a62', '#9c4a2c'],
]
// Strokes, not letters: a rank is read without words.
const NUMERALS = [
  'M-3 -5l4 -3v16',
  'M-5 -4q1 -4.5 5.5 -4.5q5 .5 4.5 5q-1 3.5 -10 11.5h10.5',
  'M-5 -8h9l-5 6.5q6 .5 5.5 5q-1 5 -6 4.8q-4 0 -5 -3',
]
/** A tin rosette for rank 1 to 3. */
export function rosette(rank: number, k = 1) {
  // Ranks count from 1 and the tables from 0, so rank 1 reads METALS[0]; a rank without a row
  // would throw here.
  const [, mid, dark] = METALS[rank - 1]
  // Ten angles from 0 to 1.8π, 36 degrees apart; the full turn is left out because it would repeat
  // the first petal.
  const petals = Array.from({ length: 10 }, (_, i) => (i / 5) * Math.PI)
  const ring = (r: number, fill: string) =>
    petals.map(a => disc(Math.cos(a) * 17, Math.sin(a) * 17, r, fill)).join('')
  const ribbons =
    shape('M-13 8l-7 30l12 -6l8 10l8 -10l12 6l-7 -30z', INK, edge(INK, 6)) +
    shape('M-13 8l-7 30l12 -6l7 10V8z', '#f4573d') +
    shape('M13 8l7 30l-12 -6l-8 10V8z', '#c9343a')
  // The same path twice: ink 9 wide under white 4.4 wide leaves a dark edge of 2.3 on either side.
  const numeral = stroke(NUMERALS[rank - 1], INK, 9) + stroke(NUMERALS[rank - 1], '#fff', 4.4)
  return place(
    0,
    0,
    ribbons +
      ring(11, INK) +
      ring(7.6, dark) +
      place(0, -1.5, ring(7.4, mid)) +
      disc(0, 0, 17, vertical(METALS[rank - 1])) +
      disc(0, 0, 14, '#fff', 'opacity=".28"') +
      numeral,
    { k },
  )
}

export const ROWS: Record<string, Recipe> = {
  ...Object.fromEntries(
    Object.entries(PLATES).map(([name, colours]) => [name, sheet(22, REACH, (w, h) => plate(w, h, colours))]),
  ),
  ...Object.fromEntries(
    [1, 2, 3].map(rank => [`rank_${rank}`, fixed(60, 76, [0, 0, 0, 0], () => place(30, 30, rosette(rank)))]),
  ),
}
