// The air force, level 1 to 10: from balloon to jet. z = 0 is the flying height.
import {
  at,
  ball,
  box,
  coords,
  lathe,
  loft,
  MAT,
  type Placement,
  type Point,
  rings,
  rod,
  roundedPolygon,
  smooth,
} from '../core'
import { key, PAINT } from '../core/parts'
import { rider, tailToNose, unit } from './gear'

/**
 * Spread into a shape's options beside its own settings, or passed alone where the shape needs
 * nothing else.
 */
const METAL = { mat: MAT.metal }
const SOFT = { mat: MAT.soft }
const GLASS = '#59c3f0'
/**
 * The third row is the x axis, so what a lathe takes as height becomes a place along the flight
 * direction, and its radius opens in y and z.
 */
const FORWARD = { basis: coords('0 1 0, 0 0 1, 1 0 0') }
/**
 * Makes a corner's second number the world height and lets the thickness grow towards negative y.
 * That is why fin starts at y + 0.02: with rings up to 0.04 it ends at y - 0.02, centred on y.
 */
const UPRIGHT = { basis: coords('1 0 0, 0 0 1, 0 -1 0') }

/**
 * Levels count from 1, so level 1 reads LEVELS[0]. Outside 1 to 10 there is no entry and the call
 * throws. LEVELS is filled at the end of the module, so this can only be called once loading is
 * done.
 */
export const air = (level = 1, placement?: Placement, paint?: string) => LEVELS[level - 1](placement, paint)

/** A body turned around the flight axis: pairs of radius and x. */
export const fuselage = (profile: number[][], paint: string, pos = [0, 0, 0]) =>
  lathe(pos, smooth(profile), paint, FORWARD)
/** A fuselage with a belt around it, between two places along its length. */
export const belted = (profile: number[][], paint: string, pos: number[], belt: string, ends: number[]) => {
  // Both limits are exclusive and the lower one must come first; with ends swapped no point would
  // get the belt colour.
  const paintAt = (x: number) => (x > ends[0] && x < ends[1] ? belt : paint)
  // Colours are attached after smoothing, so each point that smooth returns gets one, and the
  // belt's edges fall on those points rather than exactly on the given ends.
  return lathe(
    pos,
    smooth(profile).map(([r, x]) => [r, x, 1, paintAt(x)]),
    paint,
    FORWARD,
  )
}
/** A flat wing from its corner points (x, y) at height z; the corners run clockwise seen from above. */
export const wing = (corners: Point[], z: number, paint: string, { thick = 0.05, r = 0.06 } = {}) =>
  loft(
    roundedPolygon(corners, r, 6),
    [0, 0, z],
    rings([
      [0.025, 0],
      [0.004, thick * 0.25],
      [0, thick * 0.5],
      [0.004, thick * 0.75],
      [0.03, thick],
    ]),
    paint,
  )
/**
 * x is the middle of the chord and span is half the full width. Only the front corners are cut
 * back towards the tips. For x 0.08 and chord 0.26 the back edge lies at -0.05, the front at 0.21
 * and the front of the tips at 0.158.
 */
export function straightWing(x: number, span: number, chord: number, z: number, paint: string) {
  const back = x - chord * 0.5
  const tip = x + chord * 0.3
  const front = x + chord * 0.5
  wing(
    [
      [back, -span],
      [tip, -span],
      [front, -span * 0.3],
      [front, span * 0.3],
      [tip, span],
      [back, span],
    ],
    z,
    paint,
  )
}
/**
 * Unlike in straightWing, x is the front edge at the root. The tip moves back by sweep and keeps
 * 45 % of the chord. With x 0.18, chord 0.4 and sweep 0.3 the root runs from -0.22 to 0.18 and the
 * tip from -0.30 to -0.12.
 */
export const sweptWing = (
  x: number,
  span: number,
  chord: number,
  sweep: number,
  z: number,
  paint: string,
) => {
  for (const s of [-1, 1]) {
    const c = [
      [x - chord, 0],
      [x, 0],
      [x - sweep, s * span],
      [x - sweep - chord * 0.45, s * span],
    ]
    // Mirroring to negative y turns the order of the corners around, so that half is reversed to
    // run the same way as the other. Reversing in place is harmless because c is built anew for
    // each side.
    wing(s < 0 ? c.reverse() : c, z, paint, { r: 0.035 })
  }
}
/** A tail fin from its corner points (x, z). */
export const fin = (corners: Point[], y: number, paint: string) =>
  loft(
    roundedPolygon(corners, 0.03),
    [0, y + 0.02, 0],
    rings(coords('.01 0, 0 .01, 0 .03, .01 .04')),
    paint,
    UPRIGHT,
  )
