// What tells the player something: timers, speech, toasts, news.

import { disc, edge, rect, shape } from '../core/svg'
import type { Recipe } from '../families/family'
import { icon } from '../icons/icons'
import { down, ENAMEL, INK } from './enamel'
import { fixed, ink, type Reach, sheet, wide } from './part'

/** A pill of enamel with a gloss, for short news. */
const pill = (h: number, colour: 'navy' | 'red' | 'green' | 'blue' | 'yellow') =>
  wide(h, h / 2 + 4, ink(3), w => {
    const [, mid, dark] = ENAMEL[colour]
    return (
      rect(-3, -3, w + 6, h + 6, h / 2 + 3, INK) +
      rect(0, 0, w, h, h / 2, down(mid, dark)) +
      rect(h * 0.3, h * 0.08, w - h * 0.6, h * 0.2, h * 0.1, '#fff', 'opacity=".22"')
    )
  })

const PALE = down('#fffaf0', '#ffe7bd')
type Tail = 'left' | 'right' | 'up' | 'down'
const TAIL = 30 // from the upper left corner to the middle of the tail
/** One line runs round the plate and its tail. */
function bubble(w: number, h: number, tail?: Tail, r = 18) {
  const at = TAIL
  const tails: Record<Tail, string> = {
    up: `H${at - 11}l11 -17l13 17`,
    down: `H${at + 13}l-13 17l-11 -17`,
    right: `V${at - 8}l18 10l-18 12`,
    left: `V${at + 14}l-18 -12l18 -10`,
  }
  const side = (name: Tail) => (name === tail ? tails[name] : '')
  const outline =
    `M${r} 0${side('up')}H${w - r}q${r} 0 ${r} ${r}${side('right')}V${h - r}q0 ${r} ${-r} ${r}` +
    `${side('down')}H${r}q${-r} 0 ${-r} ${-r}${side('left')}V${r}q0 ${-r} ${r} ${-r}z`
  return shape(outline, INK, edge(INK, 6)) + shape(outline, PALE)
}
const speech = (tail: Tail | undefined, reach: Reach): Recipe =>
  sheet(46, reach, (w, h) => bubble(w, h, tail))

export const MESSAGES: Record<string, Recipe> = {
  /** Icon on the left, time on the right. */
  timer: pill(32, 'navy'),
  timer_red: pill(32, 'red'),
  toast: pill(56, 'navy'),
  toast_red: pill(56, 'red'),
  toast_green: pill(56, 'green'),
  /** News run inside it, from 46 px on. */
  marquee: wide(
    40,
    58,
    [12, 13, 12, 8],
    w =>
      rect(-3, -3, w + 6, 46, 23, INK) +
      rect(0, 0, w, 40, 20, down('#4f63b4', '#2c3a80')) +
      icon('horn', 20, 17, 58),
  ),
  bubble: speech(undefined, [3, 3, 3, 3]),
  /** Their tails leave near the upper left corner. */
  bubble_left: speech('left', [22, 3, 3, 3]),
  bubble_right: speech('right', [3, 3, 22, 3]),
  bubble_up: speech('up', [3, 22, 3, 3]),
  bubble_down: speech('down', [3, 3, 3, 22]),
  /** A round bubble over something that can be taken; its picture stands 9 px above the middle. */
  harvest: fixed(
    66,
    66,
    [4, 4, 4, 18],
    () =>
      shape('M22 62l11 16l11 -16z', INK, edge(INK, 6)) +
      disc(33, 33, 36, INK) +
      disc(33, 33, 33, down('#fffaf0', '#ffe1a8')) +
      shape('M25 62l8 11l8 -11z', '#ffe1a8'),
  ),
}
