// The house, level 1 to 20
import { cylinder, dome, MAT, pillow } from '../core'
import { bush, chimney, door, drum, flag, line, PAINT, spire, walls, windows } from '../core/parts'

const ROOF = ['#f4573d', '#ef4b46', '#e2415a']
const WING = '#ff8a4a'
const [TEAL, BLUE, VIOLET, GREEN] = ['#2cc2b0', '#4a90ee', '#9a6cf0', '#62bd45']
const WING_WALL = '#ffe3b0'

// body: x, y, width, depth, height, rows of windows; wings: x, y, width, depth, height, has a door
// tower: storeys under stacked roofs; turrets: x, y, height; flag: its height; crown: a gold lantern on top
type Turret = [x: number, y: number, h: number]
type Wing = [x: number, y: number, w: number, d: number, h: number, hasDoor?: boolean]
type Rotunda = [x: number, y: number, r: number, h: number]
interface Level {
  body?: [x: number, y: number, w: number, d: number, h: number, rows: number]
  wings?: Wing[]
  tower?: number
  turrets?: Turret[]
  flag?: number
  crown?: boolean
  bushes?: number
  /** Round halls under domes. */
  rotundas?: Rotunda[]
  /** The paint of wings, turrets and domes. */
  accent?: string
}
const LEVELS: Level[] = [
  { body: [-0.03, -0.03, 0.6, 0.6, 0.42, 1], bushes: 2 },
  { body: [-0.1, -0.1, 0.54, 0.54, 0.5, 1], wings: [[0.2, 0.08, 0.36, 0.42, 0.26, true]], bushes: 1 },
  { body: [-0.12, -0.08, 0.5, 0.62, 0.66, 2], wings: [[0.2, 0, 0.34, 0.5, 0.4]], bushes: 2 },
  { body: [-0.06, -0.06, 0.62, 0.62, 0.62, 2], turrets: [[0.22, 0.22, 0.74]], flag: 1.02 },
  {
    body: [-0.13, -0.13, 0.48, 0.48, 0.86, 3],
    wings: [
      [0.22, -0.1, 0.3, 0.46, 0.42],
      [-0.1, 0.22, 0.46, 0.3, 0.42, true],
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
  { tower: 3, bushes: 1, flag: 1.62 },
  {
    tower: 2,
    turrets: [
      [-0.27, 0.27, 1.16],
      [0.27, -0.27, 1.16],
    ],
    bushes: 1,
  },
  {
    tower: 3,
    turrets: [
      [-0.27, 0.27, 0.92],
      [0.27, -0.27, 0.92],
      [0.27, 0.27, 0.5],
    ],
    crown: true,
  },
  // Mansions. Each has another plan and another second paint than its neighbours.
  {
    accent: TEAL,
    body: [-0.1, 0, 0.44, 0.72, 0.62, 2],
    turrets: [
      [0.26, -0.24, 0.8],
      [0.26, 0.26, 0.56],
    ],
  },
  {
    accent: BLUE,
    rotundas: [[-0.08, -0.08, 0.29, 0.86]],
    wings: [
      [0.24, -0.08, 0.3, 0.42, 0.36],
      [-0.08, 0.24, 0.42, 0.3, 0.36, true],
    ],
  },
  {
    accent: VIOLET,
    body: [0.04, 0.04, 0.56, 0.56, 0.48, 1],
    turrets: [
      [-0.28, 0.28, 1.1],
      [0.28, -0.28, 1.1],
    ],
  },
  {
    accent: GREEN,
    tower: 3,
    wings: [
      [0.28, -0.05, 0.24, 0.5, 0.34],
      [-0.05, 0.28, 0.5, 0.24, 0.34, true],
    ],
  },
  {
    accent: PAINT.gold,
    body: [-0.12, -0.12, 0.48, 0.48, 0.9, 3],
    rotundas: [[0.22, 0.2, 0.19, 0.44]],
    flag: 1.3,
  },
  {
    accent: TEAL,
    rotundas: [
      [-0.18, -0.18, 0.22, 1.2],
      [-0.2, 0.24, 0.17, 0.6],
      [0.24, -0.2, 0.17, 0.6],
    ],
    wings: [[0.18, 0.18, 0.36, 0.36, 0.3, true]],
  },
  {
    accent: BLUE,
    tower: 2,
    turrets: [
      [-0.29, 0.29, 0.7],
      [0.29, -0.29, 1.3],
      [0.29, 0.29, 0.42],
    ],
    flag: 1.15,
  },
  {
    accent: VIOLET,
    tower: 3,
    crown: true,
    rotundas: [
      [-0.26, 0.26, 0.16, 0.5],
      [0.26, -0.26, 0.16, 0.5],
    ],
  },
  {
    accent: GREEN,
    rotundas: [[-0.04, -0.04, 0.3, 1.1]],
    turrets: [
      [-0.3, 0.3, 0.8],
      [0.3, -0.3, 0.8],
      [0.3, 0.3, 0.5],
    ],
    flag: 1.5,
  },
  {
    accent: PAINT.gold,
    tower: 3,
    crown: true,
    turrets: [
      [-0.29, 0.29, 1.2],
      [0.29, -0.29, 1.2],
    ],
    rotundas: [[0.26, 0.26, 0.17, 0.4]],
  },
]
export const HOUSE_LOOKS = LEVELS.length

/** House: a cottage that grows into a manor of stacked roofs. Coral roofs, orange wings; mansions add a paint. */
export const house = line(PAINT.coral, (level: number) => {
  const {
    body,
    wings = [],
    turrets = [],
    rotundas = [],
    tower,
    bushes,
    flag: top,
    crown,
    accent = WING,
  } = LEVELS[level - 1]
  if (body) mainHouse(...body)
  if (tower) stackedHouse(tower, crown)
  for (const w of wings) wing(w, accent === WING || rotundas.length === 0 ? accent : PAINT.coral)
  for (const t of turrets) turret(t, accent)
  for (const r of rotundas) rotunda(r, accent)
  if (bushes) garden(bushes)
  if (top) flag(-0.05, -0.05, top, 0.22, PAINT.blue, { w: 0.2, drop: 0.13 })
})

function mainHouse(x: number, y: number, w: number, d: number, h: number, rows: number) {
  const sides = walls(x, y, 0, w, d, h, PAINT.cream, { eaves: 0.14 })
  if (rows === 1) {
    door(sides.left, 0, 0.18, 0.27, '#c8743a')
    windows(sides.right, [0], [0.22], 0.18, 0.17)
  } else {
    door(sides.left, 0, 0.16, 0.25)
    windows(sides.left, [0], rows === 2 ? [0.46] : [0.64], 0.17, 0.16)
    windows(sides.right, [-0.14, 0.1], rows === 2 ? [0.44] : [0.3, 0.64], 0.13, 0.16)
  }
  pillow(x, y, h - 0.02, w + 0.18, d + 0.18, 0.42, ROOF[rows - 1])
  chimney(x - 0.16, y - 0.1, h + 0.2, 0.2)
}
function wing([x, y, w, d, h, hasDoor]: Wing, roof: string) {
  const sides = walls(x, y, 0, w, d, h, WING_WALL, { r: 0.08, eaves: 0.1 })
  if (hasDoor) door(sides.left, 0, 0.15, 0.2)
  else windows(sides.left, [0], [h / 2], 0.14, 0.16)
  windows(sides.right, d > 0.45 ? [-0.12, 0.1] : [0], [h / 2], 0.13, h > 0.3 ? 0.17 : 0.12)
  pillow(x, y, h - 0.015, w + 0.13, d + 0.12, 0.25, roof)
}
function stackedHouse(storeys: number, crown = false) {
  const at = -0.05
  for (let i = 0; i < storeys; i++) {
    const w = 0.64 - 0.15 * i
    const h = i ? 0.34 : 0.46
    const z = i ? 0.1 + 0.46 * i : 0
    const sides = walls(at, at, z, w, w, h, i % 2 ? WING_WALL : PAINT.cream, { eaves: 0.14 })
    const us = i ? [-0.1, 0.1] : [-0.2, 0.2]
    const v = i ? h * 0.58 : 0.24
    windows(sides.left, us, [v], 0.12, 0.15)
    windows(sides.right, us, [v], 0.12, 0.15)
    if (!i) door(sides.left, 0, 0.16, 0.26)
    if (crown && i === storeys - 1) goldLantern(at, z + h, w)
    else pillow(at, at, z + h - 0.02, w + 0.19, w + 0.19, i === storeys - 1 ? 0.4 : 0.3, ROOF[i])
  }
}
function goldLantern(at: number, z: number, w: number) {
  cylinder(at, at, z - 0.02, w * 0.72, 0.06, PAINT.coral, { b: 0.03 })
  dome(at, at, z + 0.04, w * 0.6, 0.3, PAINT.gold, { mat: MAT.metal })
  spire(at, at, z + 0.3, 0.07, 0.16, PAINT.coral)
}
function rotunda([x, y, r, h]: Rotunda, paint: string) {
  const wall = drum(x, y, 0, r, h, PAINT.cream, { eaves: 0.12 })
  const rows = [0.26, 0.62, 0.96].filter(v => v < h - 0.12)
  for (const angle of r > 0.2 ? [0.1, 0.8, 1.5] : [0.8]) windows(wall(angle), [0], rows, 0.1, 0.16)
  cylinder(x, y, h - 0.02, r + 0.05, 0.07, PAINT.coral, { b: 0.03 })
  dome(x, y, h + 0.05, r, r * 1.1, paint)
  spire(x, y, h + 0.03 + r * 1.1, 0.05, 0.12, PAINT.gold)
}
function turret([x, y, h]: Turret, roof: string) {
  const wall = drum(x, y, 0, 0.14, h, WING_WALL, { eaves: 0.12 })
  windows(wall(Math.PI / 4), [0], h > 1 ? [0.22, 0.52, 0.82] : h > 0.6 ? [0.22, 0.5] : [0.28], 0.1, 0.15)
  spire(x, y, h - 0.02, 0.2, 0.32, roof)
}
function garden(bushes: number) {
  bush(0.33, 0.33, 0.07)
  if (bushes > 1) bush(-0.33, 0.35, 0.05, PAINT.lime)
}
