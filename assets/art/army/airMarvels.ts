// The air force from level 11 on: from bomber to star ship. z = 0 is the flying height.
import { at, ball, box, coords, cylinder, dome, lathe, MAT, rod } from '../core'
import { flag, key, PAINT } from '../core/parts'
import { belted, canopy, fin, fuselage, propeller, rotor, straightWing, sweptWing, wing } from './air'
import { barrel, tailToNose } from './gear'
import { add, eyes, inFace, type Machine } from './marvels'

const METAL = { mat: MAT.metal }
/**
 * Factor for mirrored pairs: multiply a y by it to get both sides.
 */
const SIDES = [-1, 1]
/**
 * Colours only the glass drawn here. The imported canopy keeps the glass colour of its own module.
 */
const GLASS = '#8fe0f7'

/**
 * Draws a mirrored pair at ±y. x is the middle of each pod, so a longer one grows equally to front
 * and back.
 */
const pods = (x: number, y: number, z: number, paint: string, length = 0.26, r = 0.05) =>
  SIDES.map(s => rod([x - length / 2, s * y, z], [x + length / 2, s * y, z], r, paint, { b: 0.6 }))
/**
 * A key standing on the back of a machine, fixed to the centre line; z should match the top of the
 * body below it.
 */
const topKey = (x: number, z: number, s = 1.2) => key(x, 0, z, { axis: 'z', dir: 1, s })

const bomber: Machine = (paint, outfit) => {
  const { accent } = outfit
  straightWing(0.06, 0.7, 0.3, 0.02, accent)
  // Used for the basic pair at ±0.26 and again for the extra pair at ±0.5, so both look alike. The
  // body ends at x 0.28 and its propeller turns just ahead at 0.29.
  const engine = (y: number) => {
    fuselage(coords('.03 -.1, .075 0, .075 .16, .05 .22'), paint, [0.06, y, 0.02])
    propeller(0.29, y, 0.02, 0.13)
  }
  tailToNose(
    () => {
      straightWing(-0.52, 0.28, 0.17, 0.04, accent)
      fin(coords('-.62 .06, -.38 .06, -.5 .34, -.62 .34'), 0, paint)
    },
    () => {
      fuselage(coords('.03 -.62, .09 -.46, .15 -.14, .16 .2, .13 .44, .02 .54'), paint)
      canopy(0.34, 0.12, 0.1)
      topKey(-0.16, 0.15)
    },
    () => [-0.26, 0.26].map(engine),
  )
  // Extras are passed as functions, so add decides which of them run. Their order is part of the
  // design, and the basic machine above must look complete without them.
  add(
    outfit,
    () => [-0.5, 0.5].map(engine),
    () => pods(0.04, 0.38, -0.08, PAINT.coral),
    () => barrel([0.4, 0, -0.02], [0.66, 0, -0.02], 0.04, accent),
    () => SIDES.map(s => fin(coords('-.6 .06, -.46 .06, -.52 .24, -.6 .24'), s * 0.26, accent)),
    () => ball(-0.62, 0, 0.02, 0.06, PAINT.gold, METAL),
  )
}

