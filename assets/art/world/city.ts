// The players' cities on the world map (sizes 1 to 5) and the throne in its middle.
// paint is the relation: own blue, friends green, neutral cream, enemies red.
import { at, ball, box, coords, cylinder, dome, lathe, MAT, type Placement, pillow, rod, toy } from '../core'
import { door, drum, flag, key, PAINT, spire, walls, windows } from '../core/parts'

/**
 * Models the cities of the world map and the throne, and lends its building blocks to camps and
 * castles. city picks a builder by size and passes it the paint, which colours the base rim, roofs
 * and flags, while walls stay cream or stone. base, hut, keep and ringWall add their parts as they
 * run, inside a toy callback. The viewer stands towards +x +y, which is why walls and windows face
 * that way and why around sorts its angles.
 */
const METAL = { mat: MAT.metal }
const STONE = '#e4dcd4'
/**
 * How far a direction points to the viewer: about 1.41 at 45 degrees, 0 at right angles to that,
 * -1.41 straight away from him.
 */
const nearness = (angle: number) => Math.cos(angle) + Math.sin(angle)
/** n angles around a circle, the farthest first: stones that touch are then drawn in the right order. */
export const around = (n: number) =>
  [...Array(n)].map((_, i) => (i / n) * 2 * Math.PI).sort((a, b) => nearness(a) - nearness(b))

/**
 * Two discs: the stone one is 0.04 smaller and so leaves a rim in the owner's paint. It starts
 * 0.005 inside the lower disc and ends at 0.075, hence the lift of 0.08 that callers give their
 * buildings.
 */
export function base(r: number, paint: string) {
  cylinder(0, 0, 0, r, 0.05, paint, { b: 0.02 })
  cylinder(0, 0, 0.045, r - 0.04, 0.03, PAINT.stone, { b: 0.015, aoB: 0 })
}
export function hut(x: number, y: number, w: number, h: number, paint: string) {
  const sides = walls(x, y, 0, w, w, h, PAINT.cream, { r: w * 0.16 })
  door(sides.left, 0, w * 0.3, h * 0.62)
  windows(sides.right, [0], [h * 0.5], w * 0.3, h * 0.34)
  // The roof is 1.3 times as wide as the walls: a hut of 0.3 gets a roof of 0.39, which hangs over
  // by 0.045 on each side. It starts 0.01 lower than the wall tops, so no gap shows.
  pillow(x, y, h - 0.01, w * 1.3, w * 1.3, w * 0.72, paint)
}
export function keep(x: number, y: number, r: number, h: number, paint: string) {
  // drum returns a function of the angle; π/4 turns the windows to the viewer. Keeps higher than
  // 0.5 get two rows, so one of 0.66 has them at 0.23 and 0.46, and one of 0.46 has a single row
  // at 0.23.
  windows(
    drum(x, y, 0, r, h, PAINT.cream)(Math.PI / 4),
    [0],
    h > 0.5 ? [h * 0.35, h * 0.7] : [h * 0.5],
    r * 0.7,
    r,
  )
  spire(x, y, h - 0.01, r * 1.35, r * 2.1, paint)
}
/** A ring wall with its gate towards the viewer and n towers. */
export function ringWall(r: number, h: number, n: number, paint: string) {
  const stones = n * 4
  // The circumference is shared out among the stones so that they touch: radius 0.42 with 24
  // stones gives a length of 0.11. Each stone is turned by its own angle, which keeps its thin
  // side along the radius.
  for (const a of around(stones))
    at(Math.cos(a) * r, Math.sin(a) * r, 0, a, 1, () =>
      box(0, 0, 0, 0.07, (2 * Math.PI * r) / stones, h, STONE, { r: 0.015, b: 0.02 }),
    )
  for (const a of around(n)) {
    // 0.39 is about half the step between eight towers, so with n = 8 the viewer's direction falls
    // midway between two of them.
    const x = Math.cos(a + 0.39) * r
    const y = Math.sin(a + 0.39) * r
    cylinder(x, y, 0, 0.075, h + 0.08, STONE, { b: 0.02 })
    dome(x, y, h + 0.07, 0.08, 0.1, paint)
  }
}
/**
 * Indexed by size - 1, so sizes run from 1 to 5. Each ring wall must stay inside its base: 0.42 on
 * 0.52, 0.52 on 0.62, 0.65 on 0.76.
 */
