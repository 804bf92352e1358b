// The fleet from level 11 on: from rocket ship to swimming castle. z = 0 is the water line.
import {
  at,
  ball,
  box,
  circle,
  coords,
  cylinder,
  dome,
  ellipse,
  foam,
  lathe,
  MAT,
  rod,
  smooth,
} from '../core'
import { flag, key, PAINT, spire } from '../core/parts'
import { barrel, tailToNose, turret } from './gear'
import { add, eyes, inFace, type Machine } from './marvels'
import { bridge, cabin, deckHouse, funnel, hull } from './sea'

const METAL = { mat: MAT.metal }
/**
 * Turns a lathe's axis from upright to x, so that a profile runs from tail to nose.
 */
const FORWARD = { basis: coords('0 1 0, 0 0 1, 1 0 0') }
/**
 * Factors for y, to mirror a part on both sides.
 */
const SIDES = [-1, 1]

/**
 * Every size of the turret follows from r: a radius of 0.11 gives barrels 0.187 long at y = -0.05
 * and 0.05. The move by at covers only x, so z goes to the turret itself.
 */
const guns = (x: number, z: number, r: number, paint: string, isAstern = false) =>
  at(x, 0, 0, isAstern ? Math.PI : 0, 1, () =>
    turret(0, z, r, r * 1.1, paint, {
      len: r * 1.7,
      gun: r * 0.32,
      guns: [-r * 0.45, r * 0.45],
      hatch: null,
    }),
  )

const rocketShip: Machine = (paint, outfit) => {
  // Some upgrades change a part in place instead of adding one, so step is read here as well as in
  // add.
  const { accent, step } = outfit
  const z = hull(1.42, 0.56, 0.27, paint)
  box(-0.08, 0, z, 0.96, 0.42, 0.03, accent, { r: 0.1, b: 0.015 })
  // The body leans forward by 0.12 over its height of 0.32. The coral tip starts 0.02 below the
  // body's end, so no gap shows, and narrows to a point.
  const rocket = (x: number, y: number) => {
    rod([x, y, z + 0.02], [x + 0.12, y, z + 0.34], 0.06, accent, { b: 0.2 })
    rod([x + 0.11, y, z + 0.32], [x + 0.16, y, z + 0.46], 0.06, PAINT.coral, { r2: 0.01 })
  }
  tailToNose(
    () => key(-0.7, 0, 0.2, { s: 1.4 }),
    () => {
      deckHouse(-0.3, z + 0.03, 0.34, 0.36, 0.17)
      // The 0.2 is the platform's 0.03 plus the deck house's 0.17. From step 4 on the bridge has a
      // third storey.
      bridge(-0.28, z + 0.2, paint, step > 3 ? 3 : 2)
    },
    () => {
      // One row of two rockets at step 1, and a second row 0.17 further forward from step 2 on.
      for (const x of [0, 0.17].slice(0, step > 1 ? 2 : 1)) for (const y of [-0.1, 0.1]) rocket(x, y)
    },
    () => guns(0.44, z, 0.11, step > 2 ? accent : PAINT.cream),
  )
  // The part at index i appears from step i + 2. Empty functions hold the places of steps 2 and 4,
  // whose changes are the extra rockets and the third storey above; without them the later parts
  // would come too early. At level 14, step is 4 and the first three entries run.
  add(
    outfit,
    () => {},
    () => SIDES.map(s => barrel([-0.1, s * 0.22, z + 0.08], [0.1, s * 0.25, z + 0.1], 0.03, paint)),
    () => {},
    () => flag(-0.6, 0, z, 0.42, paint, { w: 0.2, drop: 0.13 }),
    () => ball(0.64, 0, z + 0.06, 0.055, PAINT.gold, METAL),
  )
}

