// What stands on a plot that is not a finished building: construction sites and broken buildings
import {
  at,
  box,
  coords,
  cylinder,
  draw,
  face,
  flat,
  hose,
  MAT,
  type Placement,
  pillow,
  rod,
  type Surface,
  toy,
} from '../core'
import { hazard, PAINT, plate, walls, windows } from '../core/parts'

/**
 * Draws plots without a finished building: three stages of construction, a separate scaffold and a
 * raided house. construction() picks one stage function and runs it on a plate, while broken()
 * assembles walls, a coil, a tilted roof and rubble. Both lift their contents by 0.08 to plate
 * level, so the helpers count heights from there. frame() serves both the last stage and the
 * separate scaffold.
 */
const SOFT = { mat: MAT.soft }
const PLANK = '#e0a566'
const BRICK = '#e8825a'

/** Under construction, stage 1 to 3; size 2 for the headquarters. */
export const construction = (stage = 1, placement?: Placement, { size = 1 } = {}) =>
  toy(
    () =>
      at(0, 0, 0, 0, size, () => {
        // Lies inside the scaled frame, so the plate and the lift grow with the building: at size
        // 2 the 0.08 below becomes 0.16.
        plate(1, PAINT.gold, 0.9, '#d9c3a0')
        // Stage 1 picks index 0. A stage outside 1 to 3 finds no function to run, so callers must
        // keep to that range.
        at(0, 0, 0.08, 0, 1, [foundation, halfWalls, scaffolding][stage - 1])
      }),
    placement,
  )

function foundation() {
  box(-0.04, -0.04, 0, 0.6, 0.6, 0.07, '#cdb9a8', { r: 0.05, b: 0.02, ...SOFT })
  box(-0.04, -0.04, 0.06, 0.46, 0.46, 0.02, '#a98f86', { r: 0.04, b: 0.005, aoB: 0, ...SOFT })
  // Only three corners get a post, since the two red lines run along the front sides and meet at
  // .32 .32.
  for (const [x, y] of coords('-.38 .32, .32 .32, .32 -.38'))
    rod([x, y, 0], [x, y, 0.26], 0.022, PAINT.wood, SOFT)
  rod([-0.38, 0.32, 0.2], [0.32, 0.32, 0.2], 0.011, PAINT.red)
  rod([0.32, 0.32, 0.2], [0.32, -0.38, 0.2], 0.011, PAINT.red)
  brickPile(-0.06, -0.02, 0.08)
}
/**
 * z is the level on which the pile rests. Bricks 0.16 long stand 0.18 apart, which leaves a gap of
 * 0.02; the fifth lies over the middle, 0.075 up, just clear of the 0.07 high lower row.
 */
function brickPile(x: number, y: number, z: number) {
  for (const [dx, dy, dz] of coords('-.09 -.06 0, .09 -.06 0, -.09 .06 0, .09 .06 0, 0 0 .075'))
    box(x + dx, y + dy, z + dz, 0.16, 0.1, 0.07, BRICK, { r: 0.02, b: 0.015, ...SOFT })
}
function halfWalls() {
  const sides = walls(-0.04, -0.04, 0, 0.56, 0.56, 0.3, PAINT.cream, { r: 0.06, eaves: 0 })
  windows(sides.right, [-0.13, 0.13], [0.16], 0.13, 0.14)
  draw(sides.left, flat.arch(0.18, 0.25, 0, 0.125), '#7a5a62')
  // Smaller than the walls by 0.03 on each side and barely above their top, so a cream rim remains
  // around a dark inside.
  box(-0.04, -0.04, 0.29, 0.5, 0.5, 0.015, '#8d7480', { r: 0.04, b: 0.005, aoB: 0, ...SOFT })
  for (const [x, h] of coords('-.3 .34, .2 .42'))
    rod([x, 0.32, 0], [x, 0.32, h + 0.1], 0.024, PAINT.wood, SOFT)
  // The plank's top is at 0.3 + 0.03 = 0.33, which is the level given to the bricks on it.
  box(-0.05, 0.33, 0.3, 0.66, 0.12, 0.03, PLANK, { r: 0.02, b: 0.01, ...SOFT })
  brickPile(0.0, 0.33, 0.33)
  cone(0.34, 0.1)
}
function cone(x: number, y: number) {
  cylinder(x, y, 0, 0.07, 0.02, PAINT.orange, { b: 0.008 })
  rod([x, y, 0.01], [x, y, 0.18], 0.055, PAINT.orange, { r2: 0.018 })
}
function scaffolding() {
  const sides = walls(-0.06, -0.06, 0, 0.54, 0.54, 0.62, PAINT.cream, { r: 0.06 })
  windows(sides.left, [-0.12, 0.12], [0.42], 0.13, 0.15)
  windows(sides.right, [-0.12, 0.12], [0.2, 0.46], 0.13, 0.15)
  pillow(-0.06, -0.06, 0.6, 0.68, 0.68, 0.3, '#8fb4e8', { ...SOFT })
  frame()
  const sign = box(-0.02, 0.37, 0.06, 0.4, 0.03, 0.13, PAINT.gold, { r: 0.01, b: 0.01 })
  // The face lies at the sign's centre 0.37 plus half its thickness, 0.015. If the sign moves,
  // this origin must move too.
  hazard(face(sign, '+y', [-0.02, 0.385, 0.06]), 0, 0.065, 0.36, 0.09)
}

