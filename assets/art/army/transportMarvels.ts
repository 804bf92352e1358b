// Cargo aircraft from level 11 on: whatever can lift a crate. z = 0 is the flying height.
import { ball, box, coords, cylinder, lathe, MAT, rod, smooth } from '../core'
import { flag, key, PAINT, pinwheel, vault } from '../core/parts'
import { canopy, fin, fuselage, propeller, rotor, straightWing, sweptWing, wing } from './air'
import { tailToNose } from './gear'
import { add, eyes, inFace, type Machine, type Outfit } from './marvels'
import { load } from './transport'

const METAL = { mat: MAT.metal }
const SIDES = [-1, 1]
const GLASS = '#8fe0f7'

/** Crates below, one more from time to time. */
const carry = ({ step }: Outfit, z: number) => {
  // Steps below 3 give one crate in the middle, steps 3 and 4 a pair 0.28 apart, and step 5
  // onwards three that stand 0.22 apart.
  const places = step < 3 ? [0] : step < 5 ? [-0.14, 0.14] : [-0.22, 0, 0.22]
  // The tighter row of three passes 0.16 instead of 0.19 to load(), so a change to the spacing
  // above has to be matched here.
  for (const x of places) load(x, z, places.length > 2 ? 0.16 : 0.19, 0.08)
}
/**
 * Hands add() five builders by position. The second and fourth are empty on purpose: they hold
 * their places, and dropping them would move the flag and the gold knob to an earlier turn.
 * Everything is measured from x and z, so a machine passes the point on its back or roof where the
 * mast should stand.
 */
const trim = (outfit: Outfit, paint: string, x: number, z: number) =>
  add(
    outfit,
    () => ball(x, 0, z + 0.03, 0.06, outfit.accent),
    () => {},
    () => flag(x, 0, z, 0.34, paint, { w: 0.2, drop: 0.13 }),
    () => {},
    () => ball(x, 0, z + 0.36, 0.05, PAINT.gold, METAL),
  )

const bee: Machine = (paint, outfit) => {
  const { accent } = outfit
  carry(outfit, -0.1)
  for (const s of SIDES) {
    // One wing is written for the +y side and its y values are multiplied by s to get the other.
    const tip = coords('.1 .1, .26 .5, .02 .62, -.12 .46, -.06 .1').map(([x, y]) => [x, s * y])
    // Mirroring turns the outline's direction round, so the mirrored points are reversed to give
    // both wings the same winding.
    wing(s > 0 ? tip : tip.reverse(), 0.2, PAINT.white, { r: 0.06 })
  }
  // Each pair is a radius and then a place along x, from the tail at -0.5 to the shoulders at 0.3.
  // The basis handed to lathe() lays its axis along x.
  const body = smooth(coords('.02 -.5, .14 -.36, .22 -.12, .22 .08, .16 .26, .1 .3'))
  // Stripes 0.12 wide, counted from x = -0.6. At x = -0.5 the quotient is 0.83, which floors to 0
  // and gives the accent; at x = -0.4 it is 1.67, which floors to 1 and gives the main paint.
  const belt = (x: number) => Math.floor((x + 0.6) / 0.12) % 2 === 0
  // The builders are handed over from back to front: sting, striped body, then head with eyes and
  // feelers. Keep that order when adding a part.
  tailToNose(
    () => rod([-0.46, 0, 0.04], [-0.6, 0, 0.02], 0.035, PAINT.gun, { r2: 0.008 }),
    () =>
      lathe([0, 0, 0.06], body.map(([r, x]) => [r, x, 1, belt(x) ? accent : paint]) as never, paint, {
        basis: coords('0 1 0, 0 0 1, 1 0 0'),
      }),
    () => {
      ball(0.36, 0, 0.1, 0.15, paint)
      eyes(0.45, 0.08, 0.14, 0.045)
      for (const s of SIDES) {
        rod([0.38, s * 0.05, 0.22], [0.46, s * 0.1, 0.36], 0.014, PAINT.gun)
        // The knob sits 0.01 above the end of its feeler, so with a radius of 0.032 it swallows
        // the tip.
        ball(0.46, s * 0.1, 0.37, 0.032, accent)
      }
    },
  )
  key(-0.14, 0, 0.27, { axis: 'z', dir: 1, s: 1.2 })
  trim(outfit, paint, -0.32, 0.2)
}

