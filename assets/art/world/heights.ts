// Mountains and woods of the world map: large shapes that several cells share, sizes 1 to 3
import {
  at,
  ball,
  blend,
  coords,
  lathe,
  loft,
  MAT,
  type Placement,
  type Row,
  rings,
  rod,
  roundedPolygon,
  towardsMiddle,
  toy,
} from '../core'
import { PAINT } from '../core/parts'

/**
 * Models mountains and woods in three sizes, each as one toy. mountain runs peak over a row of
 * PEAKS, and peak lofts a rounded outline up a computed slope. woods computes the place, height
 * and kind of each tree from its index, without chance, so the same arguments give the same wood.
 */
const SOFT = { mat: MAT.soft }
const ROCK = '#a9a2cc'
const SNOW = '#ffffff'

type Peak = [x: number, y: number, r: number, h: number, turn: number]
/** A fat peak with a cap of snow. */
function peak([x, y, r, h, turn]: Peak, paint: string, cap: string) {
  // Six corners of an uneven outline in units of r; the turn of each peak hides that all share it.
  const foot = coords('-1 -.6, -.2 -1, 1 -.7, .9 .6, .1 1, -.9 .7').map(([u, v]) => [u * r, v * r])
  const plan = towardsMiddle(roundedPolygon(foot, r * 0.3, 5), r)
  // Thirteen rows from foot to tip. At q = 0.5 the height is already 0.59 of h, since the slope is
  // steep below and flattens above; the cap's paint starts with the next row, at about 0.68 of h.
  const slope = [...Array(13)].map((_, k): Row => {
    const q = k / 12
    const open = 0.55 + 0.45 * Math.min(1, q * 4)
    return [r * 0.94 * q ** 0.8, h * (1 - (1 - q) ** 1.3), open, q > 0.5 ? cap : paint]
  })
  at(x, y, 0, turn, 1, () => loft(plan, [0, 0, 0], rings(slope), paint, { ...SOFT, capGloss: false }))
}
const PEAKS: Peak[][] = [
  [[0, 0, 0.42, 0.95, 0.3]],
  coords('-.3 -.24 .6 1.5 .3, .42 -.1 .44 .95 -.5, -.12 .42 .42 .8 1'),
  coords('-.7 -.4 .7 1.6 .2, .2 -.5 .85 2.1 .6, .95 -.1 .6 1.3 -.4, -.5 .4 .55 1 1, .4 .45 .5 .9 .1'),
]
export const mountain = (size = 1, placement?: Placement, paint = ROCK, cap = SNOW) =>
  toy(() => {
    for (const p of PEAKS[size - 1]) peak(p, paint, cap)
  }, placement)

const CROWN = ['#3fae5f', '#2fa35a', '#57b83c']
/** Trees so close that they make one shape; scattered by golden angles, the tallest in the middle. */
export const woods = (size = 1, placement?: Placement, crown = CROWN) =>
  toy(() => {
    const [trees, radius] = coords('5 .36, 12 .64, 26 1.05')[size - 1]
    for (let i = 0; i < trees; i++) {
      // The root spreads the trees evenly over the area; without it they would crowd in the
      // middle. Of five trees the first stands at 0.32 of the radius and the last at 0.95.
      const out = Math.sqrt((i + 0.5) / trees)
      const a = i * 2.4
      // Every fourth tree is round: i = 3, 7, 11 and so on.
      const grow = i % 4 === 3 ? roundTree : coneTree
      grow(Math.cos(a) * radius * out, Math.sin(a) * radius * out, 0.92 - 0.26 * out, crown[i % 3])
    }
  }, placement)
function coneTree(x: number, y: number, s: number, paint: string) {
  rod([x, y, 0], [x, y, 0.2 * s], 0.06 * s, PAINT.bark, SOFT)
  // Start, radius and height of two skirts, from 0.14 to 0.64 and from 0.44 to 0.94; they overlap,
  // and the upper one gets more of the light green.
  for (const [z, r, h] of coords('.14 .32 .5, .44 .23 .5'))
    lathe(
      [x, y, z * s],
      [
        [r * 0.8 * s, 0, 0.55],
        [r * s, 0.04 * s, 0.8],
        [r * 0.62 * s, h * 0.5 * s],
        [0.01, h * s],
      ],
      blend(paint, '#b8e05a', z * 0.5),
      SOFT,
    )
}
function roundTree(x: number, y: number, s: number, paint: string) {
  rod([x, y, 0], [x, y, 0.3 * s], 0.06 * s, PAINT.bark, SOFT)
  ball(x, y, 0.52 * s, 0.3 * s, blend(paint, '#c4e84e', 0.4), SOFT)
}
