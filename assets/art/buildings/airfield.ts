// The air field, level 1 to 10

import * as planes from '../army/air'
import { at, ball, box, coords, draw, face, flat, lathe, MAT, rod } from '../core'
import { dish, drum, line, PAINT, vault } from '../core/parts'

// hangars: x, y, width, length, height of the arch; tower: height; plane: what waits on the strip, its scale and height
interface Level {
  hangars: [x: number, y: number, w: number, len: number, h: number][]
  sock?: boolean
  tower?: number
  /**
   * Used both as a switch and as the size handed to dish(); a level without it gets no dish, and
   * tower works the same way.
   */
  dish?: number
  plane: [build: (paint: string) => void, scale: number, z: number]
  gold?: boolean
}
/**
 * Entry 0 is level 1. There is no fallback: a level outside 1 to 10 finds undefined, and taking it
 * apart throws.
 */
const LEVELS: Level[] = [
  { hangars: [[-0.2, -0.24, 0.36, 0.32, 0.18]], sock: true, plane: [planes.balloon, 0.74, 0.3] },
  { hangars: [[-0.16, -0.22, 0.42, 0.42, 0.24]], sock: true, plane: [planes.airship, 0.68, 0.3] },
  { hangars: [[-0.16, -0.22, 0.42, 0.46, 0.25]], tower: 0.46, plane: [planes.gyrocopter, 0.62, 0.2] },
  {
    hangars: coords('-.24 -.22 .34 .46 .24, .1 -.22 .34 .46 .24'),
    sock: true,
    plane: [planes.biplane, 0.64, 0.18],
  },
  { hangars: [[-0.18, -0.22, 0.46, 0.46, 0.34]], tower: 0.62, plane: [planes.monoplane, 0.66, 0.2] },
  {
    hangars: [[-0.18, -0.22, 0.46, 0.46, 0.36]],
    tower: 0.8,
    dish: 0.17,
    plane: [planes.helicopter, 0.62, 0.2],
  },
  {
    hangars: coords('-.27 -.22 .32 .46 .32, .05 -.22 .32 .46 .32'),
    tower: 0.74,
    plane: [planes.twinBoom, 0.6, 0.18],
  },
  {
    hangars: [[-0.18, -0.22, 0.5, 0.46, 0.4]],
    tower: 0.6,
    dish: 0.32,
    plane: [planes.flyingWing, 0.56, 0.18],
  },
  {
    hangars: coords('-.27 -.22 .32 .46 .44, .05 -.22 .32 .46 .44'),
    tower: 1.08,
    plane: [planes.jet, 0.6, 0.18],
  },
  {
    hangars: [[-0.18, -0.22, 0.52, 0.46, 0.5]],
    tower: 1.12,
    dish: 0.22,
    plane: [planes.deltaJet, 0.58, 0.18],
    gold: true,
  },
]

/** Air field: a strip with its newest aircraft, red barrel hangars and a control tower. */
export const airfield = line(
  PAINT.red,
  (level: number) => {
    const {
      hangars,
      tower,
      plane: [plane, k, z],
      sock,
      dish: r,
      gold,
    } = LEVELS[level - 1]
    strip()
    for (const h of hangars) hangar(...h, gold ? PAINT.gold : PAINT.red)
    if (tower) controlTower(0.31, -0.26, tower, gold ? PAINT.gold : PAINT.red)
    // The dish goes on the first hangar. Its foot is 0.06 above the arch height while the crown
    // lies 0.08 above it, so it sinks 0.02 into the roof.
    if (r) dish(hangars[0][0], hangars[0][1], hangars[0][4] + 0.06, r)
    if (sock) windsock(0.36, -0.34)
    // The aircraft is built round its own origin, then scaled by k and lifted by z above the
    // strip's centre at y = 0.2.
    at(0.0, 0.2, z, 0, k, () => plane(PAINT.blue))
  },
  { size: 0.94 },
)

/**
 * Also laid in front of the cargo hangar, so a change of size or place here moves the ground under
 * both buildings.
 */
