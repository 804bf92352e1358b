// The ten heroes of the player's squads. Everything is drawn from back to front
import { at, ball, circle, coords, ellipse, flat, repainted, rod, roundedRect, table } from '../core'
import { PAINT } from '../core/parts'
import { arc, canvas, disc, front, paint, pen, rounded, slab } from '../core/slabs'
import { place, shape, stroke } from '../core/svg'
import { beard, type Face, face, fringe, glasses, moustache, sketch } from './faces'
import {
  badgeOn,
  bicorne,
  brim,
  bust,
  buttons,
  chest,
  crownOf,
  ears,
  feather,
  goggles,
  hairBalls,
  hardHat,
  head,
  METAL,
  medals,
  peakedCap,
  ring,
  SOFT,
  scarf,
  tie,
} from './wardrobe'

/** Ginger, blue peaked cap. */
export function captain() {
  // Each head is built with sort: false in people.ts, so the order of calls decides what covers
  // what. The hair goes first because it belongs behind the shoulders, ears and head, and the cap
  // goes last.
  hairBalls('#e8622a', coords('0 -.22 -.04 .56, .42 -.12 -.36 .22, .46 -.1 -.56 .15'))
  bust('#2f6fdc')
  tie('#fff0d2', '#f4573d')
  ears('#ffcb98')
  // Everything given to one sketch is a single SVG string in which later shapes paint over earlier
  // ones, so the fringe follows the face to lie over the brows.
  sketch(head('#ffcb98'), face({ iris: '#2f9a5a', hair: '#b8431a' }) + fringe('swept', '#f07a36', '#ffa562'))
  peakedCap('#2f7fe6', '#26429c', '#2a3c9c')
}
/** White moustache, tank helmet with goggles. */
export function general() {
  bust('#4d9a4a')
  medals(['#f4573d', '#ffc02a', '#3f86e6'])
  ears('#f5b585')
  // A null nose replaces the default colour when face spreads this object, and face then draws no
  // nose stroke, which leaves room for the ball below. With h 13 and mood 3 the lash curve is
  // pulled to -13 * 1.42 + 6 = -12.46, against -22.72 for the defaults, so the eyes look half
  // shut.
  const stern: Face = { brows: 10, angry: true, tilt: -2, h: 13, mood: 3, mouth: 'underWhiskers', nose: null }
  sketch(head('#f9bd8c'), face({ iris: '#4a7fd0', hair: '#f4f6fb', ...stern }) + moustache)
  // This ball is the nose. It must follow the sketch, or the head and the moustache would cover
  // it.
  ball(...front(0.02, 0.47, -0.1), 0.095, '#f5a876', SOFT)
  crownOf(0.2, coords('.49 0, .54 .04, .55 .12, .52 .28, .4 .42, .2 .5, .02 .52'), '#55a84f')
  ring(0.185, coords('.53 0, .56 .02, .56 .06, .54 .08'), '#3a6f3f')
  goggles(0.42, 0.5)
  for (const s of [-1, 1]) ball(...front(0.5 * s, 0, 0.08), 0.11, '#3a6f3f')
}
/** Yellow hard hat, violet buns. */
export function engineer() {
  hairBalls('#5b3a8a', coords('.45 -.1 -.22 .2, 0 -.2 0 .52'))
  bust('#ff8a2b')
  ears('#b97348')
  sketch(
    head('#c98352'),
    face({ blush: '#f0685a', nose: '#8f4f30' }) + fringe('parted', '#6a46a0', '#8f6ac8'),
  )
  hardHat('#ffc02a', '#ffe08a')
}
/** Leather cap, goggles, red scarf. */
export function pilot() {
  hairBalls('#7a4426', [[0, -0.2, -0.1, 0.5]])
  bust('#a8622f', { brass: false, collar: '#f4573d' })
  scarf('#f4573d', '#d93a2e')
  buttons('#ffcb3d')
  sketch(
    head('#e8a873'),
    face({ iris: '#3f86e6', hair: '#5a3018', mouth: 'smirk', freckles: true, tilt: 0, nose: '#b9683c' }),
  )
  for (const s of [-1, 1]) ball(...front(0.47 * s, 0.04, -0.06), 0.145, '#b06a34', { sz: 1.75 })
  crownOf(0.16, coords('.5 0, .53 .05, .53 .16, .48 .32, .34 .44, .16 .5, .02 .51'), '#b06a34')
  ring(0.13, coords('.5 0, .55 .03, .56 .09, .52 .14'), '#ffe9c2', SOFT)
  goggles(0.44, 0.48, ['#8a3a1a', '#ffb347'], 0.17)
}
/** Bicorne, full white beard. */
export function admiral() {
  bust('#26429c')
  medals(['#ffc02a', '#ffc02a'])
  ears('#f5a87c', 0.02)
  // With angry unset, tilt moves the outer ends of the brows. Since y runs down, -4 lifts them to
  // -24 while the inner ends stay at -20.
  const wise: Face = { brows: 10, tilt: -4, mouth: 'underWhiskers', nose: null }
  sketch(
    head('#f7b98c'),
    beard('#eef2fa') + face({ iris: '#2f9a9a', hair: '#ffffff', blush: '#ff7f66', ...wise }) + moustache,
  )
  ball(...front(0.02, 0.47, -0.08), 0.1, '#f59a70', SOFT)
  bicorne('#2f55b8')
}
/**
 * Returns one closed outline: the right half circle, the left one, then the tip. Both arcs run
 * from right to left and meet at u, so swapping them would make the outline cross itself. For u
 * 0.25, v 0.08, r 0.07 the heart spans 0.11 to 0.39 and its tip lies at 0.08 - 0.161 = -0.081. It
 * is not exported, because people.ts takes each export of this module for a head.
 */