export const canopy = (x: number, z: number, r = 0.085) => ball(x, 0, z, r, GLASS, { sz: 0.95 })
/**
 * Two rods cross at right angles through the hub, which gives four blades in the plane across the
 * flight axis. The hub ball sits 0.02 further forward so it shows in front of them.
 */
export function propeller(x: number, y: number, z: number, r: number) {
  for (const a of [0.5, 0.5 + Math.PI / 2]) {
    const tip = (side: number) => [x, y + Math.cos(a) * r * side, z + Math.sin(a) * r * side]
    rod(tip(-1), tip(1), 0.026, PAINT.cream, { b: 0.8 })
  }
  ball(x + 0.02, y, z, 0.05, PAINT.gold, METAL)
}
export function rotor(x: number, z: number, r: number, blades: number) {
  rod([x, 0, z - 0.12], [x, 0, z + 0.02], 0.03, PAINT.gold, METAL)
  for (let i = 0; i < blades; i++) {
    // Each rod is a full diameter with two tips, so the rods share half a turn. Two of them stand
    // at 0.9 and 0.9 + π/2; over a whole turn the second would fall exactly on the first.
    const a = 0.9 + (i / blades) * Math.PI
    const tip = (side: number) => [x + Math.cos(a) * r * side, Math.sin(a) * r * side, z]
    rod(tip(-1), tip(1), 0.034, PAINT.cream, { b: 0.8 })
  }
  ball(x, 0, z + 0.02, 0.05, PAINT.gold, METAL)
}

export const balloon = (paint: string) => {
  box(0, 0, -0.2, 0.26, 0.26, 0.16, PAINT.wood, { r: 0.08, b: 0.03, ...SOFT })
  // The rim runs from -0.08 to -0.03 and the basket ends at -0.04, so the rim wraps the edge and
  // stands slightly above it.
  box(0, 0, -0.08, 0.29, 0.29, 0.05, '#8a4f2c', { r: 0.09, b: 0.02, ...SOFT })
  for (const [x, y] of coords('-.1 -.1, .1 -.1, -.1 .1, .1 .1'))
    rod([x, y, -0.06], [x * 1.6, y * 1.6, 0.22], 0.013, PAINT.wood)
  const skin = smooth(coords('.1 .16, .18 .22, .3 .42, .33 .6, .25 .8, .11 .9, .01 .92'))
  // The cream band is picked by height on the smoothed skin, strictly between 0.46 and 0.67, so
  // reshaping the skin leaves the band where it is.
  lathe(
    [0, 0, 0],
    skin.map(([r, h]) => [r, h, 1, h > 0.46 && h < 0.67 ? PAINT.cream : paint]),
    paint,
  )
  ball(0, 0, 0.93, 0.035, PAINT.gold)
}

/**
 * The parts are handed over as functions, not drawn on the spot, so tailToNose decides when each
 * one runs. They are listed from the rear to the front, and a new part belongs at its place along
 * x.
 */
export const airship = (paint: string) =>
  tailToNose(
    () => {
      fin(coords('-.56 .16, -.36 .16, -.42 .44, -.58 .44'), 0, PAINT.cream)
      key(-0.5, 0, 0.14)
    },
    () => {
      // The gondola's top is at 0 while the hull's underside reaches down to 0.18 - 0.24 = -0.06,
      // so the two overlap and no gap shows.
      box(0.02, 0, -0.16, 0.34, 0.2, 0.16, PAINT.cream, { r: 0.08, b: 0.04 })
      fuselage(coords('.02 -.54, .11 -.46, .21 -.22, .24 .04, .21 .3, .11 .48, .01 .54'), paint, [0, 0, 0.18])
    },
  )

export const gyrocopter = (paint: string) => {
  tailToNose(
    () => {
      key(-0.44, 0, 0.1, { s: 0.9 })
      fin(coords('-.46 .04, -.3 .04, -.34 .24, -.46 .24'), 0, PAINT.cream)
      rod([-0.4, 0, 0.06], [-0.1, 0, 0.02], 0.035, PAINT.gun, METAL)
    },
    () => {
      fuselage(coords('.02 -.24, .12 -.16, .16 0, .13 .18, .06 .28, .01 .3'), paint)
      rider(-0.02, 0, 0.06, paint, { k: 0.6, reach: 0.12 })
    },
  )
  // The mast ends at 0.56 and the rotor at 0.58 brings its own short axle from 0.46 to 0.60, so
  // the two overlap. Move both heights together.
  rod([-0.14, 0, 0.06], [-0.14, 0, 0.56], 0.024, PAINT.gun, METAL)
  rotor(-0.14, 0.58, 0.46, 1)
}

