// The artillery from level 11 on: whatever throws, on wheels or tracks
import { ball, box, coords, cylinder, lathe, MAT, pillow, rod } from '../core'
import { coinStack, dish, flag, key, PAINT } from '../core/parts'
import { barrel, tracks, wheels } from './gear'
import { add, type Machine, type Outfit } from './marvels'

const METAL = { mat: MAT.metal }
const SIDES = [-1, 1]

/** What carries the heavy ones. Returns the height of its deck. */
function carriage(paint: string, accent: string, length = 0.92): number {
  tracks(length, 0.27, { h: 0.22, w: 0.17, n: 5 })
  box(0, 0, 0.14, length - 0.06, 0.48, 0.15, paint, { r: 0.1, b: 0.05 })
  box(0, 0, 0.28, length - 0.22, 0.38, 0.04, accent, { r: 0.08, b: 0.02 })
  // Half the length lies 0.03 behind the hull, which is 0.06 shorter than the tracks, so the key
  // sticks out at any length.
  key(-length / 2, 0, 0.24, { s: 1.3 })
  // The top of the accent plate, 0.28 + 0.04. It is written out, so it has to follow when the
  // plate changes; the machines place their parts from it.
  return 0.32
}
/** What every heavy one gets in time, besides more to throw. */
const decorate = (outfit: Outfit, paint: string, more: () => unknown, evenMore: () => unknown) =>
  add(
    outfit,
    more,
    () => flag(-0.38, 0.17, 0.32, 0.46, paint, { w: 0.18, drop: 0.12 }),
    evenMore,
    () =>
      SIDES.map(s => rod([-0.3, s * 0.25, 0.33], [0.24, s * 0.25, 0.33], 0.045, outfit.accent, { b: 0.5 })),
    () => SIDES.map(s => ball(0.4, s * 0.2, 0.32, 0.055, PAINT.gold, METAL)),
  )

const twinGun: Machine = (paint, outfit) => {
  const { accent } = outfit
  // Draws the carriage first and keeps its deck height, from which the heights below are measured.
  const z = carriage(paint, accent)
  box(-0.1, 0, z, 0.36, 0.4, 0.2, paint, { r: 0.08, b: 0.05 })
  for (const y of [-0.1, 0.1]) barrel([-0.1, y, z + 0.16], [0.46, y, z + 0.42], 0.062, accent)
  // The two functions become the first and third extra; the flag, the side rails and the gold
  // balls take the second, fourth and fifth place.
  decorate(
    outfit,
    paint,
    () => barrel([-0.12, 0, z + 0.22], [0.34, 0, z + 0.5], 0.05, paint),
    () => SIDES.map(s => barrel([0, s * 0.2, z + 0.06], [0.34, s * 0.22, z + 0.1], 0.035, paint)),
  )
}

/** Rows of pipes, each with a rocket. */
const rocketOrgan: Machine = (paint, outfit) => {
  const { accent, step } = outfit
  const z = carriage(paint, accent)
  // One row up to step 1, two for steps 2 and 3, three from step 4 on, so 4, 8 or 12 rockets.
  const rows = step > 3 ? 3 : step > 1 ? 2 : 1
  box(-0.14, 0, z, 0.3, 0.36, 0.12, PAINT.gun, { r: 0.05, b: 0.03 })
  for (let row = 0; row < rows; row++)
    for (const y of [-0.15, -0.05, 0.05, 0.15]) {
      const low = z + 0.12 + 0.1 * row
      rod([-0.3, y, low], [0.2, y, low + 0.22], 0.047, accent, { b: 0.1 })
      // Starts 0.01 before the pipe's end, a little thinner than the pipe, and keeps its slope of
      // 0.44, so the rocket seems to sit inside.
      rod([0.19, y, low + 0.215], [0.28, y, low + 0.255], 0.04, PAINT.coral, { r2: 0.01 })
    }
  // The rows already grow with step, so both functions are empty. They still hold their places,
  // which keeps the other extras in order.
  decorate(
    outfit,
    paint,
    () => {},
    () => {},
  )
}

