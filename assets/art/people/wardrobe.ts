// The solids of a head: skull, hair, coat, hats. Places as in core/slabs.ts; 1 is the height of the head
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
  type Point,
  rings,
  rod,
  roundedPolygon,
  smooth,
} from '../core'
import { PAINT } from '../core/parts'
import { canvas, disc, front, paint, pen, slab, turned } from '../core/slabs'
import { oval } from '../core/svg'
import { sketch } from './faces'

export const SOFT = { mat: MAT.soft }
export const METAL = { mat: MAT.metal }
const HAT = { mat: MAT.roof }
/**
 * Spreading SOFT first lets spec 0 override any shine that the material brings. Ears and balls of
 * hair share it.
 */
const MATTE_SKIN = { ...SOFT, spec: 0 }
const UP = [0, 0, 1]

// ---------------------------------------------------------------- head and hair
const SKULL = smooth(coords('.03 -.5, .22 -.47, .38 -.33, .46 -.1, .475 .1, .44 .32, .3 .48, .03 .56'))
/**
 * SKULL holds [radius, height] pairs from the chin at -.5 to the crown at .56. Hats, rings and
 * ears are fitted to these radii, at most about .475, so a wider skull would push through them.
 */
export const head = (skin: string) => lathe([0, 0, 0], SKULL, skin, { ...SOFT, seg: 48 })
export function ears(skin: string, z = -0.03) {
  // The centre lies about on the skull's surface, so roughly half of each ball stands out as an
  // ear.
  for (const s of [-1, 1]) ball(...front(0.46 * s, 0, z), 0.09, skin, MATTE_SKIN)
}
/** Balls of hair [u, n, z, radius], mirrored unless u is 0. */
export function hairBalls(colour: string, balls: number[][]) {
  for (const [u, n, z, r] of balls)
    for (const s of u ? [-1, 1] : [1]) ball(...front(u * s, n, z), r, colour, MATTE_SKIN)
}
/** Hair on the crown of a bare head. */
export const hairDome = (colour: string, z = 0.17) =>
  crownOf(z, coords('.47 0, .5 .04, .5 .14, .43 .29, .27 .39, .02 .425'), colour, SOFT)

// ---------------------------------------------------------------- clothes
/** A body in a coat; officers have brass epaulettes. */
export function bust(coat: string, { collar = PAINT.cream, brass = true } = {}) {
  at(0, 0, 0.13, 0, 1, () => {
    for (const s of [-1, 1]) ball(...front(0.52 * s, -0.05, -0.86), 0.24, coat)
    // The coat is turned from -1.5 up to -.55. It narrows from .54 at the chest to .2 at the neck,
    // and the collar, which starts at -.72, comes out of it where both are about .3 wide.
    lathe([0, 0, -1.5], smooth(coords('.5 0, .54 .3, .5 .62, .3 .86, .2 .95')), coat, { seg: 40 })
    const epaulette = coords('.27 0, .28 .03, .25 .08, .1 .11, .02 .115')
    // An epaulette is .28 wide at most and starts at -.74, where the shoulder ball is only about
    // .21 wide, so it overhangs the shoulder like a cap.
    if (brass) for (const u of [-0.5, 0.5]) lathe(front(u, 0, -0.74), epaulette, PAINT.gold, METAL)
    sketch(
      lathe([0, 0, -0.72], smooth(coords('.27 0, .3 .06, .28 .16')), collar),
      oval(1, 48, 26, 9, '#7a3a6a', 'opacity=".38"'),
    )
  })
}
/** The front of the coat, to paint on. */
export const chest = (n = 0.55, z = -1) => canvas(n, z - n * 0.158)
/**
 * The shirt must come first, since the tie is painted over it. Both end in the same point at 0
 * -.1.
 */
