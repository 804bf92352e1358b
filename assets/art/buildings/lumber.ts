// The lumber yard, level 1 to 10
import { box, coords, cylinder, draw, face, flat, MAT, pillow, rod, wheel } from '../core'
import { door, line, PAINT, sawBlade, walls, windows } from '../core/parts'

/**
 * Builds the lumber yard for one level from its row in LEVELS: an open shed or a closed mill, with
 * log piles and tools around it. The mill is stacked storey by storey and returns the height of
 * its top roof, which the saw blade needs to stand on it. Single logs come from one helper, shared
 * by the piles and the crane. Round details are drawn as flat circles on a face of the solid part,
 * from large to small.
 */
const SOFT = { mat: MAT.soft }
const ROOF = '#2f9e63'
const PLANK = '#d2a066'
const CUT = '#f3d09a'

// shed: x, y, width, height (open); mill: x, y, width, height; upper: width, height of each storey above
// logs: x, y, logs in the bottom row; saw: its radius (on the roof); wheel: radius of the water wheel; crane: x, y, height
type Shed = [x: number, y: number, w: number, h: number]
/**
 * Upper storeys, the water wheel and the roof saw take effect only together with a mill, since
 * they are placed from its position and size.
 */
interface Level {
  shed?: Shed
  mill?: Shed
  upper?: [w: number, h: number][]
  logs: [x: number, y: number, n: number][]
  stump?: boolean
  /**
   * Radius of a second blade that stands on the ground beside the shed.
   */
  bench?: number
  saw?: number
  wheel?: number
  crane?: [x: number, y: number, h: number]
  gold?: boolean
}
const LEVELS: Level[] = [
  { logs: [[-0.06, -0.06, 2]], stump: true },
  { shed: [-0.08, -0.12, 0.5, 0.34], logs: [[0.08, 0.27, 2]] },
  { shed: [-0.08, -0.12, 0.58, 0.42], logs: [[0.06, 0.28, 3]], bench: 0.16 },
  { mill: [-0.1, -0.12, 0.56, 0.42], logs: [[0.1, 0.28, 2]], saw: 0.17 },
  { mill: [-0.12, -0.12, 0.56, 0.46], logs: [[0.0, 0.29, 2]], wheel: 0.27, saw: 0.17 },
  { mill: [-0.1, -0.1, 0.6, 0.42], upper: [[0.44, 0.32]], logs: [[0.08, 0.31, 2]], saw: 0.2 },
  { mill: [-0.14, -0.14, 0.54, 0.5], logs: [[0.04, 0.28, 3]], crane: [0.3, -0.06, 0.95], saw: 0.2 },
  { mill: [-0.12, -0.12, 0.56, 0.44], upper: [[0.42, 0.34]], logs: [[0.0, 0.3, 2]], wheel: 0.29, saw: 0.2 },
  {
    mill: [-0.14, -0.14, 0.54, 0.4],
    upper: coords('.42 .26, .3 .24'),
    logs: [[0.04, 0.28, 3]],
    crane: [0.3, -0.06, 1.2],
    saw: 0.2,
  },
  {
    mill: [-0.12, -0.12, 0.56, 0.42],
    upper: coords('.44 .28, .32 .26'),
    logs: [[0.02, 0.3, 3]],
    wheel: 0.33,
    saw: 0.26,
    gold: true,
  },
]