/** Poles, and two floors of planks, along both sides that one sees. */
function frame() {
  // The pole at .32 .32 belongs to both sides and is listed once. Poles end at 0.78, above the
  // upper floor, whose top is at 0.63.
  for (const [x, y] of coords('-.34 .32, 0 .32, .32 .32, .32 0, .32 -.34'))
    rod([x, y, 0], [x, y, 0.78], 0.022, PAINT.gold)
  for (const z of [0.3, 0.6]) {
    box(-0.02, 0.3, z, 0.72, 0.1, 0.03, PLANK, { r: 0.02, b: 0.01, ...SOFT })
    box(0.3, -0.02, z, 0.1, 0.72, 0.03, PLANK, { r: 0.02, b: 0.01, ...SOFT })
  }
}

/** Stands before a building that isn't finished. */
export const scaffold = (placement?: Placement) => toy(() => at(0, 0, 0.08, 0, 1.25, frame), placement)

/** Any building after a raid: a spring has popped the roof off. paint is the line's roof. */
export const broken = (paint = PAINT.coral, placement?: Placement) =>
  toy(() => {
    plate(1, PAINT.gold, 0.9, '#cdbfae')
    at(0, 0, 0.08, 0, 1, () => {
      const sides = walls(-0.06, -0.06, 0, 0.58, 0.58, 0.4, '#d9c6bd', { r: 0.09, eaves: 0 })
      boardedWindow(sides.right)
      crack(sides.left)
      box(-0.06, -0.06, 0.385, 0.48, 0.48, 0.02, '#54406a', { r: 0.07, b: 0.005, aoB: 0, ...SOFT })
      // Rises from 0.38 to 0.88, past the height of 0.82 at which the roof is placed, so the coil
      // seems to carry it.
      spring(-0.04, -0.04, 0.38, 0.5)
      poppedRoof(paint)
      rubble()
    })
  }, placement)
function boardedWindow(f: Surface) {
  windows(f, [0], [0.2], 0.2, 0.18, { glass: ['#54406a', '#54406a'] })
  draw(f, coords('-.17 .1, -.15 .06, .17 .28, .15 .32'), PLANK)
  draw(f, coords('-.17 .28, -.15 .32, .17 .14, .15 .1'), '#c98f55')
}
function poppedRoof(paint: string) {
  // The three directions must stay at right angles and of length 1, or the roof would be skewed or
  // stretched and its shading would change. This one leans about 20 degrees from upright, mostly
  // towards negative x.
  const up = [-0.34, 0.05, 0.939]
  const e1 = [0.94, 0, 0.34]
  const e2 = [0.017, 0.999, -0.047]
  pillow(-0.12, -0.08, 0.82, 0.72, 0.72, 0.36, paint, { basis: [e1, e2, up] })
}
function crack(f: Surface) {
  draw(f, coords('-.05 .4, .07 .4, .03 .27, .09 .18, -.01 .04, .02 .16, -.05 .24'), '#6e5a72')
}
/** A coil that has jumped out of a broken toy. */
export function spring(x: number, y: number, z: number, h: number, r = 0.12) {
  const turns = 4
  // Nine steps for each turn make 36 in all. As the turns are whole, the coil ends straight above
  // its start at x + r.
  hose(
    (k: number) => [
      x + Math.cos(k * turns * 2 * Math.PI) * r,
      y + Math.sin(k * turns * 2 * Math.PI) * r,
      z + h * k,
    ],
    () => r * 0.2,
    PAINT.gold,
    { n: turns * 9, cap: false },
  )
}
function rubble() {
  for (const [x, y, s, a] of coords('-.3 .33 .12 .4, -.14 .36 .08 1, .36 -.3 .1 .2'))
    at(x, y, 0, a, 1, () => box(0, 0, 0, s, s * 0.8, s * 0.6, '#d9c6bd', { r: 0.02, b: 0.02, ...SOFT }))
}
