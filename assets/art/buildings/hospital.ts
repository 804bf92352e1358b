// The hospital, level 1 to 10

import { helicopter } from '../army/air'
import { at, box, coords, draw, face, flat, pillow } from '../core'
import { bush, door, drum, heart, line, PAINT, spire, walls, windows } from '../core/parts'

/**
 * Builds the hospital for one level from its row in LEVELS, around a square main ward. That ward
 * is closed by a soft roof or by a helipad, and a smaller ward may rise out of the roof through
 * the same helper. Wings, turrets and bushes are added around it. The height h of the main ward
 * sets where the roof, the upper storey and the heart go.
 */
const ROOF = '#ff8fa8'
const WING = '#ffb3c0'
const WALL = '#fffaf4'
type Wing = [x: number, y: number, w: number, d: number, h: number]
/**
 * The second wing is the first one mirrored: x and y are swapped, and so are width and depth.
 */
const TWO_WINGS = coords<Wing>('.22 -.12 .32 .46 .36, -.12 .22 .46 .32 .36')

// main: x, y, width, height, rows of windows; wings: x, y, width, depth, height; heart: its radius
// upper: width, height of the storey above; turrets: their height; pad: a helicopter waits on the roof
interface Level {
  main: [x: number, y: number, w: number, h: number, rows: number]
  heart: number
  wings?: Wing[]
  upper?: [w: number, h: number]
  turrets?: number
  pad?: boolean
  bushes?: boolean
  gold?: boolean
}
const LEVELS: Level[] = [
  { main: [-0.02, -0.02, 0.56, 0.34, 1], heart: 0.15, bushes: true },
  { main: [-0.08, -0.08, 0.58, 0.44, 1], heart: 0.18, wings: [[0.26, 0.12, 0.26, 0.38, 0.26]] },
  { main: [-0.1, -0.1, 0.56, 0.66, 2], heart: 0.19, wings: [[0.26, 0.04, 0.28, 0.46, 0.3]] },
  { main: [-0.14, -0.14, 0.5, 0.64, 2], heart: 0.21, wings: TWO_WINGS, bushes: true },
  { main: [-0.04, -0.04, 0.7, 0.44, 1], upper: [0.48, 0.34], heart: 0.21 },
  { main: [-0.14, -0.14, 0.5, 1, 3], heart: 0.21, wings: TWO_WINGS, bushes: true },
  { main: [-0.04, -0.04, 0.7, 0.46, 1], pad: true, heart: 0.17 },
  { main: [-0.04, -0.04, 0.66, 0.46, 1], upper: [0.46, 0.4], heart: 0.23, turrets: 0.8 },
  { main: [-0.04, -0.04, 0.66, 0.78, 2], pad: true, heart: 0.19, turrets: 0.66 },
  { main: [-0.04, -0.04, 0.66, 0.5, 1], upper: [0.48, 0.54], heart: 0.27, turrets: 0.92, gold: true },
]

/** Hospital: white walls, pink roofs and a red heart. */
export const hospital = line(ROOF, (level: number) => {
  const {
    main: [x, y, w, h, rows],
    wings = [],
    heart: r,
    upper,
    turrets,
    pad,
    bushes,
    gold,
  } = LEVELS[level - 1]
  ward(x, y, 0, w, h, rows, true)
  // The pad takes the place of the roof, and no row joins it with an upper storey, which would
  // start where the helicopter is.
  if (pad) helipad(x, y, h, w)
  else pillow(x, y, h - 0.02, w + 0.16, w + 0.16, 0.24, ROOF)
  if (upper) {
    // The lower roof reaches h + 0.22, so these walls start inside it and seem to grow out of it.
    ward(x, y, h + 0.1, upper[0], upper[1], 1)
    pillow(x, y, h + upper[1] + 0.08, upper[0] + 0.16, upper[0] + 0.16, 0.24, gold ? PAINT.gold : ROOF)
  }
  for (const w of wings) wing(...w)
  if (turrets) for (const [tx, ty] of coords('-.27 .27, .27 -.27')) turret(tx, ty, turrets)
  // With a helicopter on the roof the heart moves to the front corner, at 55% of the wall height.
  // Otherwise it floats above the highest roof, and adding r lifts a larger heart further: level 5
  // gives 0.44 + 0.44 + 0.2 + 0.21 = 1.29.
  if (pad) heart(x + w / 2 + 0.02, y + w / 2 + 0.02, h * 0.55, r)
  else heart(x, y, h + (upper ? upper[1] + 0.1 : 0) + 0.2 + r, r)
  if (bushes) bush(0.32, 0.32, 0.07)
})
function ward(x: number, y: number, z: number, w: number, h: number, rows: number, ground = false) {
  const sides = walls(x, y, z, w, w, h, WALL, { r: 0.12 })
  const u = w * 0.28
  // Spreads the rows over the height: two rows in 0.66 land at about 0.19 and 0.52.
  const vs = [...Array(rows)].map((_, i) => (h * (i + 0.6)) / (rows + 0.05))
  // In the narrowest ground ward, 0.5 wide, u is 0.14. The windows then begin at 0.085, just where
  // the door ends, so a narrower ward would make them overlap.
  if (ground) door(sides.left, 0, 0.17, 0.25, PAINT.pink)
  windows(sides.left, [-u, u], vs, 0.11, 0.14)
  windows(sides.right, w > 0.6 ? [-u, 0, u] : [-u, u], vs, 0.11, 0.14)
}
function wing(x: number, y: number, w: number, d: number, h: number) {
  const sides = walls(x, y, 0, w, d, h, WALL, { r: 0.08 })
  // The left wall runs along the width and the right one along the depth, so each has its own test
  // for a second window.
  windows(sides.left, w > 0.4 ? [-0.12, 0.12] : [0], [h * 0.5], 0.12, 0.13)
  windows(sides.right, d > 0.4 ? [-0.12, 0.12] : [0], [h * 0.5], 0.12, 0.13)
  pillow(x, y, h - 0.02, w + 0.12, d + 0.12, 0.18, WING)
}
function turret(x: number, y: number, h: number) {
  windows(drum(x, y, 0, 0.14, h, WALL)(Math.PI / 4), [0], [0.22, h - 0.24], 0.1, 0.15)
  spire(x, y, h - 0.02, 0.2, 0.26, WING)
}
function helipad(x: number, y: number, z: number, w: number) {
  const p = box(x, y, z, w + 0.1, w + 0.1, 0.07, ROOF, { r: 0.14, b: 0.03 })
  const top = face(p, 'z', [x, y, z + 0.07])
  draw(top, flat.circle(w * 0.42), PAINT.white)
  // The smaller circle covers the middle of the white one and leaves a white ring, so the order
  // matters.
  draw(top, flat.circle(w * 0.34), WING)
  at(x - 0.04, y - 0.04, z + 0.3, Math.PI / 2, 0.62, () => helicopter(PAINT.red))
}