/** Two hulls under one deck. */
const twinHull: Machine = (paint, outfit) => {
  const { accent } = outfit
  // hull() builds around y = 0, so at moves each one out. At a width of 0.24 they leave open water
  // from y = -0.14 to 0.14.
  for (const y of [-0.26, 0.26]) at(0, y, 0, 0, 1, () => hull(1.3, 0.24, 0.22, paint, { bow: 0.3 }))
  const z = 0.24
  // The bridging deck starts at 0.2, below the hulls' 0.22, so it rests in both. Its top is z +
  // 0.05, where the cabin stands.
  box(-0.08, 0, z - 0.04, 0.8, 0.7, 0.09, accent, { r: 0.08, b: 0.03 })
  tailToNose(
    () => key(-0.52, 0, 0.26, { s: 1.4 }),
    () => cabin(-0.22, z + 0.05, 0.3, 0.4, 0.2, PAINT.cream),
    () =>
      turret(0.12, z + 0.04, 0.16, 0.16, paint, {
        len: 0.28,
        gun: 0.045,
        guns: [-0.07, 0.07],
        hatch: accent,
      }),
  )
  // The first turret goes on the cabin roof at z + 0.25, sunk by 0.01. The two flags come one step
  // apart, one for each hull.
  add(
    outfit,
    () => turret(-0.22, z + 0.24, 0.1, 0.1, paint, { len: 0.17, gun: 0.03, hatch: null }),
    () => SIDES.map(s => barrel([0, s * 0.3, z + 0.1], [0.3, s * 0.3, z + 0.12], 0.035, accent)),
    () => flag(-0.42, 0.24, z, 0.46, paint, { w: 0.2, drop: 0.13 }),
    () => flag(-0.42, -0.24, z, 0.46, paint, { w: 0.2, drop: 0.13 }),
    () => SIDES.map(s => ball(0.5, s * 0.26, 0.27, 0.05, PAINT.gold, METAL)),
  )
}

const paddleSteamer: Machine = (paint, outfit) => {
  const { accent } = outfit
  const z = hull(1.34, 0.44, 0.24, paint, { bow: 0.3, stern: 0.14 })
  for (const s of SIDES) {
    const y = s * 0.3
    // A short, thick rod across the ship serves as the wheel. It spans y = 0.23 to 0.37, just
    // clear of the hull's half width of 0.22, and with radius 0.24 around z = 0.2 it dips 0.04
    // under water. The gold hub is longer by 0.015 at each end and so stands out.
    rod([-0.04, y - 0.07, 0.2], [-0.04, y + 0.07, 0.2], 0.24, accent, { b: 0.15 })
    rod([-0.04, y - 0.085, 0.2], [-0.04, y + 0.085, 0.2], 0.15, PAINT.gold, { b: 0.1, ...METAL })
  }
  tailToNose(
    () => key(-0.66, 0, 0.18, { s: 1.4 }),
    () => {
      deckHouse(-0.12, z, 0.72, 0.32, 0.15)
      // The upper deck ends at z + 0.17, and the cabin and both funnels start from there.
      box(-0.12, 0, z + 0.14, 0.78, 0.38, 0.03, accent, { r: 0.06, b: 0.015 })
      cabin(0.06, z + 0.17, 0.2, 0.24, 0.14, PAINT.cream)
    },
    () => guns(0.42, z, 0.1, accent),
  )
  funnel(-0.2, z + 0.17, 0.36, paint, 0.075)
  // The turret of step 3 stands on the cabin roof: 0.17 + 0.14 = 0.31 above z.
  add(
    outfit,
    () => funnel(-0.38, z + 0.17, 0.32, paint, 0.065),
    () => turret(0.06, z + 0.31, 0.09, 0.09, paint, { len: 0.16, gun: 0.028, hatch: null }),
    () => flag(-0.56, 0, z, 0.4, paint, { w: 0.2, drop: 0.13 }),
    () => SIDES.map(s => barrel([0.16, s * 0.16, z + 0.08], [0.36, s * 0.2, z + 0.1], 0.03, accent)),
    () => ball(0.62, 0, z + 0.05, 0.055, PAINT.gold, METAL),
  )
}

