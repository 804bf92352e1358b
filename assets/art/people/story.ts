// Who speaks in the tutorial: the adviser, and the enemy with his rust
import { ball, circle, coords, flat, repainted, rod, roundedRect } from '../core'
import { PAINT } from '../core/parts'
import { arc, disc, front, paint, pen, rounded, slab } from '../core/slabs'
import { shape, stroke } from '../core/svg'
import { face, fringe, sketch } from './faces'
import { brim, bust, chest, crownOf, ears, hairBalls, head, METAL, ring, SOFT } from './wardrobe'

/** Brown buns, a sailor's collar and hat. */
export function tilly() {
  // Two rows give three balls: u 0 makes a single large one behind the skull, and the row at .56
  // is mirrored into the two buns.
  hairBalls('#8a4a26', coords('0 -.2 -.02 .54, .56 -.08 .1 .2'))
  bust('#2fb0a0', { brass: false, collar: '#ffffff' })
  const on = chest()
  paint(on, coords('-.34 .3, 0 -.12, .34 .3'), '#ffffff', { stroke: '#26429c', sw: 4 })
  ears('#ffcb98')
  sketch(
    head('#ffd0a4'),
    face({ iris: '#2f8fd0', hair: '#7a4022', freckles: true }) + fringe('swept', '#9a5630', '#c98350'),
  )
  // The white roll reaches from .3 to .49. The blue band needs the larger radius, .57 against .56,
  // to show outside it, and the crown starts at .46, inside the roll, so that no gap opens.
  ring(0.3, coords('.5 0, .55 .03, .56 .14, .51 .19'), '#ffffff', SOFT)
  ring(0.34, coords('.553 0, .57 .02, .57 .06, .558 .08'), '#26429c', SOFT)
  crownOf(0.46, coords('.48 0, .5 .06, .42 .17, .2 .23, .02 .24'), '#ffffff', SOFT)
  ball(...front(0, 0, 0.76), 0.11, '#f4573d', SOFT)
}
/**
 * The keys are the coat and ball colours that tilly() uses, so a change of either there must be
 * repeated in both variants.
 */
export const tillyInRed = () => repainted({ '#2fb0a0': '#e0483a', '#f4573d': '#ffb71f' }, tilly)
export const tillyInViolet = () => repainted({ '#2fb0a0': '#8453e6', '#f4573d': '#ff5d86' }, tilly)

const RUST = '#c9713f'
const PATCH = '#8a4226'
/** A tin man who was left in the rain: top hat, one red lamp and a monocle. */
export function baron() {
  bust('#4a3a6a', { collar: '#8f7ab0' })
  paint(chest(), coords('-.2 .26, 0 -.1, .2 .26'), '#fff0d2')
  // The outline crosses itself at 0 .17, which turns four points into the two wings of a bow tie.
  paint(chest(), coords('-.14 .24, .14 .1, .14 .24, -.14 .1'), '#d92f2f')
  for (const s of [-1, 1]) rod(front(0.44 * s, 0, 0), front(0.6 * s, 0, 0), 0.12, '#8f7ab0')
  const on = slab(roundedRect(0.98, 0.98, 0.24), 0.6, RUST, { n: 0.14, b: 0.12, ...METAL })
  for (const [u, v, r] of coords('-.36 -.3 .1, -.27 -.38 .07, .37 .02 .08, .33 -.08 .06, .1 -.4 .05'))
    paint(on, flat.circle(r, u, v), PATCH, { op: 0.6 })
  // From the largest to the smallest, because each disc covers the middle of the one before and
  // leaves only its rim.
  for (const [r, colour] of [
    [0.16, '#5a2a3a'],
    [0.135, '#ffe27a'],
    [0.07, '#e0382a'],
    [0.03, '#3b2a5e'],
  ] as const)
    disc(on, r, colour, -0.19, 0.07)
  disc(on, 0.19, '#c9741a', 0.21, 0.07)
  disc(on, 0.155, '#ffe9c2', 0.21, 0.07)
  disc(on, 0.07, '#e0382a', 0.2, 0.05)
  disc(on, 0.03, '#3b2a5e', 0.2, 0.05)
  pen(on, arc(0.17, -70, 20, 0.21, 0.07, 12), '#fff0a8', 3)
  pen(on, coords('-.37 .3, -.06 .2'), '#3b2a5e', 9)
  pen(on, coords('.4 .32, .07 .2'), '#3b2a5e', 9)
  paint(on, rounded(0.4, 0.13, 0.05, 0, -0.32), '#3b2a5e')
  // Four teeth .07 wide at steps of .09, from -.135 to .135, so they are centred in the mouth with
  // gaps of .02.
  for (let i = 0; i < 4; i++) paint(on, rounded(0.07, 0.09, 0.015, -0.135 + i * 0.09, -0.31), '#ffe9c2')
  brim('#3a2d57', 0.42, 0.68, 0.6)
  crownOf(0.47, coords('.42 0, .42 .1, .45 .42, .43 .46, .02 .47'), '#3a2d57')
  const curls =
    'M2 16q-12 -6 -24 2q-12 8 -22 -4q0 16 18 16q18 0 28 -8q10 8 28 8q18 0 18 -16q-10 12 -22 4q-12 -8 -24 -2z'
  sketch(
    ring(0.48, coords('.43 0, .44 .02, .44 .1, .43 .12'), '#d92f2f'),
    shape(curls, '#3b2a5e') + stroke('M-32 25q10 2 18 -3M36 25q-10 2 -18 -3', '#6a5a9a', 3),
  )
  // Height .54 is the middle of the red band, .48 to .6. At u .2 that band, .44 in radius, curves
  // back to n .39, so n .42 keeps the badge in front of it.
  disc(slab(circle(0.09, 24), 0.05, PAINT.gold, { u: 0.2, z: 0.54, n: 0.42, ...METAL }), 0.04, '#8a4a20')
}