export function tie(shirt: string, colour: string) {
  const on = chest()
  paint(on, coords('-.2 .26, 0 -.1, .2 .26'), shirt)
  paint(on, coords('-.05 .24, .05 .24, .07 0, 0 -.1, -.07 0'), colour)
}
export const medals = (colours: string[]) =>
  colours.forEach((colour, i) => {
    const on = chest()
    // Medals run from -.3 in steps of .12, which leaves .02 between ribbons .1 wide: the third is
    // at -.06. Nothing limits the row, so a long list runs on across the chest, and an empty one
    // paints nothing.
    const u = -0.3 + i * 0.12
    paint(on, flat.rect(0.1, 0.07, 0.01, u, 0.14), colour)
    disc(on, 0.05, '#ffd75a', u, 0.04, { stroke: '#b9711a', sw: 1 })
  })
export function buttons(colour: string) {
  for (const v of [0.12, -0.04, -0.2]) disc(chest(), 0.035, colour, 0, v, { stroke: '#8a4a20', sw: 1 })
}
export function scarf(colour: string, dark: string) {
  // The ring closes around the neck from -.66 to -.46; the hanging end is only painted on the
  // coat, so call this after bust().
  ring(-0.66, coords('.36 0, .43 .05, .42 .15, .34 .2'), colour, SOFT)
  paint(chest(), coords('.02 .12, .24 .1, .3 -.26, .12 -.24'), dark, { stroke: dark, sw: 4 })
}

// ---------------------------------------------------------------- parts of hats
/** A band around the head; profile as for lathe(). */
export const ring = (z: number, profile: number[][], colour: string, options = HAT) =>
  lathe([0, 0, z], profile, colour, { ...options, seg: 44, cap: false })
/** The body of a hat or hair: a soft curve through [radius, height]. */
export const crownOf = (z: number, points: Point[], colour: string, options = HAT) =>
  lathe([0, 0, z], smooth(points), colour, { ...options, seg: 44 })
export function visor(colour: string, z = 0.34, half = 0.46, n = 0.27) {
  const mat = { sharp: 40, shine: 0.5, mirror: 0 }
  // The axes of the tilted peak: forward, sideways and up. Forward drops .34 for every 1.33, so
  // the front edge of the .3 ellipse lies .4 ahead of the middle and .1 lower. The third axis is
  // given directly in x, y, z, unlike the two from front().
  const tilted = [front(0, 1.33, -0.34), front(1, 0, 0), [0.24, 0.24, 0.94]]
  const profile = rings(coords('.03 0, 0 .025, 0 .05, .04 .075'))
  loft(ellipse(0.3, half, 40), front(0, n, z), profile, colour, { mat, basis: tilted })
}
export function brim(colour: string, z: number, ru: number, rn: number, n = 0.04) {
  const profile = rings(coords('.03 0, 0 .02, 0 .045, .04 .065'))
  // The first axis points to the front and the second sideways, which is why the ellipse takes rn
  // before ru. Swapped, the brim would be turned by a quarter.
  loft(ellipse(rn, ru, 44), front(0, n, z), profile, colour, { basis: [front(0, 1, 0), front(1, 0, 0), UP] })
}
export function badgeOn(z: number, n: number, r = 0.15, star = 0.1) {
  const on = slab(circle(r, 32), 0.07, PAINT.gold, { z, n, b: 0.03, ...METAL })
  paint(on, flat.star(star, 0, 0, 0.52), '#fff6cf', { stroke: '#c97d10', sw: 1 })
}
/**
 * The default colours stand in only for a missing pair as a whole, so a caller who passes an array
 * must give both.
 */
export function goggles(z: number, n: number, [dark, bright] = ['#2b5f9c', '#6fd0f8'], r = 0.155) {
  for (const s of [-1, 1]) {
    // The lenses move apart with their radius: r .155 puts them at -.2 and .2, and the gap between
    // the rims stays .09 for every r.
    const on = slab(circle(r, 32), 0.1, PAINT.gold, { u: (r + 0.045) * s, z, n, b: 0.03, ...METAL })
    disc(on, r * 0.74, dark)
    disc(on, r * 0.68, bright, 0.005, -0.01)
    // The glint has fixed coordinates and does not grow with r, unlike the discs beneath it.
    paint(on, coords('-.08 0, -.02 .085, .03 .085, -.07 -.05'), '#ffffff', { op: 0.8 })
  }
}