/** Its deck lies under a shell with studs. */
const turtle: Machine = (paint, outfit) => {
  const { accent } = outfit
  foam(ellipse(0.6, 0.42).at(0))
  for (const [x, y] of coords('-.3 -.36, -.3 .36, .26 -.36, .26 .36'))
    ball(x, y, 0.06, 0.13, accent, { sz: 0.6 })
  box(0, 0, -0.02, 1, 0.72, 0.15, accent, { r: 0.33, b: 0.04 })
  // Pairs of radius and height above 0.12, so the shell peaks at z = 0.52. The studs and the first
  // added turret are placed by hand to fit this curve and must move with it.
  lathe([0, 0, 0.12], [[0.46, 0], ...coords('.45 .08, .4 .2, .3 .31, .16 .38, .01 .4')], paint)
  for (const [x, y, z] of coords(
    '0 0 .53, .22 0 .46, -.22 0 .46, 0 .22 .46, 0 -.22 .46, .2 .24 .36, .2 -.24 .36',
  ))
    ball(x, y, z, 0.05, accent)
  rod([0.4, 0, 0.16], [0.56, 0, 0.36], 0.09, accent, { b: 0.6 })
  ball(0.6, 0, 0.42, 0.13, accent)
  // Set just inside the surface of the head, whose radius is 0.13, so that the eyeballs bulge out.
  eyes(0.68, 0.07, 0.48, 0.038)
  key(-0.46, 0, 0.2, { s: 1.4 })
  add(
    outfit,
    () => turret(-0.04, 0.5, 0.12, 0.12, accent, { len: 0.22, gun: 0.038, hatch: paint }),
    () => SIDES.map(s => barrel([0.24, s * 0.34, 0.2], [0.48, s * 0.38, 0.22], 0.04, PAINT.gun)),
    () => flag(-0.32, 0, 0.4, 0.42, paint, { w: 0.2, drop: 0.13 }),
    () => SIDES.map(s => barrel([-0.02, s * 0.42, 0.2], [0.2, s * 0.44, 0.22], 0.035, PAINT.gun)),
    () => ball(0.6, 0, 0.58, 0.05, PAINT.gold, METAL),
  )
}

/** A submarine that thinks it is a whale. */
const whale: Machine = (paint, outfit) => {
  const { accent } = outfit
  foam(ellipse(0.62, 0.3).at(0))
  const body = smooth(coords('.03 -.66, .1 -.5, .2 -.28, .28 .04, .27 .3, .18 .5, .02 .58'))
  tailToNose(
    () => {
      for (const s of SIDES) rod([-0.62, 0, 0.2], [-0.76, s * 0.2, 0.32], 0.06, accent, { r2: 0.03, b: 0.6 })
      key(-0.36, 0, 0.34, { axis: 'z', dir: 1, s: 1.3 })
    },
    () => lathe([0, 0, 0.14], body, paint, FORWARD),
    () => {
      eyes(0.38, 0.2, 0.22, 0.055)
      for (const s of SIDES) {
        rod([0.1, s * 0.24, 0.06], [-0.06, s * 0.4, 0.02], 0.07, accent, { r2: 0.03, b: 0.6 })
      }
    },
  )
  // Starts at 0.36, inside a back that peaks at 0.42, and ends at 0.52 to carry the added turret
  // and pipe.
  box(0, 0, 0.36, 0.3, 0.2, 0.16, accent, { r: 0.09, b: 0.05 })
  // Later parts may rest on earlier ones, because add always runs the list from its start. The
  // gold ball of step 6 sits on the pipe that came with step 4, so those two must keep their
  // order.
  add(
    outfit,
    () => turret(0.02, 0.51, 0.09, 0.09, paint, { len: 0.18, gun: 0.03, hatch: null }),
    () => SIDES.map(s => rod([0.06, s * 0.17, 0.34], [0.32, s * 0.16, 0.35], 0.045, PAINT.gold, METAL)),
    () => rod([-0.1, 0, 0.5], [-0.1, 0, 0.74], 0.026, PAINT.gold, METAL),
    () => coords('0 0, .07 .05, -.07 .05').map(([y, z]) => ball(0.28, y, 0.5 + z, 0.045, '#d8fbf6')),
    () => ball(-0.1, 0, 0.76, 0.05, PAINT.gold, METAL),
  )
}

