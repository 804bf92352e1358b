// Rank, power and protection
import {
  at,
  ball,
  box,
  circle,
  coords,
  ellipse,
  flat,
  lathe,
  MAT,
  rod,
  roundedPolygon,
  smooth,
  table,
} from '../core'
import { PAINT } from '../core/parts'
import { arc, canvas, disc, front, goldStar, paint, pen, rounded, sign, slab, turned } from '../core/slabs'
import { cloth } from './cloth'

const METAL = { mat: MAT.metal }

export function experience() {
  // The heights are parts of tip. For the outer badge, with tip 0.6, the foot is at -.6, the sides
  // run from -.3 to .438 and the top is at .57, so the inner badge keeps the shape with smaller
  // numbers.
  const badge = (half: number, tip: number, r: number) =>
    roundedPolygon(
      [
        [0, -tip],
        [half, -tip / 2],
        [half, tip * 0.73],
        [0, tip * 0.95],
        [-half, tip * 0.73],
        [-half, -tip / 2],
      ],
      r,
    )
  const on = slab(badge(0.46, 0.6, 0.1), 0.2, PAINT.gold, METAL)
  paint(on, badge(0.36, 0.48, 0.08).at(0), '#2fa35a')
  // A chevron is .12 thick in the middle, from .1 to .22. Steps of .24 therefore leave gaps as
  // wide as the bars.
  for (const v of [-0.3, -0.06, 0.18]) {
    const chevron = coords('-.26 -.08, 0 .1, .26 -.08, .26 .04, 0 .22, -.26 .04')
    paint(
      on,
      chevron.map(p => [p[0], p[1] + v]),
      '#fff3b8',
    )
  }
}
export function power() {
  sign(flat.star(0.6, 0, 0, 0.58), '#ff6a4a', '#b3242e')
  goldStar(slab(circle(0.2), 0.08, PAINT.gold, { n: 0.1, ...METAL }), 0.13)
}
const LEAF = coords('-.17 0, -.08 .075, .04 .085, .18 0, .04 -.085, -.08 -.075')
function laurelLeaf(side: number, degrees: number) {
  const a = (degrees * Math.PI) / 180
  // The leaf sits on an oval of 0.45 by 0.47, and side mirrors it to the left or right.
  const u = Math.cos(a) * 0.45 * side
  const v = Math.sin(a) * 0.47
  const on = canvas()
  // Mirroring turns an angle x into 180 - x, and 180 - (degrees + 72) is 108 - degrees. At 19
  // degrees the right leaf leans 91 and the left one 89.
  const lean = side > 0 ? degrees + 72 : 108 - degrees
  // The first row is the shade, painted before the leaf. Its shift is not mirrored, so it falls
  // down and to the right on both branches.
  for (const [du, dv, colour] of table([
    [0.02, -0.035, '#b9651a'],
    [0, 0, side < 0 ? '#ffd75a' : '#ffb82e'],
  ]))
    paint(on, turned(LEAF, lean, u + du, v + dv, 1.12), colour, { stroke: colour, sw: 2.5 })
  paint(on, turned(coords('-.1 .01, .1 .01, 0 .045'), lean, u, v), '#fff3b0')
}
export function honour() {
  // Six leaves a side, from -62 to 73 degrees. The wreath stays open at the top and at the foot.
  for (const side of [-1, 1]) for (let i = 0; i < 6; i++) laurelLeaf(side, -62 + i * 27)
  sign(flat.star(0.27, 0, 0.02, 0.55), '#ff6a4a', '#b3242e', 0.08, 0.1)
}
export function medal() {
  const band = roundedPolygon(coords('-.16 -.3, .16 -.3, .16 .36, -.16 .36'), 0.03)
  for (const [u, colour] of table([
    [-0.17, '#3f7be0'],
    [0.17, PAINT.coral],
  ]))
    slab(band, 0.06, colour, { u, z: 0.36, b: 0.02 })
  // The coin reaches up to .28 and the ribbons come down to .06, so their ends are hidden as long
  // as the n of the coin keeps it in front.
  const on = slab(circle(0.42, 40), 0.16, PAINT.gold, { z: -0.14, n: 0.12, ...METAL })
  disc(on, 0.32, '#dd8a10')
  disc(on, 0.295, '#ffcb3d', 0.01, -0.015)
  goldStar(on, 0.21)
}
const CUP = coords(
  '.2 0, .18 .05, .07 .14, .07 .2, .2 .28, .34 .42, .4 .62, .42 .86, .44 .9, .42 .94, .38 .93',
)
export function trophy() {
  for (const s of [-1, 1]) {
    const handle = slab(ellipse(0.2, 0.22), 0.1, PAINT.gold, { u: 0.4 * s, z: 0.18, b: 0.03, ...METAL })
    // The opening of the handle is brown paint, not a hole: whatever stands behind it will not
    // show through.
    paint(handle, ellipse(0.11, 0.13).at(0), '#8a4a20')
  }
  box(0, 0, -0.66, 0.46, 0.46, 0.18, '#7a3fc0', { r: 0.08, b: 0.04 })
  // Radius and height in pairs. The foot at -.5 sinks .02 into the base, whose top is at -.48, so
  // no gap can show.
  lathe([0, 0, -0.5], smooth(CUP), PAINT.gold, METAL)
  // A thin dark disc closes the mouth. Its height is that of the rim, -.5 + .93 = .43, and its
  // radius of .375 stays just inside the .38 there. A change to the end of CUP must be made here
  // too.
  lathe([0, 0, 0.43], coords('.375 0, .374 .002'), '#b96a10')
  goldStar(canvas(0.42), 0.19, 0, 0.1, '#fff6cf')
}
export function crown() {
  lathe([0, 0, -0.42], coords('.46 0, .48 .03, .48 .14, .46 .17'), '#e0483a')
  const points = coords('-.48 -.26, .48 -.26, .6 .34, .3 .04, 0 .48, -.3 .04, -.6 .34')
  const on = sign(points, '#ffcb3d', '#c9741a', 0.1, 0.4)
  // The balls sit .04 above the three high points of the outline, for example .52 over .48, and
  // their 0.45 puts them in front of its 0.4.
  for (const [u, v, r] of coords('-.6 .38 .09, 0 .52 .1, .6 .38 .09'))
    ball(...front(u, 0.45, v), r, PAINT.coral)
  paint(on, rounded(0.96, 0.1, 0.03, 0, -0.2), '#f0962a')
  for (const [u, colour] of table([
    [-0.28, '#4fa0f4'],
    [0, '#f4573d'],
    [0.28, '#4fa0f4'],
  ]))
    disc(on, 0.075, colour, u, -0.05, { stroke: '#c9741a', sw: 2 })
}
/**
 * The steps stand on one floor at -0.5, so h alone sets how high a top is: 0.56 ends at .06. Their
 * width of 0.42 equals the distance between them, so they touch without overlapping.
 */
