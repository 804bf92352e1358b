// The house, level 1 to 10; later ones are drawn by mansions.ts
import { cylinder, dome, MAT, pillow, repainted } from '../core'
import { bush, chimney, door, drum, flag, type Line, line, PAINT, spire, walls, windows } from '../core/parts'
import { accentOf, FIRST_MANSION, MANSIONS, mansion } from './mansions'

const ROOF = ['#f4573d', '#ef4b46', '#e2415a']
const WING = '#ff8a4a'
/** What roofs and walls of the twins wear. */
const BRICK = {
  [PAINT.coral]: '#d63a4c',
  [ROOF[0]]: '#d63a4c',
  [ROOF[1]]: '#cf3350',
  [ROOF[2]]: '#b92c58',
  [PAINT.cream]: '#ffdcc0',
}
const APRICOT = {
  [PAINT.coral]: '#ff8f3e',
  [ROOF[0]]: '#ff8f3e',
  [ROOF[1]]: '#fb8238',
  [ROOF[2]]: '#f0702f',
  [WING]: '#ffb347',
  [PAINT.cream]: '#dcf2e0',
}
const SALMON = {
  [PAINT.coral]: '#ff9c8c',
  [ROOF[0]]: '#ff9c8c',
  [ROOF[1]]: '#fb8d82',
  [ROOF[2]]: '#ee7d7a',
  [WING]: '#ffc08a',
  [PAINT.cream]: '#e3ecf8',
}
const WING_WALL = '#ffe3b0'

// body: x, y, width, depth, height, rows of windows; wings: x, y, width, depth, height, has a door
// tower: storeys under stacked roofs; turrets: x, y, height; flag: its height; crown: a gold lantern on top
type Turret = [x: number, y: number, h: number]
type Wing = [x: number, y: number, w: number, d: number, h: number, hasDoor?: boolean]
interface Level {
  body?: [x: number, y: number, w: number, d: number, h: number, rows: number]
  wings?: Wing[]
  tower?: number
  turrets?: Turret[]
  flag?: number
  crown?: boolean
  bushes?: number
}
const LEVELS: Level[] = [
  { body: [-0.03, -0.03, 0.6, 0.6, 0.42, 1], bushes: 2 },
  { body: [-0.1, -0.1, 0.54, 0.54, 0.5, 1], wings: [[0.2, 0.08, 0.36, 0.42, 0.26, true]], bushes: 1 },
  { body: [-0.12, -0.08, 0.5, 0.62, 0.66, 2], wings: [[0.2, 0, 0.34, 0.5, 0.4]], bushes: 2 },
  { body: [-0.06, -0.06, 0.62, 0.62, 0.62, 2], turrets: [[0.22, 0.22, 0.74]], flag: 1.02 },
  {
    body: [-0.13, -0.13, 0.48, 0.48, 0.64, 3],
    wings: [
      [0.22, -0.1, 0.3, 0.46, 0.3],
      [-0.1, 0.22, 0.46, 0.3, 0.3, true],
    ],
    bushes: 2,
  },
  { tower: 2, bushes: 1 },
  {
    tower: 2,
    turrets: [
      [-0.27, 0.27, 0.62],
      [0.27, -0.27, 0.62],
    ],
  },
  { tower: 3, bushes: 1, flag: 1.06 },
  {
    tower: 2,
    turrets: [
      [-0.27, 0.27, 0.98],
      [0.27, -0.27, 0.98],
    ],
    bushes: 1,
  },
  {
    tower: 3,
    turrets: [
      [-0.27, 0.27, 0.82],
      [0.27, -0.27, 0.82],
      [0.27, 0.27, 0.46],
    ],
    crown: true,
  },
]
export const HOUSE_LOOKS = LEVELS.length + MANSIONS

const ringOf = (level: number) => (level < FIRST_MANSION ? PAINT.coral : accentOf(level))

/** House: a cottage that grows into a tower of stacked roofs. Coral roofs, orange wings; mansions add a paint. */
export const house = line(ringOf, (level: number) => build(level))

const twin = (number: number, paints: Record<string, string>, floor: string) =>
  line(ringOf, level => repainted(paints, () => build(level, number)), { floor })

/** The same houses with other paints, yards and roofs; two have a mirrored plan. */
export const HOUSE_TWINS: Record<string, Line> = {
  b: twin(1, BRICK, '#a9db6a'),
  c: twin(2, APRICOT, '#f3c9a0'),
  d: twin(3, SALMON, '#cfe0f2'),
}

