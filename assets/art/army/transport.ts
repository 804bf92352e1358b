// Cargo aircraft, level 1 to 10: from a balloon with a crate to a flying whale. z = 0 is the flying height.
import { at, ball, box, coords, draw, face, flat, lathe, MAT, type Placement, rod, smooth } from '../core'
import { key, PAINT } from '../core/parts'
import { canopy, fin, fuselage, propeller, rotor, straightWing, sweptWing } from './air'
import { rider, tailToNose, unit } from './gear'

const METAL = { mat: MAT.metal }
const SOFT = { mat: MAT.soft }

/**
 * Takes levels 1 to 10 only, as any other level has no entry to call.
 */
export const transport = (level = 1, placement?: Placement, paint?: string) =>
  LEVELS[level - 1](placement, paint)

/** A crate on ropes below whatever flies. */
export function load(x: number, z: number, size = 0.2, drop = 0.14) {
  // The given z is the point where the ropes meet, and drop is the gap down to a full cube of
  // size. The crate is only 0.86 as high, so its lid hangs a little lower: for the glider's z =
  // -0.04 and size 0.17 the floor is at -0.35 and the lid near -0.2.
  const low = z - drop - size
  const p = box(x, 0, low, size, size, size * 0.86, '#d99a58', { r: 0.02, b: 0.02, ...SOFT })
  // Only the +y and +x walls get the pale strap, at half the crate's height.
  for (const front of [face(p, '+y', [x, size / 2, low]), face(p, '+x', [x + size / 2, 0, low])])
    draw(front, flat.rect(size * 0.9, size * 0.15, 0.01, 0, size * 0.43), '#f0bd7c')
  // The signs pick the four corners. Ropes start at 0.42 of the size from the middle, inside the
  // edge, and slightly below the lid, so their ends are buried in the wood.
  for (const [a, b] of coords('-1 -1, 1 -1, -1 1, 1 1'))
    rod([x + (a * size) / 2.4, (b * size) / 2.4, low + size * 0.84], [x, 0, z], 0.009, PAINT.wood)
}

