// Parts that heroes wear, and arms
import {
  box,
  circle,
  coords,
  cylinder,
  draw,
  face,
  flat,
  lathe,
  MAT,
  type Point,
  rod,
  roundedPolygon,
  roundedRect,
  table,
} from '../core'
import { PAINT } from '../core/parts'
import { arc, canvas, cog, disc, front, paint, pen, rounded, sign, slab, turned } from '../core/slabs'

/**
 * Draws machine parts and arms as icons, mixing real solids with flat shapes painted on a front
 * surface. `slab` and `sign` return the surface that later discs and outlines go on, and there
 * each later shape covers the earlier ones, so dark edges come before light fills. Round bodies
 * come from `rod` and `lathe`, often placed by a small helper that turns a distance along an axis
 * into a point. Sizes that touch or overlap are tuned to each other, so a change to one usually
 * needs its neighbours checked.
 */
const METAL = { mat: MAT.metal }

/**
 * The outline itself is moved by `u` and `v`, so the surface keeps its origin at the icon's centre
 * and the discs must be given the same offset. Discs on a `slab` that was placed by its options
 * need none.
 */
function cogWheel(r: number, u: number, v: number, colour: string, dark: string, n: number) {
  const on = sign(
    cog(r).map(p => [p[0] + u, p[1] + v]),
    colour,
    dark,
    0.14,
    n,
  )
  disc(on, r * 0.4, dark, u, v)
  disc(on, r * 0.3, '#5a2f3a', u + 0.01, v - 0.015)
}
export function cogs() {
  cogWheel(0.4, -0.18, 0.14, '#ffcb3d', '#b9711a', 0)
  // The centres are about 0.63 apart but the radii add up to 0.69, so the wheels overlap; the
  // different last argument keeps them from lying at the same depth.
  cogWheel(0.29, 0.3, -0.26, '#ff8a5c', '#b3442e', 0.05)
}
/** One turn of the spring at height v, leaning to the right. */
const TURN = {
  front: (v: number) => arc(0.36, 180, 360).map(([x, y]) => [x, v + y * 0.38 + x * 0.16]),
  // The back half leans the other way from the front. At the right end, x = 0.36, the front
  // reaches v + 0.058 and the back v + 0.067, so the thick strokes run into each other.
  back: (v: number) => arc(0.36, 0, 180).map(([x, y]) => [x, v + 0.125 + y * 0.3 - x * 0.16]),
}
export function spring() {
  const on = canvas()
  const turns = [-0.4, -0.22, -0.04, 0.14, 0.32]
  const wire = (points: Point[], colour: string, width: number, up = 0) =>
    pen(
      on,
      points.map(([u, v]) => [u, v + up]),
      colour,
      width,
    )
  // All back halves are drawn before any front half, otherwise the back of one turn would cross
  // over the front of another.
  for (const v of turns) wire(TURN.back(v), '#5b6a90', 7)
  for (const v of turns) {
    // Three strokes of falling width make the wire round: a dark edge, the metal, and a thin
    // gleam. The growing `up` moves the light towards the upper side.
    wire(TURN.front(v), '#5b6a90', 11)
    wire(TURN.front(v), '#b9c8e0', 7.5, 0.006)
    wire(TURN.front(v), '#ffffff', 2.2, 0.024)
  }
  // The end plates come last and cover the ends of the wire. The dark shape sits 0.03 lower than
  // the gold one, so it shows as an edge underneath.
  for (const v of [-0.52, 0.48]) {
    paint(on, rounded(0.86, 0.15, 0.07, 0, v - 0.03), '#b9651a')
    paint(on, rounded(0.86, 0.13, 0.06, 0, v), '#ffc02a')
    paint(on, rounded(0.6, 0.03, 0.015, -0.08, v + 0.03), '#fff0a8')
  }
}
const hexagon = (r: number) =>
  roundedPolygon(
    [0, 1, 2, 3, 4, 5].map(i => [Math.cos((i * Math.PI) / 3) * r, Math.sin((i * Math.PI) / 3) * r]),
    0.05,
  )
