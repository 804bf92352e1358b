// The research lab, level 1 to 10
import { ball, coords, cylinder, dome, hose, MAT, rod } from '../core'
import { dish, door, drum, line, PAINT, walls, windows } from '../core/parts'

const WALL = '#f3efff'
const GLASS = { mat: MAT.glass }
const METAL = { mat: MAT.metal }
const TUBES: [x: number, y: number, juice: string][] = [
  [0.33, 0.3, '#7df05a'],
  [-0.3, 0.33, '#ff8fd0'],
  [0.33, -0.3, '#ffd23e'],
]

// body: width, height; upper: radius and height of a round storey; pods: height of two side domes
// tubes: how many bubble in front; top: what stands on the dome, with its size
interface Level {
  body: [w: number, h: number]
  upper?: [r: number, h: number]
  pods?: number
  tubes: number
  top: [build: (x: number, y: number, z: number, size: number) => void, size: number]
  gold?: boolean
}
const LEVELS: Level[] = [
  { body: [0.66, 0.3], tubes: 1, top: [antenna, 0.1] },
  { body: [0.66, 0.42], tubes: 2, top: [antenna, 0.24] },
  { body: [0.62, 0.44], tubes: 3, top: [telescope, 0.3] },
  { body: [0.5, 0.5], pods: 0.26, tubes: 1, top: [antenna, 0.24] },
  { body: [0.68, 0.4], upper: [0.24, 0.3], tubes: 1, top: [dishOnTop, 0.22] },
  { body: [0.5, 0.66], pods: 0.36, tubes: 1, top: [coil, 0.4] },
  { body: [0.68, 0.42], upper: [0.25, 0.34], tubes: 3, top: [telescope, 0.34] },
  { body: [0.5, 0.7], pods: 0.42, tubes: 1, top: [planet, 0.17] },
  { body: [0.68, 0.46], upper: [0.26, 0.42], pods: 0, tubes: 3, top: [coil, 0.5] },
  { body: [0.52, 0.8], pods: 0.5, tubes: 1, top: [planet, 0.24], gold: true },
]

/** Research lab: white walls, violet belts, a glass dome and bubbling tubes. */
export const lab = line(PAINT.violet, (level: number) => {
  const {
    body: [w, h],
    upper,
    pods,
    tubes,
    top: [stand, size],
    gold,
  } = LEVELS[level - 1]
  const at = pods ? -0.12 : -0.02
  const belt = gold ? PAINT.gold : PAINT.violet
  mainLab(at, w, h)
  let z = beltAndDome(at, at, h, w * 0.46, belt, !upper)
  if (upper) {
    const [r, h2] = upper
    const wall = drum(at, at, z, r, h2, WALL)(Math.PI / 4)
    windows(wall, [-0.13, 0.13], [h2 / 2], 0.1, 0.13, { frame: PAINT.violet })
    z = beltAndDome(at, at, z + h2, r + 0.03, belt, true)
  }
  if (pods) for (const [x, y] of coords('.24 -.14, -.14 .24')) pod(x, y, pods, belt)
  for (const t of TUBES.slice(0, tubes)) tube(...t)
  stand(at, at, z, size)
})
function mainLab(at: number, w: number, h: number) {
  const sides = walls(at, at, 0, w, w, h, WALL, { r: w * 0.33, eaves: 0.06 })
  door(sides.left, 0, 0.16, 0.22, PAINT.violet)
  windows(sides.right, [0], [h * 0.55], w * 0.33, 0.12, { frame: PAINT.violet })
}
/** A violet belt and, on the last storey, the glass dome. Returns the height above them. */
function beltAndDome(x: number, y: number, z: number, r: number, paint: string, last: boolean) {
  cylinder(x, y, z - 0.01, r, 0.09, paint, { b: 0.03, ...(paint === PAINT.gold ? METAL : {}) })
  if (last) dome(x, y, z + 0.07, r * 0.84, r * 0.88, '#5fd8ee', GLASS)
  return z + 0.07 + (last ? r * 0.88 : 0)
}
function pod(x: number, y: number, h: number, belt: string) {
  windows(drum(x, y, 0, 0.16, h, WALL)(Math.PI / 4), [0], [h * 0.5], 0.11, 0.14, { frame: PAINT.violet })
  beltAndDome(x, y, h, 0.18, belt, true)
}
function tube(x: number, y: number, juice: string) {
  cylinder(x, y, 0, 0.085, 0.06, PAINT.gun, { b: 0.015 })
  cylinder(x, y, 0.06, 0.068, 0.22, juice, { b: 0.05, ...GLASS })
  cylinder(x, y, 0.26, 0.08, 0.045, PAINT.violet, { b: 0.02 })
}
function antenna(x: number, y: number, z: number, h: number) {
  rod([x, y, z - 0.02], [x, y, z + h], 0.018, PAINT.steel, METAL)
  ball(x, y, z + h + 0.03, 0.05, PAINT.pink)
}
function telescope(x: number, y: number, z: number, len: number) {
  const q = len * 0.55
  rod([x + 0.02, y - 0.02, z - 0.06], [x - q, y + q, z + len * 0.55], 0.07, PAINT.gold, METAL)
  rod([x - q, y + q, z + len * 0.55], [x - q * 1.3, y + q * 1.3, z + len * 0.72], 0.09, PAINT.violet, {
    b: 0.2,
  })
}
function dishOnTop(x: number, y: number, z: number, r: number) {
  dish(x, y, z - 0.04, r)
}
/** A spark coil: rings around a mast, a pink ball on top. */
function coil(x: number, y: number, z: number, h: number) {
  rod([x, y, z - 0.03], [x, y, z + h], 0.035, PAINT.steel, METAL)
  for (let i = 0; i < 4; i++)
    cylinder(x, y, z + 0.03 + i * h * 0.2, 0.1 - i * 0.014, 0.035, PAINT.gold, { b: 0.015, ...METAL })
  ball(x, y, z + h + 0.06, 0.09, PAINT.pink)
}
/** A ringed planet; each piece of the ring finds its own place before or behind the ball. */
function planet(x: number, y: number, z: number, r: number) {
  const c = z + r * 1.3
  const wide = r * 1.55
  const ring = (k: number) => {
    const a = k * 2 * Math.PI
    return [
      x + Math.cos(a) * wide,
      y + Math.sin(a) * wide,
      c + (Math.cos(a) * 1.05 + Math.sin(a) * 0.55) * r * 0.75,
    ]
  }
  rod([x, y, z - 0.04], [x, y, c], 0.03, PAINT.steel, METAL)
  ball(x, y, c, r, PAINT.pink)
  hose(ring, () => 0.028, PAINT.gold, { n: 22, cap: false })
}
