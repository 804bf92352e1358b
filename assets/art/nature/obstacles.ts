// What lies in the way and is cleared, each in sizes 1 to 3

import { tracks, turret, wheels } from '../army/gear'
import { spring } from '../buildings/site'
import {
  at,
  ball,
  blend,
  box,
  coords,
  cylinder,
  draw,
  face,
  facets,
  flat,
  lathe,
  loft,
  MAT,
  type Placement,
  rod,
  roundedPolygon,
  toy,
  type Vector,
  wheel,
} from '../core'
import { PAINT } from '../core/parts'

const SOFT = { mat: MAT.soft }
const MATTE = { mat: MAT.matte }
/**
 * Sizes count from 1, so size 3 takes builds[2]. A size outside the list hands undefined to toy.
 * The list holds functions, so only the chosen one is passed on to be built.
 */
const sized =
  (builds: (() => void)[]) =>
  (size = 1, placement?: Placement) =>
    toy(builds[size - 1], placement)

// ---------------------------------------------------------------- trees
const LEAF = '#57b83c'
const TRUNK = PAINT.bark
/**
 * The whole tree is built at full size around its own foot and then scaled by s. The three balls
 * take their shades from the one paint, darker at the side and yellower at the top, so a grove
 * needs only a new base colour. The lower balls reach down to about 0.2 and hide the end of the
 * trunk at 0.3.
 */
function leafyTree(x: number, y: number, s: number, paint = LEAF) {
  at(x, y, 0, 0, s, () => {
    rod([0, 0, 0], [0, 0, 0.3], 0.07, TRUNK, SOFT)
    ball(-0.1, 0.12, 0.4, 0.2, paint, SOFT)
    ball(0.14, -0.04, 0.44, 0.2, blend(paint, '#2f8f3c', 0.25), SOFT)
    ball(0, 0, 0.66, 0.24, blend(paint, '#c4e84e', 0.3), SOFT)
  })
}
/** Sapling, tree, grove. */
export const tree = sized([
  () => leafyTree(0, 0, 0.62),
  () => leafyTree(0, 0, 1),
  () => {
    leafyTree(-0.2, -0.16, 1.15)
    leafyTree(0.24, -0.12, 0.8, '#7cc443')
    leafyTree(-0.08, 0.26, 0.7, '#4aa83c')
  },
])
function pineTree(x: number, y: number, s: number, paint = '#2fa35a') {
  at(x, y, 0, 0, s, () => {
    rod([0, 0, 0], [0, 0, 0.25], 0.06, TRUNK, SOFT)
    // Each row holds the foot, radius and height of a skirt. The first one ends at 0.16 + 0.36 =
    // 0.52, above the foot of the second at 0.40, so no trunk shows between them.
    for (const [z, r, h] of coords('.16 .31 .36, .40 .25 .32, .62 .185 .32')) {
      // q starts at 1/12 because the profile below already holds the point (r, 0.07). The power
      // 0.8 lifts the lower part faster, which rounds the slope outward. At q = 1 the radius is
      // still 0.03 r, so the tip never shrinks to nothing.
      const skirt = [...Array(12)].map((_, k) => {
        const q = (k + 1) / 12
        return [r * (1 - q * 0.97), 0.07 + (h - 0.07) * q ** 0.8]
      })
      lathe(
        [0, 0, z],
        [[r * 0.8, 0, 0.55], [r, 0.03, 0.7], [r, 0.07], ...skirt],
        blend(paint, '#b8e05a', (z - 0.16) * 0.45),
        SOFT,
      )
    }
  })
}
export const pine = sized([
  () => pineTree(0, 0, 0.62),
  () => pineTree(0, 0, 1),
  () => {
    pineTree(-0.18, -0.18, 1.2)
    pineTree(0.24, -0.06, 0.85)
    pineTree(-0.06, 0.28, 0.7, '#3fae5f')
  },
])