/** A bus whose driver wanted to see the world. */
const bus: Machine = (paint, outfit) => {
  const { accent } = outfit
  carry(outfit, -0.16)
  // Body, glass and roof are stacked with 0.01 of overlap: the body ends at 0.02 where the glass
  // starts at 0.01, and the glass ends at 0.13 where the roof starts at 0.12. Changing one height
  // means moving the layers above it.
  box(0, 0, -0.14, 0.86, 0.34, 0.16, paint, { r: 0.08, b: 0.03, b0: 0.04 })
  box(0, 0, 0.01, 0.84, 0.32, 0.12, GLASS, { r: 0.08, b: 0.01 })
  box(0, 0, 0.12, 0.86, 0.34, 0.07, accent, { r: 0.09, b: 0.05 })
  for (const x of [-0.28, -0.08, 0.12, 0.32])
    for (const s of SIDES) box(x, s * 0.155, 0.01, 0.035, 0.03, 0.12, PAINT.white, { r: 0.01, b: 0 })
  straightWing(0, 0.64, 0.24, 0.2, accent)
  for (const y of [-0.34, 0.34]) propeller(0.14, y, 0.22, 0.15)
  fin(coords('-.46 .16, -.26 .16, -.36 .42, -.48 .42'), 0, paint)
  key(-0.44, 0, 0, { s: 1.2 })
  trim(outfit, paint, 0.04, 0.24)
}

const convoy: Machine = (paint, outfit) => {
  const { accent } = outfit
  carry(outfit, 0)
  box(0, 0, -0.06, 0.6, 0.16, 0.1, PAINT.wood, { r: 0.05, b: 0.03 })
  for (const [i, x] of [-0.36, 0, 0.36].entries()) {
    // The ropes start at 0.7 of the balloon's x, so the outer ones leave the beam at 0.252, inside
    // its half length of 0.3, and spread outwards.
    rod([x * 0.7, 0, 0.03], [x, 0, 0.24], 0.014, PAINT.wood)
    // The middle balloon hangs 0.08 higher and wears the main paint. With radii of 0.24 and only
    // 0.36 between them, neighbours run into each other and read as one cluster.
    ball(x, 0, 0.44 + (i === 1 ? 0.08 : 0), 0.24, i === 1 ? paint : accent, { sz: 1.05 })
  }
  key(-0.32, 0, 0, { s: 1 })
  propeller(0.34, 0, 0, 0.14)
  // 0.76 is the centre of the middle balloon, 0.52, plus its radius of 0.24, so the trim stands on
  // top of it.
  trim(outfit, paint, 0, 0.76)
}

/** A sailing ship under a balloon. */
const airGalleon: Machine = (paint, outfit) => {
  const { accent } = outfit
  carry(outfit, -0.2)
  lathe([0, 0, -0.14], smooth(coords('.03 -.5, .14 -.4, .17 0, .15 .3, .02 .52')), PAINT.wood, {
    basis: coords('0 1 0, 0 0 1, 1 0 0'),
  })
  box(-0.3, 0, -0.02, 0.22, 0.24, 0.12, PAINT.cream, { r: 0.04, b: 0.02 })
  // The masts end at 0.3, inside the balloon, so no gap shows between ship and envelope.
  for (const x of [-0.28, 0.28]) rod([x, 0, 0], [x, 0, 0.3], 0.018, PAINT.wood)
  fuselage(coords('.02 -.56, .14 -.42, .25 -.1, .25 .14, .14 .42, .02 .54'), paint, [0, 0, 0.4])
  for (const x of [-0.22, 0, 0.22]) {
    // The bands shrink with the balloon towards its ends: radius 0.26 in the middle and 0.216 at
    // 0.22 on either side.
    const r = 0.26 - Math.abs(x) * 0.2
    rod([x - 0.03, 0, 0.4], [x + 0.03, 0, 0.4], r, accent, { b: 0.1 })
  }
  pinwheel(-0.52, 0.04, -0.04, 0.18, accent)
  key(-0.5, 0, -0.12, { s: 1 })
  trim(outfit, paint, 0, 0.64)
}

