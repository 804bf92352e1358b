// Castles that players can wear instead of their city. They stand on 2 × 2 tiles.
import { soldier } from '../army/gear'
import {
  at,
  ball,
  box,
  coords,
  cylinder,
  draw,
  face,
  flat,
  lathe,
  MAT,
  type Placement,
  rod,
  toy,
} from '../core'
import { coin, flag, key, PAINT, spire } from '../core/parts'
import { around, base, hut, keep, ringWall } from './city'

/**
 * Builds four castles as toys on a common round base. onBase turns a build function into one that
 * takes a placement, so nothing is modelled until a caller picks an entry of CASTLES and calls it.
 * Inside a build function z = 0 is about the top of the base, and parts are stacked by hand with
 * small overlaps, so a changed height has to be followed through everything that stands on it.
 */
const METAL = { mat: MAT.metal }
const onBase = (r: number, paint: string, build: () => void) => (placement?: Placement) =>
  toy(() => {
    // The base comes first, then the castle raised by 0.08, since the base's stone disc ends at
    // 0.075.
    base(r, paint)
    at(0, 0, 0.08, 0, 1, build)
  }, placement)

const lighthouse = onBase(0.78, PAINT.coral, () => {
  ringWall(0.66, 0.16, 8, PAINT.coral)
  hut(-0.3, 0.22, 0.26, 0.22, PAINT.coral)
  hut(0.26, -0.32, 0.24, 0.2, PAINT.coral)
  // Radius and height of the tower's seven steps: 0.27 at height 0 down to 0.162 at 1.02, with
  // white and coral in turn.
  const stripes = Array.from({ length: 7 }, (_, i): [number, number, number, string] => [
    0.27 - i * 0.018,
    i * 0.17,
    1,
    i % 2 ? PAINT.coral : PAINT.white,
  ])
  // Each step gives two rows of the same radius and paint, 0.001 apart, so the profile has 14
  // rows. The cast is needed because flatMap yields arrays of mixed numbers and strings, not
  // tuples.
  lathe(
    [0, 0, 0],
    stripes.flatMap(([r, h, open, paint]) => [
      [r, h - 0.001, open, paint],
      [r, h, open, paint],
    ]) as [number, number, number, string][],
    PAINT.white,
  )
  // Gallery, lamp and roof each start 0.01 below the top of what carries them: 1.01 under 1.02,
  // 1.06 under 1.07, 1.23 under 1.24. Raise the tower and all three must follow.
  cylinder(0, 0, 1.01, 0.24, 0.06, PAINT.gold, { b: 0.02, ...METAL })
  cylinder(0, 0, 1.06, 0.12, 0.18, '#fff0a8', { b: 0.01 })
  spire(0, 0, 1.23, 0.2, 0.24, PAINT.coral)
  key(0.26, 0.26, 0.22, { axis: 'z', dir: 1, s: 1.4 })
})

const carousel = onBase(0.74, '#ff7fb0', () => {
  cylinder(0, 0, 0, 0.62, 0.1, PAINT.cream, { b: 0.03 })
  cylinder(0, 0, 0.1, 0.13, 0.6, PAINT.gold, { b: 0.01, ...METAL })
  const colours = [
    PAINT.coral,
    PAINT.teal,
    PAINT.gold,
    PAINT.violet,
    PAINT.blue,
    PAINT.pink,
    PAINT.lime,
    PAINT.orange,
  ]
  // Here i is the place in the drawing order, farthest first, not the place around the circle; it
  // picks the colour and one of the two heights, 0.3 or 0.37.
  for (const [i, a] of around(8).entries()) {
    const [x, y] = [Math.cos(a) * 0.46, Math.sin(a) * 0.46]
    rod([x, y, 0.1], [x, y, 0.7], 0.018, PAINT.gold, METAL)
    const z = 0.3 + (i % 2) * 0.07
    ball(x, y, z, 0.085, colours[i])
    ball(x + 0.05, y + 0.05, z + 0.08, 0.05, colours[i])
  }
  const gores = 16
  for (let i = 0; i < gores; i++) {
    // a striped cone: one slice of its slope at a time, from the back
    const a = around(gores)[i]
    at(0, 0, 0.7, a, 1, () =>
      rod([0.6, 0, 0.03], [0.04, 0, 0.42], 0.12, i % 2 ? PAINT.white : '#ff5d95', { r2: 0.02, b: 0.3 }),
    )
  }
  // The slices end 0.04 from the axis at height 1.12; this ball, from 1.10 to 1.26, covers the
  // hole they leave.
  ball(0, 0, 1.18, 0.08, PAINT.gold, METAL)
  flag(0, 0, 1.2, 0.3, PAINT.blue)
})

