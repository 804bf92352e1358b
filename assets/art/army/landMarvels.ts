// The land army from level 11 on: from fortress to land battleship
import { at, ball, box, coords, cylinder, dome, lathe, MAT, pillow, rod } from '../core'
import { flag, key, PAINT, pinwheel } from '../core/parts'
import { barrel, tailToNose, tracks, turret } from './gear'
import { add, eyes, inFace, type Machine } from './marvels'

const METAL = { mat: MAT.metal }
/**
 * The third vector is the axis a lathe turns about. Here it is +x, so heights in a profile become
 * distances forward.
 */
const FORWARD = { basis: coords('0 1 0, 0 0 1, 1 0 0') }
/**
 * Multiplying y by these signs mirrors a part to both sides of the centre line.
 */
const SIDES = [-1, 1]

/** A tower on tracks, with a wall around its roof. */
const fortress: Machine = (paint, outfit) => {
  const { accent } = outfit
  tracks(0.92, 0.28, { h: 0.22, w: 0.17, n: 5 })
  box(0, 0, 0.14, 0.86, 0.52, 0.18, paint, { r: 0.1, b: 0.05 })
  box(-0.1, 0, 0.31, 0.46, 0.44, 0.24, accent, { r: 0.05, b: 0.03 })
  // Three blocks along each long side of the roof. They start at 0.54, just inside the tower that
  // ends at 0.55, and the turret stands between the two rows.
  for (const [x, y] of coords('-.29 -.19, -.1 -.19, .09 -.19, -.29 .19, -.1 .19, .09 .19'))
    box(x, y, 0.54, 0.1, 0.08, 0.08, paint, { r: 0.02, b: 0.02 })
  turret(-0.1, 0.54, 0.16, 0.15, paint, { len: 0.26, gun: 0.045, guns: [-0.06, 0.06], hatch: accent })
  key(-0.44, 0, 0.24, { s: 1.3 })
  // The extras go to add as functions, so none is drawn until it is called. The barrels start at x
  // = 0.1, inside the tower whose front is at 0.13, which hides their rear ends.
  add(
    outfit,
    () => barrel([0.1, 0, 0.43], [0.46, 0, 0.45], 0.055, paint),
    () => flag(-0.28, 0.16, 0.6, 0.3, paint, { w: 0.18, drop: 0.12 }),
    () => SIDES.map(s => barrel([0.1, s * 0.15, 0.4], [0.38, s * 0.15, 0.42], 0.04, paint)),
    () => flag(-0.28, -0.16, 0.6, 0.3, paint, { w: 0.18, drop: 0.12 }),
    () => SIDES.map(s => ball(0.4, s * 0.2, 0.28, 0.06, PAINT.gold, METAL)),
  )
}

const drill: Machine = (paint, outfit) => {
  const { accent } = outfit
  // Builds a screw with its base at x, y, z and its tip `length` further forward. The big drill
  // and the two small ones share it.
  const cone = (x: number, y: number, z: number, r: number, length: number) => {
    const turns = 5
    const rows = Array.from({ length: turns * 2 }, (_, i) => {
      const k = i / (turns * 2)
      // The radius shrinks evenly while odd rows bulge and even rows pull in, which makes the
      // thread. For r = 0.21 the first rows are 0.200, 0.208 and 0.160. The colour changes with
      // the same rhythm.
      return [r * (1 - k) * (i % 2 ? 1.1 : 0.95), length * k, 1, i % 2 ? accent : PAINT.steel]
    })
    // The last row narrows to almost nothing and closes the tip. The cast is needed because the
    // rows mix numbers with a colour.
    lathe([x, y, z], [...rows, [0.005, length]] as number[][], PAINT.steel, { ...FORWARD, ...METAL })
  }
  tracks(0.8, 0.26, { x: -0.08, h: 0.24, w: 0.17, n: 4 })
  tailToNose(
    () => key(-0.5, 0, 0.3, { s: 1.3 }),
    () => {
      box(-0.1, 0, 0.14, 0.74, 0.46, 0.24, paint, { r: 0.12, b: 0.07 })
      box(-0.2, 0, 0.37, 0.34, 0.34, 0.2, accent, { r: 0.08, b: 0.04 })
      // The glass ball sits half inside the front of the upper box, which ends at x = −0.03, so
      // only a dome shows.
      ball(0, 0, 0.42, 0.12, '#59c3f0')
    },
    () => cone(0.26, 0, 0.27, 0.21, 0.42),
  )
  add(
    outfit,
    () => SIDES.map(s => rod([-0.34, s * 0.13, 0.4], [-0.34, s * 0.13, 0.68], 0.04, PAINT.gold, METAL)),
    () => SIDES.map(s => cone(0.2, s * 0.27, 0.34, 0.09, 0.24)),
    () => turret(-0.2, 0.56, 0.12, 0.12, paint, { len: 0.2, gun: 0.035, hatch: accent }),
    () => flag(-0.4, 0, 0.4, 0.44, paint, { w: 0.18, drop: 0.12 }),
    () => SIDES.map(s => ball(0.1, s * 0.24, 0.36, 0.05, PAINT.gold, METAL)),
  )
}

