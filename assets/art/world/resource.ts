// The five things that marches gather on the world map

import {
  at,
  ball,
  blend,
  box,
  coords,
  cylinder,
  loft,
  MAT,
  type Placement,
  rings,
  rod,
  roundedPolygon,
  toy,
  wheel,
} from '../core'
import { coinStack, PAINT } from '../core/parts'

/**
 * Shared options, given whole as the last argument or spread in beside `r` and `b`.
 */
const METAL = { mat: MAT.metal }
const SOFT = { mat: MAT.soft }

/** Every point lies on a round mat of its own colour. */
export const point = (paint: string, build: () => void) => (placement?: Placement) =>
  toy(() => {
    cylinder(0, 0, 0, 0.44, 0.04, blend(paint, '#ffffff', 0.25), { b: 0.015 })
    // Raised by the mat's height, 0.04, so that z = 0 inside `build` is the top of the mat. Change
    // both numbers together, or the pieces float or sink.
    at(0, 0, 0.04, 0, 1, build)
  }, placement)
/**
 * `r` scales the outline and the insets, `h` the heights. The stone is shaped round the origin and
 * then moved, so `turn` turns it about its own middle.
 */
export function stone(x: number, y: number, r: number, h: number, turn: number, paint = '#b9b6cf') {
  const foot = coords('-1 -.7, -.3 -1, 1 -.8, .9 .6, .1 1, -.9 .7').map(([u, v]) => [u * r, v * r])
  // A ring has its inset first and its height second, so the sides start straight and then lean
  // in: with r 0.26 and h 0.46 the top lies 0.13 further in, at height 0.46.
  const profile = rings([
    [0, 0, 0.6],
    [0, h * 0.35],
    [r * 0.14, h * 0.65],
    [r * 0.3, h * 0.88],
    [r * 0.5, h],
  ])
  at(x, y, 0, turn, 1, () => loft(roundedPolygon(foot, r * 0.45, 4), [0, 0, 0], profile, paint, SOFT))
}
export const goldMine = point(PAINT.gold, () => {
  stone(-0.1, -0.1, 0.26, 0.46, 0.3)
  stone(0.2, -0.06, 0.15, 0.26, -0.4, '#c9c4d6')
  for (const [x, y, z, r] of coords('-.02 .08 .3 .06, .1 -.04 .32 .05, -.2 .14 .18 .055, .12 .04 .16 .05'))
    ball(x, y, z, r, PAINT.gold, METAL)
  coinStack(0.08, 0.24, 0, 4)
  coinStack(0.26, 0.14, 0, 2)
})
/** The nodding pump, seen from its side. */
function pump(x: number, y: number, k: number) {
  at(x, y, 0, -Math.PI / 4, k, () => {
    box(0, 0, 0, 0.74, 0.2, 0.05, PAINT.gun, { r: 0.05, b: 0.02 })
    box(-0.26, 0, 0.05, 0.16, 0.18, 0.16, PAINT.teal, { r: 0.04, b: 0.03 })
    // The two legs lean together and meet at x 0.01, z 0.44, under the beam. They start 0.01 below
    // the top of the base, which leaves no gap.
    for (const s of [-0.1, 0.12]) rod([s, 0, 0.04], [0.01, 0, 0.44], 0.032, PAINT.navy)
    wheel(-0.27, 0.06, 0.34, 0.1, 0.06, PAINT.navy, { b: 0.02 })
    rod([-0.32, 0.02, 0.42], [0.24, 0.02, 0.54], 0.045, PAINT.gold)
    // The beam ends at x 0.24, inside the head, whose outline reaches from 0.20 to 0.36.
    horseHead(0.28, 0.53)
    rod([0.33, 0.02, 0.05], [0.33, 0.02, 0.44], 0.012, PAINT.cream)
    ball(0.01, 0.04, 0.48, 0.05, PAINT.teal)
  })
}
function horseHead(x: number, z: number) {
  const head = roundedPolygon(coords('-.08 -.1, .02 -.16, .08 -.04, .04 .12, -.08 .06'), 0.03)
  // The basis stands the flat outline upright: its second coordinate runs up along z, and the
  // thickness runs along -y.
  loft(head, [x, 0.05, z], rings(coords('.01 0, 0 .015, 0 .075, .015 .09')), PAINT.gold, {
    basis: coords('1 0 0, 0 0 1, 0 -1 0'),
  })
}
function barrel(x: number, y: number) {
  cylinder(x, y, 0, 0.075, 0.17, PAINT.teal, { b: 0.015 })
  // The bands are 0.005 wider than the barrel, so they stand out from its side.
  cylinder(x, y, 0.05, 0.08, 0.02, '#3fd6c4', { b: 0.008, aoB: 0 })
  cylinder(x, y, 0.11, 0.08, 0.02, '#3fd6c4', { b: 0.008, aoB: 0 })
}
export const oilWell = point(PAINT.navy, () => {
  pump(-0.02, -0.06, 0.82)
  barrel(0.2, 0.22)
  barrel(0.02, 0.28)
})
export const ironQuarry = point(PAINT.steel, () => {
  stone(-0.16, -0.12, 0.23, 0.44, 0.5, '#9f8fa8')
  stone(0.14, -0.16, 0.13, 0.24, -0.3, '#a99ab2')
  for (const [x, y, z, r] of coords('-.04 .05 .3 .055, -.2 .14 .2 .05, .18 -.04 .14 .045'))
    ball(x, y, z, r, PAINT.steel, METAL)
  // Four bars lie on the mat. The fifth rests on them, at z 0.085, the height of one bar, and in
  // the middle: x 0.14 is halfway between 0.06 and 0.22.
  for (const [x, y, z] of coords('.06 .1 0, .06 .24 0, .22 .1 0, .22 .24 0, .14 .17 .085'))
    box(x, y, z, 0.15, 0.11, 0.085, PAINT.steel, { r: 0.02, b: 0.03, ...METAL })
})
export const soilPit = point('#c98a5a', () => {
  stone(-0.1, -0.1, 0.26, 0.34, 0.3, '#b9744a')
  stone(0.18, -0.04, 0.18, 0.22, -0.4, '#c9835a')
  stone(-0.08, 0.2, 0.15, 0.16, 1, '#d69468')
  rod([0.2, 0.18, 0], [0.12, 0.1, 0.46], 0.022, PAINT.wood, SOFT)
  box(0.21, 0.19, 0, 0.12, 0.03, 0.13, PAINT.steel, { r: 0.01, b: 0.01, ...METAL })
})
export const coalPit = point('#6a6490', () => {
  stone(-0.12, -0.12, 0.26, 0.44, 0.4, '#57527c')
  stone(0.18, -0.1, 0.16, 0.26, -0.3, '#4d4870')
  stone(-0.06, 0.2, 0.13, 0.16, 1.2, '#625d8a')
  box(0.2, 0.2, 0.05, 0.2, 0.16, 0.1, PAINT.coral, { r: 0.03, b: 0.02 })
  // At z 0.17 the coals are just 0.02 above the cart's upper edge, 0.05 + 0.1.
  for (const [x, y] of coords('.16 .18, .24 .22, .2 .16')) ball(x, y, 0.17, 0.05, '#4d4870', SOFT)
})
