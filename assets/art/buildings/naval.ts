// The naval yard, level 1 to 10

import * as fleet from '../army/sea'
import { at, box, cylinder, draw, face, fade, flat, lathe, rod } from '../core'
import { line, PAINT, spire, vault, walls, windows } from '../core/parts'
import type { Row } from '../core/solids'

const ROOF = '#1fa9c9'

// hall: depth, height; ship: what lies in the dock and its scale; crane, light, gantry: height of a crane, a lighthouse, a bridge
// across the dock
interface Level {
  hall: [d: number, h: number]
  /**
   * The builder is stored uncalled, so the table draws nothing by itself. The scale fits ships of
   * different size into the same dock.
   */
  ship: [build: (paint: string) => void, scale: number]
  crane?: number
  light?: number
  gantry?: number
  gold?: boolean
}
const LEVELS: Level[] = [
  { hall: [0.34, 0.24], ship: [fleet.dinghy, 0.8] },
  { hall: [0.44, 0.32], ship: [fleet.sailboat, 0.8] },
  { hall: [0.5, 0.34], ship: [fleet.speedboat, 0.8], crane: 0.6 },
  { hall: [0.5, 0.48], ship: [fleet.tug, 0.92], crane: 0.74 },
  { hall: [0.46, 0.36], ship: [fleet.gunboat, 0.76], light: 0.66 },
  { hall: [0.46, 0.5], ship: [fleet.hovercraft, 0.66], light: 0.8 },
  { hall: [0.5, 0.6], ship: [fleet.submarine, 0.74], crane: 0.9 },
  { hall: [0.48, 0.56], ship: [fleet.cruiser, 0.62], crane: 0.84, light: 0.92 },
  { hall: [0.5, 0.5], ship: [fleet.carrier, 0.54], gantry: 0.9, light: 1.16 },
  { hall: [0.5, 0.8], ship: [fleet.battleship, 0.58], crane: 1, light: 1.2, gold: true },
]