function build(level: number, number = 0) {
  if (level >= FIRST_MANSION) return mansion(level, number)
  const { body, wings = [], turrets = [], tower, bushes, flag: top, crown } = LEVELS[level - 1]
  if (body) mainHouse(...body)
  if (tower) stackedHouse(tower, crown)
  for (const w of wings) wing(w)
  for (const t of turrets) turret(t)
  if (bushes) garden(bushes)
  if (top) flag(-0.05, -0.05, top, 0.22, PAINT.blue, { w: 0.2, drop: 0.13 })
}

function mainHouse(x: number, y: number, w: number, d: number, h: number, rows: number) {
  const sides = walls(x, y, 0, w, d, h, PAINT.cream, { eaves: 0.14 })
  if (rows === 1) {
    door(sides.left, 0, 0.18, 0.27, '#c8743a')
    windows(sides.right, [0], [0.22], 0.18, 0.17)
  } else {
    door(sides.left, 0, 0.16, 0.25)
    windows(sides.left, [0], rows === 2 ? [0.46] : [h - 0.2], 0.17, 0.16)
    windows(sides.right, [-0.14, 0.1], rows === 2 ? [0.44] : [h - 0.2], 0.13, 0.16)
  }
  pillow(x, y, h - 0.02, w + 0.18, d + 0.18, 0.42, ROOF[rows - 1])
  // On the highest it stands to the side, or it would reach the number of the house behind.
  chimney(x - 0.16, rows > 2 ? y + 0.12 : y - 0.1, h + 0.2, 0.2)
}
function wing([x, y, w, d, h, hasDoor]: Wing) {
  const sides = walls(x, y, 0, w, d, h, WING_WALL, { r: 0.08, eaves: 0.1 })
  if (hasDoor) door(sides.left, 0, 0.15, 0.2)
  else windows(sides.left, [0], [h / 2], 0.14, 0.16)
  windows(sides.right, d > 0.45 ? [-0.12, 0.1] : [0], [h / 2], 0.13, h > 0.3 ? 0.17 : 0.12)
  pillow(x, y, h - 0.015, w + 0.13, d + 0.12, 0.25, WING)
}
function stackedHouse(storeys: number, crown = false) {
  const at = -0.05
  // Three full storeys would hide the number of the house behind.
  const low = storeys > 2 ? 0.74 : 1
  for (let i = 0; i < storeys; i++) {
    const w = 0.64 - 0.15 * i
    const h = low * (i ? 0.3 : 0.44)
    const z = i ? low * (0.14 + 0.37 * i) : 0
    const sides = walls(at, at, z, w, w, h, i % 2 ? WING_WALL : PAINT.cream, { eaves: 0.14 })
    const us = i ? [-0.1, 0.1] : [-0.2, 0.2]
    const v = i ? h * 0.58 : low * 0.24
    windows(sides.left, us, [v], 0.12, low * 0.15)
    windows(sides.right, us, [v], 0.12, low * 0.15)
    if (!i) door(sides.left, 0, 0.16, low * 0.26)
    if (crown && i === storeys - 1) goldLantern(at, z + h, w)
    else pillow(at, at, z + h - 0.02, w + 0.19, w + 0.19, low * (i === storeys - 1 ? 0.4 : 0.3), ROOF[i])
  }
}
function goldLantern(at: number, z: number, w: number) {
  cylinder(at, at, z - 0.02, w * 0.72, 0.06, PAINT.coral, { b: 0.03 })
  dome(at, at, z + 0.04, w * 0.6, 0.23, PAINT.gold, { mat: MAT.metal })
  spire(at, at, z + 0.24, 0.06, 0.11, PAINT.coral)
}
function turret([x, y, h]: Turret) {
  const wall = drum(x, y, 0, 0.14, h, WING_WALL, { eaves: 0.12 })
  windows(wall(Math.PI / 4), [0], h > 1 ? [0.22, 0.52, 0.82] : h > 0.6 ? [0.22, 0.5] : [0.28], 0.1, 0.15)
  spire(x, y, h - 0.02, 0.2, 0.32, WING)
}
function garden(bushes: number) {
  bush(0.33, 0.33, 0.07)
  if (bushes > 1) bush(-0.33, 0.35, 0.05, PAINT.lime)
}