const potBattery: Machine = (paint, outfit) => {
  const { accent, step } = outfit
  const z = carriage(paint, accent)
  const pot = (x: number, y: number, r: number) => {
    rod([x, y, z], [x + 0.1, y, z + 0.3], r * 0.86, paint, { r2: r, b: 0.4 })
    rod([x + 0.09, y, z + 0.28], [x + 0.11, y, z + 0.34], r * 1.12, accent, { b: 0.3 })
    // The dark plug ends 0.005 above the gold or accent ring around it, otherwise the ring's end
    // would hide it.
    rod([x + 0.105, y, z + 0.325], [x + 0.112, y, z + 0.345], r * 0.8, '#3b2350', { b: 0.1, mat: MAT.soft })
  }
  for (const [x, y] of coords('-.22 0, .1 -.11, .1 .11')) pot(x, y, step > 2 ? 0.125 : 0.11)
  // The coral ball hovers over the rear pot: that pot's mouth is at x -0.22 + 0.11 = -0.11 and z +
  // 0.34.
  decorate(
    outfit,
    paint,
    () => SIDES.map(s => ball(-0.32, s * 0.14, z + 0.05, 0.065, PAINT.gun)),
    () => ball(-0.12, 0, z + 0.38, 0.09, PAINT.coral),
  )
}

/** It takes a whole railway car to hold it. */
const railGun: Machine = (paint, outfit) => {
  const { accent } = outfit
  wheels([-0.42, -0.26, 0.26, 0.42], [-0.19, 0.19], 0.1, { paint: accent })
  box(0, 0, 0.14, 1.06, 0.42, 0.12, paint, { r: 0.05, b: 0.03 })
  for (const y of [-0.16, 0.16]) box(-0.06, y, 0.25, 0.44, 0.07, 0.22, accent, { r: 0.04, b: 0.03 })
  // Rises 0.28 over 0.94, about 0.3 per unit of x. The bands among the extras follow that line, as
  // at x 0.06 with height 0.5, so a new slope needs new bands.
  barrel([-0.34, 0, 0.38], [0.6, 0, 0.66], 0.1, paint)
  rod([-0.4, 0, 0.36], [-0.16, 0, 0.43], 0.13, accent, { b: 0.4 })
  key(-0.52, 0, 0.22, { s: 1.4 })
  // Calls add directly, because the flag and gold balls of decorate are placed for the carriage,
  // which this gun does not use.
  add(
    outfit,
    () => rod([0.06, 0, 0.5], [0.16, 0, 0.53], 0.115, accent, { b: 0.2 }),
    () => flag(-0.46, 0.14, 0.25, 0.5, paint, { w: 0.18, drop: 0.12 }),
    () => SIDES.map(s => barrel([0.2, s * 0.15, 0.3], [0.5, s * 0.16, 0.34], 0.035, accent)),
    () => rod([0.3, 0, 0.57], [0.38, 0, 0.595], 0.115, accent, { b: 0.2 }),
    () => SIDES.map(s => ball(0.48, s * 0.16, 0.3, 0.05, PAINT.gold, METAL)),
  )
}

/** Shouts the enemy down. */
const horn: Machine = (paint, outfit) => {
  const { accent, step } = outfit
  const z = carriage(paint, accent)
  cylinder(-0.14, 0, z, 0.17, 0.1, paint, { b: 0.03 })
  // Nearly of length 1 (about 0.998), so the bell is tilted without being stretched. The second
  // row of the basis is this direction turned by a quarter.
  const axis = [0.88, 0, 0.47]
  // k scales radius and length alike. The profile's last point goes back from 0.58 to 0.5 and
  // inwards, which forms the hollow of the funnel.
  const bell = (y: number, k: number) =>
    lathe(
      [-0.2, y, z + 0.18],
      coords('.05 0, .06 .16, .09 .34, .17 .48, .26 .56, .25 .58, .14 .5').map(([r, h]) => [r * k, h * k]),
      accent,
      { basis: [[0, 1, 0], [-axis[2], 0, axis[0]], axis], capCol: '#6a3a5e', ...METAL },
    )
  // Up to step 3 there is one large bell with a rim radius of 0.286; from step 4 two smaller ones
  // of about 0.224 replace it.
  if (step < 4) bell(0, 1.1)
  else for (const y of [-0.16, 0.16]) bell(y, 0.86)
  ball(-0.22, 0, z + 0.18, 0.1, paint)
  decorate(
    outfit,
    paint,
    () => SIDES.map(s => rod([-0.3, s * 0.12, z], [-0.3, s * 0.12, z + 0.22], 0.045, PAINT.gold, METAL)),
    () => {},
  )
}

