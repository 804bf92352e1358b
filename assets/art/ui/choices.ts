// Tabs, switches and everything else that picks one of several.
import { disc, rect, shape, stroke } from '../core/svg'
import type { Recipe } from '../families/family'
import { glyph } from './buttons'
import { down, ENAMEL, INK, keyBody, vertical } from './enamel'
import { fixed, ink, sheet, wide } from './part'

// ---------------------------------------------------------------- tabs stand on the paper's upper edge
const TAB = 86
const restingTab = (w: number) =>
  rect(-2, 8, w + 4, TAB + 20, 22, INK) +
  rect(0, 10, w, TAB + 20, 20, vertical(['#7fb8ff', '#4a8cec', '#2f66c4'], 0.3)) +
  rect(8, 14, w - 16, 10, 5, '#fff', 'opacity=".3"')
const CORNER = 32
/**
 * The open tab melts into the paper: it covers the paper's ink line and widens at its foot. The first and the last one
 * stand over a round corner of the paper, which they make straight.
 */
function openTab(w: number, first = false, last = false) {
  const r = 25
  const up = first ? `M0 ${TAB + CORNER}V${r}` : `M-9 ${TAB}Q0 ${TAB} 0 ${TAB - 9}V${r}`
  const down = last ? `V${TAB + CORNER}` : `V${TAB - 9}Q${w} ${TAB} ${w + 9} ${TAB}`
  const outline = `${up}Q0 0 ${r} 0H${w - r}Q${w} 0 ${w} ${r}${down}`
  /** No more than the corner itself: contents stand close to it. */
  const corner = (x: number, side: number) =>
    shape(
      `M${x} ${TAB}h${side * 31}a31 31 0 0 ${side > 0 ? 0 : 1} ${side * -27} 31V${TAB + CORNER}H${x}z`,
      PAPER_CORNER,
    )
  return (
    stroke(outline, INK, 6) +
    shape(`${outline}V${TAB + 4}H${first ? 0 : -9}Z`, '#fff6e0') +
    rect(0, TAB - 2, w, 6, 0, '#fff6e0') +
    (first ? corner(0, 1) : '') +
    (last ? corner(w, -1) : '')
  )
}
/** As the paper's colour runs along its corner. */
const PAPER_CORNER = down('#fff6e0', '#fff0d4')
const open = (first: boolean, last: boolean) =>
  wide(TAB + (first || last ? CORNER : 4), 32, [first ? 3 : 9, 3, last ? 3 : 9, 0], w =>
    openTab(w, first, last),
  )

// ---------------------------------------------------------------- switches
function toggle(on: boolean) {
  const [w, h] = [92, 46]
  const knob = on ? w - 23 : 23
  const [light, mid, dark] = ENAMEL[on ? 'green' : 'grey']
  return (
    rect(-3, -3, w + 6, h + 6, 26, INK) +
    rect(0, 0, w, h, 23, vertical([dark, mid, light], 0.35)) +
    (on ? glyph('check', 27, 23, 0.72) : stroke(`M${w - 34} 23h14`, '#fff', 6, 'opacity=".8"')) +
    disc(knob, 24, 25, INK) +
    disc(knob, 23, 22, '#b9651a') +
    disc(knob, 21, 21, vertical(['#fff6c4', '#ffc93f', '#ee9a2a'])) +
    disc(knob, 21, 10, '#fff', 'opacity=".35"')
  )
}
/** A sunken white field: check boxes, counters, input fields. */
export const recess = (w: number, h: number, r: number, rim = INK) =>
  rect(-3, -3, w + 6, h + 6, r + 3, rim) + rect(0, 0, w, h, r, '#d9b98c') + rect(0, 4, w, h - 4, r, '#fffdf4')
const radio = (on: boolean) =>
  disc(16, 16, 19, INK) +
  disc(16, 16, 16, '#d9b98c') +
  disc(16, 17.5, 14.5, '#fffdf4') +
  (on
    ? disc(16, 17, 10, '#2f8f35') + disc(16, 16, 9.5, vertical(['#b4f06a', '#5fcb3c', '#3fa536'], 0.6))
    : '')
const radioRow = (w: number, on: boolean) =>
  rect(0, 0, w, 60, 18, on ? '#4fb83a' : '#dcbb8c') + rect(3, 3, w - 6, 54, 15, on ? '#f3ffd9' : '#fff8e8')

export const CHOICES: Record<string, Recipe> = {
  tab: wide(TAB + 12, 26, [2, 0, 2, 0], restingTab),
  tab_open: open(false, false),
  tab_open_first: open(true, false),
  tab_open_last: open(false, true),
  tab_open_only: open(true, true),
  /** Second choices: one raised key in a groove. */
  groove: sheet(
    20,
    ink(2),
    (w, h) => rect(-2, -2, w + 4, h + 4, 20, INK) + rect(0, 0, w, h, 18, down('#26306e', '#3d4f9c')),
  ),
  groove_key: wide(42, 17, [2, 2, 2, 8], w => keyBody(0, 0, w, 42, 'yellow', { r: 14, lip: 4, ink: 2 })),
  toggle_on: fixed(92, 46, ink(3), () => toggle(true)),
  toggle_off: fixed(92, 46, ink(3), () => toggle(false)),
  check_box: fixed(32, 32, ink(3), () => recess(32, 32, 9)),
  check_mark: fixed(32, 32, ink(3), () => glyph('check', 17, 16, 0.78, '#4fbf36', false)),
  radio: fixed(32, 32, ink(3), () => radio(false)),
  radio_on: fixed(32, 32, ink(3), () => radio(true)),
  choice: wide(60, 20, ink(0), w => radioRow(w, false)),
  choice_on: wide(60, 20, ink(0), w => radioRow(w, true)),
  input: wide(56, 20, ink(7), w => recess(w, 56, 18)),
  input_focus: wide(56, 20, ink(7), w => rect(-7, -7, w + 14, 70, 25, '#ffe14d') + recess(w, 56, 18)),
  /** Holds a number between a minus and a plus. */
  number: wide(46, 17, ink(3), w => recess(w, 46, 15)),
}