const rocketTank: Machine = (paint, outfit) => {
  const { accent } = outfit
  tracks(0.9, 0.27, { h: 0.22, w: 0.17, n: 5 })
  box(0, 0, 0.14, 0.84, 0.5, 0.18, paint, { r: 0.12, b: 0.06 })
  // All rockets start at x = −0.34 and lean upwards. `length` is measured along the ground; the
  // height gained is 0.42 of it.
  const rocket = (y: number, z: number, r = 0.09, length = 0.62) => {
    const from = [-0.34, y, z]
    // A point at share k of the rocket. The nose runs to k = 1.06, so with a length of 0.62 its
    // tip is at x = 0.317, about 0.28 above the tail.
    const at = (k: number) => [from[0] + length * k, y, z + length * 0.42 * k]
    rod(at(0.02), at(0.78), r, accent, { b: 0.2 })
    rod(at(0.3), at(0.4), r * 1.04, paint, { b: 0.1 })
    // The nose begins at 0.76, before the body ends at 0.78, so the two overlap without a gap.
    rod(at(0.76), at(1.06), r, PAINT.coral, { r2: r * 0.16, b: 0.3 })
  }
  tailToNose(
    () => key(-0.46, 0, 0.26, { s: 1.3 }),
    () => box(-0.08, 0, 0.31, 0.5, 0.4, 0.1, PAINT.gun, { r: 0.05, b: 0.03 }),
    () => box(0.34, 0, 0.3, 0.16, 0.3, 0.14, PAINT.cream, { r: 0.05, b: 0.04 }),
  )
  // One rocket below step 2, two at steps 2 and 3, three from step 4 on. Math.min keeps higher
  // steps on the last list.
  const places = [[0], [-0.1, 0.1], [-0.14, 0, 0.14]][Math.min(2, Math.floor(outfit.step / 2))]
  // Several rockets get the thinner radius of 0.07: three of them stand 0.14 apart, so their sides
  // just touch. A single one can be 0.11.
  for (const y of places) rocket(y, 0.45, places.length > 1 ? 0.07 : 0.11)
  add(
    outfit,
    () => {},
    () => SIDES.map(s => ball(0.42, s * 0.2, 0.26, 0.045, '#fff0a8')),
    () => {},
    () => flag(-0.36, 0.2, 0.3, 0.5, paint, { w: 0.18, drop: 0.12 }),
    () => SIDES.map(s => rod([-0.3, s * 0.23, 0.36], [0.2, s * 0.23, 0.36], 0.045, PAINT.gold, METAL)),
  )
}

