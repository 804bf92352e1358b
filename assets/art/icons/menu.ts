// What opens a panel
import {
  at,
  ball,
  circle,
  coords,
  ellipse,
  flat,
  lathe,
  loft,
  MAT,
  rod,
  roundedPolygon,
  roundedRect,
  smooth,
  table,
} from '../core'
import { PAINT, key as windUpKey } from '../core/parts'
import { arc, canvas, disc, front, goldStar, paint, rounded, sign, slab } from '../core/slabs'

const METAL = { mat: MAT.metal }

export function bag() {
  rod([0, 0, 0.5], [0, 0, 0.72], 0.12, '#a85a2a')
  slab(roundedRect(0.92, 0.98, 0.3), 0.55, '#f08a3c', { b: 0.16 })
  const flap = roundedPolygon(coords('-.44 -.02, -.3 -.14, .3 -.14, .44 -.02, .42 .44, -.42 .44'), 0.13)
  // The n grows with each layer: flap .32, pocket .36, strap .42, buckle .46. A new part needs a
  // value between those of its neighbours.
  slab(flap, 0.12, '#ff9f4d', { z: 0.06, n: 0.32 })
  paint(
    slab(roundedRect(0.52, 0.34, 0.1), 0.14, '#ffb765', { z: -0.26, n: 0.36 }),
    flat.rect(0.38, 0.025, 0.01, 0, 0.07),
    '#b0602a',
  )
  // Two buckles over the pocket would look like a sad face.
  slab(roundedRect(0.15, 0.34, 0.05), 0.05, '#8a4a2c', { n: 0.42, b: 0.02 })
  // The strap ends at -.17 and the buckle reaches down to -.185, so it hides that end.
  slab(roundedRect(0.24, 0.17, 0.05), 0.06, PAINT.gold, { z: -0.1, n: 0.46, b: 0.03, ...METAL })
}
/** Heroes. */
export function cap() {
  lathe([0, 0, -0.22], coords('.4 0 .7, .42 .03, .42 .2, .4 .22'), '#2b4fae')
  // The upper part starts at -.02 with radius .41, inside the lower band, which is .42 wide there
  // and goes on up to 0. The overlap hides the seam.
  lathe([0, 0, -0.02], coords('.41 0, .5 .1, .57 .2, .57 .25, .5 .33, .34 .38, .02 .4'), PAINT.blue)
  lathe([0, 0, -0.14], coords('.425 0, .44 .02, .44 .07, .425 .09'), PAINT.gold, METAL)
  // Pairs of inset and height for the edge of the peak: drawn in by .04 below, full from .03 to
  // .06, drawn in by .06 on top. That rounds a plate .09 thick.
  const peak = coords('.04 0, 0 .03, 0 .06, .06 .09').map(([i, h]) => ({ i, h }))
  // The basis lays the ellipse flat with its first axis forward and its second to the side, so the
  // peak reaches .34 to the front and .46 to either side.
  loft(ellipse(0.34, 0.46, 30), front(0, 0.31, -0.24), peak, '#26316b', {
    basis: [front(0, 1, 0), front(1, 0, 0), [0, 0, 1]],
  })
  goldStar(slab(circle(0.17), 0.1, PAINT.gold, { z: 0.08, n: 0.46, b: 0.03, ...METAL }), 0.12)
}
export function mail() {
  const on = slab(roundedRect(1.12, 0.78, 0.1), 0.16, '#fff1d6')
  paint(on, coords('-.5 -.33, -.12 .04, .12 .04, .5 -.33'), '#f2d6a8')
  // The upper flap comes after the lower fold because it has to cover it. The seal then sits over
  // its lower edge at -.08.
  paint(on, coords('-.52 .34, -.05 -.08, .05 -.08, .52 .34'), '#ffe3b5', { stroke: '#c98f5a', sw: 1.6 })
  goldStar(
    slab(circle(0.15), 0.07, PAINT.coral, { z: -0.03, n: 0.12, b: 0.03 }),
    0.09,
    0,
    0,
    '#ffd7c4',
    '#b3242e',
  )
}
export function mailOpen() {
  // The layers go from back to front: opened flap, letter, cover. The cover ends at v .1 and the
  // letter begins at -.19, so the lower part of the letter seems to be inside.
  paint(canvas(-0.2), coords('-.56 .1, 0 .58, .56 .1'), '#e0b880', { stroke: '#e0b880', sw: 6 })
  const letter = slab(roundedRect(0.84, 0.7, 0.05), 0.05, '#fffaf0', { z: 0.16, b: 0.02 })
  // These heights count from the middle of the letter, which is at .16. The lowest line is thus at
  // .12, just over the edge of the cover; a lower one would be hidden.
  for (const v of [0.2, 0.08, -0.04]) paint(letter, flat.rect(0.56, 0.05, 0.02, 0, v), '#c9b29a')
  const cover = slab(roundedRect(1.12, 0.6, 0.1), 0.12, '#fff1d6', { z: -0.2, n: 0.14 })
  paint(cover, coords('-.52 .27, -.06 -.1, .06 -.1, .52 .27'), '#ffffff')
  paint(cover, coords('-.5 -.24, 0 .1, .5 -.24'), '#ffe0ac')
}
export function tasks() {
  const on = slab(roundedRect(0.86, 1.08, 0.12), 0.14, '#c98142')
  paint(on, flat.rect(0.68, 0.86, 0.05, 0, -0.05), '#fff6e0')
  for (const [v, colour] of table([
    [0.2, '#45b649'],
    [-0.05, '#45b649'],
    [-0.3, '#cdb89a'],
  ])) {
    paint(on, flat.rect(0.14, 0.14, 0.03, -0.2, v), colour)
    paint(on, flat.rect(0.3, 0.06, 0.03, 0.1, v), '#b79b86')
  }
  slab(roundedRect(0.4, 0.17, 0.06), 0.14, PAINT.steel, { z: 0.48, n: 0.1, b: 0.04, ...METAL })
}
export function calendar() {
  const on = slab(roundedRect(1, 1, 0.13), 0.18, '#fff1d6')
  // Only the upper corners are round. The lower edge is straight at .18, above the first row of
  // days.
  paint(
    on,
    [...arc(0.1, 90, 180, -0.37, 0.37, 6), [-0.47, 0.18], [0.47, 0.18], ...arc(0.1, 0, 90, 0.37, 0.37, 6)],
    '#f4573d',
  )
  for (let row = 0; row < 3; row++)
    for (let day = 0; day < 4; day++) {
      // The star after the loops is placed by hand on this day: -.315 + 2 * .21 = .105 and .06 -
      // .19 = -.13. Choose another day or grid and the star must move too.
      const today = row === 1 && day === 2
      paint(
        on,
        rounded(0.15, 0.13, 0.03, -0.315 + day * 0.21, 0.06 - row * 0.19),
        today ? '#ffb71f' : '#e3cba4',
      )
    }
  goldStar(on, 0.12, 0.105, -0.13)
  for (const u of [-0.24, 0.24]) rod(front(u, 0.1, 0.36), front(u, 0.1, 0.6), 0.05, PAINT.steel, METAL)
}
/** A turned wooden figure. */
function peg(u: number, n: number, coat: string, hair: string, k: number) {
  // The body is built at full size on its own origin, then scaled by k and set on the floor at
  // -0.5, so both figures stand on one level whatever their size.
  at(...front(u, n, -0.5), 0, k, () => {
    lathe([0, 0, 0], smooth(coords('.26 0, .3 .06, .28 .26, .19 .46, .1 .54')), coat)
    ball(0, 0, 0.72, 0.25, PAINT.skin, { mat: MAT.soft, spec: 0 })
    // The hair is a shell of .262 over a head of .25. It starts 8 degrees above its own middle,
    // which leaves the face below it free.
    lathe([0, 0, 0.74], [[0.262, 0], ...arc(0.262, 8, 88, 0, 0, 24)], hair)
  })
  // The eyes are painted outside the scaled block, so size, distance and height are multiplied by
  // k here. The last term moves them with n: down by .092 for .16, up by .115 for -.2.
  for (const s of [-1, 1])
    disc(canvas(n + 0.4), 0.034 * k, '#3b2350', u + 0.08 * k * s, -0.5 + 0.63 * k - n * 0.577)
}
export function friends() {
  peg(0.26, -0.2, '#ff8a2b', '#7a4a2c', 0.95)
  peg(-0.2, 0.16, '#2f7fe6', '#e8622a', 1.02)
}
export function chat() {
  const corner = (u: number, v: number, from: number) => arc(0.18, from, from + 90, u, v, 6)
  // The outline runs against the clock from the upper left, so the corners start at 90, 180, 270
  // and 0 degrees. The three loose points are the tail: it leaves the lower edge at -.3, goes down
  // to -.56 and comes back.
  const bubble = [
    ...corner(-0.42, 0.3, 90),
    ...corner(-0.42, -0.12, 180),
    [-0.3, -0.3],
    [-0.34, -0.56],
    [-0.02, -0.3],
    ...corner(0.42, -0.12, 270),
    ...corner(0.42, 0.3, 0),
  ]
  const on = sign(bubble, '#ffffff', '#8fa6e0', 0.12)
  for (const [u, colour] of table([
    [-0.3, '#f4573d'],
    [0, '#ffb71f'],
    [0.3, '#3f86e6'],
  ]))
    disc(on, 0.085, colour, u, 0.09)
}
export function bell() {
  ball(0, 0, -0.46, 0.13, '#c9611a')
  const body = smooth(coords('.5 0, .52 .06, .42 .18, .36 .42, .3 .66, .14 .8, .02 .82'))
  lathe([0, 0, -0.42], body, PAINT.gold, METAL)
  // The ring is left open because the bell passes through it. It is wider than the bell at that
  // height, about .45 against .42, or it would vanish inside.
  lathe([0, 0, -0.26], coords('.45 0, .435 .07'), PAINT.coral, { cap: false })
  ball(0, 0, 0.48, 0.1, PAINT.gold)
}
/** News. */
export function horn() {
  // The third direction is the axis of the horn. Each lathe starts where the one before ends along
  // it: from .46, 0, -.14 a step of .21 leads to .27, .05, -.07, and .66 more to the rim. Change a
  // length or the axis and the later starts must be worked out again.
  const along = { basis: [front(0.33, 0, 0.9), front(-0.25, -0.95, 0), front(-0.9, 0.25, 0.33)] }
  rod(front(0.2, 0.2, -0.12), front(0.28, 0.2, -0.48), 0.07, '#8a4a2c')
  lathe(front(0.46, 0, -0.14), coords('.1 0, .14 .03, .14 .2, .12 .22'), PAINT.gold, { ...along, ...METAL })
  lathe(front(0.27, 0.05, -0.07), smooth(coords('.13 0, .17 .2, .28 .46, .46 .66')), PAINT.coral, along)
  lathe(front(-0.32, 0.22, 0.148), coords('.46 0, .5 .03, .5 .07, .45 .1'), PAINT.cream, {
    ...along,
    capCol: '#8a2a3a',
  })
}