const snowGlobe = onBase(0.7, '#5aa6ff', () => {
  cylinder(0, 0, 0, 0.58, 0.2, PAINT.wood, { b: 0.05 })
  cylinder(0, 0, 0.19, 0.52, 0.05, PAINT.gold, { b: 0.02, ...METAL })
  cylinder(0, 0, 0.23, 0.46, 0.03, '#ffffff', { b: 0.015, aoB: 0 })
  at(0, 0, 0.25, 0, 0.9, () => {
    keep(-0.06, -0.06, 0.14, 0.36, PAINT.blue)
    hut(0.18, -0.12, 0.2, 0.18, PAINT.blue)
    hut(-0.14, 0.2, 0.18, 0.16, PAINT.coral)
    for (const [x, y] of coords('.24 .18, -.34 -.12'))
      lathe([x, y, 0], coords('.09 0, .1 .02, .01 .26'), '#4fae6c')
  })
  for (const [x, y, z] of coords('.3 0 .7, 0 .3 .8, -.2 .1 .95, .1 -.2 1, .2 .2 .55, -.1 .36 .6'))
    ball(x, y, z, 0.022, '#ffffff', { spec: 0 })
  // The glass comes after the scene and the snowflakes, because it has to be drawn over them.
  const glass = ball(0, 0, 0.62, 0.52, '#bfe6ff', { mat: MAT.glass })
  // The glass part's own SVG pieces are wrapped in a half-transparent group, so that the scene
  // shows through. The opening tag must stay first and the closing tag last, or the markup breaks.
  glass.svg.unshift('<g opacity=".42">')
  glass.svg.push('</g>')
})

const musicBox = onBase(0.76, PAINT.violet, () => {
  const body = box(0, 0, 0, 0.94, 0.94, 0.34, '#7a4fd0', { r: 0.1, b: 0.03 })
  // The two sides that the viewer sees; 0.47 is half the body's width of 0.94, so a new width
  // needs new origins here.
  for (const front of [face(body, '+y', [0, 0.47, 0]), face(body, '+x', [0.47, 0, 0])]) {
    // The gold field is 0.04 larger each way than the violet one laid over it, which leaves a rim
    // of 0.02.
    draw(front, flat.rect(0.8, 0.22, 0.05, 0, 0.17), PAINT.gold)
    draw(front, flat.rect(0.76, 0.18, 0.04, 0, 0.17), '#8f66e6')
    draw(front, flat.star(0.07, 0, 0.17), PAINT.gold)
  }
  box(0, 0, 0.33, 0.98, 0.98, 0.05, PAINT.gold, { r: 0.1, b: 0.02, ...METAL })
  box(0, 0, 0.375, 0.82, 0.82, 0.01, '#ff8fb8', { r: 0.08, b: 0.004, aoB: 0 })
  box(-0.44, 0, 0.36, 0.1, 0.94, 0.74, '#7a4fd0', { r: 0.04, b: 0.03 })
  // The back panel's front is at -0.44 + 0.05 = -0.39. The mirror reaches from -0.395 to -0.375,
  // so it is set into the panel and still stands out.
  box(-0.385, 0, 0.42, 0.02, 0.8, 0.6, '#bfe6ff', { r: 0.008, b: 0.008, mat: MAT.glass })
  cylinder(0.04, 0, 0.38, 0.2, 0.06, PAINT.gold, { b: 0.02, ...METAL })
  // 0.44 is the top of the turntable, 0.38 + 0.06, so the soldier's feet rest on it.
  at(0.04, 0, 0.44, 0, 1, () =>
    soldier(0, 0, PAINT.red, { k: 0.95, rot: Math.PI / 4, gun: false, legs: PAINT.white }),
  )
  for (const [x, y] of coords('-.2 .3, .3 -.28')) coin(x, y, 0.48, 0.09, 0.04)
  key(0.48, 0.2, 0.2, { axis: 'x', dir: 1, s: 2 })
})
export const CASTLES: Record<string, (placement?: Placement) => ReturnType<typeof toy>> = {
  lighthouse,
  carousel,
  snow_globe: snowGlobe,
  music_box: musicBox,
}
