// The artillery, level 1 to 10: from slingshot to giant cannon
import {
  at,
  ball,
  box,
  coords,
  cylinder,
  draw,
  flat,
  MAT,
  type Part,
  type Placement,
  plane,
  rod,
  type Vector,
} from '../core'
import { key, PAINT } from '../core/parts'
import { barrel, frontAndBack, tailToNose, tracks, unit, wheels } from './gear'
import { cab } from './land'

const METAL = { mat: MAT.metal }
const SOFT = { mat: MAT.soft }

/**
 * Level 1 reads the first entry. A level outside 1 to 10 finds none and the call throws.
 */
export const artillery = (level = 1, placement?: Placement, paint?: string) =>
  LEVELS[level - 1](placement, paint)

const slingshot = (paint: string) =>
  tailToNose(
    () => {
      wheels([-0.2], [-0.17, 0.17], 0.1, { w: 0.08 })
      box(-0.02, 0, 0.08, 0.56, 0.24, 0.08, paint, { r: 0.05, b: 0.03 })
      key(-0.3, 0, 0.13, { s: 0.9 })
    },
    () => ball(-0.16, 0, 0.42, 0.1, PAINT.coral),
    () => {
      rod([0.14, 0, 0.14], [0.14, 0, 0.36], 0.05, PAINT.wood, SOFT)
      for (const s of [-1, 1]) {
        rod([0.14, 0, 0.34], [0.14, s * 0.17, 0.62], 0.045, PAINT.wood, SOFT)
        // The bands end at y ±0.08 beside the ball's centre. The ball's radius is 0.1, so they
        // vanish inside it and seem to hold it.
        rod([0.13, s * 0.17, 0.6], [-0.16, s * 0.08, 0.42], 0.018, PAINT.cream)
      }
    },
    () => wheels([0.2], [-0.17, 0.17], 0.1, { w: 0.08 }),
  )

/** A wide, short pot that throws high. */
const mortar = (paint: string) => {
  cylinder(0, 0, 0, 0.3, 0.08, PAINT.gun, { b: 0.03 })
  box(0, 0, 0.07, 0.3, 0.42, 0.12, paint, { r: 0.06, b: 0.04 })
  tailToNose(
    () => key(-0.28, 0, 0.16, { s: 1 }),
    () => pot([-0.08, 0, 0.14], [0.16, 0, 0.56], 0.17, paint),
  )
}
/**
 * Draws a pot from its foot a to its rim b, where r is the radius at the rim and the foot is 12 %
 * narrower.
 */
function pot(a: Vector, b: Vector, r: number, paint: string) {
  rod(a, b, r * 0.88, paint, { r2: r, b: 0.5 })
  const d = [0, 1, 2].map(i => b[i] - a[i])
  // The point at share k of the way from a to b; above 1 it lies beyond b. The gold ring ends at
  // 1.05, and the mouth uses the same point so that it lies on the ring's end.
  const on = (k: number) => [0, 1, 2].map(i => a[i] + d[i] * k)
  mouth(rod(on(0.86), on(1.05), r * 1.12, PAINT.gold, { b: 0.2, ...METAL }), on(1.05), d, r * 0.78)
}
/** The dark mouth of a barrel that looks along d. */
function mouth(part: Part, at: Vector, d: Vector, r: number) {
  // Only x and z count, so a barrel must not lean sideways, and d needs some length or the
  // division fails. The up direction is d turned by a quarter: for the mortar, d is (0.24, 0,
  // 0.42), l about 0.484 and up about (-0.87, 0, 0.50).
  const l = Math.hypot(d[0], d[2])
  const across = [0, 1, 0]
  const up = [-d[2] / l, 0, d[0] / l]
  // The disc is drawn on the part passed in, so the ring has to be built first, which passing its
  // result as an argument ensures.
  draw(plane(part, at, across, up), flat.circle(r), '#4a3350', { lit: false })
}

interface Gun {
  /**
   * How far the barrel runs along x, not its true length, since it also rises by 0.3 of this. The
   * cannon's 0.52 leads from (-0.12, 0.24) to (0.40, 0.396).
   */
  len: number
  r: number
  pipe?: string
  shield?: boolean
}
/**
 * Without a pipe colour the barrel takes the team paint, which works because paint is an earlier
 * parameter.
 */