// ---------------------------------------------------------------- keys and locks
export function key() {
  // The imported key goes by another name because this module exports a key of its own.
  windUpKey(0, 0, -0.28, { axis: 'z', dir: 1, s: 4.2 })
  rod([0, 0, -0.72], [0, 0, -0.2], 0.1, PAINT.gold, METAL)
  slab(roundedRect(0.2, 0.12, 0.02), 0.12, PAINT.gold, { u: 0.14, z: -0.56, b: 0.02, ...METAL })
}
export function lock() {
  paint(
    slab(roundedRect(0.56, 0.7, 0.27), 0.16, PAINT.steel, { z: 0.2, ...METAL }),
    rounded(0.3, 0.5, 0.14, 0, -0.03),
    '#7d5a6a',
  )
  // The body covers the shackle from -.15 up to .13, so its closed lower end is never seen. This
  // needs the larger n.
  const on = slab(roundedRect(0.84, 0.66, 0.14), 0.3, PAINT.gold, { z: -0.2, n: 0.04, b: 0.07, ...METAL })
  disc(on, 0.09, '#7a3d1c', 0, 0.04)
  paint(on, coords('-.045 0, .045 0, .065 -.17, -.065 -.17'), '#7a3d1c')
}
/** The grip of the wind-up key from above: it turns while the player waits. */
export function bow() {
  for (const s of [-1, 1])
    paint(
      slab(ellipse(0.32, 0.3, 36), 0.14, PAINT.gold, { u: 0.33 * s, ...METAL }),
      ellipse(0.16, 0.15).at(0),
      '#8a4a20',
    )
  // The two loops leave a gap of .02 in the middle; the hub covers it.
  paint(slab(circle(0.17), 0.22, PAINT.gold, { n: 0.06, ...METAL }), rounded(0.12, 0.12, 0.02), '#8a4a20')
}