const cargoBalloon = (paint: string) => {
  load(0, 0.16, 0.24, 0.1)
  const skin = smooth(coords('.1 .16, .2 .24, .31 .44, .33 .6, .24 .8, .11 .9, .01 .92'))
  // The test runs on the smoothed profile. None of the seven points given lies strictly inside
  // either band, so the cream comes from the points that smooth puts between them. Points exactly
  // on a limit keep the team's paint.
  const striped = (h: number) => (h > 0.24 && h < 0.44) || (h > 0.6 && h < 0.8)
  lathe(
    [0, 0, 0],
    skin.map(([r, h]) => [r, h, 1, striped(h) ? PAINT.cream : paint]),
    paint,
  )
  ball(0, 0, 0.93, 0.035, PAINT.gold)
}
const glider = (paint: string) => {
  straightWing(0.06, 0.62, 0.24, 0.02, paint)
  tailToNose(
    () => {
      // The boom runs from the tail to x = 0, well into the body that starts at -0.2, so the two
      // join without a gap.
      rod([-0.46, 0, 0.02], [0, 0, 0], 0.035, PAINT.wood, SOFT)
      straightWing(-0.42, 0.18, 0.12, 0.02, PAINT.cream)
      fin(coords('-.5 .04, -.36 .04, -.44 .22, -.5 .22'), 0, paint)
    },
    () => {
      fuselage(coords('.03 -.2, .1 -.08, .12 .1, .06 .28, .01 .32'), PAINT.cream)
      rider(0.06, 0, 0.02, paint, { k: 0.5 })
    },
  )
  load(0, -0.04, 0.17)
}
const seaplane = (paint: string) => {
  // The floats' profile starts at 0, unlike a fuselage centred on the origin, so the origin at x =
  // -0.2 puts them from -0.2 to 0.26.
  for (const y of [-0.18, 0.18])
    lathe([-0.2, y, -0.22], smooth(coords('.02 0, .06 .1, .065 .3, .02 .46')), PAINT.cream, {
      basis: coords('0 1 0, 0 0 1, 1 0 0'),
    })
  tailToNose(
    () => {
      straightWing(-0.4, 0.19, 0.14, 0, PAINT.cream)
      fin(coords('-.5 .02, -.3 .02, -.38 .24, -.48 .22'), 0, paint)
      key(-0.48, 0, 0.02, { s: 0.9 })
    },
    () => {
      fuselage(coords('.01 -.48, .06 -.38, .13 -.14, .16 .08, .14 .28, .1 .32'), paint)
      canopy(0.12, 0.13)
    },
    () => propeller(0.36, 0, 0.02, 0.2),
  )
  // At z = 0.16 the wing lies on the back of the body, whose largest radius is also 0.16.
  straightWing(0.02, 0.56, 0.26, 0.16, PAINT.cream)
}
const cargoCopter = (paint: string) => {
  load(0, -0.06, 0.22, 0.12)
  tailToNose(
    () => {
      rod([-0.56, 0, 0.14], [-0.16, 0, 0.06], 0.05, paint, { r2: 0.08 })
      fin(coords('-.62 .1, -.48 .1, -.54 .34, -.64 .32'), 0, PAINT.cream)
      key(-0.6, 0, 0.14, { s: 0.9 })
    },
    () => fuselage(coords('.05 -.24, .18 -.14, .21 .04, .18 .16'), paint, [0, 0, 0.05]),
    () => ball(0.16, 0, 0.05, 0.17, '#59c3f0'),
  )
  // The body's top is at 0.05 + 0.21 = 0.26, which leaves 0.1 between it and the rotor.
  rotor(0, 0.36, 0.52, 2)
}
/** A body fat enough for freight; engines sit in pairs on the wing. */
const freightPlane = (paint: string, { k = 1, engines = 2, span = 0.6, high = 0.12 }) => {
  // Any number other than 2 gives four engines. The outer pair sits at 0.4, so the four-engined
  // plane is also given a larger span of 0.74.
  const places = engines === 2 ? [-0.24, 0.24] : [-0.4, -0.2, 0.2, 0.4]
  // The scale k applies to the whole plane around the origin, so all sizes inside are those for k
  // = 1.
  at(0, 0, 0, 0, k, () => {
    tailToNose(
      () => {
        straightWing(-0.5, 0.24, 0.15, 0.08, PAINT.cream)
        fin(coords('-.62 .06, -.38 .06, -.5 .38, -.62 .38'), 0, paint)
        key(-0.62, 0, 0.08, { s: 1 })
      },
      () => {
        const body = fuselage(coords('.02 -.62, .1 -.48, .19 -.2, .2 .14, .16 .36, .08 .46, .01 .49'), paint)
        for (const side of [face(body, '+y', [0, 0.18, 0]), face(body, '-y', [0, -0.18, 0])])
          draw(side, flat.rect(0.3, 0.1, 0.04, 0, 0.02), PAINT.cream)
        canopy(0.3, 0.13, 0.1)
      },
    )
    straightWing(0.04, span, 0.28, high, PAINT.cream)
    for (const y of places) {
      // Engine and propeller take their height from high, so they stay with the wing when it
      // moves. The propeller turns 0.02 ahead of the engine's front.
      rod([-0.02, y, high + 0.02], [0.22, y, high + 0.02], 0.06, PAINT.gold, { b: 0.5, ...METAL })
      propeller(0.24, y, high + 0.02, 0.13)
    }
  })
}
const freightAirship = (paint: string) => {
  // Two smaller crates at equal distances from the middle, on short ropes, keep the load balanced
  // under the body.
  load(-0.2, 0.02, 0.17, 0.08)
  load(0.2, 0.02, 0.17, 0.08)
  tailToNose(
    () => {
      fin(coords('-.64 .18, -.42 .18, -.5 .5, -.66 .5'), 0, PAINT.cream)
      key(-0.62, 0, 0.22, { s: 1.1 })
    },
    () =>
      fuselage(
        coords('.02 -.66, .13 -.56, .25 -.26, .28 .06, .24 .36, .12 .56, .01 .62'),
        paint,
        [0, 0, 0.26],
      ),
  )
  box(0, 0, -0.02, 0.34, 0.16, 0.1, PAINT.cream, { r: 0.06, b: 0.03 })
}
const tandemCopter = (paint: string) => {
  load(0, -0.12, 0.24, 0.08)
  tailToNose(
    () => {
      rod([-0.4, 0, 0.04], [-0.4, 0, 0.26], 0.08, paint)
      key(-0.56, 0, 0.04, { s: 1 })
    },
    () => {
      fuselage(coords('.06 -.54, .16 -.42, .18 0, .17 .34, .1 .5'), paint)
      for (const y of [-0.17, 0.17])
        for (const x of [-0.2, 0, 0.2]) ball(x, y, 0.04, 0.04, '#59c3f0', { spec: 0.5 })
    },
    () => {
      // The body's profile stops at a radius of 0.1 instead of closing, and this glass ball fills
      // the open end as a nose.
      ball(0.42, 0, 0.03, 0.13, '#59c3f0')
      rod([0.34, 0, 0.1], [0.34, 0, 0.2], 0.07, paint)
    },
  )
  // The rear rotor sits 0.06 higher than the front one, so the two do not turn in the same plane.
  rotor(-0.4, 0.42, 0.4, 2)
  rotor(0.36, 0.36, 0.4, 2)
}
const flyingBoat = (paint: string) =>
  at(0, 0, 0, 0, 0.96, () => {
    // The sizes in here are shrunk by 0.96 around the origin when placed: the fin's rear end at
    // -0.66 comes out near -0.63.
    sweptWing(0.24, 0.68, 0.4, 0.28, 0.1, PAINT.cream)
    tailToNose(
      () => {
        sweptWing(-0.42, 0.28, 0.2, 0.12, 0.3, PAINT.cream)
        fin(coords('-.64 .06, -.34 .06, -.52 .38, -.66 .38'), 0, paint)
        key(-0.64, 0, 0.08, { s: 1.1 })
      },
      () => {
        fuselage(coords('.03 -.64, .12 -.46, .2 -.14, .21 .2, .16 .46, .05 .62, .01 .65'), paint)
        canopy(0.36, 0.14, 0.11)
      },
    )
    for (const y of [-0.3, 0.3]) rod([-0.14, y, 0], [0.14, y, 0], 0.075, PAINT.gold, { b: 0.4, ...METAL })
  })