/** Floats on a cushion of air. */
const hoverTank: Machine = (paint, outfit) => {
  const { accent } = outfit
  // The layers of the body are stacked with 0.01 of overlap: 0.05 to 0.19, 0.18 to 0.31, 0.3 to
  // 0.35, then the round base from 0.34 and the dome from 0.4. A change to one height moves all
  // that follow.
  box(0, 0, 0.05, 1, 0.68, 0.14, PAINT.gun, { r: 0.28, b: 0.06, b0: 0.05, mat: MAT.soft })
  box(0, 0, 0.18, 0.94, 0.62, 0.13, paint, { r: 0.25, b: 0.06 })
  box(0, 0, 0.3, 0.66, 0.44, 0.05, accent, { r: 0.18, b: 0.03 })
  cylinder(-0.02, 0, 0.34, 0.21, 0.07, paint, { b: 0.03 })
  dome(-0.02, 0, 0.4, 0.19, 0.2, '#8fe0f7', { mat: MAT.glass })
  barrel([0.12, 0, 0.44], [0.54, 0, 0.48], 0.05, accent)
  key(-0.5, 0, 0.24, { s: 1.3 })
  add(
    outfit,
    () => SIDES.map(s => barrel([0.1, s * 0.16, 0.4], [0.44, s * 0.16, 0.42], 0.035, paint)),
    () => SIDES.map(s => rod([-0.36, s * 0.24, 0.33], [-0.1, s * 0.24, 0.33], 0.07, accent, { b: 0.5 })),
    () => ball(-0.02, 0, 0.62, 0.045, PAINT.gold, METAL),
    () => flag(-0.32, 0, 0.34, 0.44, paint, { w: 0.18, drop: 0.12 }),
    () => SIDES.map(s => ball(0.34, s * 0.22, 0.32, 0.055, PAINT.gold, METAL)),
  )
}

/** Six legs, two claws and a gun on its back. */
const crab: Machine = (paint, outfit) => {
  const { accent } = outfit
  // The legs come before the body, which then covers the hips at y = ±0.2.
  for (const s of SIDES)
    for (const x of [-0.26, 0, 0.24]) {
      // Both pieces of a leg meet at the same knee point, so change it in both lines. The factors
      // grow from hip to foot and spread the legs: x = 0.24 gives 0.19, 0.28 and 0.30, while the
      // middle leg stays straight.
      rod([x * 0.8, s * 0.2, 0.3], [x * 1.15, s * 0.42, 0.36], 0.045, accent, { b: 0.6 })
      rod([x * 1.15, s * 0.42, 0.36], [x * 1.25, s * 0.5, 0.03], 0.045, PAINT.gun, { r2: 0.03, b: 0.6 })
    }
  pillow(0, 0, 0.18, 0.74, 0.6, 0.3, paint, { r: 0.26, mat: MAT.gloss })
  eyes(0.36, 0.1, 0.56, 0.06)
  for (const s of SIDES) {
    rod([0.26, s * 0.2, 0.28], [0.46, s * 0.26, 0.24], 0.045, accent, { b: 0.6 })
    ball(0.52, s * 0.24, 0.26, 0.1, paint)
    ball(0.6, s * 0.17, 0.27, 0.055, paint)
    // The stalk ends at 0.52, inside the eye of radius 0.06 whose middle is at 0.56.
    rod([0.3, s * 0.1, 0.38], [0.36, s * 0.1, 0.52], 0.025, accent)
  }
  key(-0.4, 0, 0.3, { s: 1.4 })
  add(
    outfit,
    () => turret(-0.08, 0.44, 0.13, 0.13, accent, { len: 0.24, gun: 0.04, hatch: paint }),
    () => SIDES.map(s => ball(-0.12, s * 0.2, 0.44, 0.06, accent)),
    () => flag(-0.26, 0, 0.44, 0.36, paint, { w: 0.18, drop: 0.12 }),
    () => SIDES.map(s => barrel([0, s * 0.14, 0.46], [0.24, s * 0.15, 0.48], 0.035, accent)),
    () => SIDES.map(s => ball(0.56, s * 0.3, 0.34, 0.05, PAINT.gold, METAL)),
  )
}

/** A wind-up dinosaur in armour. */
const dinosaur: Machine = (paint, outfit) => at(0, 0, 0, 0, 1.2, () => buildDinosaur(paint, outfit))
/**
 * The measures here are those before the scale of 1.2 in dinosaur, and that goes for the extras as
 * well: the tail tip at x = −0.6 ends up at −0.72.
 */