/** A leaf that rises, then droops; two halves meet at its rib. */
function frond([x, y, z]: Vector, angle: number, len: number, paint: string) {
  const n = 7
  const dx = Math.cos(angle)
  const dy = Math.sin(angle)
  // The height peaks at about k = 0.29 with 0.08 of the length and ends 0.4 of the length below
  // the start.
  const rib = (k: number) => [x + dx * len * k, y + dy * len * k, z + len * (0.55 * k - 0.95 * k * k)]
  const side = (k: number, s: number) => {
    // The width is greatest near k = 0.46 and falls to zero at the tip, where the sine reaches pi.
    // The min keeps rounding from carrying it past pi and turning the width negative.
    const w = len * 0.2 * Math.sin(Math.PI * Math.min(1, k * 0.92 + 0.08))
    const p = rib(k)
    return [p[0] - dy * w * s, p[1] + dx * w * s, p[2] - w * 0.45]
  }
  // Each half goes out along the rib and back along its edge, which closes the shape. The normals
  // lean to opposite sides, so the two halves catch the light differently.
  const halves = [-1, 1].map(s => ({
    pts: [...Array(n + 1)]
      .map((_, i) => rib(i / n))
      .concat([...Array(n + 1)].map((_, i) => side(1 - i / n, s))),
    n: [-dy * s * 0.55 + dx * 0.25, dx * s * 0.55 + dy * 0.25, 0.8],
  }))
  facets(halves, paint)
}
function palmTree(x: number, y: number, s: number, lean: number) {
  at(x, y, 0, 0, s, () => {
    const n = 5
    // The squared lean lets the trunk leave the ground upright and bend more toward the top. With
    // a lean of 0.16 the crown sits at (0.16, -0.16, 0.78).
    const on = (k: number) => [lean * k * k, -lean * k * k, 0.78 * k] // the trunk, from 0 to 1
    for (let i = 0; i < n; i++) {
      const ring = { r2: 0.056 - 0.005 * i, b: 0.5, ...SOFT }
      // Each piece runs a tenth of a step into the next so that no gap opens at the bend, and the
      // min stops the last one at the crown. A piece ends at 0.056 and the next starts at 0.061,
      // which gives the trunk its ridges.
      rod(on(i / n), on(Math.min(1, (i + 1.1) / n)), 0.066 - 0.005 * i, i % 2 ? '#c98a4f' : '#b8763f', ring)
    }
    const top = on(1)
    for (let i = 0; i < 8; i++)
      frond(top, (i / 8) * 2 * Math.PI + 0.2, i % 2 ? 0.46 : 0.54, i % 2 ? '#6cc63f' : '#4fae3c')
    for (const [a, b] of coords('.05 .02, .0 .06'))
      ball(top[0] + a, top[1] + b, top[2] - 0.04, 0.05, '#8a5a34', SOFT)
  })
}
export const palm = sized([
  () => palmTree(0, 0, 0.7, 0.1),
  () => palmTree(0, 0, 1, 0.16),
  () => {
    palmTree(-0.1, -0.06, 1.2, 0.2)
    palmTree(0.16, 0.16, 0.8, -0.16)
  },
])

// ---------------------------------------------------------------- rocks
function rock(x: number, y: number, w: number, d: number, h: number, turn: number, paint: string) {
  // w and d are half sizes. The corners are uneven on purpose of shape alone: turn and size are
  // what make the stones in a group differ.
  const plan = roundedPolygon(
    [
      [-w, -d * 0.7],
      [-w * 0.3, -d],
      [w, -d * 0.8],
      [w * 0.9, d * 0.6],
      [w * 0.1, d],
      [-w * 0.9, d * 0.7],
    ],
    Math.min(w, d) * 0.55,
    4,
  )
  // Rows of inset, share of the height, and ao. The insets are measured in d and reach half of it
  // at the top, so d should stay the smaller half size, as in the calls below. For d = 0.2 and h =
  // 0.44 the top is drawn in by 0.1 at 0.44. The negative inset makes the foot bulge slightly.
  const profile = [
    [0, 0, 0.6],
    [-0.01, 0.15, 0.8],
    [0, 0.35],
    [d * 0.1, 0.6],
    [d * 0.18, 0.75],
    [d * 0.28, 0.88],
    [d * 0.42, 0.97],
    [d * 0.5, 1],
  ].map(([i, k, ao]) => ({ i, h: h * k, ao }))
  at(x, y, 0, turn, 1, () => loft(plan, [0, 0, 0], profile, paint, SOFT))
}
/**
 * The centre lies at 0.8 r, so a fifth of the radius sinks into the ground and the tuft does not
 * seem to balance on a point.
 */
