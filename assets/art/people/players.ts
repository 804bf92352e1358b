// The eight heads among which players choose their own
import { ball, coords, ellipse, rod, table } from '../core'
import { PAINT } from '../core/parts'
import { arc, canvas, front, paint, pen, slab } from '../core/slabs'
import { edge, place, shape } from '../core/svg'
import { beard, type Face, face, fringe, glasses, headscarf, meltingFringe, sketch } from './faces'
import { bust, ears, goggles, hairBalls, hairDome, head, ring, SOFT, sportCap, woolHat } from './wardrobe'

/**
 * The name of each exported function here is also the key under which people.ts finds the head, so
 * renaming one changes what portrait must be given.
 */
export function boy() {
  hairBalls('#7a4426', [[0, -0.16, -0.02, 0.5]])
  bust('#3fae5a', { brass: false, collar: '#fff0d2' })
  ears('#ffcb98')
  sketch(
    head('#ffcb98'),
    face({ iris: '#3f86e6', hair: '#5a3018', freckles: true }) + fringe('spiky', '#8a5230', '#b9784a'),
  )
  sportCap('#f4573d', '#c9343a')
}
export function girl() {
  hairBalls('#ffc93f', coords('0 -.2 0 .54, .56 -.06 -.02 .2, .62 -.04 -.24 .16'))
  bust('#ff8fb0', { brass: false })
  ears('#ffcb98')
  sketch(head('#ffcb98'), face({ iris: '#2fa98c', hair: '#c98a1a', shade: false, mouth: 'smile' }))
  // The fringe needs a sketch of its own on the dome, since the dome is drawn after the face and
  // would cover it. Its gradient starts transparent and is solid from 0.55 on, so the two yellows
  // must stay close for the edge to vanish.
  sketch(hairDome('#ffcb3d'), meltingFringe('low', '#ffc233', '#ffe78a'))
  ring(0.23, coords('.5 0, .525 .02, .52 .08, .5 .1'), '#f4573d')
  for (const s of [-1, 1]) ball(...front(0.5 * s, 0.04, 0.06), 0.08, '#f4573d')
}
export function smith() {
  bust('#5b74c4', { brass: false, collar: '#ffb347' })
  ears('#e8a873')
  sketch(
    head('#e8a873'),
    beard('#4a2f2a') + face({ iris: '#5a8a3a', hair: '#3a241f', brows: 9, nose: '#b9683c' }),
  )
  woolHat('#2fb0a0', '#178a86')
}
export function scarfed() {
  bust('#2f8fa8', { brass: false, collar: '#ff8a5c' })
  ball(0, 0, 0.05, 0.6, '#ff8a5c', SOFT)
  ring(-0.66, coords('.3 0, .5 .1, .5 .24, .4 .3'), '#ff8a5c', SOFT)
  const features = face({ iris: '#5a3018', hair: '#4a2f2a', shade: false, mouth: 'smile' })
  // The scarf is drawn over the features and has a hole, cut by the evenodd rule, from about x -40
  // to 43. The face shows only through that opening.
  sketch(head('#f0b582'), features + headscarf('#ff8a5c', '#ffb08a', '#d9603c'))
}
export function dj() {
  hairBalls('#2f2447', coords('0 -.1 .2 .6, .42 -.05 .12 .3, .3 -.05 .5 .26'))
  bust('#ffb71f', { brass: false, collar: '#f4573d' })
  sketch(
    head('#a8683f'),
    face({ iris: '#5a3018', hair: '#2f2447', blush: '#d9604a', nose: '#6f3f28', shade: false }),
  )
  sketch(hairDome('#3a2d57', 0.22), meltingFringe('tight', '#35284f'))
  const headphones = canvas(0.2, 0.1)
  // The dark line of 12 under the light one of 8 leaves an edge of 2 on both sides. The arc stops
  // 8 degrees short of level at either end, at about 0.61 from the middle, where the cups drawn
  // next cover its ends.
  for (const [colour, width] of table([
    ['#1d55b5', 12],
    ['#4fa0f4', 8],
  ]))
    pen(headphones, arc(0.62, 8, 172, 0, 0, 24), colour, width)
  for (const s of [-1, 1])
    paint(
      slab(ellipse(0.13, 0.2), 0.2, '#2f7fe6', { u: 0.58 * s, n: 0.16 }),
      ellipse(0.07, 0.12).at(0),
      '#fff0d2',
    )
}
export function star() {
  hairBalls('#b93a6a', coords('0 -.2 0 .54, .36 -.1 -.4 .22, .3 -.1 -.6 .2'))
  bust('#ffffff', { brass: false, collar: '#8453e6' })
  ears('#f9bd8c')
  sketch(head('#f9bd8c'), face({ iris: '#8453e6', hair: '#8a2450', shade: false, mouth: 'smirk' }))
  sketch(hairDome('#e0588e'), meltingFringe('low', '#dc5288', '#ff9cc0'))
  goggles(0.38, 0.5, ['#a92450', '#ff9cc0'], 0.165)
}
export function granny() {
  hairBalls('#d9dcef', coords('0 -.18 .02 .54, 0 -.1 .7 .24, .42 -.08 .1 .2'))
  bust('#b98ae0', { brass: false })
  ears('#f9c49c')
  // The earrings come before the head, so the head covers whatever part of them it overlaps.
  for (const s of [-1, 1]) ball(...front(0.49 * s, 0.06, -0.15), 0.05, PAINT.gold)
  sketch(
    head('#fbcba4'),
    face({
      iris: '#3f86e6',
      hair: '#c3c8e0',
      shade: false,
      mouth: 'smile',
      blush: '#ff8f9c',
      over: glasses('#8453e6'),
    }),
  )
  // The strands are given here to replace the default pair: these two mirror each other about x 3,
  // to suit a centre parting.
  sketch(
    hairDome('#eef0fb', 0.2),
    meltingFringe('centre', '#e4e7f6', '#ffffff', 'M-38 -18q10 -14 30 -18M44 -18q-10 -14 -30 -18'),
  )
}
export function rocker() {
  ;['#178a86', '#2fc0a0', '#5fe6c8', '#2fc0a0', '#178a86'].forEach((colour, i) => {
    // Fans five spikes from -0.84 to 0.84 radians around the upright. The middle one ends at
    // height 0.34 + 0.58 = 0.92; the outer ones end near 0.73 and 0.54 to the side. They are drawn
    // before the head, which hides their feet.
    const a = (i - 2) * 0.42
    rod(
      front(Math.sin(a) * 0.2, 0, 0.3),
      front(Math.sin(a) * 0.72, 0, 0.34 + Math.cos(a) * 0.58),
      0.17,
      colour,
      { r2: 0.03, b: 0.2 },
    )
  })
  bust('#4a4a86', { brass: false, collar: '#2f2447' })
  ears('#f0b080')
  // Without h the eyes keep their default opening of 16, and mood 2 alone lowers the lash curve
  // from -22.72 to -18.72.
  const stern: Face = { brows: 8, angry: true, tilt: -2, mood: 2, mouth: 'smirk', shade: false }
  const tuft = shape('M-20 -47q22 -12 44 0q-4 12 -10 10q-4 10 -12 6q-8 4 -12 -6q-8 2 -10 -10z', '#2fc0a0')
  const plaster = place(33, 15, shape('M-11 -4h22v9h-22z', '#fff0d2', edge('#d9a878', 1.5)), { tilt: -24 })
  sketch(
    head('#f3b888'),
    face({ iris: '#2f9a5a', hair: '#178a86', blush: '#f0856a', ...stern }) + tuft + plaster,
  )
  ball(...front(0.5, 0.04, -0.12), 0.045, PAINT.gold)
}
