// What celebrates: ribbons, result banners, discounts.
import { edge, place, polygon, rect, shape } from '../core/svg'
import { centred, type Recipe } from '../families/family'
import { FIELD, type Field, INK, vertical } from './enamel'
import { star } from './marks'
import { type Reach, wide } from './part'

const GOLD_RIM = vertical(['#fff0a8', '#ffc93f', '#d9822a'], 0.3)
/** The two ends that hang behind a band of width w around x = 0. */
function tails(w: number, h: number, fill: string, notch = 18) {
  const corners = [
    [w / 2 - 26, 0.28],
    [w / 2 + 32, 0.28],
    [w / 2 + 32 - notch, 0.74],
    [w / 2 + 32, 1.2],
    [w / 2 - 26, 1.2],
  ]
  return [-1, 1]
    .map(side => {
      const outline = polygon(corners.map(([x, low]) => [side * x, h * low]))
      return shape(outline, INK, edge(INK, 6)) + shape(outline, fill)
    })
    .join('')
}
/** A folded ribbon: a plain band for headings, brass piping for titles. */
function ribbon(w: number, h: number, colour: Field, piping: boolean) {
  const band = (inset: number, fill: string) =>
    rect(-w / 2 + inset, inset, w - 2 * inset, h - 2 * inset, piping ? 9 - inset * 0.6 : 9, fill)
  const face = piping
    ? band(0, GOLD_RIM) + band(5, vertical(FIELD[colour]))
    : band(0, vertical(FIELD[colour]))
  return (
    tails(w, h, FIELD[colour][2]) +
    rect(-w / 2 - 3, -3, w + 6, h + 6, 11, INK) +
    face +
    rect(-w / 2 + 10, h * 0.1 + (piping ? 3 : 0), w - 20, h * 0.26, 6, '#fff', 'opacity=".25"')
  )
}
const REACH: Reach = [36, 3, 36, 14]
const ribbonPart = (h: number, colour: Field, piping: boolean) =>
  wide(h, 30, REACH, w => place(w / 2, 0, ribbon(w, h, colour, piping)))

/** The result of a battle: an arched plate under three stars; its words stand 24 px below the middle. */
function banner(colour: Field, won: number) {
  const w = 430
  const arch = (inset: number) => {
    const half = w / 2 - inset
    const shoulder = 18 + inset * 0.6
    const foot = 104 - inset
    return `M${-half} ${shoulder}Q0 ${inset - 20} ${half} ${shoulder}V${foot}Q0 ${68 - inset * 0.7} ${-half} ${foot}Z`
  }
  return (
    place(0, 10, tails(w + 40, 92, FIELD[colour][2], 24)) +
    star(-92, -12, 26, won > 0) +
    star(92, -12, 26, won > 2) +
    star(0, -28, 34, won > 1) +
    shape(arch(0), INK, edge(INK, 10)) +
    shape(arch(0), GOLD_RIM) +
    shape(arch(9), vertical(FIELD[colour]))
  )
}
/** A tin sun: red for discounts, violet for what there is several times. */
function burst(colour: Field, r = 40) {
  const sun = (k: number) =>
    polygon(
      Array.from({ length: 28 }, (_, i) => {
        const a = (i / 14) * Math.PI
        const radius = r * k * (i % 2 ? 0.86 : 1)
        return [Math.cos(a) * radius, Math.sin(a) * radius]
      }),
    )
  return (
    shape(sun(1), INK, edge(INK, 7)) +
    shape(sun(1), '#fff3b0', edge('#fff3b0', 1)) +
    shape(sun(0.88), vertical(FIELD[colour]))
  )
}
/** A notched tag that hangs from the left edge of an offer. */
const cornerTag = (colour: Field) =>
  wide(28, 26, [12, 8, 14, 4], w => {
    const outline = `M-8 -4H${w}l-12 18l12 18H-8Z`
    return shape(outline, INK, edge(INK, 6)) + shape(outline, vertical(FIELD[colour]))
  })

const COLOURS: Field[] = ['red', 'blue', 'violet', 'green']
export const RIBBONS: Record<string, Recipe> = {
  ...Object.fromEntries(
    COLOURS.flatMap(colour => [
      [`ribbon_${colour}`, ribbonPart(46, colour, false)],
      [`ribbon_${colour}_brass`, ribbonPart(56, colour, true)],
      [`tag_${colour}`, cornerTag(colour)],
    ]),
  ),
  burst_red: centred(92, 92, () => burst('red')),
  burst_violet: centred(92, 92, () => burst('violet')),
  victory: centred(560, 216, () => place(0, -26, banner('red', 3))),
  defeat: centred(560, 216, () => place(0, -26, banner('navy', 1))),
}
