// The cargo harbour, level 1 to 10.
import { containers, FREIGHTERS } from '../army/freighter'
import { at, box, draw, face, flat, MAT, rod } from '../core'
import { line, PAINT, vault, walls, windows } from '../core/parts'
import { basin, lighthouse } from './naval'

const ROOF = '#4a63b8'

// shed: depth, height; boxes: containers along the quay, and how many high; ship: its scale in the dock
interface Level {
  shed?: [d: number, h: number]
  boxes: [length: number, layers: number]
  ship: number
  crane?: number
  light?: number
  gold?: boolean
}
/**
 * Read at level - 1. The ship's scale falls from 0.86 to 0.54 over the ten rows, while the same
 * index picks the freighter, so a ship moved to another row needs its scale checked.
 */
const LEVELS: Level[] = [
  { boxes: [0.2, 1], ship: 0.86 },
  { shed: [0.34, 0.24], boxes: [0.2, 1], ship: 0.8 },
  { shed: [0.4, 0.3], boxes: [0.3, 1], ship: 0.74 },
  { shed: [0.42, 0.34], boxes: [0.3, 2], ship: 0.68, crane: 0.6 },
  { shed: [0.44, 0.44], boxes: [0.34, 2], ship: 0.66, crane: 0.7 },
  { shed: [0.44, 0.44], boxes: [0.34, 2], ship: 0.62, light: 0.74 },
  { shed: [0.44, 0.54], boxes: [0.34, 3], ship: 0.6, crane: 0.86 },
  { shed: [0.44, 0.6], boxes: [0.34, 3], ship: 0.6, crane: 0.9, light: 0.9 },
  { shed: [0.44, 0.7], boxes: [0.34, 4], ship: 0.56, crane: 1.04, light: 1.06 },
  { shed: [0.46, 0.84], boxes: [0.34, 5], ship: 0.54, crane: 1.16, light: 1.24, gold: true },
]

/** A store with an indigo roof, coloured containers on the quay, and a freighter that loads. */
export const harbour = line(
  ROOF,
  level => {
    const { shed, boxes, ship, crane, light, gold } = LEVELS[level - 1]
    basin()
    if (shed) {
      const [d, h] = shed
      // Half the depth is added to -0.4, so the back wall stays there and a deeper shed grows
      // towards the water: its front is at -0.06 for a depth of 0.34 and at 0.06 for 0.46.
      const sides = walls(-0.2, -0.4 + d / 2, 0, 0.38, d, h, PAINT.cream, { r: 0.05, eaves: 0.1 })
      // The gate takes 0.8 of the wall but stops growing at 0.3, which is reached at h = 0.375.
      // Centring it at half its height keeps it on the ground.
      const gate = flat.rect(0.24, Math.min(0.3, h * 0.8), 0.03, 0, Math.min(0.3, h * 0.8) / 2)
      draw(sides.left, gate, '#5d6fa6', { mat: MAT.gloss })
      // Walls above 0.5 have room for two rows of windows. At 0.54 they sit at 0.216 and 0.405.
      windows(sides.right, [0], h > 0.5 ? [h * 0.4, h * 0.75] : [h * 0.6], 0.14, 0.12)
      vault(-0.2, -0.4 + d / 2, h - 0.01, 0.48, d + 0.1, 0.16, gold ? PAINT.gold : ROOF)
    }
    const [length, layers] = boxes
    // The stack is laid out evenly round its own middle, so a longer one grows both ways from x =
    // -0.22.
    at(-0.22, 0.24, 0, 0, 1, () => containers(-length / 2, length / 2, 0, 2, layers, 0.13))
    if (light) lighthouse(-0.36, 0.4, light)
    // The quarter turn lays the freighter along y, in the dock on the right.
    at(0.22, 0, 0.02, Math.PI / 2, ship, () => FREIGHTERS[level - 1](PAINT.blue))
    if (crane) loadingCrane(crane, gold)
  },
  { size: 0.94 },
)
/** A beam over quay and dock, with a container on its hook. */
function loadingCrane(h: number, gold = false) {
  const paint = gold ? PAINT.gold : PAINT.coral
  // One leg stands at x = -0.03 and one at 0.42, while the beam runs from -0.27 to 0.51. Its long
  // overhang on the left brings it over the quay's containers.
  for (const x of [-0.03, 0.42]) rod([x, 0.38, 0], [x, 0.38, h], 0.03, paint)
  const beam = box(0.12, 0.38, h - 0.02, 0.78, 0.09, 0.08, paint, { r: 0.02, b: 0.02 })
  // 0.425 is the beam's front side, its centre at 0.38 plus half of its depth of 0.09; move or
  // thicken the beam and this must follow.
  draw(face(beam, '+y', [0.12, 0.425, h - 0.02]), flat.rect(0.6, 0.025, 0.01, 0, 0.04), PAINT.cream)
  // The cable ends at h - 0.2, exactly the top of the container below, which starts at h - 0.32
  // and is 0.12 high. Both hang from h, so the load rises with the crane.
  rod([0.2, 0.38, h - 0.2], [0.2, 0.38, h], 0.01, PAINT.gun)
  box(0.2, 0.38, h - 0.32, 0.17, 0.1, 0.12, PAINT.teal, { r: 0.015, b: 0.015 })
}
