// What buttons do: settings, sound, help, arrows, yes and no
import { ball, circle, coords, lathe, MAT, type Point, rod, roundedRect, table } from '../core'
import { PAINT } from '../core/parts'
import { arc, canvas, cog, disc, front, paint, pen, rounded, sign, slab, turned } from '../core/slabs'

const METAL = { mat: MAT.metal }

// ---------------------------------------------------------------- things
export function gear() {
  const on = sign(cog(0.58), '#c7d3e6', '#6b7a9e', 0.2)
  disc(on, 0.24, '#6b7a9e')
  disc(on, 0.19, '#3b2f63', 0.015, -0.02)
}
export function speaker() {
  const on = sign(
    coords('-.56 .18, -.3 .18, .02 .48, .02 -.48, -.3 -.18, -.56 -.18'),
    '#b7c6da',
    '#5b6a90',
    0.1,
  )
  // Each wave is drawn twice, a wide dark stroke and then a narrower one raised by 0.012, which
  // leaves more of the dark showing below.
  for (const r of [0.26, 0.46]) {
    pen(on, arc(r, -42, 42, 0.08, 0), '#b14d29', 11)
    pen(on, arc(r, -42, 42, 0.08, 0.012), '#ff8a2b', 7.5)
  }
}
export function search() {
  rod(front(0.2, 0, -0.22), front(0.52, 0, -0.54), 0.1, PAINT.coral)
  const on = slab(circle(0.42, 40), 0.16, PAINT.gold, { u: -0.1, z: 0.1, ...METAL })
  disc(on, 0.31, '#2b7fb8')
  disc(on, 0.3, '#a9e8ff', 0.005, -0.012)
  paint(on, coords('-.2 .02, -.06 .22, .04 .22, -.18 -.1'), '#ffffff', { op: 0.85 })
}
export function pencil() {
  const grip = front(-0.22, 0, -0.24)
  const tip = front(-0.46, 0, -0.5)
  rod(grip, front(0.42, 0, 0.44), 0.15, '#ffc02a', { b: 0.1 })
  rod(front(0.34, 0, 0.355), front(0.44, 0, 0.46), 0.155, PAINT.steel, METAL)
  rod(front(0.44, 0, 0.46), front(0.54, 0, 0.565), 0.15, '#ff8fa6')
  // The wood narrows from 0.15 to 0.02. The lead starts about 0.69 of the way along, where the
  // cone is near 0.061 thick, and with its own 0.055 it follows the same taper to the shared tip.
  rod(grip, tip, 0.15, '#ffe0b0', { r2: 0.02, b: 0.1 })
  rod(front(-0.385, 0, -0.42), tip, 0.055, '#3b2a5e', { r2: 0.02, b: 0.1 })
}
export function bin() {
  lathe([0, 0, -0.56], coords('.3 0, .33 .03, .42 .82, .4 .84'), PAINT.steel, METAL)
  const on = canvas(0.44)
  // The can narrows from 0.42 to 0.33 toward its foot, so the lower end of each groove moves in to
  // 0.8 of its u.
  for (const u of [-0.2, 0, 0.2])
    pen(
      on,
      [
        [u, 0.2],
        [u * 0.8, -0.42],
      ],
      '#7f8fb4',
      5,
    )
  // The can starts at -0.56 and is 0.84 high, so 0.28 is its rim. A change of height there has to
  // move the lid and its knob too.
  lathe([0, 0, 0.28], coords('.45 0, .48 .03, .47 .08, .3 .16, .02 .19'), PAINT.coral)
  ball(0, 0, 0.5, 0.08, PAINT.gold)
}
export function camera() {
  const body = slab(roundedRect(1.1, 0.74, 0.15), 0.3, '#fff0d2', { z: -0.06, b: 0.07 })
  slab(roundedRect(0.4, 0.2, 0.06), 0.26, PAINT.coral, { z: 0.36, b: 0.04 })
  paint(body, rounded(1.04, 0.24, 0.04, 0, -0.04), PAINT.coral)
  paint(body, rounded(0.16, 0.1, 0.03, 0.38, 0.22), '#bdeeff')
  const lens = slab(circle(0.27), 0.2, PAINT.gold, { z: -0.1, n: 0.22, ...METAL })
  disc(lens, 0.2, '#2b3f7c')
  disc(lens, 0.16, '#54a6ea', 0.005, -0.01)
  disc(lens, 0.05, '#ffffff', -0.06, 0.06)
}
export function video() {
  for (const s of [-1, 1]) {
    rod(front(0.04 * s, 0, 0.34), front(0.3 * s, 0, 0.64), 0.03, PAINT.steel, METAL)
    ball(...front(0.3 * s, 0, 0.66), 0.06, PAINT.coral)
  }
  // The aerials are built before the case, whose top at 0.36 lies above their feet at 0.34 and
  // hides them.
  const on = slab(roundedRect(1.12, 0.84, 0.18), 0.3, '#ff9a3f', { z: -0.06, b: 0.08 })
  paint(on, rounded(0.78, 0.6, 0.14, -0.1, 0), '#8a4a20')
  paint(on, rounded(0.72, 0.54, 0.12, -0.1, 0), '#2b5f9c')
  // This is 0.04 shorter than the dark blue behind it and 0.02 lower. Both end at the same bottom
  // edge, and a dark strip stays along the top.
  paint(on, rounded(0.72, 0.5, 0.12, -0.1, -0.02), '#5ab8f0')
  paint(on, coords('-.2 .16, .1 0, -.2 -.16'), '#ffffff', { stroke: '#ffffff', sw: 4 })
  for (const v of [0.16, -0.04]) {
    disc(on, 0.07, '#8a4a20', 0.42, v)
    disc(on, 0.055, '#ffe27a', 0.415, v + 0.01)
  }
}

