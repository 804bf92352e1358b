// What lies over the island and the world map.
import { disc, edge, rect, shape, stroke } from '../core/svg'
import { fromCorner, type Recipe } from '../families/family'
import { BRASS, down, INK, vertical } from './enamel'
import { fixed, ink, wide } from './part'

/** The bar along the foot: six buttons, 106 px apart, the first around x = 54. */
function footBar() {
  const top = 4
  const groove = (x: number, colour: string, width: number, opacity: number) =>
    stroke(`M${x} ${top + 30}v58`, colour, width, `opacity="${opacity}"`)
  const seam = (x: number) => groove(x, '#1f4596', 3, 0.6) + groove(x + 2.5, '#8cc4ff', 2, 0.5)
  return (
    rect(-10, top - 4, 660, 120, 28, INK) +
    rect(-6, top, 652, 30, 26, BRASS) +
    rect(-6, top + 8, 652, 120, 21, '#8a4a20') +
    rect(-6, top + 11, 652, 120, 20, vertical(['#62acff', '#3a80e6', '#2450ae'], 0.25)) +
    rect(4, top + 15, 632, 14, 7, '#fff', 'opacity=".25"') +
    [1, 2, 3, 4, 5].map(i => seam(1 + i * 106.4)).join('')
  )
}

export const HUD: Record<string, Recipe> = {
  /** A resource: its icon lies over the left end, the amount in the middle. */
  purse: wide(
    36,
    20,
    ink(2),
    w =>
      rect(-2, -2, w + 4, 40, 20, INK) +
      rect(0, 0, w, 36, 18, down('#33407f', '#4d63b4')) +
      rect(4, 3, w - 8, 12, 6, '#1f2657', 'opacity=".55"'),
  ),
  power: wide(
    28,
    16,
    ink(2),
    w =>
      rect(-2, -2, w + 4, 32, 16, INK) +
      rect(0, 0, w, 28, 14, down('#ff8f5c', '#d8412f')) +
      rect(6, 2, w - 12, 9, 5, '#fff', 'opacity=".3"'),
  ),
  /** The round ground of a feature's button. */
  feature: fixed(
    66,
    66,
    [3, 1, 3, 5],
    () =>
      disc(33, 35, 36, INK, 'opacity=".9"') +
      disc(33, 33, 33, down('#fff7e2', '#ffd896')) +
      disc(33, 33, 31, 'none', 'stroke="#fff" stroke-width="2.5" opacity=".8"'),
  ),
  /** The current quest; its adviser's head covers the tail on the left. */
  quest: wide(
    70,
    26,
    [18, 3, 3, 3],
    w =>
      rect(-3, -3, w + 6, 76, 24, INK) +
      shape('M0 46l-14 14l26 -4z', INK, edge(INK, 2)) +
      rect(0, 0, w, 70, 21, down('#fffaf0', '#ffe7bd')),
  ),
  foot_bar: fromCorner(640, 100, footBar),
  /** Coordinates and the like, in the middle above the foot bar. */
  plate: wide(
    34,
    18,
    ink(3),
    w => rect(-3, -3, w + 6, 40, 14, INK) + rect(0, 0, w, 34, 11, down('#3d4f9c', '#26306e')),
  ),
}