/** A sky whale: a jet with the belly, the fins and the smile of one. */
const skyWhale = (paint: string) =>
  at(0, 0, 0, 0, 0.98, () => {
    sweptWing(0.2, 0.66, 0.42, 0.3, -0.02, PAINT.gold)
    tailToNose(
      () => {
        sweptWing(-0.5, 0.34, 0.22, 0.16, 0.12, paint)
        key(-0.3, 0, 0.3, { axis: 'z', dir: 1, s: 1.5 })
      },
      () =>
        fuselage(coords('.03 -.66, .1 -.5, .26 -.12, .3 .18, .24 .44, .1 .58, .01 .61'), paint, [0, 0, 0.04]),
      () => {
        canopy(0.36, 0.26, 0.1)
        for (const y of [-0.21, 0.21]) ball(0.36, y, 0.08, 0.045, PAINT.white, { spec: 0 })
        // Each pupil is moved forward and outward by about 0.032. With its radius of 0.026 it
        // reaches 0.058 from the middle of the white, past the 0.045 of the eyeball, and so shows
        // on its surface.
        for (const y of [-0.23, 0.23]) ball(0.385, y, 0.085, 0.026, '#3b2350', { spec: 0 })
      },
    )
    for (const y of [-0.34, 0.34])
      rod([-0.12, y, -0.06], [0.16, y, -0.06], 0.085, PAINT.gold, { b: 0.4, ...METAL })
  })

/** Without a place of their own, for other pictures that show them. */
export const TRANSPORTS = [
  cargoBalloon,
  glider,
  seaplane,
  cargoCopter,
  (paint: string) => freightPlane(paint, { k: 0.94 }),
  freightAirship,
  tandemCopter,
  (paint: string) => freightPlane(paint, { engines: 4, span: 0.74 }),
  flyingBoat,
  skyWhale,
]
/**
 * The position in TRANSPORTS is the level here, so a new entry in the middle shifts all later
 * levels. TRANSPORTS keeps the bare builders, while unit adds the placement and the hover that all
 * ten share.
 */
const LEVELS = TRANSPORTS.map(build => unit(build, { hover: 0.4 }))
