// Tools, and the clocks that carry a small picture of what they speed up
import { at, blend, circle, coords, ellipse, lathe, MAT, rod } from '../core'
import { PAINT } from '../core/parts'
import { arc, canvas, disc, front, goldStar, paint, pen, rounded, sign, slab, turned } from '../core/slabs'
import { radial } from '../core/svg'

const METAL = { mat: MAT.metal }
const GLASS = { mat: MAT.glass }

export function hammer() {
  rod(front(-0.41, 0, -0.62), front(0.16, 0, 0.2), 0.085, '#c98142')
  rod(front(-0.36, 0, 0.44), front(0.62, 0, 0.06), 0.22, PAINT.steel, { ...METAL, b: 0.3 })
  // Both ends lie on the axis of the head, and the radius is 0.015 more than the head's, so the
  // band stands out all around.
  rod(front(-0.12, 0, 0.345), front(0.03, 0, 0.29), 0.235, PAINT.coral, { b: 0.15 })
}
/**
 * One outline, run counter-clockwise: left jaw, shaft, lower end, shaft, right jaw. The lower arc
 * goes to 380 rather than 20 so that it passes round the bottom. The last three points cut the
 * mouth between 60 and 120 degrees.
 */
const WRENCH = [
  ...arc(0.29, 120, 235, 0, 0.38),
  [-0.12, -0.3],
  ...arc(0.2, 160, 380, 0, -0.42),
  [0.12, -0.3],
  ...arc(0.29, -55, 60, 0, 0.38),
  [0.12, 0.36],
  [0, 0.28],
  [-0.12, 0.36],
]
export const wrench = () => sign(turned(WRENCH, -38), '#c7d3e6', '#6b7a9e')
export function helmet() {
  lathe(
    [0, 0, -0.3],
    [[0.5, 0, 0.7], [0.62, 0.04], [0.62, 0.1], [0.52, 0.14], ...arc(0.5, 0, 88, 0, 0.16, 36)],
    '#2fa98c',
  )
  // The brim ends at -0.16 and the dome starts at -0.14, so the band covers the joint. It is left
  // uncapped because a lid would cut through the dome.
  lathe([0, 0, -0.17], coords('.505 0, .525 .03, .515 .1'), PAINT.cream, { cap: false })
  goldStar(canvas(0.56), 0.14, 0, 0.17)
}
/** A round flask: glass all around, the juice in it lit from the upper left. */
function flaskOf(juice: string, deep: string) {
  const [r, middle] = [0.46, -0.14]
  // Angles are in degrees and heights are stretched by 1.15, so the flask is a little taller than
  // it is wide.
  const round = (from: number, to: number, size = r) =>
    arc(size, from, to, 0, 0, 32).map(([u, v]) => [u, middle + v * 1.15])
  rod([0, 0, 0.2], [0, 0, 0.5], 0.14, '#dff6ff', { ...GLASS, b: 0.1 })
  rod([0, 0, 0.42], [0, 0, 0.5], 0.18, '#effaff', { ...GLASS, b: 0.3 })
  rod([0, 0, 0.48], [0, 0, 0.68], 0.12, '#b9713c', { b: 0.3 })
  const on = canvas(0.5)
  const glass = radial([
    [0, '#f6fdff'],
    [0.7, '#c4ecfb'],
    [1, '#86c3e6'],
  ])
  const light = blend(juice, '#ffffff', 0.5)
  const filled = radial([
    [0, light],
    [0.4, juice],
    [1, deep],
  ])
  paint(on, round(0, 360), glass)
  // The arc runs round the bottom and closes with a straight line where the juice ends. At 166
  // degrees that is 0.119 above the middle and 0.415 to the side, which the ellipse below matches
  // with 0.12 and 0.414. Change the angles and the ellipse together.
  paint(on, round(166, 374, r * 0.93), filled)
  const surface = ellipse(r * 0.9, 0.1).at(0)
  paint(
    on,
    surface.map(([u, v]) => [u, v + middle + 0.12]),
    light,
  )
  for (const [u, v, size] of coords('.16 -.26 .05, .04 -.4 .035, -.06 -.2 .03')) disc(on, size, light, u, v)
  pen(on, round(150, 205, r * 0.76), '#ffffff', 5)
}
export const flask = () => flaskOf('#7df05a', '#2fa04a')
export function plaster() {
  const strip = (degrees: number, n: number, colour: string) =>
    sign(turned(rounded(1.1, 0.36, 0.17), degrees), colour, '#d98a5c', 0.08, n)
  strip(-40, 0, '#ffd9b0')
  const on = strip(40, 0.05, '#ffe9cf')
  // The pad takes the same 40 degrees as the upper strip, while the heart on it stays upright.
  paint(on, turned(rounded(0.34, 0.28, 0.05), 40), '#fffaf0', { stroke: '#f0b98c', sw: 2 })
  paint(
    on,
    [...arc(0.06, 0, 180, 0.055, 0.04, 8), ...arc(0.06, 0, 180, -0.055, 0.04, 8), [0, -0.1]],
    '#f4573d',
  )
}

// ---------------------------------------------------------------- clocks
function alarmClock(colour: string) {
  for (const s of [-1, 1]) {
    rod(front(0.37 * s, 0, -0.5), front(0.25 * s, 0, -0.3), 0.06, PAINT.gold)
    slab(ellipse(0.17, 0.13), 0.2, PAINT.gold, { u: 0.3 * s, z: 0.5, ...METAL })
  }
  const on = slab(circle(0.5, 40), 0.24, colour, { b: 0.07 })
  disc(on, 0.39, '#d9c6a8')
  disc(on, 0.37, '#fffaf0', 0.01, -0.015)
  // The dots stand 30 degrees apart, starting at three o'clock. Each third one has no remainder
  // and gets the larger radius, which marks 3, 12, 9 and 6.
  for (let i = 0; i < 12; i++)
    disc(
      on,
      i % 3 ? 0.018 : 0.032,
      '#8a7a94',
      Math.cos((i / 6) * Math.PI) * 0.3,
      Math.sin((i / 6) * Math.PI) * 0.3,
    )
  paint(on, coords('-.03 -.04, .03 -.04, .02 .25, -.02 .25'), '#3b2a5e')
  paint(on, coords('-.03 .03, -.01 -.04, .2 -.1, .2 -.06'), '#f4573d')
  disc(on, 0.045, '#3b2a5e')
}
/**
 * Nothing is drawn until the returned function is called. The clock then comes first and the small
 * picture after it, 0.5 nearer to the viewer at the lower right.
 */
const clockFor = (colour: string, what: () => void, size: number) => () => {
  alarmClock(colour)
  at(...front(0.3, 0.5, -0.3), 0, size, what)
}
export const clock = () => alarmClock(PAINT.blue)
export const clockTrain = clockFor('#3fae5a', helmet, 0.52)
export const clockHeal = clockFor('#ff6f8f', plaster, 0.62)