const heavyCopter: Machine = (paint, outfit) => {
  const { accent } = outfit
  carry(outfit, -0.1)
  vault(0, 0, -0.07, 0.82, 0.3, 0.17, paint, { wall: 0.1 })
  // A slightly wider and higher vault over the same base shows as a coloured belt round the cabin;
  // at equal size the two surfaces would coincide.
  vault(-0.02, 0, -0.07, 0.2, 0.33, 0.185, accent, { wall: 0.1 })
  box(0, 0, -0.14, 0.84, 0.32, 0.07, accent, { r: 0.06, b: 0.02 })
  ball(0.38, 0, 0.02, 0.15, GLASS)
  for (const x of [-0.32, 0.3]) {
    cylinder(x, 0, 0.16, 0.09, 0.12, accent, { b: 0.03 })
    rotor(x, 0.36, 0.44, 2)
  }
  key(-0.43, 0, 0.02, { s: 1.2 })
  trim(outfit, paint, 0, 0.2)
}

/** A dragon that was taught to carry. */
const dragon: Machine = (paint, outfit) => {
  const { accent } = outfit
  carry(outfit, -0.12)
  for (const s of SIDES) {
    const sail = coords('.16 .08, .2 .4, .04 .7, -.04 .5, -.14 .56, -.14 .36, -.26 .34, -.2 .08')
    // Same mirroring as the bee's wings: y changes sign for the far side, and the point order is
    // then reversed to keep the winding.
    const turned = sail.map(([x, y]) => [x, s * y])
    wing(s > 0 ? turned : turned.reverse(), 0.14, accent, { r: 0.03 })
  }
  tailToNose(
    () => rod([-0.24, 0, 0.04], [-0.66, 0, 0.16], 0.12, paint, { r2: 0.03, b: 0.6 }),
    () => fuselage(coords('.04 -.36, .16 -.2, .2 .04, .12 .28'), paint, [0, 0, 0.02]),
    () => {
      // The neck climbs from the chest to 0.28, where the head's ball of radius 0.115 around 0.32
      // covers its end.
      rod([0.2, 0, 0.06], [0.42, 0, 0.28], 0.1, paint, { r2: 0.07, b: 0.6 })
      ball(0.46, 0, 0.32, 0.115, paint)
      inFace(() => ball(0.56, 0, 0.28, 0.075, accent))
      eyes(0.52, 0.07, 0.38, 0.036)
      for (const s of SIDES) {
        // The horns lean back, from x = 0.42 to 0.34 while they rise, and taper to a quarter of
        // their thickness.
        rod([0.42, s * 0.05, 0.4], [0.34, s * 0.09, 0.5], 0.028, PAINT.gold, { r2: 0.007 })
      }
    },
  )
  key(-0.1, 0, 0.2, { axis: 'z', dir: 1, s: 1.2 })
  trim(outfit, paint, -0.28, 0.14)
}

const moonFreighter: Machine = (paint, outfit) => {
  const { accent } = outfit
  carry(outfit, -0.14)
  sweptWing(-0.06, 0.56, 0.4, 0.3, 0.02, accent)
  for (const s of SIDES) {
    fuselage(coords('.08 -.5, .12 -.34, .12 .12, .03 .36'), accent, [0, s * 0.24, -0.02])
    // The gold ball closes the rear of the engine pod. Its radius of 0.085 is just above the pod's
    // 0.08 there, so it covers the end.
    ball(-0.5, s * 0.24, -0.02, 0.085, PAINT.gold, METAL)
  }
  fuselage(coords('.12 -.5, .2 -.26, .21 .16, .14 .42, .02 .66'), paint, [0, 0, 0.08])
  canopy(0.3, 0.22, 0.11)
  fin(coords('-.5 .2, -.2 .24, -.4 .54, -.54 .54'), 0, accent)
  key(-0.02, 0, 0.28, { axis: 'z', dir: 1, s: 1.3 })
  trim(outfit, paint, 0.14, 0.26)
}

/**
 * The place in this list is a machine's index, so inserting one in the middle shifts those behind
 * it; append new ones at the end.
 */
export const TRANSPORT_MARVELS = [bee, bus, convoy, airGalleon, heavyCopter, dragon, moonFreighter]
