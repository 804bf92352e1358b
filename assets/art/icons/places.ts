// Marks on maps, home and the world
import {
  ball,
  box,
  circle,
  coords,
  draw,
  ellipse,
  face,
  flat,
  halfWidth,
  lathe,
  MAT,
  pillow,
  point,
  rod,
  table,
  windowAt,
} from '../core'
import { PAINT } from '../core/parts'
import { arc, canvas, disc, front, goldStar, paint, pen, rounded, sign, slab, turned } from '../core/slabs'
import { disc as circleAt, clipped, oval, place, shape } from '../core/svg'

const METAL = { mat: MAT.metal }

export function pin() {
  lathe(
    [0, 0, -0.62],
    [[0.02, 0], [0.05, 0.06], [0.2, 0.38], [0.33, 0.62], ...arc(0.38, 0, 88, 0, 0.82, 12)],
    PAINT.coral,
  )
  const on = canvas(0.5)
  // The round head has its middle at -.62 + .82 = .2, and the pale disc sits there. The dark one
  // is a little larger and .01 higher, so it shows most along the top.
  disc(on, 0.19, '#b3242e', 0, 0.21)
  disc(on, 0.17, '#fff8e6', 0, 0.2)
}
export function flag() {
  lathe([0, 0, -0.62], coords('.3 0, .32 .04, .28 .12, .1 .16'), PAINT.gold, METAL)
  rod(front(0, 0, -0.5), front(0, 0, 0.56), 0.05, PAINT.cream)
  ball(0, 0, 0.6, 0.08, PAINT.gold)
  const upper = Array.from({ length: 9 }, (_, i) => [
    0.05 + i * 0.075,
    0.52 + Math.sin(i * 0.75) * 0.05 - i * 0.008,
  ])
  // The lower edge is the upper one in reverse, so that the outline goes round without crossing.
  // The cloth narrows from about .45 at the pole to .38 at the free end.
  const lower = [...upper].reverse().map(([u, v]) => [u, v - 0.46 + u * 0.12])
  goldStar(sign([...upper, ...lower], '#f4573d', '#a92430', 0.05, 0.06), 0.13, 0.32, 0.29)
}
export function target() {
  const board = slab(circle(0.54, 44), 0.18, '#fff0d2', { b: 0.05 })
  const dart = canvas(0.3)
  // The discs must go from large to small, as each covers the middle of the one before.
  for (const [r, colour] of table([
    [0.47, '#f4573d'],
    [0.34, '#fffaf0'],
    [0.21, '#f4573d'],
    [0.09, '#ffd04a'],
  ]))
    disc(board, r, colour)
  pen(dart, coords('.02 0, .36 .26'), '#8a4a20', 9)
  pen(dart, coords('.02 .01, .36 .27'), '#ffc98a', 5)
  paint(dart, coords('.24 .2, .38 .42, .56 .5, .4 .28'), '#4fa0f4', { stroke: '#4fa0f4', sw: 2 })
  paint(dart, coords('.24 .16, .48 .16, .62 .3, .4 .28'), '#1d55b5', { stroke: '#1d55b5', sw: 2 })
}
export function compass() {
  const on = slab(circle(0.52, 44), 0.22, PAINT.gold, { ...METAL, b: 0.07 })
  slab(ellipse(0.1, 0.1), 0.1, PAINT.gold, { z: 0.6, ...METAL })
  disc(on, 0.4, '#b9711a')
  disc(on, 0.38, '#fffaf0', 0.01, -0.015)
  for (let i = 0; i < 4; i++) paint(on, turned(rounded(0.05, 0.1, 0.02, 0, 0.3), i * 90), '#c9b29a')
  // The angles are 180 degrees apart, so the two halves form one straight needle. The hub goes
  // over their joint last.
  for (const [colour, degrees] of table([
    ['#f4432f', -38],
    ['#3f86e6', 142],
  ]))
    paint(on, turned(coords('-.1 0, .1 0, 0 .33'), degrees), colour)
  disc(on, 0.06, '#ffcb3d', 0, 0, { stroke: '#b9711a', sw: 1.5 })
}
export function home() {
  const body = box(0, 0, -0.5, 0.7, 0.7, 0.46, PAINT.cream, { r: 0.08, b: 0 })
  // The origin of the face is at the foot of the wall. An arch .34 high with its middle at .17
  // therefore stands on the ground.
  draw(face(body, '+y', [0, 0.35, -0.5]), flat.arch(0.24, 0.34, 0, 0.17), '#c8743a')
  windowAt(face(body, '+x', [0.35, 0, -0.5]), 0, 0.24, 0.22, 0.2)
  // The roof starts at -.06, .02 below the top of the walls, and juts out by .14 on each side.
  pillow(0, 0, -0.06, 0.98, 0.98, 0.58, PAINT.coral)
}

const LAND =
  'M-50-20q8-24 26-28q14 0 10 12q-2 10-12 12q2 12-8 14q-14 2-16-10z' +
  'M-4-5q10-10 24-4q16-2 14 14q-4 20-16 30q-10 2-10-12q-14-10-12-28z' +
  'M14-43q18-6 30 10q6 16-8 14q-10-2-14-8q-14-2-8-16zM-40 17q12-4 18 8q2 14-8 12q-12-6-10-20z'
/** Land is paint on a ball, cut along the ball's round edge. */
export function globe() {
  lathe([0, 0, -0.74], coords('.3 0, .32 .03, .3 .08, .1 .14, .08 .24'), PAINT.gold, METAL)
  const part = ball(0, 0, 0, 0.54, '#2fa8ee', { spec: 0 })
  const [x, y] = point(0, 0, 0)
  const r = 0.54 * halfWidth * Math.SQRT2
  // Dividing by 50 means that LAND is drawn for a ball of radius 50. The darker copy under it, 2.5
  // lower, gives the coasts an edge.
  const land = place(x, y, shape(LAND, '#4f9a30', 'transform="translate(0 2.5)"') + shape(LAND, '#8fdc4e'), {
    k: r / 50,
  })
  const dusk = oval(
    x + r * 0.17,
    y + r * 0.08,
    r * 1.1,
    r * 0.9,
    'none',
    `stroke="#143a9a" stroke-width="${r * 0.5}" opacity=".22"`,
  )
  // Land and shade run over the edge of the ball, so they are cut together by its circle. They go
  // into the drawing of the ball itself, after what it already holds, and the highlight follows so
  // that it lies on top.
  part.svg.push(clipped(circleAt(x, y, r, ''), land + dusk))
  part.svg.push(
    place(x - r * 0.42, y - r * 0.55, oval(0, 0, r * 0.2, r * 0.11, '#fff', 'opacity=".92"'), { tilt: -35 }),
  )
}