export function strip() {
  const slab = box(0, 0.2, 0, 0.84, 0.38, 0.02, PAINT.asphalt, { r: 0.1, b: 0.01, aoB: 0 })
  // The face has its origin at the slab's centre and on its top, so the marks below are drawn
  // relative to the middle of the strip.
  const top = face(slab, 'z', [0, 0.2, 0.02])
  // A chevron 0.15 long that points towards +u. Starting every 0.2, the three leave gaps of 0.05,
  // and the last tip at 0.25 stops short of the gold bar, which begins at 0.315.
  const arrow = (u: number) => [
    [u, -0.1],
    [u + 0.07, -0.1],
    [u + 0.15, 0],
    [u + 0.07, 0.1],
    [u, 0.1],
    [u + 0.08, 0],
  ]
  for (const u of [-0.3, -0.1, 0.1]) draw(top, arrow(u), '#fff6da', { lit: false })
  draw(top, flat.rect(0.05, 0.26, 0.01, 0.34, 0), PAINT.gold, { lit: false })
}
function hangar(x: number, y: number, w: number, len: number, h: number, paint: string) {
  const barrel = vault(x, y, 0, len, w, h, PAINT.white, { axis: 'y', wall: 0.08 })
  const gate = face(barrel, '+y', [x, y + len / 2, 0])
  // The last argument is half the arch's own height, which keeps its foot on the ground at any k.
  // With h = 0.24 and k = 0.8 the arch is 0.256 high and centred at 0.128.
  const arch = (k: number) => flat.arch(w * k, (h + 0.08) * k, 0, ((h + 0.08) * k) / 2)
  draw(gate, arch(0.8), PAINT.cream)
  draw(gate, arch(0.68), '#324579')
  draw(gate, flat.rect(w * 0.68, 0.06, 0.005, 0, 0.03), '#4a5f9c')
  // The coloured bands are a little wider and higher than the barrel so that they lie over it
  // instead of in it. They sit at fractions of the length from the middle: -0.12 and 0.092 for a
  // length of 0.46.
  for (const k of [-0.26, 0.2])
    vault(x, y + len * k, 0, 0.09, w + 0.015, h + 0.012, paint, { axis: 'y', wall: 0.08, noShadow: true })
}
/**
 * Everything above the shaft is placed from h, so a taller tower keeps the same head: with h =
 * 0.46 the gold knob sits at 0.8. The cargo hangar uses it too, with its own cap colour.
 */
export function controlTower(x: number, y: number, h: number, cap: string) {
  const wall = drum(x, y, 0, 0.1, h, PAINT.cream, { eaves: 0.08 })
  draw(wall(0.8), flat.rect(0.22, 0.07, 0.01, 0, h * 0.4), PAINT.red)
  lathe([x, y, h], coords('.1 0 .8, .16 .05, .165 .06, .165 .075'), PAINT.white)
  lathe([x, y, h + 0.07], coords('.14 0, .17 .14'), '#49b4ee', { mat: MAT.glass })
  lathe([x, y, h + 0.2], coords('.19 0, .2 .02, .2 .035, .17 .07, .1 .10, .02 .11'), cap)
  ball(x, y, h + 0.34, 0.035, PAINT.gold)
}
function windsock(x: number, y: number) {
  // The line of the sock from the pole at k = 0 to its tip at k = 1: out by 0.2 along x and -y,
  // sagging from 0.46 to 0.41.
  const on = (k: number) => [x + 0.2 * k, y - 0.2 * k, 0.46 - 0.05 * k]
  const stripe = (i: number) => (i % 2 ? PAINT.white : PAINT.red)
  rod([x, y, 0], [x, y, 0.5], 0.018, PAINT.white)
  // Four red and white pieces make one cone. Each ends at the radius where the next begins, 0.053
  // after the first, and the 1.02 lets it run slightly into its neighbour so that no slit opens.
  for (let i = 0; i < 4; i++)
    rod(on(i / 4), on((i + 1.02) / 4), 0.062 - 0.009 * i, stripe(i), { r2: 0.053 - 0.009 * i, b: 0.05 })
}