const fieldGun = (paint: string, { len, r, pipe = paint, shield = false }: Gun) => {
  for (const s of [-1, 1]) rod([0, s * 0.06, 0.2], [-0.46, s * 0.14, 0.04], 0.04, PAINT.wood, SOFT)
  tailToNose(
    () => {
      rod([-0.2, 0, 0.22], [-0.1, 0, 0.24], r * 1.2, pipe, { b: 0.6 })
      key(-0.2, 0, 0.24, { s: 0.9 })
    },
    () => {
      wheels([0], [-0.2, 0.2], 0.19, { w: 0.08, paint })
      if (shield) gunShield(0.1, paint)
    },
    () => barrel([-0.12, 0, 0.24], [len - 0.12, 0, 0.24 + len * 0.3], r, pipe),
  )
}
function gunShield(x: number, paint: string) {
  const p = box(x, 0, 0.1, 0.05, 0.62, 0.42, paint, { r: 0.02, b: 0.02 })
  // The place and the 0.05 repeat the values of the box, so that the stars lie on its two faces.
  // Keep them equal.
  frontAndBack(p, [x, 0, 0.1], 0.05, side => draw(side, flat.star(0.07, -0.2, 0.3), PAINT.cream))
}
const cannon = (paint: string) => fieldGun(paint, { len: 0.52, r: 0.105 })
const shieldGun = (paint: string) => fieldGun(paint, { len: 0.86, r: 0.06, pipe: PAINT.cream, shield: true })

const flak = (paint: string) => {
  // Two beams turned by 45 and 135 degrees form the cross that serves as feet.
  for (const a of [0, Math.PI / 2])
    at(0, 0, 0, a + Math.PI / 4, 1, () => rod([-0.38, 0, 0.05], [0.38, 0, 0.05], 0.05, PAINT.gun, SOFT))
  cylinder(0, 0, 0.04, 0.2, 0.12, paint, { b: 0.03 })
  tailToNose(
    () => {
      key(-0.2, 0, 0.14, { s: 0.9 })
      box(-0.08, 0, 0.15, 0.24, 0.36, 0.2, paint, { r: 0.06, b: 0.04 })
    },
    () => {
      // Pairs of y and extra height. Neighbours alternate between 0 and 0.1, so the four barrels
      // stand in two staggered rows while sharing one slope.
      for (const [y, up] of coords('-.132 0, -.044 .1, .044 0, .132 .1'))
        barrel([0, y, 0.3 + up], [0.28, y, 0.68 + up], 0.034, PAINT.cream, { muzzle: 1.5 })
    },
  )
}

const gunTruck = (paint: string) => {
  wheels([-0.34, -0.08, 0.3], [-0.2, 0.2], 0.11)
  tailToNose(
    () => {
      key(-0.48, 0, 0.2)
      box(-0.02, 0, 0.12, 0.9, 0.38, 0.1, paint, { r: 0.06, b: 0.03 })
    },
    () => {
      box(-0.2, 0, 0.2, 0.3, 0.3, 0.14, PAINT.cream, { r: 0.07, b: 0.04 })
      barrel([-0.34, 0, 0.36], [0.36, 0, 0.62], 0.07, paint)
    },
    () => cab(0.3, paint, 0.26, 0.24),
  )
}

export const rocketTruck = (paint: string) => {
  wheels([-0.3, -0.04, 0.28], [-0.2, 0.2], 0.11)
  tailToNose(
    () => {
      key(-0.44, 0, 0.2)
      box(0, 0, 0.12, 0.84, 0.38, 0.1, paint, { r: 0.06, b: 0.03 })
    },
    () => {
      // Two layers of three make six tubes, the lower layer first. Each rises by 0.18 around its
      // z.
      for (const z of [0.34, 0.49])
        for (const y of [-0.12, 0, 0.12]) rocketTube([-0.38, y, z - 0.09], [0.1, y, z + 0.09], paint)
    },
    () => cab(0.28, PAINT.cream, 0.24, 0.24),
  )
}
function rocketTube(a: Vector, b: Vector, paint: string) {
  // Continues the line from a to b by 16 % of its length, in all three coordinates. A tube from x
  // -0.38 to 0.1 gets its tip at about 0.177, and the nose follows any slope.
  const tip = b.map((v, i) => v + (v - a[i]) * 0.16)
  tailToNose(
    () => rod(a, b, 0.07, paint, { b: 0.2 }),
    () => rod(b, tip, 0.052, PAINT.coral, { b: 0.95 }),
  )
}

