// The tank factory, level 1 to 10

import { heavyTank, lightTank, mediumTank } from '../army/land'
import { at, box, cylinder } from '../core'
import { gate, gear, key, line, PAINT, vault, walls, windows } from '../core/parts'

const ROOF = '#ff9a2e'
const WALL = '#7f97c8'

// hall: height and number of roof barrels; upper: width, height, barrels of the storey above
// chimneys: height of each; sign: the tank on the roof; keys: a wind-up key on the right wall
interface Level {
  /**
   * Zero barrels means a flat deck. The levels that show a tank have zero on the topmost roof,
   * because the tank's height is worked out for a deck.
   */
  hall: [h: number, barrels: number]
  upper?: [w: number, h: number, barrels: number]
  chimneys: number[]
  sign?: [tank: (paint: string) => void, scale: number]
  key?: number
  gold?: boolean
}
const LEVELS: Level[] = [
  { hall: [0.34, 2], chimneys: [0.42] },
  { hall: [0.42, 3], chimneys: [0.42, 0.52] },
  { hall: [0.5, 3], chimneys: [0.42, 0.52], key: 1.2 },
  { hall: [0.36, 0], sign: [lightTank, 0.8], chimneys: [0.5] },
  { hall: [0.4, 3], upper: [0.46, 0.3, 2], chimneys: [0.72] },
  { hall: [0.42, 0], sign: [mediumTank, 0.86], chimneys: [0.5, 0.62] },
  { hall: [0.42, 3], upper: [0.5, 0.34, 2], chimneys: [0.8, 0.92], key: 1.3 },
  { hall: [0.37, 0], upper: [0.54, 0.24, 0], sign: [mediumTank, 0.76], chimneys: [0.84, 0.96] },
  { hall: [0.4, 3], upper: [0.56, 0.3, 3], chimneys: [0.88, 1, 1.12], key: 1.5 },
  {
    hall: [0.37, 0],
    upper: [0.54, 0.25, 0],
    sign: [heavyTank, 0.62],
    chimneys: [0.94, 1.06, 1.18],
    key: 1.5,
    gold: true,
  },
]

/** Tank factory: orange barrel roofs, chimneys, and its newest tank on the roof. */
export const factory = line(
  PAINT.orange,
  (level: number) => {
    const {
      hall: [h, barrels],
      upper,
      chimneys,
      sign,
      key: k,
      gold,
    } = LEVELS[level - 1]
    const roof = gold ? PAINT.gold : ROOF
    groundHall(h)
    // The roof is 0.08 larger than the walls both ways, so it juts out 0.04 on each side.
    roofOver(-0.02, -0.04, 0.84, 0.8, h, barrels, roof)
    if (upper) {
      upperHall(upper[0], h, upper[1])
      roofOver(-0.06, 0.0, upper[0] + 0.08, upper[0] + 0.08, h + upper[1] + 0.05, upper[2], roof)
    }
    // Chimney heights count from the top of the ground hall, not from the floor. With an upper
    // storey the row starts at x = 0.28 and runs left in steps of 0.17; without one it starts at
    // -0.3 and runs right.
    for (const [i, c] of chimneys.entries()) {
      if (upper) stack(0.28 - i * 0.17, -0.39, h, c)
      else stack(-0.3 + i * 0.18, -0.33, h, c)
    }
    if (sign)
      at(-0.02, upper ? 0.02 : -0.02, h + (upper ? upper[1] + 0.12 : 0.07), Math.PI / 2, sign[1], () =>
        sign[0](PAINT.blue),
      )
    // x = 0.36 is the outer side of the right wall: its centre at -0.02 plus half of 0.76.
    if (k) key(0.36, -0.04, h * 0.62, { axis: 'x', dir: 1, s: k })
  },
  { size: 0.94, floor: '#e3d3bd' },
)

/**
 * The gate's height and the heights of gear and windows are shares of h, so they stay in
 * proportion as the hall grows, while their widths stay fixed.
 */
function groundHall(h: number) {
  const sides = walls(-0.02, -0.04, 0, 0.76, 0.72, h, WALL, { r: 0.07, eaves: 0.1 })
  gate(sides.left, -0.06, 0.42, h * 0.72)
  gear(sides.left, 0.08, 0.27, h * 0.55, PAINT.gold)
  windows(sides.right, [-0.22, 0.22], [h * 0.55], 0.13, 0.13)
}
/**
 * z is the height of the ground hall. The walls start 0.06 above it, just below the upper side of
 * a flat deck at 0.07, so no gap shows there.
 */
function upperHall(w: number, z: number, h: number) {
  const sides = walls(-0.06, 0, z + 0.06, w, w, h, WALL, { r: 0.06, eaves: 0.1 })
  windows(sides.left, [-0.12, 0.12], [h * 0.5], 0.13, 0.13)
  windows(sides.right, [-0.12, 0.12], [h * 0.5], 0.13, 0.13)
}
/** Barrels side by side, or a flat deck when there are none. */
function roofOver(x: number, y: number, len: number, w: number, z: number, barrels: number, paint: string) {
  if (!barrels) box(x, y, z - 0.01, len, w, 0.08, paint, { r: 0.1, b: 0.035 })
  // Splits the width evenly and puts each barrel in the middle of its share. For w = 0.8 and three
  // barrels the centres lie at -0.267, 0 and 0.267 from y. The extra 0.005 makes neighbours
  // overlap; with zero barrels the loop does nothing.
  for (let i = 0; i < barrels; i++)
    vault(x, y - w / 2 + (w / barrels) * (i + 0.5), z - 0.01, len, w / barrels + 0.005, 0.15, paint)
}
/**
 * z is the foot and h the length of the shaft; the dark cap ends 0.03 above that. The foundry
 * builds its chimneys with this as well, but from the ground.
 */
export function stack(x: number, y: number, z: number, h: number) {
  cylinder(x, y, z, 0.065, h, PAINT.cream, { b: 0.01 })
  cylinder(x, y, z + h * 0.72, 0.068, 0.05, PAINT.red, { b: 0, aoB: 0 })
  cylinder(x, y, z + h - 0.02, 0.08, 0.05, PAINT.gun, { b: 0.02 })
}