const buildDinosaur: Machine = (paint, outfit) => {
  const { accent } = outfit
  for (const [x, y] of coords('-.2 -.17, -.2 .17, .16 -.17, .16 .17'))
    rod([x, y, 0.02], [x, y, 0.26], 0.085, paint, { b: 0.3 })
  tailToNose(
    () => rod([-0.22, 0, 0.34], [-0.6, 0, 0.2], 0.15, paint, { r2: 0.03, b: 0.6 }),
    () => ball(-0.02, 0, 0.38, 0.27, paint, { sz: 0.85 }),
    () => {
      rod([0.12, 0, 0.42], [0.36, 0, 0.72], 0.13, paint, { r2: 0.09, b: 0.6 })
      ball(0.4, 0, 0.78, 0.13, paint)
      inFace(() => ball(0.49, 0, 0.74, 0.085, accent))
      eyes(0.46, 0.08, 0.84, 0.04)
    },
  )
  // Each triple is x, z and radius; the plates all stand on the centre line. The height follows
  // from the radius, 0.09 × 1.6 = 0.144 for the largest, and the tips lean back by 0.03.
  for (const [x, z, r] of coords('-.42 .3 .06, -.24 .5 .08, -.06 .61 .09, .12 .58 .08, .24 .68 .06'))
    rod([x, 0, z], [x - 0.03, 0, z + r * 1.6], r, accent, { r2: 0.012, b: 0.3 })
  // The key is on the +y flank, since the tail takes up the middle of the rear.
  key(-0.2, 0.24, 0.4, { axis: 'y', dir: 1, s: 1.2 })
  add(
    outfit,
    () => SIDES.map(s => barrel([0, s * 0.26, 0.44], [0.34, s * 0.28, 0.47], 0.045, accent)),
    () => rod([0.5, 0, 0.8], [0.56, 0, 0.92], 0.03, PAINT.white, { r2: 0.006 }),
    () => box(-0.02, 0, 0.56, 0.2, 0.34, 0.05, accent, { r: 0.05, b: 0.02 }),
    () => SIDES.map(s => rod([0.36, s * 0.07, 0.88], [0.34, s * 0.11, 1], 0.026, PAINT.gold, { r2: 0.006 })),
    () => ball(-0.6, 0, 0.2, 0.075, PAINT.gold, METAL),
  )
}

/** A battleship that left the sea. */
const landShip: Machine = (paint, outfit) => {
  const { accent } = outfit
  tracks(1.04, 0.28, { h: 0.22, w: 0.18, n: 6, paint: PAINT.gold })
  box(-0.06, 0, 0.16, 0.9, 0.54, 0.2, paint, { r: 0.14, b: 0.05 })
  // The pointed bow is a rod that narrows from 0.15 to 0.03. It begins at x = 0.3, inside the hull
  // that ends at 0.39, so its blunt end stays hidden.
  rod([0.3, 0, 0.27], [0.62, 0, 0.32], 0.15, paint, { r2: 0.03, b: 0.3 })
  box(-0.06, 0, 0.35, 0.84, 0.46, 0.04, accent, { r: 0.12, b: 0.02 })
  box(-0.16, 0, 0.38, 0.3, 0.32, 0.16, PAINT.cream, { r: 0.06, b: 0.03 })
  box(-0.14, 0, 0.53, 0.2, 0.24, 0.13, accent, { r: 0.05, b: 0.03 })
  turret(0.2, 0.38, 0.15, 0.13, paint, { len: 0.26, gun: 0.042, guns: [-0.07, 0.07], hatch: null })
  key(-0.52, 0, 0.3, { s: 1.5 })
  // Two extras depend on heights elsewhere: the small turret at 0.65 stands on the bridge that
  // ends at 0.66, and the pinwheel shares the funnel's x and sits above its top at 0.74.
  add(
    outfit,
    () => cylinder(-0.36, 0, 0.38, 0.075, 0.36, paint, { b: 0.02 }),
    () => turret(-0.14, 0.65, 0.1, 0.1, paint, { len: 0.17, gun: 0.032, hatch: null }),
    () => SIDES.map(s => barrel([0, s * 0.24, 0.36], [0.26, s * 0.26, 0.38], 0.04, accent)),
    () => flag(-0.44, 0.1, 0.38, 0.46, paint, { w: 0.2, drop: 0.13 }),
    () => pinwheel(-0.36, 0.04, 0.86, 0.14, PAINT.gold, accent),
  )
}

export const LAND_MARVELS = [fortress, drill, rocketTank, hoverTank, crab, dinosaur, landShip]