const step = (u: number, h: number, colour: string) =>
  at(...front(u, 0, -0.5), -Math.PI / 4, 1, () => box(0, 0, 0, 0.42, 0.4, h, colour, { r: 0.05, b: 0.04 }))
export function podium() {
  step(-0.42, 0.34, PAINT.steel)
  step(0.42, 0.24, '#e89a62')
  step(0, 0.56, PAINT.gold)
  goldStar(canvas(0.5), 0.13, 0, -0.2, '#fff6cf')
  at(...front(0, 0, 0.34), 0, 0.5, () => sign(flat.star(0.5, 0, 0, 0.56), '#ffd02e', '#d9781a'))
}

// ---------------------------------------------------------------- protection
const CREST = roundedPolygon(
  coords('0 -.62, .46 -.2, .46 .46, 0 .56, -.46 .46, -.46 -.2'),
  [0.1, 0.2, 0.12, 0.1, 0.12, 0.2],
)
/** A shield with a brass rim and a field in two tones. Returns its front. */
function crest(colour: string, dark: string) {
  const on = slab(CREST, 0.22, PAINT.gold, { ...METAL, b: 0.06 })
  // The outline is taken 0.1 inwards, and the gold left uncovered around it is the rim.
  const field = CREST.at(0.1)
  paint(on, field, colour)
  // Math.max moves the points left of the middle onto the middle line, so the same outline now
  // covers only the right half. A point at u -.3 goes to 0, one at .3 stays.
  paint(
    on,
    field.map(([u, v]) => [Math.max(0, u), v]),
    dark,
  )
  return on
}
/** The alliance. */
export const shield = () => goldStar(crest('#2f7fe6', '#1f5fc4'), 0.25, 0, 0.02)
export function truce() {
  const on = crest('#2fc0a0', '#178a86')
  for (const [s, colour] of table([
    [-1, '#ffffff'],
    [1, '#d8fff0'],
  ]))
    paint(
      on,
      [
        [0, -0.34],
        [0.2 * s, -0.06],
        [0.24 * s, 0.16],
        [0, 0.4],
      ],
      colour,
    )
  pen(on, coords('0 -.42, 0 .28'), '#178a86', 3)
  for (const v of [-0.14, 0.02, 0.18])
    for (const s of [-1, 1])
      pen(
        on,
        [
          [0, v],
          [0.12 * s, v + 0.08],
        ],
        '#178a86',
        2.5,
      )
}
/** The badges that alliances choose from. */
export function crestAnchor() {
  const on = crest('#f0502f', '#c93a24')
  // The lines are made to meet: the arc has its lowest point at -.12 - .22 = -.34, where the shank
  // ends, and the ring below has its foot at .3 - .06 = .24, where the shank starts.
  for (const line of [coords('0 .24, 0 -.34'), coords('-.14 .12, .14 .12'), arc(0.22, 190, 350, 0, -0.12)])
    pen(on, line, '#fff0d2', 5)
  pen(on, arc(0.06, 0, 360, 0, 0.3), '#fff0d2', 4)
}
export function crestBolt() {
  const bolt = coords('.1 .4, -.2 -.04, -.02 -.04, -.08 -.4, .22 .08, .04 .08')
  paint(crest('#9a5cf0', '#7440cc'), bolt, '#ffd02e')
}
export function umbrella() {
  rod(front(0, 0, -0.5), front(0, 0, 0.4), 0.035, '#c98142')
  const on = canvas()
  // The centre is as far to the right as the radius, .13, so the hook begins at u 0, under the end
  // of the rod. The thinner light stroke on the next line leaves a dark edge on both sides.
  pen(on, arc(0.13, 180, 360, 0.13, -0.5), '#8a4a20', 9)
  pen(on, arc(0.13, 180, 360, 0.13, -0.49), '#d9924e', 5)
  cloth(0, 0.02, 0.58, 0.54, ['#2fb8d8', '#fff0d2'])
}