/** Hangs on four rotors. */
const quadcopter: Machine = (paint, outfit) => {
  const { accent } = outfit
  // These four places also carry the rotors, and the legs and feet among the extras, so changing a
  // corner moves everything that hangs on it.
  const arms = coords('-.36 -.36, -.36 .36, .36 -.36, .36 .36')
  for (const [x, y] of arms) rod([0, 0, 0.04], [x, y, 0.08], 0.05, accent, { b: 0.5 })
  ball(0, 0, 0.02, 0.26, paint, { sz: 0.75 })
  ball(0.16, 0, 0.08, 0.14, GLASS)
  for (const [x, y] of arms) {
    cylinder(x, y, 0.04, 0.07, 0.1, paint, { b: 0.02 })
    // rotor has no y of its own, so at brings it to the corner. The turn depends on the corner,
    // -0.36, 0, 0 and 0.36, so the blades do not all point the same way.
    at(x, y, 0, 0.5 * (x + y), 1, () => rotor(0, 0.19, 0.24, 2))
  }
  topKey(-0.1, 0.2)
  // The feet of the last extra sit at z -0.17, right at the lower ends of the legs from the third,
  // which stop at -0.16.
  add(
    outfit,
    () => pods(0.06, 0.2, -0.16, PAINT.coral),
    () => barrel([0.14, 0, -0.12], [0.46, 0, -0.12], 0.045, accent),
    () => arms.map(([x, y]) => rod([x, y, 0.04], [x, y, -0.16], 0.03, PAINT.gun)),
    () => flag(-0.2, 0, 0.14, 0.34, paint, { w: 0.18, drop: 0.12 }),
    () => arms.map(([x, y]) => ball(x, y, -0.17, 0.05, PAINT.gold, METAL)),
  )
}

const rocketPlane: Machine = (paint, outfit) => {
  const { accent } = outfit
  sweptWing(0.12, 0.5, 0.46, 0.34, -0.03, accent)
  tailToNose(
    () => {
      // The nozzle covers x -0.66 to -0.56 and the body begins at -0.58, so they overlap. The
      // basis is the same as FORWARD in the air module, which is not exported.
      lathe([-0.66, 0, 0], coords('.1 0, .14 .03, .12 .1'), PAINT.gold, {
        basis: coords('0 1 0, 0 0 1, 1 0 0'),
        ...METAL,
      })
      fin(coords('-.6 .1, -.26 .1, -.52 .44, -.64 .44'), 0, accent)
    },
    () => {
      // The body ends at 0.48 with radius 0.1. The coral nose starts earlier, at 0.46, and
      // slightly wider at 0.105, so it covers the open end.
      fuselage(coords('.13 -.58, .18 -.3, .18 .1, .15 .34, .1 .48'), paint)
      canopy(0.2, 0.16, 0.1)
      topKey(-0.1, 0.17)
    },
    () => fuselage(coords('.105 .46, .07 .62, .01 .78'), PAINT.coral),
  )
  add(
    outfit,
    () => pods(-0.14, 0.3, -0.08, accent, 0.44, 0.07),
    () => SIDES.map(s => fin(coords('-.42 0, -.16 0, -.36 .24, -.46 .24'), s * 0.46, paint)),
    () => pods(0.04, 0.46, -0.08, PAINT.coral, 0.24),
    () => SIDES.map(s => barrel([0.2, s * 0.14, -0.06], [0.46, s * 0.14, -0.06], 0.03, accent)),
    () => ball(0.79, 0, 0, 0.05, PAINT.gold, METAL),
  )
}