// ---------------------------------------------------------------- hats
export function peakedCap(colour: string, band: string, peak: string, z = 0.36) {
  // Band, gold cord, crown and badge all move with z. The crown starts at z + .14, below the
  // band's top at z + .17, to hide the joint. The peak keeps the default height of visor(), so
  // another z moves the cap but not the peak.
  ring(z, coords('.47 0, .485 .02, .49 .15, .47 .17'), band)
  ring(z + 0.03, coords('.492 0, .505 .015, .505 .055, .492 .07'), PAINT.gold, METAL)
  crownOf(z + 0.14, coords('.47 0, .58 .1, .66 .22, .64 .3, .48 .37, .2 .41, .02 .415'), colour)
  visor(peak)
  badgeOn(z + 0.22, 0.6)
}
export function hardHat(colour: string, ridge: string) {
  brim(colour, 0.27, 0.56, 0.62, 0.06)
  crownOf(0.31, coords('.52 0, .535 .04, .53 .14, .48 .3, .36 .43, .18 .5, .02 .52'), colour)
  rod(front(0, 0.42, 0.57), front(0, -0.1, 0.87), 0.05, ridge)
  paint(
    slab(circle(0.11, 32), 0.05, '#ffffff', { z: 0.5, n: 0.52, b: 0.02 }),
    flat.star(0.07, 0, 0, 0.6, 8),
    '#f4573d',
  )
}
/**
 * The second list gives the rounding of each corner in the order of the points: tight at the low
 * tips, wide along the top.
 */
const BICORNE = roundedPolygon(
  coords('-.74 -.06, .74 -.06, .62 .26, .3 .5, -.3 .5, -.62 .26'),
  [0.1, 0.1, 0.2, 0.3, 0.3, 0.2],
)
export function bicorne(colour: string) {
  const on = slab(BICORNE, 0.42, colour, { z: 0.4, n: 0.3, b: 0.1 })
  const piping = BICORNE.at(0.045)
  // The first point is repeated at the end to close the line. The dark stroke of 7 goes under the
  // gold one of 4.5, which leaves an edge of 1.25 on either side.
  pen(on, [...piping, piping[0]], '#c9741a', 7)
  pen(on, [...piping, piping[0]], '#ffcb3d', 4.5)
  badgeOn(0.58, 0.58, 0.14, 0.09)
}
export function sportCap(colour: string, peak: string) {
  crownOf(0.24, coords('.5 0, .515 .08, .49 .24, .36 .36, .18 .42, .02 .43'), colour)
  // The peak sits at .24, the foot of the crown, and further forward than the default, to meet
  // this lower cap.
  visor(peak, 0.24, 0.42, 0.36)
  ball(...front(0, 0, 0.68), 0.05, peak)
}
export function woolHat(colour: string, band: string) {
  crownOf(0.24, coords('.5 0, .52 .1, .48 .28, .32 .42, .02 .47'), colour, SOFT)
  ring(0.2, coords('.5 0, .55 .03, .55 .14, .5 .18'), band, SOFT)
  // The crown ends at .71 and the ball reaches down to .65, so it is sunk in and does not float.
  ball(...front(0, 0, 0.78), 0.13, band, SOFT)
}
export function feather(u: number, z: number, colour: string) {
  const on = canvas(0.3, z)
  // Vane and quill go through the same turn and shift, which keeps the quill inside the vane.
  const leaning = (points: Point[]) => turned(points, -28, u, 0)
  paint(on, leaning(coords('0 0, .1 .12, .12 .4, .02 .6, -.08 .36, -.07 .1')), colour, {
    stroke: '#8a2a3a',
    sw: 1.5,
  })
  pen(on, leaning(coords('0 0, .02 .5')), '#ffffff', 2.5)
}
