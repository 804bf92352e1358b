// The hangar of cargo aircraft, level 1 to 10.
import { TRANSPORTS } from '../army/transport'
import { at, box, draw, face, flat, MAT } from '../core'
import { dish, line, PAINT, vault } from '../core/parts'
import { controlTower, strip } from './airfield'

const ROOF = '#39b6e6'

// hall: width, length, height of the barrel; craft: scale and height of the newest aircraft on the strip
interface Level {
  hall: [w: number, len: number, h: number]
  /**
   * Set for each aircraft, since their sizes differ: the scale fits it to the strip and z is how
   * high its origin hovers.
   */
  craft: [scale: number, z: number]
  tower?: number
  dish?: number
  gold?: boolean
}
/**
 * One row for each level from 1 to 10, read at level - 1. The same index picks the aircraft, so
 * both lists must keep the same order.
 */
const LEVELS: Level[] = [
  { hall: [0.5, 0.4, 0.24], craft: [0.6, 0.3] },
  { hall: [0.56, 0.42, 0.28], craft: [0.6, 0.26] },
  { hall: [0.6, 0.42, 0.32], craft: [0.6, 0.2] },
  { hall: [0.6, 0.44, 0.34], craft: [0.58, 0.26], tower: 0.5 },
  { hall: [0.62, 0.44, 0.38], craft: [0.58, 0.2], tower: 0.62 },
  { hall: [0.62, 0.44, 0.42], craft: [0.54, 0.26], tower: 0.7 },
  { hall: [0.62, 0.44, 0.46], craft: [0.56, 0.26], tower: 0.8, dish: 0.17 },
  { hall: [0.62, 0.46, 0.52], craft: [0.54, 0.2], tower: 0.9, dish: 0.2 },
  { hall: [0.62, 0.46, 0.58], craft: [0.54, 0.2], tower: 1.02, dish: 0.24 },
  { hall: [0.64, 0.46, 0.68], craft: [0.56, 0.22], tower: 1.16, dish: 0.3, gold: true },
]

/** One wide hall under a sky-blue barrel roof, with the newest cargo aircraft before it. */
export const hangar = line(
  ROOF,
  level => {
    const { hall, craft, tower, dish: r, gold } = LEVELS[level - 1]
    const [w, len, h] = hall
    strip()
    const [x, y] = [-0.1, -0.22]
    const barrel = vault(x, y, 0, len, w, h, PAINT.white, { axis: 'y', wall: 0.1 })
    // The origin is the foot of the front end, so the drawings on it measure up from the ground
    // and sideways from the middle.
    const gate = face(barrel, '+y', [x, y + len / 2, 0])
    // Scaled outline of the front; the 0.1 is the straight wall under the barrel. In level 1, k =
    // 0.84 gives 0.34 * 0.84 = 0.286 in height, and half of that as centre keeps the foot on the
    // ground.
    const arch = (k: number) => flat.arch(w * k, (h + 0.1) * k, 0, ((h + 0.1) * k) / 2)
    draw(gate, arch(0.84), ROOF, { mat: MAT.gloss })
    draw(gate, arch(0.72), '#2c3a6b')
    draw(gate, flat.rect(w * 0.6, 0.05, 0.01, 0, 0.03), PAINT.gold)
    const paint = gold ? PAINT.gold : ROOF
    // Three bands, each 0.16 of the length, that reach to 0.4 of it either way and leave the white
    // ends free. They are slightly larger than the barrel so that they lie on top of it.
    for (const k of [-0.32, 0, 0.32])
      vault(x, y + len * k, 0, len * 0.16, w + 0.014, h + 0.012, paint, {
        axis: 'y',
        wall: 0.1,
        noShadow: true,
      })
    if (tower) controlTower(0.33, -0.3, tower, gold ? PAINT.gold : ROOF)
    // The crown is at h + 0.1, so the dish stands 0.02 above it, over the middle of the hall.
    if (r) dish(x, y, h + 0.12, r)
    box(0.36, 0.02, 0, 0.14, 0.14, 0.12, '#d99a58', { r: 0.02, b: 0.02, mat: MAT.soft })
    const [scale, z] = craft
    // The strip is centred on y = 0.2 as well, so a craft hovers over its middle. It is painted
    // blue at every level, gold roof or not.
    at(0, 0.2, z, 0, scale, () => TRANSPORTS[level - 1](PAINT.blue))
  },
  { size: 0.94 },
)