/** A brass nut on its bolt. */
export function nut() {
  const along = (k: number) => front(-0.5 + k, 0, 0.5 - k) // the bolt, from its head on the upper left
  // The head ends at 0.2 and the shank already starts at 0.18, so they overlap without a gap.
  rod(along(0), along(0.2), 0.34, PAINT.steel, { ...METAL, b: 0.2 })
  rod(along(0.18), along(0.98), 0.17, '#9fb0cc', METAL)
  // Five rings, each 0.07 long with 0.07 between them, stand out from the shank at 0.205 against
  // 0.17. The last ends at 0.89, before the shank's 0.98.
  for (let i = 0; i < 5; i++)
    rod(along(0.26 + i * 0.14), along(0.33 + i * 0.14), 0.205, PAINT.steel, { ...METAL, b: 0.3 })
  const on = slab(hexagon(0.46), 0.26, PAINT.gold, { u: 0.04, z: -0.06, n: 0.3, ...METAL })
  disc(on, 0.25, '#8a4a20')
  disc(on, 0.205, '#6b7a9e', 0.01, -0.015)
  disc(on, 0.15, '#c7d3e6', 0.01, -0.02)
}
/** Ribbed, with a brass cap. */
function enginePot(x: number) {
  cylinder(x, 0, 0.02, 0.13, 0.3, PAINT.steel, { ...METAL, b: 0.02 })
  for (const z of [0.08, 0.17]) cylinder(x, 0, z, 0.155, 0.035, PAINT.steel, { ...METAL, b: 0.01 })
  cylinder(x, 0, 0.3, 0.09, 0.14, PAINT.gold, { ...METAL, b: 0.04 })
}
export function engine() {
  const on = face(box(0, 0, -0.42, 0.94, 0.6, 0.46, PAINT.coral, { r: 0.08, b: 0.04 }), '+y', [0, 0.3, -0.42])
  disc(on, 0.15, '#8a2a3a', 0.18, 0.22)
  // A bar passes through the centre and shows on both sides, so three bars at 60 degrees give six
  // blades. `turned` also moves them to the disc's centre.
  for (const a of [0, 60, 120]) paint(on, turned(rounded(0.26, 0.05, 0.02), a, 0.18, 0.22), '#ffd75a')
  draw(on, flat.rect(0.3, 0.2, 0.03, -0.2, 0.22), '#ffd7a0')
  for (const v of [0.17, 0.22, 0.27]) paint(on, flat.rect(0.22, 0.018, 0.005, -0.2, v), '#a9553a')
  // The ribs are 0.31 across but the pots only 0.28 apart, so neighbouring ribs touch; the pots
  // start at 0.02, sunk into the block that ends at 0.04.
  for (const x of [-0.28, 0, 0.28]) enginePot(x)
}
export function armour() {
  const outline = roundedPolygon(coords('-.34 -.5, .34 -.5, .54 -.1, .44 .46, -.44 .46, -.54 -.1'), 0.12)
  const on = slab(outline, 0.2, '#9fb3d6', { ...METAL, b: 0.06 })
  const inner = outline.at(0.1)
  paint(on, outline.at(0.09), '#6f86b8')
  // Clamping u at 0.01 folds the right side onto one vertical line and leaves the left half: a
  // corner at 0.4 moves to 0.01, one at -0.4 stays. The next shape does the reverse and shares
  // that line, so no gap opens. Both sit 0.015 lower, which bares the dark edge above.
  paint(
    on,
    inner.map(([u, v]) => [Math.min(0.01, u), v - 0.015]),
    '#c3d3ee',
  )
  paint(
    on,
    inner.map(([u, v]) => [Math.max(0.01, u), v - 0.015]),
    '#98abd2',
  )
  // Each stripe is two slanted pieces that meet at u = 0, lower in the middle than outside, so it
  // forms a V. The left piece is lighter, as on the plate.
  for (const v of [0.1, -0.12])
    for (const [s, colour] of table([
      [-1, '#ffa63f'],
      [1, '#e0702a'],
    ]))
      paint(
        on,
        [
          [0, v - 0.1],
          [0.3 * s, v + 0.08],
          [0.3 * s, v + 0.2],
          [0, v + 0.02],
        ],
        colour,
      )
  for (const [u, v] of coords('-.36 .34, .36 .34, -.42 -.08, .42 -.08, -.27 -.39, .27 -.39')) {
    disc(on, 0.055, '#8a4a20', u, v)
    disc(on, 0.045, '#ffcf45', u - 0.005, v + 0.01)
  }
}
export function wheel() {
  const on = slab(circle(0.54, 40), 0.34, '#4a5680', { mat: MAT.soft, b: 0.12 })
  // Twelve treads, one every 30 degrees, are drawn at the top and turned around the wheel's
  // centre.
  for (let i = 0; i < 12; i++) paint(on, turned(rounded(0.07, 0.11, 0.02, 0, 0.44), i * 30), '#333d66')
  for (const [r, colour, u, v] of table([
    [0.34, '#2e3658', 0, 0],
    [0.31, '#fff0d2', 0, 0.01],
    [0.25, '#ffd9a0', 0.01, -0.01],
  ]))
    disc(on, r, colour, u, v)
  // The five bolts fit between hub and rim: at 0.18 with a radius of 0.045 they reach from 0.135
  // to 0.225, clear of 0.085 and 0.25.
  for (let i = 0; i < 5; i++) {
    const a = (i / 5) * 2 * Math.PI + 0.3
    disc(on, 0.045, '#b9793c', Math.cos(a) * 0.18, Math.sin(a) * 0.18)
  }
  disc(on, 0.085, '#c9741a')
  disc(on, 0.07, '#ffcb3d', -0.005, 0.01)
}
export function binoculars() {
  for (const side of [-1, 1]) {
    lathe(front(0.28 * side, -0.1, 0.3), coords('.14 0, .16 .03, .16 .12, .13 .14'), PAINT.gold, METAL)
    const on = slab(circle(0.27), 0.6, '#3a6f5f', { u: 0.28 * side, z: -0.1, n: 0.1, b: 0.06 })
    disc(on, 0.22, '#ffcb3d')
    disc(on, 0.18, '#2b5f9c')
    disc(on, 0.165, '#6fd0f8', 0.005, -0.012)
    // The glint is not mirrored with `side`, so both lenses catch the light from the same
    // direction.
    paint(on, coords('-.12 0, -.03 .13, .04 .13, -.11 -.08'), '#ffffff', { op: 0.8 })
  }
  // The tubes leave a gap of only 0.02 in the middle, and this bridge of 0.2 reaches into both.
  slab(roundedRect(0.2, 0.16, 0.05), 0.3, '#2f5a50', { z: 0.04, n: 0.2 })
}

