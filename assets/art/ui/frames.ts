// What holds a whole screen or dialog, from the ground to the paper.
import { flat } from '../core'
import { edge, linear, polygon, rect, shape } from '../core/svg'
import { fromCorner, type Recipe, type Slice } from '../families/family'
import { down, type Field, frame, INK, PAPER, rivet, vertical } from './enamel'
import { fixed, ink, sheet, wide } from './part'

const faintStar = (x: number, y: number) =>
  shape(
    polygon(flat.star(20, 0, 0, 0.52).map(([u, v]) => [x + u, y - v])),
    '#fff',
    `opacity=".06" ${edge('#fff', 5)}`,
  )
/** The blue ground behind panels. */
export function starField(w: number, h: number) {
  const drawn = [rect(0, 0, w, h, 0, down('#4f9df0', '#2553b0'))]
  for (let row = 0; row * 90 < h + 40; row++)
    for (let x = row % 2 ? 62 : 0; x < w + 80; x += 124) drawn.push(faintStar(x, row * 90 + 20))
  return drawn.join('')
}

/** A red enamel plate with a brass rim and two rivets. */
function titlePlate(w: number, h: number, colour: Field) {
  return (
    frame(0, 0, w, h, { r: h * 0.37, rim: h * 0.087, colour }) +
    rect(h * 0.24, h * 0.15, w - h * 0.48, h * 0.2, h * 0.1, '#fff', 'opacity=".24"') +
    rivet(h * 0.28, h / 2, h * 0.07) +
    rivet(w - h * 0.28, h / 2, h * 0.07)
  )
}
const title = (h: number, colour: Field) =>
  wide(h, Math.round(h * 0.42), ink(3), w => titlePlate(w, h, colour))

const body = vertical(['#5aa6ff', '#2f73dc', '#2456b4'], 0.2)

/** Only the middle stretches, or the edges would blur into a broad band. */
const PLAIN: Slice = [3, 3, 3, 3]

export const FRAMES: Record<string, Recipe> = {
  frame: sheet(40, ink(3), (w, h) => frame(0, 0, w, h, { r: 36, rim: 9, fill: body })),
  frame_navy: sheet(28, ink(3), (w, h) => frame(0, 0, w, h, { colour: 'navy' })),
  paper: sheet(28, ink(3), (w, h) => rect(-3, -3, w + 6, h + 6, 28, INK) + rect(0, 0, w, h, 25, PAPER)),
  /** A field on the paper, for texts and pictures that belong together. */
  paper_inset: sheet(
    18,
    ink(0),
    (w, h) => rect(0, 0, w, h, 16, '#dcbb8c') + rect(2, 3, w - 4, h - 5, 14, '#fff8e8'),
  ),
  title: title(92, 'red'),
  title_small: title(70, 'red'),
  title_violet: title(70, 'violet'),
  veil: fromCorner(8, 8, () => rect(0, 0, 8, 8, 0, '#1d1650', 'opacity=".66"'), PLAIN),
  white: fromCorner(8, 8, () => rect(0, 0, 8, 8, 0, '#ffffff'), PLAIN),
  /** Darkens what lies under the top bar. */
  shade_top: fromCorner(8, 120, () =>
    rect(
      0,
      0,
      8,
      120,
      0,
      linear([
        [0, '#1f2a78', 0.45],
        [1, '#1f2a78', 0],
      ]),
    ),
  ),
  divider: fixed(8, 4, [0, 0, 0, 0], () => rect(0, 0, 8, 2, 0, '#dcbb8c') + rect(0, 2, 8, 2, 0, '#fffaf0')),
}