export const biplane = (paint: string) => {
  straightWing(0.08, 0.48, 0.26, -0.08, PAINT.cream)
  tailToNose(
    () => {
      straightWing(-0.36, 0.18, 0.16, 0.0, PAINT.cream)
      fin(coords('-.46 .02, -.28 .02, -.36 .22, -.46 .2'), 0, paint)
      key(-0.44, 0, 0.02, { s: 0.9 })
    },
    () => {
      fuselage(coords('.02 -.46, .06 -.36, .11 -.1, .13 .14, .12 .3, .06 .34'), paint)
      rider(-0.14, 0, 0.06, paint, { k: 0.5 })
    },
    () => propeller(0.36, 0, 0, 0.2),
  )
  // The struts fill the space between the lower wing's top at -0.03 and the upper wing's underside
  // at 0.24. A change to either wing's height needs new ends here.
  for (const y of [-0.36, 0.36]) rod([0.08, y, -0.02], [0.08, y, 0.22], 0.02, PAINT.wood, SOFT)
  straightWing(0.1, 0.52, 0.26, 0.24, paint)
}

export const monoplane = (paint: string) => {
  straightWing(0.05, 0.56, 0.28, -0.05, PAINT.cream)
  tailToNose(
    () => {
      straightWing(-0.38, 0.2, 0.15, 0.0, PAINT.cream)
      fin(coords('-.48 .04, -.28 .04, -.36 .26, -.46 .24'), 0, paint)
    },
    () => {
      fuselage(coords('.01 -.48, .05 -.42, .1 -.2, .135 .04, .14 .2, .12 .34, .1 .36'), paint)
      canopy(0.08, 0.12)
      key(-0.1, 0, 0.11, { axis: 'z', dir: 1, s: 0.9 })
    },
    () => {
      // The gold cowl starts at 0.34, just inside the body's end at 0.36, and closes around 0.455,
      // so the propeller at 0.44 sits at its tip. Its profile is not smoothed and keeps its
      // corners.
      lathe([0.34, 0, 0], coords('.118 0, .12 .03, .1 .07, .06 .1, .02 .115'), PAINT.gold, {
        ...FORWARD,
        ...METAL,
      })
      propeller(0.44, 0, 0, 0.22)
    },
  )
}

export const helicopter = (paint: string) => {
  for (const y of [-0.16, 0.16]) {
    rod([-0.2, y, -0.22], [0.26, y, -0.22], 0.026, PAINT.gun, { b: 0.9, ...METAL })
    rod([0, y, -0.2], [0, y * 0.6, -0.06], 0.02, PAINT.gun, METAL)
  }
  // The body ends open at x 0.14 with radius 0.2. The glass ball is centred on that very place
  // with radius 0.19 and so closes it as a nose.
  tailToNose(
    () => {
      rod([-0.62, 0, 0.1], [-0.16, 0, 0.05], 0.05, paint, { r2: 0.08 })
      fin(coords('-.66 .06, -.52 .06, -.58 .32, -.68 .3'), 0, PAINT.cream)
      key(-0.64, 0, 0.1, { s: 0.9 })
    },
    () => fuselage(coords('.04 -.26, .17 -.18, .22 .0, .2 .14'), paint, [0, 0, 0.04]),
    () => ball(0.14, 0, 0.04, 0.19, GLASS),
  )
  rotor(0, 0.36, 0.5, 2)
}

export const twinBoom = (paint: string) => {
  straightWing(0.04, 0.62, 0.28, -0.03, PAINT.cream)
  // A boom reaches from x -0.52 to 0.28. The fins, the tail wing and the propellers rely on this
  // and on y ±0.26: the propellers turn at 0.28 and the tail wing spans ±0.28 to tie both ends
  // together.
  const boom = (y: number) =>
    fuselage(coords('.02 -.52, .05 -.46, .07 -.1, .1 .12, .08 .28'), paint, [0, y, 0])
  tailToNose(
    () => {
      straightWing(-0.46, 0.28, 0.14, 0.06, PAINT.cream)
      for (const y of [-0.26, 0.26]) fin(coords('-.56 .0, -.4 .0, -.46 .2, -.56 .2'), y, paint)
    },
    () => {
      boom(-0.26)
      boom(0.26)
      fuselage(coords('.02 -.24, .09 -.14, .13 .06, .12 .24, .05 .38'), paint, [0, 0, 0.03])
      canopy(0.2, 0.1, 0.09)
      key(-0.06, 0, 0.13, { axis: 'z', dir: 1, s: 0.9 })
    },
    () => {
      for (const y of [-0.26, 0.26]) propeller(0.28, y, 0, 0.17)
    },
  )
}

