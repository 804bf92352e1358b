// Cargo ships, level 1 to 10: from a raft with a crate to a giant of the sea. z = 0 is the water line.
import { at, ball, box, coords, cylinder, dome, draw, face, flat, MAT, type Placement, rod } from '../core'
import { flag, key, PAINT } from '../core/parts'
import { frontAndBack, rider, tailToNose, unit } from './gear'
import { cabin, deckHouse, funnel, hull } from './sea'

const METAL = { mat: MAT.metal }
const SOFT = { mat: MAT.soft }
/**
 * Four colours suit the stride in containers: one step along the ship moves 1 place in this list,
 * one across moves 2 and one layer up moves 3, so no two boxes that share a side match.
 */
const BOXES = [PAINT.coral, PAINT.gold, PAINT.teal, PAINT.cream]

/**
 * Levels count from 1 while the array counts from 0, so `level` has to be a whole number from 1 to
 * 10; beyond that there is no entry to call. LEVELS is filled at the end of the module and read
 * only on a call.
 */
export const freighter = (level = 1, placement?: Placement, paint?: string) =>
  LEVELS[level - 1](placement, paint)

/**
 * `x` and `y` are the middle of the crate and `z` is its underside. The height is 0.85 of the
 * size, and the plank sits at 0.42 of the size, about halfway up.
 */
export function crate(x: number, y: number, z: number, size: number) {
  const p = box(x, y, z, size, size, size * 0.85, '#d99a58', { r: 0.02, b: 0.02, ...SOFT })
  // Only the +y and +x sides get a plank. The local `at` is the plank's shift along the side and
  // hides the imported `at` inside this loop.
  for (const [side, at] of [
    [face(p, '+y', [x, y + size / 2, z]), 0],
    [face(p, '+x', [x + size / 2, y, z]), 0],
  ] as const)
    draw(side, flat.rect(size * 0.9, size * 0.14, 0.01, at, size * 0.42), '#f0bd7c')
}
/** Containers in rows along the deck, in layers; the colours change from box to box. */
export function containers(from: number, to: number, z: number, across: number, layers: number, size = 0.17) {
  // A box should be about 1.35 times as long as it is wide, and rounding picks the nearest whole
  // number of them. From −0.3 to 0.38 with size 0.17 this is 0.68 / 0.2295 = 2.96, so 3. A range
  // under half a box long gives 0, and then nothing is drawn.
  const n = Math.round((to - from) / (size * 1.35))
  // The range is shared out again over the whole boxes, so they fill it exactly: 0.68 / 3 gives
  // 0.227 each.
  const step = (to - from) / n
  for (let layer = 0; layer < layers; layer++)
    for (let i = 0; i < n; i++)
      for (let j = 0; j < across; j++) {
        // `x` is the middle of slot i, and the rows lie evenly about the centre line: two across
        // gives y = ±0.085, three gives −0.17, 0 and 0.17.
        const [x, y] = [from + step * (i + 0.5), (j - (across - 1) / 2) * size]
        const paint = BOXES[(i + 2 * j + 3 * layer) % BOXES.length]
        // Length and width shrink to 0.95 to leave a gap between neighbours. The height stays at
        // the full 0.78 of the size, the same as the layer step, so the layers rest on each other.
        const p = box(x, y, z + layer * size * 0.78, step * 0.95, size * 0.95, size * 0.78, paint, {
          r: 0.015,
          b: 0.015,
          aoB: 0.03,
        })
        // The offset 0.475 is half of the width 0.95, which puts the ribs right on the +y side.
        // They stand at a quarter, a half and three quarters of the step.
        const side = face(p, '+y', [x, y + size * 0.475, z + layer * size * 0.78])
        for (const u of [-0.25, 0, 0.25])
          draw(side, flat.rect(0.012, size * 0.5, 0.004, u * step, size * 0.39), '#5a3a6a', { op: 0.35 })
      }
}