const CITIES = [
  (paint: string) => {
    base(0.36, paint)
    at(0, 0, 0.08, 0, 1, () => {
      hut(-0.02, -0.02, 0.3, 0.24, paint)
      flag(0.2, 0.12, 0, 0.36, paint, { w: 0.18, drop: 0.12 })
    })
  },
  (paint: string) => {
    base(0.44, paint)
    at(0, 0, 0.08, 0, 1, () => {
      hut(-0.18, -0.1, 0.26, 0.26, paint)
      hut(0.14, -0.18, 0.24, 0.22, paint)
      hut(0.06, 0.17, 0.24, 0.2, paint)
      flag(-0.02, 0, 0, 0.62, paint, { w: 0.2, drop: 0.13 })
    })
  },
  (paint: string) => {
    base(0.52, paint)
    at(0, 0, 0.08, 0, 1, () => {
      ringWall(0.42, 0.1, 6, paint)
      keep(-0.06, -0.06, 0.14, 0.46, paint)
      hut(0.18, -0.1, 0.2, 0.18, paint)
      hut(-0.08, 0.2, 0.2, 0.18, paint)
    })
  },
  (paint: string) => {
    base(0.62, paint)
    at(0, 0, 0.08, 0, 1, () => {
      ringWall(0.52, 0.14, 8, paint)
      keep(-0.08, -0.08, 0.17, 0.66, paint)
      keep(0.2, -0.2, 0.11, 0.42, paint)
      keep(-0.2, 0.2, 0.11, 0.42, paint)
      hut(0.2, 0.12, 0.22, 0.2, paint)
    })
  },
  (paint: string) => {
    base(0.76, paint)
    at(0, 0, 0.08, 0, 1, () => {
      ringWall(0.65, 0.18, 8, paint)
      palace(-0.04, -0.04, paint)
      for (const [x, y] of coords('.36 -.2, -.2 .36, .3 .3')) keep(x, y, 0.11, 0.42, paint)
    })
  },
]
/**
 * Every storey starts 0.01 or 0.02 below the top of the one beneath: walls to 0.32, roof from
 * 0.31, drum from 0.38, gold ring from 0.56, dome from 0.6, key at 0.77. A new height for one
 * moves all above it.
 */
function palace(x: number, y: number, paint: string) {
  const sides = walls(x, y, 0, 0.5, 0.5, 0.32, PAINT.cream, { r: 0.1 })
  windows(sides.left, [-0.13, 0.13], [0.17], 0.1, 0.14)
  windows(sides.right, [-0.13, 0.13], [0.17], 0.1, 0.14)
  box(x, y, 0.31, 0.56, 0.56, 0.08, paint, { r: 0.12, b: 0.04 })
  drum(x, y, 0.38, 0.18, 0.2, PAINT.cream)
  cylinder(x, y, 0.56, 0.21, 0.05, PAINT.gold, { b: 0.02, ...METAL })
  dome(x, y, 0.6, 0.19, 0.18, paint)
  key(x, y, 0.77, { axis: 'z', dir: 1, s: 1.5 })
}
export const city = (size = 1, placement?: Placement, paint = PAINT.blue) =>
  toy(() => CITIES[size - 1](paint), placement)

/** The throne castle, 3 × 3: violet and brass, a crown on its highest dome. */
export const throne = (placement?: Placement) =>
  toy(() => {
    cylinder(0, 0, 0, 1.38, 0.07, PAINT.gold, { b: 0.03, ...METAL })
    cylinder(0, 0, 0.06, 1.3, 0.04, '#e9ddf5', { b: 0.02, aoB: 0 })
    // The two discs end at 0.06 + 0.04 = 0.1, which is the floor for everything inside.
    at(0, 0, 0.1, 0, 1, () => {
      ringWall(1.14, 0.24, 10, PAINT.violet)
      const sides = walls(0, 0, 0, 1.1, 1.1, 0.5, PAINT.cream, { r: 0.18 })
      door(sides.left, 0, 0.28, 0.36, PAINT.violet)
      windows(sides.left, [-0.34, 0.34], [0.28], 0.14, 0.2)
      windows(sides.right, [-0.34, 0, 0.34], [0.28], 0.14, 0.2)
      box(0, 0, 0.49, 1.2, 1.2, 0.12, PAINT.violet, { r: 0.2, b: 0.06 })
      for (const [x, y] of coords('.56 .56, .56 -.56, -.56 .56, -.56 -.56')) {
        windows(drum(x, y, 0, 0.19, 0.84, PAINT.cream)(Math.PI / 4), [0], [0.3, 0.6], 0.1, 0.15)
        spire(x, y, 0.83, 0.26, 0.4, PAINT.violet)
      }
      windows(drum(0, 0, 0.6, 0.36, 0.4, PAINT.cream)(Math.PI / 4), [-0.22, 0, 0.22], [0.2], 0.11, 0.18)
      cylinder(0, 0, 0.98, 0.42, 0.09, PAINT.gold, { b: 0.035, ...METAL })
      dome(0, 0, 1.06, 0.37, 0.3, PAINT.violet)
      // The dome ends at 1.06 + 0.3 = 1.36; crown starts its band 0.05 lower, so it grips the
      // dome.
      crown(0, 0, 1.36, 0.26)
    })
  }, placement)
function crown(x: number, y: number, z: number, r: number) {
  // The profile climbs the outside, crosses the rim at 0.2 and comes down again inside to 0.04,
  // which makes the band hollow.
  lathe(
    [x, y, z - 0.05],
    [
      [r * 0.84, 0],
      [r * 0.9, 0.03],
      [r, 0.2],
      [r * 0.93, 0.2],
      [r * 0.8, 0.04],
    ],
    PAINT.gold,
    METAL,
  )
  for (const a of around(7)) {
    // A point at k times the radius in direction a. The prongs run from 0.95 to 1.12 and so lean
    // outwards, with a ball at 1.14 on each tip.
    const on = (k: number): [number, number] => [x + Math.cos(a) * r * k, y + Math.sin(a) * r * k]
    rod([...on(0.95), z + 0.12], [...on(1.12), z + 0.32], r * 0.17, PAINT.gold, { r2: r * 0.06, ...METAL })
    ball(...on(1.14), z + 0.35, r * 0.15, PAINT.coral)
  }
}