/** Naval yard: a turquoise hall beside a dock in which its newest ship floats. */
export const naval = line(PAINT.teal, (level: number) => {
  // The height is renamed to lift because crane is also the function that draws it.
  const {
    hall,
    ship: [ship, k],
    crane: lift,
    light,
    gantry,
    gold,
  } = LEVELS[level - 1]
  basin()
  boatHall(...hall, gold ? PAINT.gold : ROOF)
  if (light) lighthouse(-0.32, 0.29, light)
  // The height 0.02 is the thickness of the basin, so the ship rests on the water's surface. The
  // quarter turn lays its length along y, the long side of the dock.
  at(0.22, 0, 0.02, Math.PI / 2, k, () => ship(PAINT.blue))
  // With a lighthouse at x = -0.32 the crane moves from -0.2 to -0.07 to keep clear of it.
  if (lift) crane(light ? -0.07 : -0.2, 0.32, lift)
  if (gantry) bridgeCrane(gantry)
})
/** Two legs with a beam, from which a load hangs before the ship's bow. */
function bridgeCrane(h: number) {
  const y = 0.4
  // The legs stand on either side of the water, which reaches from x = 0.06 to 0.38.
  for (const x of [0.0, 0.42]) rod([x, y, 0], [x, y, h], 0.032, PAINT.gold)
  box(0.21, y, h - 0.03, 0.54, 0.1, 0.09, PAINT.gold, { r: 0.03, b: 0.025 })
  box(0.2, y, h + 0.05, 0.17, 0.13, 0.11, PAINT.coral, { r: 0.03, b: 0.03 })
  rod([0.2, y, h - 0.24], [0.2, y, h - 0.02], 0.01, PAINT.gun)
  // The load's top is at h - 0.36 + 0.12 = h - 0.24, exactly where the cable ends. Change both
  // together.
  box(0.2, y, h - 0.36, 0.14, 0.1, 0.12, PAINT.coral, { r: 0.03, b: 0.02 })
}
export function basin() {
  const p = box(0.22, 0, 0, 0.38, 0.84, 0.02, PAINT.steel, { r: 0.08, b: 0.008, aoB: 0 })
  const f = face(p, 'z', [0.22, 0, 0.02])
  // The dark sheet goes first. The lighter one is 0.04 shorter and shifted by 0.02, so the two
  // meet at one end and a dark strip of 0.04 stays visible at the other.
  draw(f, flat.rect(0.32, 0.78, 0.06), '#1b6fae', { lit: false })
  draw(f, flat.rect(0.32, 0.74, 0.06, 0, -0.02), fade('#3fd0e0', '#2aa6dd'), { lit: false })
}
/** A hall with a gate for boats. */
function boatHall(d: number, h: number, paint: string) {
  // One wall stays at y = -0.4, and a deeper hall grows from there: depth 0.34 ends at -0.06,
  // depth 0.5 at 0.1.
  const [x, y] = [-0.2, -0.4 + d / 2]
  const sides = walls(x, y, 0, 0.38, d, h, PAINT.cream, { r: 0.06, eaves: 0.1 })
  // Each arch is centred at half its own height, so both stand on the ground. The larger teal one
  // is drawn first and remains as a frame round the dark opening.
  draw(sides.left, flat.arch(0.26, h * 0.82, 0, h * 0.41), PAINT.teal)
  draw(sides.left, flat.arch(0.2, h * 0.72, 0, h * 0.36), '#2c3a6b')
  windows(sides.right, d > 0.45 ? [-0.12, 0.12] : [0], h > 0.55 ? [0.18, 0.44] : [h * 0.55], 0.12, 0.13)
  // With the axis along y, the first size is the length in y and 0.48 is the span across x, which
  // overhangs the 0.38 wide hall.
  vault(x, y, h - 0.01, d + 0.1, 0.48, 0.2, paint, { axis: 'y' })
}
function crane(x: number, y: number, h: number) {
  // The arm's length follows from the crane's place so that the load hangs over the dock's middle
  // at x = 0.22. From -0.07 it is 0.29, from -0.2 it is 0.42.
  const reach = 0.22 - x
  cylinder(x, y, 0, 0.08, 0.05, PAINT.gun, { b: 0.02 })
  rod([x, y, 0.04], [x, y, h], 0.036, PAINT.gold)
  box(x, y, h - 0.08, 0.13, 0.13, 0.12, PAINT.coral, { r: 0.03, b: 0.03 })
  rod([x - 0.1, y, h + 0.02], [x + reach + 0.03, y, h + 0.12], 0.03, PAINT.gold)
  rod([x + reach, y, h - 0.18], [x + reach, y, h + 0.1], 0.01, PAINT.gun)
  box(x + reach, y, h - 0.3, 0.13, 0.13, 0.11, PAINT.coral, { r: 0.03, b: 0.02 })
}
/**
 * Six profile rows climb in equal steps from 0.04 to h, narrowing from 0.12 to 0.09 and
 * alternating white and coral. The number of stripes is therefore the same for any height. The
 * gallery, lamp and roof are placed from h and overlap by 0.01.
 */
export function lighthouse(x: number, y: number, h: number) {
  lathe(
    [x, y, 0],
    [
      [0.13, 0, 0.7],
      [0.125, 0.03],
      ...[0, 1, 2, 3, 4, 5].map(
        (i): Row => [0.12 - 0.006 * i, 0.04 + ((h - 0.04) * i) / 5, 1, i % 2 ? PAINT.coral : PAINT.white],
      ),
    ],
    PAINT.white,
  )
  cylinder(x, y, h - 0.01, 0.12, 0.04, PAINT.gold, { b: 0.015 })
  cylinder(x, y, h + 0.03, 0.07, 0.12, '#fff0a8', { b: 0.01 })
  spire(x, y, h + 0.14, 0.11, 0.12, PAINT.coral)
}