export const flyingWing = (paint: string) => {
  sweptWing(0.34, 0.66, 0.56, 0.46, -0.04, paint)
  // These corners are listed the opposite way round from those in straightWing, hence the reverse.
  wing(coords('-.22 -.16, -.22 .16, .3 .1, .4 0, .3 -.1').reverse(), 0, PAINT.cream, { thick: 0.1, r: 0.05 })
  canopy(0.22, 0.1, 0.09)
  // Both ends move back with the distance from the middle, to follow the swept wing: at y 0.19 a
  // pipe runs from -0.317 to 0.005, at 0.38 from -0.374 to -0.09.
  for (const y of [-0.38, -0.19, 0.19, 0.38])
    rod([-0.26 - Math.abs(y) * 0.3, y, 0.03], [0.1 - Math.abs(y) * 0.5, y, 0.03], 0.05, PAINT.gold, {
      b: 0.6,
      ...METAL,
    })
  key(-0.08, 0, 0.1, { axis: 'z', dir: 1, s: 1 })
}

export const jet = (paint: string) => {
  sweptWing(0.18, 0.56, 0.4, 0.3, -0.04, PAINT.cream)
  tailToNose(
    () => {
      lathe([-0.54, 0, 0], coords('.09 0, .11 .02, .11 .08'), PAINT.gold, { ...FORWARD, ...METAL })
      sweptWing(-0.32, 0.24, 0.18, 0.12, 0.02, PAINT.cream)
      fin(coords('-.5 .08, -.2 .08, -.42 .38, -.54 .38'), 0, paint)
    },
    () => {
      fuselage(coords('.1 -.48, .13 -.3, .14 .06, .11 .34, .05 .56, .01 .64'), paint)
      canopy(0.2, 0.11, 0.09)
      key(-0.06, 0, 0.13, { axis: 'z', dir: 1, s: 0.9 })
    },
  )
}

export const deltaJet = (paint: string) =>
  at(0, 0, 0, 0, 0.86, () => {
    for (const s of [-1, 1]) {
      // The back edge is straight at -0.56 from root to tip, which sweptWing cannot give with its
      // fixed tip chord, so the corners are set here and mirrored in the same way.
      const c = [
        [-0.56, 0],
        [0.44, 0],
        [-0.38, s * 0.66],
        [-0.56, s * 0.66],
      ]
      wing(s < 0 ? c.reverse() : c, -0.05, paint, { r: 0.05, thick: 0.07 })
    }
    tailToNose(
      () => {
        for (const y of [-0.13, 0.13])
          lathe([-0.66, y, 0], coords('.09 0, .115 .02, .115 .1'), PAINT.gold, { ...FORWARD, ...METAL })
      },
      () => {
        // With radius 0.13 at y ±0.13 the two bodies meet on the centre line and reach out to
        // ±0.26, which is where the fins stand.
        for (const y of [-0.13, 0.13])
          fuselage(coords('.11 -.58, .13 -.4, .13 0, .1 .1'), PAINT.cream, [0, y, 0])
        for (const y of [-0.26, 0.26]) fin(coords('-.58 0, -.26 0, -.46 .36, -.62 .36'), y, paint)
        key(-0.28, 0, 0.12, { axis: 'z', dir: 1, s: 1.25 })
      },
      () => {
        fuselage(coords('.1 -.2, .14 .04, .13 .36, .06 .66'), paint, [0, 0, 0.03])
        fuselage(coords('.065 .62, .05 .72, .01 .82'), PAINT.gold, [0, 0, 0.03])
        canopy(0.3, 0.13, 0.1)
      },
    )
  })

/**
 * The position in this list is the level. The builders take only a paint; unit turns each into a
 * function that also takes a placement. They are constants, so the list has to follow them.
 */
const LEVELS = [
  balloon,
  airship,
  gyrocopter,
  biplane,
  monoplane,
  helicopter,
  twinBoom,
  flyingWing,
  jet,
  deltaJet,
].map(build => unit(build, { hover: 0.4 }))