const smallHeart = (u: number, v: number, r: number) => [
  ...arc(r, 0, 180, u + r, v, 8),
  ...arc(r, 0, 180, u - r, v, 8),
  [u, v - r * 2.3],
]
/** Black bob, round glasses, mint cap with a heart. */
export function medic() {
  hairBalls('#33295c', coords('0 -.2 -.05 .56, .4 -.1 -.38 .2'))
  bust('#ffffff', { brass: false, collar: '#2fc0a0' })
  paint(chest(), smallHeart(0.25, 0.08, 0.07), '#f4573d')
  // The glasses go in through over, so they cover the eyes but lie under the bob. Its side locks
  // hide the outer ends of the arms, which reach x -44.5 on the left.
  sketch(
    head('#ffd5a8'),
    face({ iris: '#5a3a2a', hair: '#33295c', brows: 4.5, mouth: 'smile', over: glasses('#e0483a') }) +
      fringe('bob', '#40336f') +
      stroke('M-36 -20q12 -16 34 -16', '#6a5aa8', 5),
  )
  ring(0.36, coords('.49 0, .51 .03, .5 .17, .47 .2'), '#ffffff')
  crownOf(0.52, coords('.47 0, .52 .08, .48 .2, .3 .29, .02 .31'), '#3fd0b0')
  paint(canvas(0.52, 0.45), smallHeart(0, 0.03, 0.074), '#f4573d')
}
/** Wide hat with a feather, black braids. */
export function ranger() {
  // The last three balls form the braid. They shrink as they go down and sit closer together than
  // their radii add up to, so no gap shows: the upper two are 0.18 apart in height, with radii
  // 0.13 and 0.12.
  hairBalls('#2f2447', coords('0 -.2 -.05 .53, .47 .04 -.34 .13, .5 .08 -.52 .12, .52 .1 -.7 .105'))
  bust('#5f9a3c', { brass: false, collar: '#ffb347' })
  buttons('#ffe08a')
  ears('#985a35')
  for (const s of [-1, 1]) ball(...front(0.51 * s, 0.12, -0.6), 0.07, '#ffc02a')
  sketch(
    head('#a8683f'),
    face({ iris: '#5a3018', hair: '#2f2447', blush: '#d9604a', nose: '#6f3f28', mouth: 'smirk', tilt: 0 }) +
      fringe('parted', '#3a2d57', '#5d4b85'),
  )
  brim('#c9904a', 0.33, 0.78, 0.62)
  crownOf(0.37, coords('.48 0, .49 .1, .46 .28, .34 .38, .16 .36, .02 .38'), '#d9a05a')
  // The band is slightly wider than the crown, .505 against .49 at most, and is drawn after it, so
  // it stays visible around the hat.
  ring(0.375, coords('.49 0, .505 .02, .5 .1'), '#f4573d')
  feather(0.42, 0.42, '#ff8a5c')
  badgeOn(0.44, 0.5, 0.09, 0.06)
}
/** Wild white hair, a lens on a brass band. */
export function professor() {
  hairBalls(
    '#f2f0fb',
    coords('0 -.2 .18 .52, .48 -.1 .12 .24, .42 -.12 .4 .22, .54 -.08 -.12 .17, .2 -.14 .58 .22'),
  )
  bust('#8453e6', { brass: false })
  const collar = chest(0.55, -0.84)
  // Two triangles share the point 0, 0 and open to either side, which gives a bow tie. The disc
  // drawn next hides the point where they meet.
  for (const s of [-1, 1])
    paint(
      collar,
      [
        [0, 0],
        [0.17 * s, 0.1],
        [0.17 * s, -0.1],
      ],
      '#ffc02a',
      { stroke: '#c9741a', sw: 2 },
    )
  disc(collar, 0.045, '#ff9f1f')
  ears('#ffcb98')
  const quiff = shape(
    'M-44 -22q6 -28 26 -26q26 -12 44 0q14 4 18 24q-10 -8 -18 -8q-26 -8 -50 0q-12 2 -20 10z',
    '#ffffff',
  )
  sketch(
    head('#ffd0a4'),
    face({ iris: '#8453e6', hair: '#e6e2f6', brows: 9, tilt: -5, shade: false, over: glasses('#c9741a') }) +
      quiff,
  )
  ring(0.3, coords('.475 0, .495 .02, .49 .08, .46 .1'), PAINT.gold, METAL)
  const lens = slab(circle(0.17, 32), 0.16, PAINT.gold, { u: 0.2, z: 0.42, n: 0.46, b: 0.04, ...METAL })
  disc(lens, 0.12, '#6a35c0')
  // The lighter disc is smaller and shifted down, so the dark one shows as an uneven rim: 0.12 -
  // (0.11 - 0.01) = 0.02 at the top and nothing at the bottom.
  disc(lens, 0.11, '#c9a0ff', 0.004, -0.01)
  paint(lens, coords('-.07 0, -.02 .075, .03 .075, -.06 -.045'), '#ffffff', { op: 0.85 })
}
/** A face behind the window of a round brass helmet. */
export function diver() {
  bust('#e0702a', { brass: false, collar: '#b9651a' })
  ring(-0.74, coords('.5 0, .58 .04, .56 .12, .44 .2'), PAINT.gold, METAL)
  for (const s of [-1, 0, 1]) disc(chest(0.6, -0.6), 0.035, '#8a4a20', s * 0.3, -0.06 + Math.abs(s) * 0.04)
  // The helmet is a whole ball. The window, the head and the glass marks are drawn on top of it,
  // so they have to stay below this line.
  ball(0, 0, 0.04, 0.68, PAINT.gold)
  for (const s of [-1, 1])
    disc(slab(circle(0.15, 28), 0.1, '#e8952a', { u: 0.6 * s, z: 0.04, n: 0.26, ...METAL }), 0.09, '#8a4a20')
  // The pipe starts at 0.66, inside the ball whose top is at 0.04 + 0.68 = 0.72, so no gap opens
  // between them.
  rod(front(0, 0, 0.66), front(0, 0, 0.82), 0.13, '#e8952a', METAL)
  disc(slab(circle(0.53, 44), 0.12, '#d98a2a', { z: -0.02, n: 0.58, ...METAL }), 0.46, '#2b6f9c')
  const features =
    face({ iris: '#2f8fd0', hair: '#8a4a20', shade: false, tilt: -2 }) + fringe('mop', '#a8622f')
  // The features get the same 0.82 that is passed to at, because sketch scales a drawing by
  // halfWidth alone. Change both numbers together, or the face will no longer fit the head.
  at(...front(0, 0.2, -0.02), 0, 0.82, () => sketch(head('#f3bb86'), place(0, 2, features, { k: 0.82 })))
  const glass = canvas(0.75, -0.02)
  // Places eight screws 45 degrees apart on the radius of the brass rim. The extra 0.4 radians
  // turns the set, so screw 0 sits at about 0.45, 0.19 and not level with the centre.
  const around = (k: number): [number, number] => [
    Math.cos((k * Math.PI) / 4 + 0.4) * 0.49,
    Math.sin((k * Math.PI) / 4 + 0.4) * 0.49,
  ]
  // The widest line goes first, and each narrower one leaves part of it showing: 12 under 8 keeps
  // a dark edge of 2 on either side.
  for (const [r, colour, width] of table([
    [0.49, '#8a4a20', 12],
    [0.49, '#ffcb3d', 8],
    [0.5, '#fff0a8', 2],
  ]))
    pen(glass, arc(r, 0, 360, 0, 0, 48), colour, width)
  for (let i = 0; i < 8; i++) disc(glass, 0.026, '#8a4a20', ...around(i))
  paint(glass, coords('-.34 .08, -.16 .34, -.04 .38, -.3 -.04'), '#ffffff', { op: 0.45 })
}
/**
 * One eye, listed from back to front; robot draws it twice, shifted by -0.19 and 0.19. The offsets
 * are added and not mirrored, so the glint at -0.03 lands at -0.22 and 0.16, on the same side of
 * both eyes.
 */