const saucer: Machine = (paint, outfit) => {
  const { accent } = outfit
  // Pairs of radius and height, used without smoothing. The close pair at heights 0.115 and 0.118
  // lies on either side of the colour limit 0.116, so the change of paint happens within a very
  // short stretch.
  const rim = coords('.12 -.12, .3 -.08, .5 0, .52 .03, .5 .06, .36 .115, .35 .118, .32 .13, .22 .16')
  const paintAt = (h: number) => (h > 0.116 || (h > 0.02 && h < 0.05) ? accent : paint)
  // The cast only quiets the type checker and changes nothing at run time. Each point carries its
  // own colour as the fourth value.
  lathe([0, 0, 0], rim.map(([r, h]) => [r, h, 1, paintAt(h)]) as never, paint)
  cylinder(0, 0, 0.14, 0.24, 0.05, accent, { b: 0.02 })
  dome(0, 0, 0.18, 0.21, 0.22, GLASS, { mat: MAT.glass })
  // Keep this even: the colours alternate by index, and with an odd number two cream lamps would
  // meet where the ring closes.
  const lamps = 10
  for (let i = 0; i < lamps; i++) {
    const a = (i / lamps) * 2 * Math.PI + 0.2
    // At radius 0.42 the hull is about 0.09 high, so a lamp centred at 0.1 with radius 0.04 is
    // half sunk into it.
    ball(Math.cos(a) * 0.42, Math.sin(a) * 0.42, 0.1, 0.04, i % 2 ? PAINT.gold : PAINT.cream)
  }
  key(-0.5, 0, 0.06, { s: 1.3 })
  // The accent ball at 0.56 belongs on the tip of the mast, which ends at 0.54. The dome only
  // reaches 0.40, so without the mast the ball would float.
  add(
    outfit,
    () => rod([0, 0, 0.38], [0, 0, 0.54], 0.022, PAINT.gold, METAL),
    () => barrel([0.3, 0, -0.08], [0.6, 0, -0.1], 0.045, accent),
    () => ball(0, 0, 0.56, 0.055, accent),
    () => SIDES.map(s => barrel([0.2, s * 0.26, -0.06], [0.46, s * 0.3, -0.08], 0.035, accent)),
    () => SIDES.map(s => fin(coords('-.5 .06, -.28 .1, -.42 .32, -.54 .32'), s * 0.2, accent)),
  )
}

/** Two balloons carry a ship between them. */
const skyShip: Machine = (paint, outfit) => {
  const { accent } = outfit
  box(0, 0, -0.2, 0.62, 0.26, 0.16, PAINT.wood, { r: 0.1, b: 0.04, b0: 0.05, mat: MAT.soft })
  box(-0.1, 0, -0.06, 0.3, 0.2, 0.12, PAINT.cream, { r: 0.05, b: 0.03 })
  for (const s of SIDES) {
    // The ropes lean outwards and end at 0.16, inside the balloons, whose undersides are near 0.1,
    // so no loose ends show.
    for (const x of [-0.2, 0.2]) rod([x, s * 0.1, -0.06], [x, s * 0.2, 0.16], 0.016, PAINT.wood)
    const skin = coords('.02 -.56, .1 -.46, .18 -.2, .2 .04, .17 .3, .09 .48, .01 .56')
    // The balloons are 0.2 in radius at y ±0.22, which leaves a gap of 0.04 between them for the
    // tail fin on the centre line.
    belted(skin, paint, [0, s * 0.22, 0.3], accent, [-0.2, 0.12])
  }
  fin(coords('-.58 .3, -.34 .34, -.46 .62, -.6 .6'), 0, accent)
  key(-0.36, 0, -0.1, { s: 1.2 })
  add(
    outfit,
    () => propeller(0.36, 0, -0.12, 0.14),
    () => SIDES.map(s => barrel([0, s * 0.13, -0.1], [0.26, s * 0.16, -0.1], 0.032, accent)),
    () => SIDES.map(s => fin(coords('-.54 .26, -.36 .26, -.46 .5, -.56 .5'), s * 0.34, accent)),
    () => flag(0, 0, 0.06, 0.6, paint, { w: 0.2, drop: 0.13 }),
    () => SIDES.map(s => ball(0.57, s * 0.22, 0.3, 0.06, PAINT.gold, METAL)),
  )
}