const howitzer = (paint: string) => {
  tracks(0.86, 0.22, { h: 0.22, w: 0.17, n: 5 })
  box(0, 0, 0.14, 0.8, 0.42, 0.14, paint, { r: 0.1, b: 0.06, b0: 0.03 })
  tailToNose(
    () => {
      key(-0.4, 0, 0.24, { s: 1.2 })
      // Covers x -0.38 to -0.02, so the barrel, which starts at -0.06, comes out of its front
      // without a gap.
      box(-0.2, 0, 0.26, 0.36, 0.42, 0.28, paint, { r: 0.1, b: 0.06 })
    },
    () => barrel([-0.06, 0, 0.44], [0.52, 0, 0.86], 0.085, PAINT.cream, { muzzle: 1.45 }),
  )
}

const bigRocket = (paint: string) => {
  wheels([-0.42, -0.18, 0.06, 0.34], [-0.22, 0.22], 0.11)
  tailToNose(
    () => {
      key(-0.56, 0, 0.2, { s: 1.2 })
      box(-0.04, 0, 0.12, 1.0, 0.42, 0.1, paint, { r: 0.06, b: 0.03 })
    },
    () => rocket([-0.46, 0, 0.36], [0.3, 0, 0.78], 0.15, paint),
    () => cab(0.36, paint, 0.24, 0.22),
  )
}
/** A toy rocket: cream body with a team band, coral nose, three fins. */
function rocket(a: Vector, b: Vector, r: number, paint: string) {
  const d = [0, 1, 2].map(i => b[i] - a[i])
  // Places along the rocket as shares of its length. The sections below overlap by 0.02 so that no
  // seam opens, and the band is 2 % wider to stay visible over the white. The nose runs on to
  // 1.12, so the rocket is longer than from a to b.
  const on = (k: number) => [0, 1, 2].map(i => a[i] + d[i] * k)
  tailToNose(
    () => {
      for (const s of [-1, 1])
        rod([a[0], s * r, a[2]], [a[0] + 0.14, s * r * 1.1, a[2] + 0.08], 0.06, PAINT.coral, { b: 0.6 })
      rod(on(-0.06), on(0.02), r * 0.7, PAINT.gold, METAL)
    },
    () => rod(a, on(0.4), r, PAINT.white, { b: 0.2 }),
    () => rod(on(0.38), on(0.56), r * 1.02, paint, { b: 0.05 }),
    () => rod(on(0.54), on(0.78), r, PAINT.white, { b: 0.05 }),
    () => rod(on(0.76), on(1.12), r, PAINT.coral, { r2: r * 0.3, b: 0.6 }),
  )
}

const giantCannon = (paint: string) => {
  wheels([-0.46, -0.23, 0, 0.23, 0.46], [-0.26, 0.26], 0.125, { paint: PAINT.gold })
  box(0, 0, 0.16, 1.16, 0.5, 0.12, paint, { r: 0.1, b: 0.04 })
  box(0, 0, 0.27, 1.0, 0.42, 0.03, PAINT.gold, { r: 0.08, b: 0.012, ...METAL })
  // The barrel is a chain of pieces with different radii, each starting shortly before the last
  // one ends. The mouth lies at the end of the muzzle ring, and its direction (0.52, 0.26) has the
  // ring's slope of one half. Change these together.
  tailToNose(
    () => {
      key(-0.58, 0, 0.26, { s: 1.55 })
    },
    () => {
      for (const y of [-0.21, 0.21]) box(-0.16, y, 0.29, 0.34, 0.08, 0.3, paint, { r: 0.05, b: 0.03 })
      rod([-0.44, 0, 0.38], [-0.3, 0, 0.44], 0.19, paint, { b: 0.6 })
      rod([-0.32, 0, 0.43], [0.1, 0, 0.64], 0.17, paint, { b: 0.1 })
    },
    () => rod([0.06, 0, 0.62], [0.14, 0, 0.66], 0.19, PAINT.gold, { b: 0.2, ...METAL }),
    () => rod([0.12, 0, 0.65], [0.58, 0, 0.88], 0.13, paint, { b: 0.1 }),
    () =>
      mouth(
        rod([0.54, 0, 0.86], [0.66, 0, 0.92], 0.18, PAINT.gold, { b: 0.2, ...METAL }),
        [0.66, 0, 0.92],
        [0.52, 0, 0.26],
        0.115,
      ),
  )
}

/** Without a place of their own, for other pictures that show them. */
export const GUNS = [
  slingshot,
  mortar,
  cannon,
  shieldGun,
  flak,
  gunTruck,
  rocketTruck,
  howitzer,
  bigRocket,
  giantCannon,
]
/**
 * Takes its order from GUNS, so moving an entry there changes which gun a level shows.
 */
const LEVELS = GUNS.map(build => unit(build))