const tuft = (x: number, y: number, r: number, paint = PAINT.lime) => ball(x, y, r * 0.8, r, paint, SOFT)
export const rocks = sized([
  () => {
    rock(-0.06, 0, 0.16, 0.13, 0.2, 0.3, '#b9b6cf')
    rock(0.13, 0.08, 0.09, 0.08, 0.11, 1, '#d3cddd')
  },
  () => {
    rock(-0.12, -0.08, 0.24, 0.2, 0.44, 0.3, '#b9b6cf')
    rock(0.18, 0.08, 0.18, 0.15, 0.28, -0.4, '#c9c4d6')
    rock(-0.1, 0.25, 0.12, 0.1, 0.16, 1, '#d3cddd')
    tuft(0.02, 0.3, 0.055)
  },
  () => {
    rock(-0.16, -0.16, 0.3, 0.26, 0.8, 0.3, '#b0adca')
    rock(0.22, -0.08, 0.22, 0.2, 0.5, -0.5, '#bfbbd2')
    rock(-0.14, 0.24, 0.2, 0.17, 0.34, 0.9, '#c9c4d6')
    rock(0.2, 0.28, 0.12, 0.1, 0.16, 0.2, '#d3cddd')
    tuft(0.36, 0.1, 0.06)
    tuft(0.04, 0.36, 0.05, PAINT.leaf)
  },
])

// ---------------------------------------------------------------- wrecks of old toys
const RUST = '#b9764f'
const OLD = '#8d95ad'
export const wreck = sized([
  () => {
    wheelOnGround(-0.1, -0.04, 0.15)
    box(0.13, 0.1, 0, 0.2, 0.14, 0.08, RUST, { r: 0.03, b: 0.03, ...SOFT })
    rod([-0.02, 0.2, 0.03], [0.24, -0.06, 0.14], 0.025, OLD, SOFT)
  },
  () => {
    at(0, 0, 0, 0.5, 1, oldCar)
    wheelOnGround(0.28, 0.24, 0.11)
    tuft(-0.3, 0.28, 0.07)
    tuft(0.36, -0.1, 0.06, PAINT.leaf)
  },
  () => {
    at(-0.02, -0.04, 0, 0.5, 1.05, oldTank)
    spring(-0.1, -0.1, 0.48, 0.3, 0.08)
    wheelOnGround(0.3, 0.34, 0.12)
    tuft(-0.36, 0.3, 0.08)
    tuft(0.42, 0, 0.07, PAINT.leaf)
  },
])
/**
 * The body ends at 0.23 and the cabin starts at 0.22; the overlap of 0.01 keeps a gap from showing
 * between them.
 */
function oldCar() {
  wheels([-0.22], [-0.19, 0.19], 0.1)
  box(-0.04, 0, 0.07, 0.6, 0.36, 0.16, RUST, { r: 0.08, b: 0.05, ...SOFT })
  box(-0.12, 0, 0.22, 0.26, 0.32, 0.14, OLD, { r: 0.06, b: 0.04, ...SOFT })
}
function oldTank() {
  tracks(0.8, 0.22, { paint: OLD })
  box(0, 0, 0.12, 0.7, 0.42, 0.16, RUST, { r: 0.1, b: 0.06, ...SOFT })
  turret(-0.04, 0.27, 0.2, 0.2, OLD, { len: 0.2, hatch: null })
}
function wheelOnGround(x: number, y: number, r: number) {
  const p = cylinder(x, y, 0, r, 0.09, PAINT.tyre, { b: 0.03, ...SOFT })
  // The face is taken at 0.09, the thickness of the tyre, so the two have to change together. Both
  // discs scale with r.
  draw(face(p, 'z', [x, y, 0.09]), flat.circle(r * 0.55), PAINT.cream)
  draw(face(p, 'z', [x, y, 0.09]), flat.circle(r * 0.22), PAINT.gold)
}

