// The square cells that hold things. White studs on the upper rim count the quality, for players who can't tell the
// colours apart. What they hold is 64 px large and stands 1 px above the middle.

import { disc, oval, radial, rect } from '../core/svg'
import type { Recipe } from '../families/family'
import { icon } from '../icons/icons'
import { down, INK, QUALITY, vertical } from './enamel'
import { fixed, ink } from './part'

const SIZE = 99
const R = SIZE * 0.19

function studs(q: number, dark: string) {
  const columns = Array.from({ length: q ? q + 1 : 0 }, (_, i) => SIZE / 2 + (i - q / 2) * 13)
  return columns.map(x => disc(x, 5.9, 4.4, dark) + disc(x, 5, 3.6, '#fff')).join('')
}
/** q: quality 0 to 4. */
export function cell(q: number) {
  const [light, rim, dark, pale, field] = QUALITY[q]
  const s = SIZE
  return (
    rect(-2.5, -2.5, s + 5, s + 5, R + 2.5, INK) +
    rect(0, 0, s, s, R, dark) +
    rect(0, 0, s, s - 5, R, vertical([light, rim, rim])) +
    rect(6, 9, s - 12, s - 20, R - 5, dark) +
    rect(
      6,
      11,
      s - 12,
      s - 22,
      R - 5,
      radial([
        [0, pale],
        [1, field],
      ]),
    ) +
    oval(s / 2, s * 0.76, s * 0.28, s * 0.07, dark, 'opacity=".4"') +
    studs(q, dark)
  )
}
const cover = (fill: string) => rect(0, 0, SIZE, SIZE - 5, R, fill, 'opacity=".55"')
/** The yellow light around what is selected. */
export const glowAround = (w: number, h: number, r: number) =>
  rect(-9, -9, w + 18, h + 18, r + 9, INK) +
  rect(-6, -6, w + 12, h + 12, r + 6, vertical(['#fffbe0', '#ffe14d', '#ffb01f']))
const hole = `<mask id="hole"><rect x="-20" y="-20" width="150" height="150" fill="#fff"/>${rect(-2.5, -2.5, SIZE + 5, SIZE + 5, R + 2.5, '#000')}</mask>`

const part = (draw: () => string) => fixed(SIZE, SIZE, ink(9), draw)
export const CELLS: Record<string, Recipe> = {
  ...Object.fromEntries(QUALITY.map((_, q) => [`cell_${q + 1}`, part(() => cell(q))])),
  cell_empty: part(
    () =>
      rect(0, 0, SIZE, SIZE, R, '#d9b98c') +
      rect(2, 4, SIZE - 4, SIZE - 6, R - 2, down('#e3c79c', '#eed8b2')),
  ),
  /** Lie over a cell. */
  cell_selected: part(() => `${hole}<g mask="url(#hole)">${glowAround(SIZE, SIZE, R)}</g>`),
  cell_locked: part(() => cover('#2a2150') + icon('lock', SIZE / 2, SIZE * 0.47, SIZE * 0.5)),
}
