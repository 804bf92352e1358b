// The cannon foundry, level 1 to 10.
import { GUNS } from '../army/artillery'
import { at, ball, box, cylinder, draw, fade, flat, MAT, type Surface } from '../core'
import { gear, key, line, PAINT, vault, walls, windows } from '../core/parts'
import { stack } from './factory'

const ROOF = '#c8385f'
const BRICK = '#e9a184'
const METAL = { mat: MAT.metal }

// hall: height; upper: width and height of the storey above; chimneys: height of each; gun: what was cast last, its scale
interface Level {
  hall: number
  upper?: [w: number, h: number]
  chimneys: number[]
  /**
   * The gun's number counts from 1 and is not the building's level: level 6 shows gun 7, and
   * levels 7 and 8 both show gun 8 at different scales.
   */
  gun: [level: number, scale: number]
  key?: number
  gold?: boolean
}
/**
 * Indexed by level - 1, with no entry beyond level 10.
 */
const LEVELS: Level[] = [
  { hall: 0.3, chimneys: [0.34], gun: [1, 0.7] },
  { hall: 0.34, chimneys: [0.44], gun: [2, 0.74] },
  { hall: 0.38, chimneys: [0.4, 0.54], gun: [3, 0.74] },
  { hall: 0.42, chimneys: [0.5, 0.62], gun: [4, 0.7], key: 1.1 },
  { hall: 0.4, upper: [0.44, 0.28], chimneys: [0.74], gun: [5, 0.74] },
  { hall: 0.42, upper: [0.48, 0.32], chimneys: [0.74, 0.88], gun: [7, 0.6] },
  { hall: 0.44, upper: [0.5, 0.34], chimneys: [0.84, 0.96], gun: [8, 0.62], key: 1.3 },
  { hall: 0.46, upper: [0.52, 0.38], chimneys: [0.9, 1, 1.1], gun: [8, 0.72] },
  { hall: 0.48, upper: [0.54, 0.44], chimneys: [0.96, 1.08, 1.2], gun: [9, 0.62], key: 1.4 },
  {
    hall: 0.5,
    upper: [0.56, 0.5],
    chimneys: [1.04, 1.18, 1.32],
    gun: [10, 0.6],
    key: 1.6,
    gold: true,
  },
]

/** Brick halls with a furnace that glows, raspberry roofs, and the newest gun in the yard. */
export const foundry = line(
  ROOF,
  level => {
    const { hall: h, upper, chimneys, gun, key: k, gold } = LEVELS[level - 1]
    const roof = gold ? PAINT.gold : ROOF
    const sides = walls(-0.14, -0.12, 0, 0.56, 0.56, h, BRICK, { r: 0.06, eaves: 0.1 })
    furnace(sides.left, h * 0.78)
    windows(sides.right, [-0.14, 0.14], [h * 0.55], 0.12, 0.13)
    vault(-0.14, -0.12, h - 0.01, 0.64, 0.64, 0.17, roof)
    if (upper) {
      const [w, uh] = upper
      // The upper storey starts 0.1 above the hall's walls, below the roof's crown at 0.16, so it
      // seems to grow out of the barrel. Its own roof and height build on this z.
      const z = h + 0.1
      const top = walls(-0.16, -0.14, z, w, w, uh, BRICK, { r: 0.05, eaves: 0.08 })
      windows(top.left, [-0.11, 0.11], [uh * 0.55], 0.1, 0.12)
      gear(top.right, 0.08, 0, uh * 0.52, PAINT.gold)
      vault(-0.16, -0.14, z + uh - 0.01, w + 0.08, w + 0.08, 0.16, roof)
    }
    // These chimneys stand on the ground behind the hall, unlike the factory's, which start at its
    // roof. The table's height gets 0.1 added: level 1 has 0.34 and builds 0.44.
    for (const [i, height] of chimneys.entries()) stack(-0.34 + i * 0.17, -0.4, 0, height + 0.1)
    // The right wall lies at x = 0.14, and the key stands 0.01 in front of it.
    if (k) key(0.15, -0.12, h * 0.62, { axis: 'x', dir: 1, s: k })
    const [newest, scale] = gun
    // GUNS counts from 0, so gun 1 is entry 0. The eighth of a turn sets it diagonally in the
    // yard.
    at(0.22, 0.25, 0, Math.PI / 4, scale, () => GUNS[newest - 1](PAINT.blue))
    cannonballs(-0.34, 0.33)
  },
  { size: 0.94, floor: '#e3d3bd' },
)
/** An arch full of molten brass. */
function furnace(wall: Surface, h: number) {
  // Frame, dark opening and glow are drawn from large to small, each over the last. Every arch is
  // centred at half its own height, so all three stand on the floor. In level 1, where h is 0.234,
  // they are 0.234, 0.201 and 0.168 high.
  draw(wall, flat.arch(0.3, h, -0.06, h / 2), PAINT.cream, { mat: MAT.gloss })
  draw(wall, flat.arch(0.23, h * 0.86, -0.06, h * 0.43), '#7a2a3a')
  // Unlit, so that shading on the wall does not dull the glow.
  draw(wall, flat.arch(0.19, h * 0.72, -0.06, h * 0.36), fade('#ffb71f', '#fff3a8'), { lit: false })
}
function cannonballs(x: number, y: number) {
  box(x, y, 0, 0.22, 0.14, 0.03, PAINT.wood, { r: 0.02, b: 0.01 })
  // Two balls lie side by side, 0.1 apart, and the third sits midway and 0.08 higher. The base
  // height of 0.08 is the board's 0.03 plus about one radius, so the lower two rest on the wood.
  for (const [dx, dz] of [
    [-0.06, 0],
    [0.04, 0],
    [-0.01, 0.08],
  ])
    ball(x + dx, y, 0.08 + dz, 0.052, PAINT.gun, METAL)
  cylinder(x + 0.2, y + 0.02, 0, 0.05, 0.12, PAINT.wood, { b: 0.01 })
}