/** Listens, aims and lets toy lightning fly. */
const beam: Machine = (paint, outfit) => {
  const { accent } = outfit
  const z = carriage(paint, accent)
  box(-0.22, 0, z, 0.28, 0.36, 0.22, paint, { r: 0.08, b: 0.05 })
  dish(-0.22, 0, z + 0.2, 0.18, accent)
  // The index shrinks the rings from 0.13 to 0.07 and lifts each by 0.02, so they stay centred on
  // the rising rod that is drawn through them.
  for (const [i, x] of [0.06, 0.16, 0.26, 0.36].entries())
    rod(
      [x, 0, z + 0.08 + 0.02 * i],
      [x + 0.035, 0, z + 0.087 + 0.02 * i],
      0.13 - 0.02 * i,
      i % 2 ? paint : accent,
      { b: 0.3 },
    )
  rod([0, 0, z + 0.07], [0.46, 0, z + 0.16], 0.045, PAINT.cream)
  ball(0.5, 0, z + 0.17, 0.075, '#8fe0f7')
  decorate(
    outfit,
    paint,
    () => SIDES.map(s => ball(0.02, s * 0.16, z + 0.05, 0.07, '#8fe0f7')),
    () => SIDES.map(s => rod([-0.22, s * 0.2, z + 0.1], [0.2, s * 0.2, z + 0.16], 0.04, accent)),
  )
}

/** A cannon that fires gold, since it can. */
const crownGun: Machine = (paint, outfit) => {
  const { accent, step } = outfit
  const z = carriage(paint, accent, 1.04)
  pillow(-0.14, 0, z, 0.5, 0.46, 0.2, paint, { r: 0.12, mat: MAT.gloss })
  barrel([-0.24, 0, z + 0.16], [0.42, 0, z + 0.46], 0.15, paint)
  for (const k of [0.25, 0.55]) {
    // Finds the ring's place on the barrel, which covers 0.66 in x and 0.3 in height. For k 0.25
    // that is x -0.075 and z + 0.235. Both numbers repeat the barrel's ends and must change with
    // them.
    const x = -0.24 + 0.66 * k
    rod([x, 0, z + 0.16 + 0.3 * k], [x + 0.08, 0, z + 0.196 + 0.3 * k], 0.17, accent, { b: 0.3 })
  }
  // Three tapering points behind the barrel's rear end, the middle one 0.04 taller, make the
  // crown.
  for (const [y, h] of coords('-.1 .09, 0 .13, .1 .09'))
    rod([-0.26, y, z + 0.28], [-0.28, y, z + 0.3 + h], 0.035, PAINT.gold, { r2: 0.014, ...METAL })
  // Depends on step directly and stands at y -0.2; the taller stack on the other side comes with
  // the first extra.
  if (step > 2) coinStack(0.36, -0.2, z, 3, 0.07)
  decorate(
    outfit,
    paint,
    () => coinStack(0.36, 0.2, z, 4, 0.07),
    () => SIDES.map(s => barrel([-0.04, s * 0.22, z + 0.08], [0.3, s * 0.24, z + 0.14], 0.04, accent)),
  )
}

export const ARTILLERY_MARVELS = [twinGun, rocketOrgan, potBattery, railGun, horn, beam, crownGun]