// ---------------------------------------------------------------- arms
export function cannon() {
  rod(front(-0.42, 0, -0.34), front(0.34, 0, 0.3), 0.2, PAINT.blue, { r2: 0.15, b: 0.4 })
  rod(front(-0.28, 0, -0.22), front(-0.2, 0, -0.155), 0.215, PAINT.gold, METAL)
  // The muzzle ring starts at 0.3, before the barrel ends at 0.34, and is wider than the tapered
  // barrel there.
  rod(front(0.3, 0, 0.265), front(0.5, 0, 0.435), 0.2, PAINT.gold, { ...METAL, b: 0.25 })
  const on = slab(circle(0.25), 0.2, '#3a4a86', { u: -0.2, z: -0.34, n: 0.16, b: 0.05 })
  disc(on, 0.17, '#fff0d2')
  disc(on, 0.07, '#ffc02a')
}
export function missile() {
  // The direction has length 1, so `on(k)` moves k units along the axis. The first vector of
  // `basis` is perpendicular to it; if one changes, the other must follow, or the turned parts get
  // skewed.
  const way = [0.389, -0.389, 0.835]
  const on = (k: number) => [-0.233 + way[0] * k, 0.233 + way[1] * k, -0.45 + way[2] * k]
  const along = { basis: [[0.59, -0.59, -0.55], front(0, 1, 0), way] }
  rod(front(-0.42, 0, -0.6), front(-0.3, 0, -0.4), 0.14, PAINT.gun)
  for (const s of [-1, 1]) {
    const fin = roundedPolygon(
      coords('-.02 -.2, .22 -.24, .16 0, -.02 .16').map(([u, v]) => [u * s, v]),
      0.02,
    )
    slab(fin, 0.08, PAINT.coral, { u: -0.26 + 0.19 * s, z: -0.36 - 0.12 * s, b: 0.02 })
  }
  lathe(on(0), coords('.15 0, .19 .08, .21 .3, .21 .62, .19 .8'), PAINT.white, along)
  // The nose begins at 0.8 with radius 0.19, exactly where and how wide the white body ends.
  lathe(on(0.8), coords('.19 0, .15 .14, .08 .26, .01 .31'), PAINT.coral, along)
  lathe(on(0.25), coords('.213 0, .216 .09'), PAINT.gold, { ...along, ...METAL })
}