// ---------------------------------------------------------------- crates
const DARK_WOOD = '#c98a4f'
function crate(x: number, y: number, z: number, s: number, turn = 0, paint = '#d99a58') {
  at(x, y, z, turn, s, () => {
    const p = box(0, 0, 0, 0.3, 0.3, 0.27, paint, { r: 0.03, b: 0.025, ...SOFT })
    const trim = '#f0bd7c'
    // The faces have their origin at the floor of the crate, so v runs from 0 to 0.27. Only the +y
    // and +x sides get the trim; a crate turned far round would show plain ones.
    for (const f of [face(p, '+y', [0, 0.15, 0]), face(p, '+x', [0.15, 0, 0])]) {
      draw(f, coords('-.12 .03, -.08 .03, .12 .23, .08 .23'), trim)
      for (const v of [0.03, 0.235]) draw(f, flat.rect(0.28, 0.045, 0.01, 0, v), trim)
    }
  })
}
export const crates = sized([
  () => crate(0, 0, 0, 1),
  () => {
    crate(-0.14, -0.1, 0, 1)
    crate(0.18, -0.02, 0, 0.9, 0.2, DARK_WOOD)
    crate(0, 0.24, 0, 0.75, -0.2)
    // A crate of scale 1 is 0.27 high, and that is the step between layers. This one rests on the
    // first crate, since the one of scale 0.9 reaches only 0.243.
    crate(-0.08, -0.06, 0.27, 0.8, 0.15, DARK_WOOD)
  },
  () => {
    for (const [x, y] of coords('-.2 -.2, .12 -.2, -.2 .12, .14 .14')) crate(x, y, 0, 1)
    crate(-0.18, -0.18, 0.27, 1, 0.1)
    crate(0.1, -0.14, 0.27, 0.9, -0.1, DARK_WOOD)
    crate(-0.12, -0.12, 0.54, 0.8, 0.25)
    crate(0.32, 0.36, 0, 0.6, 0.3, DARK_WOOD)
  },
])

// ---------------------------------------------------------------- ruins
const OLD_STONE = '#d9cbbd'
/**
 * The unbroken columns share the height 0.7, which puts the top of their capitals at 0.7 + 0.04 +
 * 0.07 = 0.81, where the beams of the largest ruin begin. A new height here has to move those
 * beams.
 */
const COLUMNS: [x: number, y: number, h: number, broken?: boolean][] = [
  [-0.32, -0.32, 0.7],
  [0, -0.32, 0.7],
  [0.32, -0.32, 0.7],
  [-0.32, 0, 0.7],
  [-0.32, 0.32, 0.34, true],
  [0.32, 0, 0.26, true],
]
function column(x: number, y: number, h: number, broken = false) {
  box(x, y, 0, 0.2, 0.2, 0.06, OLD_STONE, { r: 0.03, b: 0.02, ...MATTE })
  // The shaft starts 0.01 inside the base and ends 0.01 inside the capital. A broken column only
  // loses its capital; how short it is comes from h.
  cylinder(x, y, 0.05, 0.075, h, OLD_STONE, { b: 0.01, ...MATTE })
  for (const k of [0.33, 0.66])
    cylinder(x, y, 0.05 + h * k, 0.082, 0.02, '#c9b8ae', { b: 0.005, aoB: 0, ...MATTE })
  if (!broken) box(x, y, h + 0.04, 0.2, 0.2, 0.07, OLD_STONE, { r: 0.03, b: 0.02, ...MATTE })
}
function fallenDrum(x: number, y: number, turn: number) {
  at(x, y, 0, turn, 1, () => wheel(0, 0, 0.075, 0.08, 0.16, OLD_STONE, { b: 0.015, ...MATTE }))
}
export const ruins = sized([
  () => {
    column(-0.04, -0.04, 0.3, true)
    fallenDrum(0.18, 0.14, 0.4)
    tuft(-0.18, 0.16, 0.05)
  },
  () => {
    column(-0.24, -0.2, 0.6)
    column(0.2, -0.2, 0.6)
    box(-0.02, -0.2, 0.7, 0.72, 0.2, 0.1, OLD_STONE, { r: 0.04, b: 0.03, ...MATTE })
    column(-0.24, 0.2, 0.24, true)
    fallenDrum(0.16, 0.2, 0.5)
    fallenDrum(0.32, 0.02, 1.2)
    tuft(-0.06, 0.3, 0.06)
  },
  () => {
    box(0, 0, 0, 0.92, 0.92, 0.07, '#cdbfae', { r: 0.06, b: 0.02, ...MATTE })
    // Raises everything by 0.07, the thickness of the floor, so the heights inside count from its
    // top.
    at(0, 0, 0.07, 0, 1, () => {
      for (const c of COLUMNS) column(...c)
      box(0, -0.32, 0.81, 0.9, 0.2, 0.09, OLD_STONE, { r: 0.04, b: 0.03, ...MATTE })
      box(-0.32, -0.12, 0.81, 0.2, 0.5, 0.09, OLD_STONE, { r: 0.04, b: 0.03, ...MATTE })
      fallenDrum(0.08, 0.18, 0.5)
      fallenDrum(0.3, 0.32, 1.3)
      tuft(-0.1, 0.3, 0.07)
      tuft(0.12, -0.1, 0.06, PAINT.leaf)
    })
  },
])
