// What lies over the island and the world map.
import { disc, rect, stroke } from '../core/svg'
import { fromCorner, type Recipe } from '../families/family'
import { down, frame, INK, vertical } from './enamel'
import { fixed, ink, sheet, wide } from './part'

/** The bar along the foot, with round upper corners. It reaches the screen's edge, below a tall phone's home line. */
const footBar = (w: number) =>
  rect(0, 0, w, 200, 28, INK) +
  rect(4, 4, w - 8, 200, 24, '#e9a12c') +
  rect(4, 4, w - 8, 48, 24, vertical(['#fff0a8', '#ffc93f', '#e9a12c'], 0.12)) +
  rect(11, 12, w - 22, 200, 18, '#8a4a20') +
  rect(13, 15, w - 26, 180, 16, vertical(['#62acff', '#3a80e6', '#2450ae'], 0.2)) +
  rect(22, 19, w - 44, 14, 7, '#fff', 'opacity=".25"')
const groove = (x: number, colour: string, width: number, opacity: number) =>
  stroke(`M${x} 2v56`, colour, width, `opacity="${opacity}"`)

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
  /** The round ground of a building's button on the map. */
  feature: fixed(
    66,
    66,
    [3, 1, 3, 5],
    () =>
      disc(33, 35, 36, INK, 'opacity=".9"') +
      disc(33, 33, 33, down('#fff7e2', '#ffd896')) +
      disc(33, 33, 31, 'none', 'stroke="#fff" stroke-width="2.5" opacity=".8"'),
  ),
  foot_bar: wide(160, 36, ink(0), footBar),
  /** Between two buttons of the bar. */
  foot_seam: fromCorner(8, 60, () => groove(3, '#1f4596', 3, 0.6) + groove(5.5, '#8cc4ff', 2, 0.5)),
  /** Behind the buttons of the right column: the map's bubbles pass under it. */
  side_rail: sheet(26, ink(0), (w, h) => rect(0, 0, w, h, 24, '#1d2a72', 'opacity=".62"')),
  /** The ground of a button at the screen's edge. */
  side_key: fixed(
    74,
    76,
    ink(3),
    () => frame(0, 0, 74, 76, { r: 19, rim: 5 }) + rect(10, 8, 54, 14, 7, '#fff', 'opacity=".25"'),
  ),
  /** Coordinates and the like, in the middle above the foot bar. */
  plate: wide(
    34,
    18,
    ink(3),
    w => rect(-3, -3, w + 6, 40, 14, INK) + rect(0, 0, w, 34, 11, down('#3d4f9c', '#26306e')),
  ),
}