const seaDragon: Machine = (paint, outfit) => {
  const { accent } = outfit
  const z = hull(1.2, 0.5, 0.22, paint, { bow: 0.36, stern: 0.16, deck: accent })
  tailToNose(
    () => {
      rod([-0.52, 0, 0.2], [-0.74, 0, 0.5], 0.08, paint, { r2: 0.03, b: 0.6 })
      ball(-0.75, 0, 0.53, 0.06, accent)
    },
    () => {
      // Pairs of position and height. The humps are 0.2 apart but 0.16 in radius, so they merge
      // into one back. Each spine starts 0.02 inside its hump.
      for (const [x, h] of coords('-.34 .12, -.14 .17, .06 .17')) {
        dome(x, 0, z, 0.16, h, paint)
        rod([x, 0, z + h - 0.02], [x - 0.03, 0, z + h + 0.13], 0.055, accent, { r2: 0.01 })
      }
    },
    () => {
      rod([0.34, 0, z], [0.5, 0, 0.66], 0.11, paint, { r2: 0.08, b: 0.6 })
      ball(0.54, 0, 0.74, 0.13, paint)
      // The snout needs inFace to vanish from behind; eyes makes the same check itself.
      inFace(() => ball(0.65, 0, 0.7, 0.085, accent))
      eyes(0.61, 0.08, 0.8, 0.04)
      for (const s of SIDES) {
        rod([0.5, s * 0.06, 0.84], [0.42, s * 0.1, 0.95], 0.03, PAINT.gold, { r2: 0.008 })
      }
    },
  )
  key(-0.36, 0.26, 0.2, { axis: 'y', dir: 1, s: 1.1 })
  add(
    outfit,
    () => SIDES.map(s => barrel([0.1, s * 0.2, z + 0.05], [0.34, s * 0.24, z + 0.07], 0.035, accent)),
    () => SIDES.map(s => barrel([-0.16, s * 0.22, z + 0.05], [0.06, s * 0.25, z + 0.07], 0.035, accent)),
    () => turret(-0.14, z + 0.16, 0.1, 0.1, accent, { len: 0.18, gun: 0.032, hatch: null }),
    () => flag(-0.42, 0, z, 0.5, paint, { w: 0.2, drop: 0.13 }),
    () => ball(0.7, 0, 0.78, 0.04, PAINT.gold, METAL),
  )
}

/** A castle that swims, with cannons on all sides. */
const seaCastle: Machine = (paint, outfit) => {
  const { accent, step } = outfit
  foam(circle(0.6).at(0))
  // Each tier starts 0.01 below the top of the last: 0.14, 0.21, then 0.46 for the keep, with the
  // turret at 0.45.
  cylinder(0, 0, -0.02, 0.56, 0.16, PAINT.gun, { b: 0.05, b0: 0.04 })
  cylinder(0, 0, 0.13, 0.53, 0.08, paint, { b: 0.03 })
  cylinder(0, 0, 0.2, 0.3, 0.26, accent, { b: 0.03 })
  const heights = [0.3, 0.3, 0.3, 0.3]
  for (const [i, [x, y]] of coords('-.3 -.3, -.3 .3, .3 -.3, .3 .3').entries()) {
    cylinder(x, y, 0.19, 0.1, heights[i], PAINT.cream, { b: 0.01 })
    // The 0.48 is the tower's base of 0.19 plus its height of 0.3, less 0.01 of overlap. A changed
    // height needs a changed spire.
    spire(x, y, 0.48, 0.13, 0.2, paint)
  }
  // From step 3 on a third barrel joins in the middle, which is why the second entry of add below
  // is empty. The roof is at 0.45 + 0.17 = 0.62, where the flag of step 5 is planted.
  turret(0, 0.45, 0.19, 0.17, paint, {
    len: 0.32,
    gun: 0.05,
    guns: step > 2 ? [-0.1, 0, 0.1] : [-0.07, 0.07],
  })
  key(-0.54, 0, 0.2, { s: 1.5 })
  add(
    outfit,
    () => SIDES.map(s => barrel([0.1, s * 0.4, 0.27], [0.34, s * 0.42, 0.29], 0.04, accent)),
    () => {},
    () => SIDES.map(s => ball(0.46, s * 0.12, 0.25, 0.05, PAINT.gold, METAL)),
    () => flag(0, 0, 0.62, 0.36, paint, { w: 0.22, drop: 0.14 }),
    () => SIDES.map(s => barrel([0.32, s * 0.1, 0.3], [0.62, s * 0.1, 0.3], 0.045, PAINT.gold)),
  )
}

/**
 * In goingOn each entry lasts six levels from 11 on, so the order decides who appears when. Seven
 * machines reach level 52: (52 - 11) / 6 rounds down to 6, the castle, at step 6. Level 53 would
 * find no entry.
 */
export const SEA_MARVELS = [rocketShip, twinHull, paddleSteamer, turtle, whale, seaDragon, seaCastle]
