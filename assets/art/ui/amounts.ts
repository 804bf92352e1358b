// Bars, sliders and what runs along them. A filling lies 3 px inside its groove and is as high as its name says.

import { disc, rect } from '../core/svg'
import type { Recipe } from '../families/family'
import { icon } from '../icons/icons'
import { down, ENAMEL, INK, rivet, vertical } from './enamel'
import { fixed, ink, wide } from './part'

const groove = (h: number, back: string) =>
  wide(
    h,
    Math.ceil(h / 2) + 2,
    ink(2),
    w => rect(-2, -2, w + 4, h + 4, h / 2 + 2, INK) + rect(0, 0, w, h, h / 2, back),
  )
const filling = (h: number, colour: keyof typeof ENAMEL) =>
  wide(
    h,
    Math.ceil(h / 2) + 2,
    ink(0),
    w =>
      rect(0, 0, w, h, h / 2, vertical(ENAMEL[colour], 0.45)) +
      rect(h * 0.3, 1.5, w - h * 0.6, h * 0.32, h / 4, '#fff', 'opacity=".45"'),
  )
const spinnerDots = () =>
  Array.from({ length: 10 }, (_, i) => {
    const a = (i / 5) * Math.PI - 1.2
    const r = 2 + (3.6 * i) / 9
    return disc(
      64 + Math.cos(a) * 58,
      64 + Math.sin(a) * 58,
      r,
      '#fff',
      `opacity="${(0.2 + (0.8 * i) / 9).toFixed(2)}"`,
    )
  }).join('')

const HEIGHTS = { l: 30, m: 24, s: 16 }
export const AMOUNTS: Record<string, Recipe> = {
  ...Object.fromEntries(
    Object.entries(HEIGHTS).flatMap(([size, h]) => [
      [`bar_${size}`, groove(h, '#2a2150')],
      [`bar_paper_${size}`, groove(h, '#b98a5e')],
      ...(['green', 'blue', 'yellow', 'red', 'violet'] as const).map(colour => [
        `fill_${colour}_${size}`,
        filling(h - 6, colour),
      ]),
    ]),
  ),
  knob: fixed(
    42,
    42,
    [4, 4, 4, 7],
    () =>
      disc(21, 24, 25, INK) +
      disc(21, 23, 22, '#c79a66') +
      disc(21, 21, 21, down('#ffffff', '#ffe0ac')) +
      rivet(21, 21, 7),
  ),
  /** The same without its rivet, to hold a number. */
  knob_plain: fixed(
    42,
    42,
    [4, 4, 4, 7],
    () => disc(21, 24, 25, INK) + disc(21, 23, 22, '#c79a66') + disc(21, 21, 21, down('#ffffff', '#ffe0ac')),
  ),
  /** The brass key winds up the toy while the player waits; the dots turn around it. */
  wait_key: fixed(110, 110, ink(0), () => icon('bow', 55, 55, 104)),
  wait_dots: fixed(128, 128, ink(0), spinnerDots),
}