const raft = (paint: string) => {
  // Five logs lie 0.1 apart from y = −0.2 to 0.2. Their radius of 0.055 is over half that
  // distance, so they overlap a little and leave no gaps. Their undersides reach −0.025, just
  // below the water line.
  for (let i = 0; i < 5; i++)
    rod([-0.3, (i - 2) * 0.1, 0.03], [0.3, (i - 2) * 0.1, 0.03], 0.055, PAINT.wood, { b: 0.3, ...SOFT })
  tailToNose(
    () => flag(-0.2, 0.08, 0.08, 0.36, paint, { w: 0.2, drop: 0.14 }),
    () => crate(0.06, 0, 0.08, 0.24),
  )
}
const barge = (paint: string) => {
  // The value that hull gives back is the deck height, and the cargo and crew are placed from it.
  // If the hull changes, they follow, but the key's height is a number of its own.
  const z = hull(0.84, 0.44, 0.17, paint, { bow: 0.2, stern: 0.12 })
  tailToNose(
    () => {
      // The key's x is minus half the hull length, here 0.84 / 2, which puts it at the stern. The
      // later ships keep the same rule, so a new length needs a new key position.
      key(-0.42, 0, 0.12, { s: 0.9 })
      rider(-0.26, 0, z, paint, { k: 0.6 })
    },
    () => crate(-0.02, -0.06, z, 0.2),
    () => crate(0.18, 0.04, z, 0.17),
  )
}
const barrelBoat = (paint: string) => {
  const z = hull(0.94, 0.46, 0.2, paint, { bow: 0.32, stern: 0.14 })
  tailToNose(
    () => {
      key(-0.47, 0, 0.14, { s: 1 })
      cabin(-0.27, z, 0.2, 0.26, 0.22, PAINT.cream)
    },
    () => {
      // Two pairs and then a single barrel on the centre line towards the bow. With a radius of
      // 0.075 the pairs keep 0.03 between them across the ship and 0.02 along it.
      for (const [x, y] of coords('0 -.09, 0 .09, .17 -.09, .17 .09, .32 0'))
        cylinder(x, y, z, 0.075, 0.16, PAINT.teal, { b: 0.015 })
    },
  )
}
const coaster = (paint: string) => {
  const z = hull(1.04, 0.46, 0.21, paint, { bow: 0.34 })
  tailToNose(
    () => {
      key(-0.52, 0, 0.15, { s: 1.05 })
      // The last number is the height of the deck house, and the funnel and cabin stand on it at z
      // + 0.14. Change the three together or the upper parts float or sink.
      deckHouse(-0.32, z, 0.24, 0.3, 0.14)
      funnel(-0.38, z + 0.14, 0.18, paint)
      cabin(-0.28, z + 0.14, 0.15, 0.24, 0.13, paint)
    },
    () => containers(-0.16, 0.3, z, 2, 1),
  )
}
const logCarrier = (paint: string) => {
  const z = hull(1.12, 0.48, 0.2, paint, { bow: 0.34 })
  tailToNose(
    () => {
      key(-0.56, 0, 0.15, { s: 1.1 })
      cabin(-0.34, z, 0.22, 0.3, 0.26, PAINT.cream)
      funnel(-0.36, z + 0.26, 0.14, paint)
    },
    () => {
      // Each pair is a log's y and its height above the lowest row: three logs, then two in the
      // hollows, then one. The extra 0.06 is nearly the radius of 0.064, so the lowest row rests
      // on the deck.
      for (const [y, up] of coords('-.13 0, 0 0, .13 0, -.065 .11, .065 .11, 0 .22'))
        rod([-0.16, y, z + 0.06 + up], [0.32, y, z + 0.06 + up], 0.064, PAINT.wood, { b: 0.15, ...SOFT })
    },
  )
}
const tanker = (paint: string) => {
  const z = hull(1.24, 0.5, 0.22, paint, { bow: 0.36 })
  tailToNose(
    () => {
      key(-0.62, 0, 0.16, { s: 1.15 })
      deckHouse(-0.42, z, 0.24, 0.34, 0.2)
      cabin(-0.4, z + 0.2, 0.17, 0.28, 0.13, paint)
    },
    () => {
      for (const x of [-0.1, 0.19]) {
        cylinder(x, 0, z, 0.155, 0.05, PAINT.gold, { b: 0.02, ...METAL })
        // The dome starts at z + 0.04, inside the ring that is 0.05 high, so no gap shows between
        // them.
        dome(x, 0, z + 0.04, 0.14, 0.17, PAINT.white)
      }
    },
  )
}
const containerShip = (paint: string) => {
  const z = hull(1.32, 0.5, 0.23, paint, { bow: 0.34 })
  tailToNose(
    () => {
      key(-0.66, 0, 0.17, { s: 1.2 })
      deckHouse(-0.45, z, 0.2, 0.36, 0.28)
      cabin(-0.45, z + 0.28, 0.15, 0.3, 0.13, paint)
    },
    () => containers(-0.3, 0.38, z, 2, 2),
  )
}
/** Two decks of windows, and a garage door in the bow. */
const ferry = (paint: string) => {
  const z = hull(1.3, 0.56, 0.26, paint, { bow: 0.24, stern: 0.16 })
  tailToNose(
    () => key(-0.65, 0, 0.18, { s: 1.25 }),
    () => {
      // The two decks share one part because tailToNose reverses whole parts, not what is inside
      // them. The lower deck is drawn before the upper one for either facing.
      deckHouse(-0.04, z, 0.96, 0.42, 0.15)
      deckHouse(-0.1, z + 0.15, 0.74, 0.36, 0.14)
    },
    () => {
      // 0.29 is the height of both decks together, 0.15 + 0.14.
      funnel(-0.3, z + 0.29, 0.22, paint, 0.08)
      cabin(0.12, z + 0.29, 0.18, 0.34, 0.13, paint)
    },
  )
}
const craneShip = (paint: string) => {
  const z = hull(1.38, 0.52, 0.24, paint, { bow: 0.34 })
  // Spans the ship at x. The legs end at z + 0.52, which is 0.02 inside the beam, and the beam is
  // 0.62 wide on a hull of 0.52, so it sticks out 0.05 on each side.
  const gantry = (x: number) => {
    for (const y of [-0.2, 0.2]) rod([x, y, z], [x, y, z + 0.52], 0.028, PAINT.gold, METAL)
    const beam = box(x, 0, z + 0.5, 0.1, 0.62, 0.07, PAINT.gold, { r: 0.02, b: 0.02 })
    frontAndBack(beam, [x, 0, z + 0.5], 0.1, side =>
      draw(side, flat.rect(0.4, 0.025, 0.01, 0, 0.035), PAINT.coral),
    )
  }
  // The gantry is a part of its own between the two loads, which end at 0.06 and start again at
  // 0.13. It keeps its place between them when the order is reversed.
  tailToNose(
    () => {
      key(-0.69, 0, 0.17, { s: 1.3 })
      deckHouse(-0.48, z, 0.22, 0.38, 0.26)
      cabin(-0.48, z + 0.26, 0.16, 0.3, 0.13, paint)
    },
    () => containers(-0.32, 0.06, z, 2, 2),
    () => gantry(0.09),
    () => containers(0.13, 0.42, z, 2, 1),
  )
}
const giant = (paint: string) => {
  const z = hull(1.44, 0.6, 0.27, paint, { bow: 0.32 })
  tailToNose(
    () => {
      key(-0.72, 0, 0.2, { s: 1.5 })
      at(0, 0, 0, 0, 1, () => containers(-0.66, -0.48, z, 3, 2))
    },
    () => {
      // The bridge fills the space from −0.46 to −0.26 between the two loads. At 0.46 it is taller
      // than the three layers in front of it, 3 × 0.133 = 0.40, so the cabin on top looks over
      // them.
      deckHouse(-0.36, z, 0.2, 0.46, 0.46)
      cabin(-0.36, z + 0.46, 0.16, 0.42, 0.13, paint)
      // The cabin ends at 0.46 + 0.13 = 0.59 above the deck, and a ball of radius 0.05 with its
      // middle at 0.64 just touches it.
      ball(-0.36, 0, z + 0.64, 0.05, PAINT.gold, METAL)
    },
    () => containers(-0.23, 0.45, z, 3, 3),
  )
}

/** Without a place of their own, for other pictures that show them. */
export const FREIGHTERS = [
  raft,
  barge,
  barrelBoat,
  coaster,
  logCarrier,
  tanker,
  containerShip,
  ferry,
  craneShip,
  giant,
]
/**
 * The position in FREIGHTERS is the level, so inserting a ship moves all later ones up. The arrow
 * function passes the builder alone; map's index would otherwise arrive as the options of unit.
 */
const LEVELS = FREIGHTERS.map(build => unit(build))