/** A bird of tin with spread wings. */
const eagle: Machine = (paint, outfit) => {
  const { accent } = outfit
  for (const s of SIDES) {
    // One half of the outline, from the front of the root around the feathers to its back. As in
    // sweptWing, the mirrored half must be reversed for wing.
    const feathers = coords('.2 0, .24 .3, .06 .66, -.1 .7, -.08 .54, -.2 .52, -.16 .36, -.28 .3, -.22 0')
    const turned = feathers.map(([x, y]) => [x, s * y])
    wing(s > 0 ? turned : turned.reverse(), 0.04, paint, { r: 0.03 })
    // Follows the outer edge of the feathers: the first point lies on the line from (.24, .3) to
    // (.06, .66) and the others are shared. Change both lists together. The layer starts at 0.075,
    // below the wing's top at 0.09, and ends at 0.105.
    const tips = coords('.19 .4, .06 .66, -.1 .7, -.08 .54, -.2 .52, -.16 .36').map(([x, y]) => [x, s * y])
    wing(s > 0 ? tips : tips.reverse(), 0.075, accent, { r: 0.02, thick: 0.03 })
  }
  tailToNose(
    () => wing(coords('-.62 -.2, -.28 -.06, -.28 .06, -.62 .2, -.54 0').reverse(), 0.02, accent, { r: 0.02 }),
    () => {
      fuselage(coords('.03 -.42, .12 -.24, .17 .06, .12 .3, .08 .36'), paint, [0, 0, 0.02])
      topKey(-0.1, 0.17)
    },
    () => {
      ball(0.4, 0, 0.1, 0.14, PAINT.white)
      inFace(() => rod([0.5, 0, 0.08], [0.64, 0, 0.02], 0.06, PAINT.gold, { r2: 0.012 }))
      eyes(0.48, 0.09, 0.15, 0.035)
    },
  )
  // The head's top is at 0.24, where the accent ball is centred. It reaches 0.31, and the three
  // gold balls of the last extra crown it.
  add(
    outfit,
    () => pods(0.04, 0.28, -0.07, accent),
    () => ball(0.4, 0, 0.24, 0.07, accent),
    () => SIDES.map(s => barrel([0.1, s * 0.12, -0.08], [0.36, s * 0.13, -0.08], 0.032, accent)),
    () => pods(-0.02, 0.46, -0.06, PAINT.coral, 0.22),
    () => coords('-.07 .3, 0 .34, .07 .3').map(([y, z]) => ball(0.4, y, z, 0.04, PAINT.gold, METAL)),
  )
}

const starShip: Machine = (paint, outfit) => {
  const { accent } = outfit
  sweptWing(0.24, 0.66, 0.66, 0.5, -0.03, paint)
  // The lower wing is 0.05 thick from -0.03, so its top is at 0.02 and this smaller one rests
  // exactly on it.
  sweptWing(0.16, 0.46, 0.44, 0.34, 0.02, accent)
  for (const s of SIDES) {
    // The shift of -0.16 puts the rear end at -0.56, where the gold ball at -0.55 closes it. Both
    // use y ±0.56, as do the small fins among the extras.
    fuselage(coords('.05 -.4, .09 -.26, .09 .04, .02 .2'), PAINT.cream, [-0.16, s * 0.56, 0])
    ball(-0.55, s * 0.56, 0, 0.075, PAINT.gold, METAL)
  }
  tailToNose(
    () => ball(-0.62, 0, 0.02, 0.13, PAINT.gold, METAL),
    () => {
      fuselage(coords('.12 -.58, .17 -.3, .18 .06, .12 .4, .02 .78'), paint, [0, 0, 0.03])
      canopy(0.28, 0.15, 0.11)
      topKey(-0.12, 0.2, 1.4)
    },
  )
  add(
    outfit,
    () => SIDES.map(s => fin(coords('-.56 .02, -.24 .02, -.46 .38, -.6 .38'), s * 0.24, accent)),
    () => SIDES.map(s => barrel([0.1, s * 0.34, 0.03], [0.42, s * 0.34, 0.03], 0.035, accent)),
    () => pods(-0.04, 0.2, -0.1, PAINT.coral, 0.3),
    () => SIDES.map(s => fin(coords('-.4 .06, -.2 .06, -.34 .28, -.44 .28'), s * 0.56, accent)),
    () => ball(0.8, 0, 0.03, 0.05, PAINT.gold, METAL),
  )
}

/**
 * Bare builders that expect a paint and an outfit; unlike LEVELS in the air module they are not
 * wrapped by unit here. Their order is their rank.
 */
export const AIR_MARVELS = [bomber, quadcopter, rocketPlane, saucer, skyShip, eagle, starShip]
