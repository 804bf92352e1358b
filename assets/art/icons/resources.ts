// What is earned and spent

import {
  at,
  blend,
  box,
  circle,
  coords,
  draw,
  face,
  flat,
  lathe,
  loft,
  MAT,
  type Paint,
  type Point,
  rings,
  roundedRect,
  type Surface,
} from '../core'
import { dyed } from '../core/colour'
import { PAINT } from '../core/parts'
import { canvas, disc, goldStar, paint, sign, slab, turned } from '../core/slabs'

const METAL = { mat: MAT.metal }

// ---------------------------------------------------------------- coins and gold
function coinAt(u: number, z: number, n: number, r: number) {
  const on = slab(circle(r, 40), 0.16, PAINT.gold, { u, z, n, ...METAL })
  // The dark disc reaches 0.76 r and the light one 0.7 r, shifted right and down, so the dark edge
  // is wider at the upper left. The shift is fixed at 0.02 in length while the gap between the
  // discs is 0.06 r, or 0.0204 for the smallest coin, r 0.34. On a smaller coin the light disc
  // would cross the dark edge.
  disc(on, r * 0.76, '#dd8a10')
  disc(on, r * 0.7, '#ffcb3d', 0.012, -0.016)
  goldStar(on, r * 0.46)
}
export const coin = () => coinAt(0, 0, 0, 0.5)
export function coins() {
  coinAt(-0.28, 0.1, -0.25, 0.36)
  coinAt(0.34, 0.16, -0.2, 0.34)
  coinAt(0.04, -0.1, 0.2, 0.42)
}
function ingot(x: number, y: number, z: number) {
  // Each pair is an inset and a height, so the sides lean in by 0.1 over a rise of 0.28. The face
  // below is taken at z + 0.28 and has to change with the last height.
  const profile = rings(coords('0 0, 0 .03, .07 .24, .075 .26, .1 .28'))
  const bar = loft(roundedRect(0.84, 0.42, 0.06), [x, y, z], profile, PAINT.gold, METAL)
  draw(face(bar, 'z', [x, y, z + 0.28]), flat.rect(0.44, 0.12, 0.03), '#ffe27a', {
    lit: false,
    stroke: '#d98a12',
    sw: 1.2,
  })
}
/**
 * The lower bars are 0.42 deep with centres 0.5 apart, which leaves a gap of 0.08. The third
 * starts at 0.28, the height of an ingot, and bridges that gap.
 */
const BARS = coords<[number, number, number]>('0 -.25 0, 0 .25 0, 0 0 .28')
export const gold = () =>
  at(0, 0, 0, -0.1, 1, () => {
    for (const bar of BARS) ingot(...bar)
  })

// ---------------------------------------------------------------- wood, steel, oil, ore
function plank(y: number, z: number) {
  const end = face(box(0, y, z, 1.15, 0.26, 0.17, '#d9924e', { r: 0.04, b: 0.03 }), '+x', [0.575, y, z])
  draw(end, flat.circle(0.055, 0, 0.085), '#b56f38')
  draw(end, flat.circle(0.025, 0, 0.085), '#e9b078')
}
/**
 * Rows of three, two and one rise by 0.17, the height of a plank, and shift sideways by half the
 * spacing of 0.3.
 */
export function planks() {
  for (const [y, z] of coords('-.3 -.3, 0 -.3, .3 -.3, -.15 -.13, .15 -.13, 0 .04')) plank(y, z)
}
function girder(y: number, z: number) {
  const beam = box(0, y, z, 1.1, 0.3, 0.2, PAINT.steel, { r: 0.04, b: 0.03, ...METAL })
  draw(face(beam, '+y', [0, y + 0.15, z]), flat.rect(1.02, 0.08, 0.01, 0, 0.1), '#8294b8')
}
export function steel() {
  girder(-0.2, -0.3)
  girder(0.2, -0.3)
  girder(0, -0.08)
}
/**
 * Pairs of radius and height from the bottom up. The radius steps from 0.4 to 0.43 and back twice
 * for the hoops, and the last pair drops from 1.1 to 1.07 to sink the lid.
 */
const HOOPS = coords(
  '.36 0, .4 .03, .4 .3, .43 .33, .43 .38, .4 .41, .4 .7, .43 .73, .43 .78, .4 .81, .4 1.06, .37 1.1, .34 1.1, .33 1.07',
)
/** Oil. */
export function barrel() {
  lathe([0, 0, -0.55], HOOPS, '#2fb0a0')
  paint(canvas(0.42), coords('0 .2, .1 .03, .1 -.06, .05 -.12, -.05 -.12, -.1 -.06, -.1 .03'), '#2b2350')
}
/** A rough stone as a few broad facets, light on its upper left. */
function stone(on: Surface, u: number, v: number, r: number, turn: number, colour: string) {
  // The sines move a corner by at most 0.3 of a step, so the angles keep rising and the outline
  // never crosses itself. They depend on i and turn alone, so the same turn gives the same stone
  // each time.
  const corners = Array.from({ length: 7 }, (_, i) => {
    const a = ((i + 0.3 * Math.sin(i * 2.1 + turn)) / 7) * 2 * Math.PI + turn
    const out = r * (0.94 + 0.08 * Math.sin(i * 3.7 + turn))
    return [Math.cos(a) * out, Math.sin(a) * out]
  })
  const rim = corners.map(([x, y]) => [u + x, v + y])
  const top = corners.map(([x, y]) => [u + x * 0.52 - r * 0.1, v + y * 0.5 + r * 0.16])
  // The ink goes down first with a wide stroke; the facets then cover all but its outer edge,
  // which stays as the outline.
  paint(on, rim, INK, { stroke: INK, sw: 5 })
  for (const i of corners.keys()) {
    const next = (i + 1) % corners.length
    const [x, y] = [0, 1].map(k => (corners[i][k] + corners[next][k]) / 2 / r)
    // An edge whose middle lies at (-0.5, 0.8) gets 0.6 + 0.25 = 0.85 and goes 0.425 of the way to
    // white. The opposite edge gets -0.85 and goes about 0.53 of the way to the dark tone.
    const light = y * 0.75 - x * 0.5
    const tone = light > 0 ? blend(colour, '#ffffff', light * 0.5) : blend(colour, '#2b1c55', -light * 0.62)
    paint(on, [rim[i], rim[next], top[next], top[i]], tone, { stroke: tone, sw: 1.2 })
  }
  const lit = blend(colour, '#ffffff', 0.24)
  paint(on, top, lit, { stroke: blend(colour, '#ffffff', 0.42), sw: 1.6 })
}
const INK = '#3b2a5e'
/**
 * Each row holds u, v, radius and turn, and later stones cover earlier ones. Coal picks its
 * colours by row number, so a fourth row needs a fourth colour there.
 */