/** Lumber yard: log piles, pine-green roofs and a steel saw blade. */
export const lumber = line(ROOF, (level: number) => {
  const { shed, mill, upper, logs, stump, bench, saw, wheel: r, crane, gold } = LEVELS[level - 1]
  if (shed) openShed(...shed)
  if (mill) {
    const [x, y, w, h] = mill
    const roof = sawmill(x, y, w, h, upper)
    // The wheel is 0.11 thick, so its inner side stays 0.005 clear of the mill wall.
    if (r) waterWheel(x + w / 2 + 0.06, y, r)
    // The centre is 1.1 radii above the roof, which leaves a small gap under the blade. On level 4
    // that is 0.76 + 0.187, about 0.95.
    if (saw) sawBlade(x, y, roof + saw * 1.1, saw, gold ? PAINT.gold : PAINT.steel)
  }
  if (stump) choppingBlock(0.26, 0.22)
  if (bench) sawBlade(0.3, -0.04, 0.17, bench)
  if (crane) logCrane(...crane)
  for (const l of logs) logPile(...l)
})
function logCrane(x: number, y: number, h: number) {
  rod([x, y, 0], [x, y, h], 0.045, PAINT.gold)
  rod([x, y - 0.1, h - 0.06], [x, y + 0.42, h - 0.02], 0.035, PAINT.gold)
  rod([x, y + 0.36, h - 0.3], [x, y + 0.36, h - 0.04], 0.012, PAINT.gun)
  // The top of this log is at h - 0.42 + 2 * 0.06 = h - 0.3, exactly where the rope ends. Change
  // the two together.
  log(x, y + 0.36, h - 0.42, 0.34, 0.06)
}
function log(x: number, y: number, z: number, len: number, r = 0.07) {
  // The axis lies r above z, so z is the height the log rests on.
  const p = rod([x - len / 2, y, z + r], [x + len / 2, y, z + r], r, PAINT.wood, { b: 0.15, ...SOFT })
  const f = face(p, '+x', [x + len / 2, y, z + r])
  draw(f, flat.circle(r * 0.84), CUT)
  draw(f, flat.circle(r * 0.45), '#d9a468')
  draw(f, flat.circle(r * 0.25), CUT)
}
/** A pyramid of logs, n at the bottom. */
export function logPile(x: number, y: number, n: number, len = 0.5) {
  // Row 0 has n logs and each row above has one less. Centring every row puts its logs over the
  // gaps below: for n = 3 the offsets are -0.145, 0, 0.145 and then -0.0725, 0.0725.
  for (let row = 0; row < n; row++)
    for (let i = 0; i < n - row; i++)
      log(x, y + (i - (n - row - 1) / 2) * 0.145, row * 0.12, len - row * 0.04)
}
function choppingBlock(x: number, y: number) {
  cylinder(x, y, 0, 0.09, 0.12, PAINT.wood, { b: 0.02, ...SOFT })
  cylinder(x, y, 0.11, 0.075, 0.015, CUT, { b: 0.005, aoB: 0 })
  rod([x + 0.16, y - 0.16, 0.3], [x + 0.02, y - 0.02, 0.13], 0.018, CUT)
  // The steel head sits at the lower end of the handle and reaches just into the block, which is
  // 0.12 high.
  box(x + 0.02, y - 0.02, 0.1, 0.09, 0.05, 0.09, PAINT.steel, { r: 0.02, b: 0.02, mat: MAT.metal })
}
function openShed(x: number, y: number, w: number, h: number) {
  const e = w / 2 - 0.05
  // This plank wall closes the -x side. It also covers the corner at -x, -y, which therefore gets
  // no post in the loop below.
  box(x - e, y, 0, 0.06, w - 0.06, h, PLANK, { r: 0.02, b: 0, ...SOFT })
  for (const [a, b] of coords('1 -1, -1 1, 1 1'))
    rod([x + a * e, y + b * e, 0], [x + a * e, y + b * e, h], 0.035, PAINT.wood, SOFT)
  logPile(x + 0.02, y - 0.05, 2, w - 0.2)
  pillow(x, y, h - 0.01, w + 0.14, w + 0.14, 0.28, ROOF)
}
/** Storeys that step back, each under its own roof. Returns the height of the highest roof. */
function sawmill(x: number, y: number, w: number, h: number, upper: number[][] = []) {
  const storeys = [[w, h], ...upper]
  let z = 0
  storeys.forEach(([width, height], i) => {
    // The plank lines are drawn in here, before the door and windows are put on the same sides.
    const sides = plankWalls(x, y, z, width, height)
    const us = i ? [-width * 0.23, width * 0.23] : [-0.12, 0.12]
    const last = i === upper.length
    if (i) windows(sides.left, us, [height * 0.55], 0.12, 0.14)
    else door(sides.left, 0, 0.2, 0.27, '#8a4f2c')
    windows(sides.right, us, [height * 0.55], 0.12, 0.14)
    pillow(x, y, z + height - 0.02, width + 0.18, width + 0.18, last ? 0.36 : 0.24, ROOF)
    // The roof ends 0.22 above the walls, so a storey that starts at 0.1 is rooted inside it.
    z += height + 0.1
  })
  // The loop has already added 0.1, and the last roof rises 0.34 above its walls, hence 0.24. A
  // single storey of 0.42 gives 0.52 + 0.24 = 0.76.
  return z + 0.24
}
function plankWalls(x: number, y: number, z: number, w: number, h: number) {
  const sides = walls(x, y, z, w, w, h, PLANK, { r: 0.05, ...SOFT })
  for (const side of [sides.left, sides.right])
    for (let v = 0.08; v < h - 0.03; v += 0.09)
      draw(side, flat.rect(w - 0.08, 0.014, 0.005, 0, v), '#9a6238', { op: 0.55 })
  return sides
}
function waterWheel(x: number, y: number, r: number) {
  // The centre is slightly lower than the radius, so the rim dips 0.02 into the ground.
  const p = wheel(x, y, r - 0.02, r, 0.11, PAINT.wood, { axis: 'x', b: 0.02, ...SOFT })
  const f = face(p, '+x', [x + 0.055, y, r - 0.02])
  draw(f, flat.circle(r * 0.78), '#6e3f2a')
  for (let i = 0; i < 4; i++) {
    // Each bar crosses the whole wheel, so four bars over half a turn look like eight spokes. The
    // gold hub is drawn last and covers the crossing.
    const a = (i * Math.PI) / 4
    const spoke = [
      [r * 0.84, 0.02],
      [-r * 0.84, 0.02],
      [-r * 0.84, -0.02],
      [r * 0.84, -0.02],
    ]
    draw(
      f,
      spoke.map(([u, v]) => [u * Math.cos(a) - v * Math.sin(a), u * Math.sin(a) + v * Math.cos(a)]),
      CUT,
    )
  }
  draw(f, flat.circle(r * 0.2), PAINT.gold)
}