const LAMP_EYE: [r: number, colour: string, u: number, v: number][] = [
  [0.145, '#ff9f1f', 0, 0.09],
  [0.125, '#ffe27a', 0, 0.09],
  [0.062, '#3b2a5e', 0.012, 0.08],
  [0.035, '#ffffff', -0.03, 0.125],
]
/** A tin robot with the wind-up key on its head. */
export function robot() {
  bust('#e0483a', { collar: '#9fb0cc' })
  const dial = slab(circle(0.15, 32), 0.06, '#fff0d2', { z: -0.95, n: 0.58, b: 0.02 })
  pen(dial, coords('0 0, .07 .06'), '#f4573d', 4)
  disc(dial, 0.025, '#3b2a5e')
  // Stem and key are drawn before the box of the head, which then covers the lower end of the
  // stem.
  rod(front(0, 0, 0.4), front(0, 0, 0.66), 0.06, PAINT.gold, METAL)
  for (const s of [-1, 1]) {
    paint(
      slab(ellipse(0.19, 0.17), 0.1, PAINT.gold, { u: 0.19 * s, z: 0.78, ...METAL }),
      ellipse(0.09, 0.08).at(0),
      '#8a4a20',
    )
    rod(front(0.44 * s, 0, 0.02), front(0.62 * s, 0, 0.02), 0.13, '#f4573d')
  }
  const on = slab(roundedRect(1, 0.96, 0.26), 0.6, '#b4c6e2', { n: 0.14, b: 0.12, ...METAL })
  paint(on, rounded(0.8, 0.42, 0.16, 0, 0.1), '#3a4a86')
  // Nearly the same plate again, slightly lower and less high, so the first one shows only as a
  // strip of 0.025 along the top.
  paint(on, rounded(0.8, 0.4, 0.16, 0, 0.085), '#2b356b')
  for (const side of [-0.19, 0.19]) for (const [r, colour, u, v] of LAMP_EYE) disc(on, r, colour, side + u, v)
  paint(on, rounded(0.44, 0.15, 0.06, 0, -0.27), '#5b6a90')
  for (let i = 0; i < 5; i++) paint(on, rounded(0.055, 0.11, 0.02, -0.16 + i * 0.08, -0.27), '#eef4ff')
  for (const s of [-1, 1]) paint(on, flat.circle(0.06, 0.34 * s, -0.2), '#ff8f78', { op: 0.8 })
  for (const u of [-0.39, 0.39]) for (const v of [-0.38, 0.37]) disc(on, 0.03, '#6b7a9e', u, v)
}

