// What is played and traded: dice, darts, tokens, flowers, tools.
import { ball, box, circle, coords, draw, ellipse, face, flat, MAT, roundedRect, type Surface } from '../core'
import { PAINT } from '../core/parts'
import { arc, canvas, disc, front, goldStar, paint, pen, rounded, sign, slab, turned } from '../core/slabs'

const METAL = { mat: MAT.metal }

export function dice() {
  // The box starts at -0.4 and is 0.8 high, so its middle is the origin and its sides lie 0.4
  // away. The points given to face below use that 0.4 to put 0, 0 in the middle of a side. A new
  // size must change both.
  const body = box(0, 0, -0.4, 0.8, 0.8, 0.8, PAINT.white, { r: 0.16, b: 0.12, b0: 0.1 })
  const pips = (on: Surface, places: number[][], colour: string) => {
    for (const [u, v] of places) draw(on, flat.circle(0.085, u, v), colour, { lit: false })
  }
  pips(face(body, 'z', [0, 0, 0.4]), [[0, 0]], '#f4432f')
  pips(face(body, '+y', [0, 0.4, 0]), coords('-.2 -.2, .2 .2, -.2 .2, .2 -.2'), '#3a4a86')
  pips(face(body, '+x', [0.4, 0, 0]), coords('-.2 -.2, 0 0, .2 .2'), '#3a4a86')
}
export function darts() {
  for (const [degrees, colour, dark] of [
    [-24, '#4fa0f4', '#1d55b5'],
    [24, '#ff6a4a', '#a92430'],
  ] as const) {
    const on = canvas()
    // The parts below are written for an upright dart, with its tip at v .64 and its flights down
    // to -.62. This turns them together, so a part painted without it would stand apart from the
    // leaning dart.
    const along = (points: number[][]) => turned(points, degrees)
    paint(on, along(coords('-.03 .5, 0 .64, .03 .5')), '#8294b8', { stroke: '#8294b8', sw: 3 })
    paint(on, along(rounded(0.14, 0.42, 0.06, 0, 0.28)), '#ffcb3d', { stroke: '#c9741a', sw: 2 })
    paint(on, along(rounded(0.07, 0.4, 0.03, 0, -0.1)), '#e6eefb')
    paint(on, along(coords('0 -.2, .2 -.4, .2 -.62, 0 -.5')), dark, { stroke: dark, sw: 3 })
    paint(on, along(coords('0 -.2, -.2 -.4, -.2 -.62, 0 -.5')), colour, { stroke: colour, sw: 3 })
  }
}
export function token() {
  const on = slab(roundedRect(0.94, 0.94, 0.3), 0.18, '#2fc0a0', { b: 0.06 })
  paint(on, rounded(0.74, 0.74, 0.22), '#178a86')
  // The darker plate is 0.06 wider, which leaves a rim of 0.03. Moving this one up by 0.01 makes
  // the rim 0.04 at the foot and 0.02 at the top.
  paint(on, rounded(0.68, 0.68, 0.2, 0, 0.01), '#5fdcc0')
  goldStar(on, 0.24)
}
/** A punched card of tin: the machine learns a skill from it. */
export function chip() {
  const on = slab(roundedRect(0.8, 1.04, 0.08), 0.1, '#8b5cf0', { b: 0.03 })
  paint(on, rounded(0.66, 0.9, 0.05), '#a67df5')
  for (const [u, v] of coords('-.2 .3, 0 .3, .2 .14, -.2 -.02, 0 -.02, .2 -.18, -.2 -.34, .2 -.34'))
    paint(on, rounded(0.11, 0.08, 0.03, u, v), '#4a2a96')
  // The stripe covers v .395 to .445: above the highest holes, which end at .34, and just inside
  // the panel, which ends at .45.
  paint(on, rounded(0.66, 0.05, 0.02, 0, 0.42), '#ffd75a')
}
export function luckyCoin() {
  const on = slab(circle(0.52, 40), 0.16, PAINT.gold, METAL)
  disc(on, 0.4, '#dd8a10')
  // The shift to the right and down is about 0.02, so the darker ring of 0.03 grows to 0.05 at the
  // upper left and shrinks to 0.01 opposite.
  disc(on, 0.37, '#ffcb3d', 0.012, -0.016)
  for (const degrees of [45, 135, 225, 315]) {
    // A heart from two half circles, .08 to either side of the middle, and a point near the
    // origin. Since the point is at 0, .01, the four turned copies meet in the middle of the coin.
    const leaf = [...arc(0.085, 0, 180, 0.08, 0.2, 8), ...arc(0.085, 0, 180, -0.08, 0.2, 8), [0, 0.01]]
    paint(on, turned(leaf, degrees), '#3fa536', { stroke: '#2f7a2a', sw: 1.5 })
  }
}
export function rose() {
  const stem = canvas(-0.2)
  pen(stem, coords('.02 .1, 0 -.2, .04 -.66'), '#2f8f35', 9)
  for (const [u, v, degrees] of coords('.18 -.3 -58, -.15 -.42 58'))
    paint(stem, turned(ellipse(0.09, 0.19).at(0), degrees, u, v), '#5fcb3c', { stroke: '#2f8f35', sw: 2 })
  for (const [u, z, r, colour] of [
    [-0.15, 0.14, 0.22, '#e0345a'],
    [0.15, 0.14, 0.22, '#c8284c'],
    [0, 0.24, 0.27, '#ff5a7a'],
  ] as const)
    ball(...front(u, 0, z), r, colour)
  const heart = canvas(0.5)
  // Two open arcs around one centre, of 260 and 240 degrees. Their gaps face different ways, which
  // makes them read as a curl.
  pen(heart, arc(0.11, -200, 60, 0.01, 0.3, 14), '#b3184e', 5)
  pen(heart, arc(0.05, -40, 200, 0.01, 0.3, 10), '#b3184e', 4)
}
export function pickaxe() {
  const handle = turned(rounded(0.13, 1.14, 0.06), -40)
  sign(handle, '#c9824a', '#7a4228', 0.07)
  // The outer arc runs from 48 to 132 degrees and the inner one back from 124 to 56, so the
  // outline closes without crossing itself. In the middle the head reaches from .30 to .42;
  // towards the ends it narrows to points.
  const head = [...arc(0.66, 48, 132, 0, -0.24), ...arc(0.46, 124, 56, 0, -0.16)]
  // The same -40 as the handle keeps the two square to each other.
  sign(turned(head, -40, 0.06, 0.08), '#c3d2e8', '#66769c', 0.09, 0.2)
}
/** A leaf torn from a book. */
export function page() {
  const outline = coords('-.4 .52, .34 .52, .4 .3, .36 -.46, .2 -.4, .08 -.5, -.08 -.42, -.22 -.52, -.4 -.42')
  const on = sign(outline, '#fff1d6', '#c9a47a', 0.07)
  for (const v of [0.34, 0.2]) paint(on, rounded(0.5, 0.05, 0.02, -0.02, v), '#c9a47a')
}
export function lantern() {
  ball(0, 0, 0.02, 0.42, '#f4573d', { sz: 0.92 })
  // The ball has a radius of 0.42, so a canvas at 0.5 lies in front of it.
  const on = canvas(0.5)
  for (const u of [-0.2, 0, 0.2])
    paint(
      on,
      ellipse(0.02, 0.36)
        .at(0)
        .map(([x, y]) => [x + u, y + 0.02]),
      '#ffb09a',
    )
  // The bands lie 0.4 above and below the middle of the ball, which is at .02. If the ball moves,
  // they must follow.
  for (const v of [0.42, -0.38])
    paint(on, rounded(0.4, 0.09, 0.03, 0, v), '#ffcb3d', { stroke: '#c9741a', sw: 1.5 })
  pen(on, coords('0 -.42, 0 -.62'), '#ffcb3d', 5)
}