// ---------------------------------------------------------------- round buttons
const button = (colour: string) => slab(circle(0.54, 44), 0.2, colour, { b: 0.07 })
/** A pen stroke with its dot, as if pressed into the tin. */
function letter(line: Point[], width: number, dotV: number, dotR: number) {
  const on = button('#3f8ff0')
  // The blue pass has to come first: it is 2 wider and 0.03 lower, so its rim shows under the
  // white stroke as a shadow.
  for (const [colour, more, drop] of table([
    ['#1d55b5', 2, 0.03],
    ['#ffffff', 0, 0],
  ])) {
    pen(
      on,
      line.map(([u, v]) => [u, v - drop]),
      colour,
      width + more,
    )
    disc(on, dotR, colour, 0, dotV - drop)
  }
}
export const help = () => letter([...arc(0.17, 165, -60, 0, 0.16), [0, -0.06], [0, -0.12]], 10, -0.31, 0.062)
export const info = () => letter(coords('0 .06, 0 -.26'), 11, 0.27, 0.075)

// ---------------------------------------------------------------- flat signs
const ARROW = coords('0 .56, .52 .04, .22 .04, .22 -.52, -.22 -.52, -.22 .04, -.52 .04')
/**
 * Positive degrees turn to the left, so -90 takes the tip from (0, 0.56) to (0.56, 0), pointing
 * right.
 */
const arrow = (degrees: number, colour: string, dark: string) =>
  sign(turned(ARROW, degrees), colour, dark, 0.13)
export const up = () => arrow(0, '#6fd84a', '#2f8f35')
export const next = () => arrow(-90, '#4fa6f8', '#1d55b5')
export const down = () => arrow(180, '#ff7a5c', '#a92430')
export function refresh() {
  // One closed outline: out along the outer arc, back along the inner one, then three points for
  // the arrowhead. The second copy, turned by 180 degrees, fills the other side of the ring.
  const half = [...arc(0.52, 20, 150), ...arc(0.3, 150, 20), [0.18, 0.06], [0.47, -0.12], [0.64, 0.18]]
  for (const degrees of [0, 180]) sign(turned(half, degrees), '#4fa6f8', '#1d55b5', 0.1)
}
export const check = () =>
  sign(coords('-.6 .02, -.36 .24, -.14 0, .38 .5, .6 .26, -.14 -.46'), '#6fd84a', '#2f8f35', 0.13)
/**
 * The outline of a plus whose arms reach 0.52 and are 2w wide, so w has to stay below 0.52. Turned
 * by 45 degrees it serves as the cross.
 */
const bars = (w: number) => [
  [-w, w],
  [-w, 0.52],
  [w, 0.52],
  [w, w],
  [0.52, w],
  [0.52, -w],
  [w, -w],
  [w, -0.52],
  [-w, -0.52],
  [-w, -w],
  [-0.52, -w],
  [-0.52, w],
]
export const plus = () => sign(bars(0.2), '#6fd84a', '#2f8f35', 0.13)
export const cross = () => sign(turned(bars(0.17), 45), '#ff6a4a', '#a92430', 0.13)
/**
 * The lobes have radius 0.29 but their centres lie only 0.285 from the middle. Cut at 170 and 10
 * degrees, the arcs meet within 0.001 of u = 0 at v of about 0.21, which makes the notch without a
 * crossing.
 */
export const heart = () =>
  sign(
    [
      ...arc(0.29, 0, 170, 0.285, 0.16, 14),
      ...arc(0.29, 10, 180, -0.285, 0.16, 14),
      [-0.52, -0.02],
      [0, -0.54],
      [0.52, -0.02],
    ],
    '#ff6a7a',
    '#b3243e',
    0.13,
  )
export function share() {
  // The first row is the hub. Its place is written again in the rods below, so both have to move
  // together; the rods come first and the balls sit 0.1 nearer, over their ends.
  const balls = table([
    [-0.36, 0, PAINT.gold],
    [0.34, 0.36, PAINT.coral],
    [0.34, -0.36, PAINT.blue],
  ])
  for (const [u, v] of balls.slice(1)) rod(front(-0.36, 0, 0), front(u, 0, v), 0.07, PAINT.steel, METAL)
  for (const [u, v, colour] of balls) ball(...front(u, 0.1, v), 0.19, colour)
}