// ---------------------------------------------------------------- looks to put on
/** The engineer with a paper hat. */
export function partyEngineer() {
  // Hair, bust, ears and face repeat the values of engineer, apart from shade, so a change to her
  // looks has to be made in both.
  hairBalls('#5b3a8a', coords('.45 -.1 -.22 .2, 0 -.2 0 .52'))
  bust('#ff8a2b')
  ears('#b97348')
  sketch(
    head('#c98352'),
    face({ blush: '#f0685a', nose: '#8f4f30', shade: false }) + fringe('parted', '#6a46a0', '#8f6ac8'),
  )
  crownOf(0.2, coords('.48 0, .5 .08, .46 .22, .3 .34, .02 .38'), '#5b3a8a', SOFT)
  const stripes = ['#ffcb3d', '#ff5d86', '#3fd0b0', '#ffcb3d', '#ff5d86']
  // Each band starts at the radius where the one below ends, so together they form a cone: 0.3 to
  // 0.244 for the first, 0.076 to 0.02 for the fifth. They are 0.122 high but only 0.12 apart, and
  // the small overlap closes the seams.
  for (const [i, colour] of stripes.entries())
    ring(
      0.46 + i * 0.12,
      [
        [0.3 - i * 0.056, 0],
        [0.3 - (i + 1) * 0.056, 0.122],
      ],
      colour,
      SOFT,
    )
  ball(...front(0, 0, 1.09), 0.09, '#ffffff', SOFT)
}
/**
 * Passes robot on uncalled, so that repainted can run it with the colours swapped. The first three
 * keys repeat colours written in robot and must change along with them.
 */
export const goldenRobot = () =>
  repainted({ '#b4c6e2': '#ffcb3d', '#e0483a': '#5b3a8a', '#9fb0cc': '#ffe08a', '#ffc02a': '#e8f2ff' }, robot)