const HEAP = coords('.06 .32 .38 .9, -.32 -.14 .38 1.65, .26 -.18 .44 3.1')
/** A cut piece of gold: six facets around one point. */
function nugget(on: Surface, u: number, v: number, r: number, turn: number) {
  const rim = turned(coords('-1 .1, -.4 .9, .5 .8, 1 0, .4 -.9, -.6 -.7'), turn, u, v, r)
  const middle = [u + r * 0.05, v + r * 0.1]
  const colours = ['#ffe27a', '#fff3b8', '#ffb82e', '#e07a1a', '#c9611a', '#ff9f2a']
  for (const [i, colour] of colours.entries())
    paint(on, [rim[i], rim[(i + 1) % 6], middle], colour, { stroke: colour, sw: 0.6 })
}
/** Heavy stones with cut pieces of something better. */
export function ore() {
  const on = canvas()
  for (const [u, v, r, turn] of HEAP) stone(on, u, v, r, turn, dyed('#9d92c8'))
  nugget(on, -0.38, -0.08, 0.16, 0)
  nugget(on, 0.24, -0.1, 0.2, 30)
  nugget(on, 0.04, 0.4, 0.17, 80)
}

// ---------------------------------------------------------------- cut stones: flat facets, light from the upper left
function crystalSpike(on: Surface, u: number, v: number, w: number, h: number, lean: number) {
  // Points run from -1 to 1 across and from 0 at the foot to 1 at the tip. They are scaled before
  // they are turned, so a lean tilts the spike about its foot without skewing it.
  const facet = (points: Point[], colour: string, options?: Paint) =>
    paint(
      on,
      turned(
        points.map((p: Point) => [p[0] * w, p[1] * h]),
        lean,
        u,
        v,
      ),
      colour,
      options,
    )
  facet(coords('-1 0, -.35 -.06, -.35 .72, 0 1, -1 .78'), '#9ff5e4')
  facet(coords('-.35 -.06, .4 -.06, .4 .72, 0 1, -.35 .72'), '#3fd3c0')
  facet(coords('.4 -.06, 1 0, 1 .78, 0 1, .4 .72'), '#168f9f')
  facet(coords('-1 .78, 0 1, -.35 .72'), '#f0fffb')
  facet(coords('-.85 .1, -.55 .08, -.55 .55, -.85 .6'), '#ffffff', { op: 0.6 })
}
export function crystal() {
  const on = canvas()
  crystalSpike(on, -0.2, -0.4, 0.17, 0.72, 24)
  crystalSpike(on, 0.24, -0.4, 0.17, 0.62, -26)
  crystalSpike(on, 0, -0.46, 0.23, 1.04, 0)
  crystalSpike(on, -0.34, -0.44, 0.12, 0.36, 36)
  crystalSpike(on, 0.34, -0.44, 0.13, 0.42, -14)
}
function cutGem([pale, light, mid, dark, bright]: string[]) {
  const on = canvas()
  // The whole outline is filled first; the facets painted over it leave this colour showing at the
  // upper right and the lower left.
  paint(on, coords('-.3 .42, .3 .42, .58 .1, 0 -.56, -.58 .1'), light)
  paint(on, coords('-.3 .42, -.58 .1, -.22 .1'), bright)
  paint(on, coords('-.3 .42, .3 .42, .22 .1, -.22 .1'), pale)
  paint(on, coords('-.22 .1, .22 .1, 0 -.56'), mid)
  paint(on, coords('.22 .1, .58 .1, 0 -.56'), dark)
  paint(on, coords('-.26 .37, -.02 .37, -.12 .15, -.22 .15'), '#ffffff', { op: 0.75 })
}
export function coal() {
  const on = canvas()
  for (const [i, [u, v, r, turn]] of HEAP.entries())
    stone(on, u, v, r, turn, ['#4b4672', '#534e7c', '#5b5686'][i])
}
export const gem = () => cutGem(['#ffb3c7', '#ff5d86', '#e22f63', '#b3184e', '#ff7f9f'])
export const gem2 = () => cutGem(['#d9c2ff', '#a974ff', '#7e46e0', '#5a27b5', '#bf93ff'])

/** Energy. */
export const bolt = () =>
  sign(coords('.1 .62, -.36 -.06, -.04 -.06, -.14 -.62, .36 .12, .04 .12, .26 .62'), '#ffd02e', '#f08a10')
