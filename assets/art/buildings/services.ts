// Buildings that open a feature of the island; there is one of each.

import { monoplane } from '../army/air'
import { mediumTank } from '../army/land'
import { tug } from '../army/sea'
import {
  at,
  ball,
  box,
  coords,
  cylinder,
  draw,
  face,
  flat,
  hose,
  MAT,
  type Placement,
  pillow,
  rod,
  toy,
} from '../core'
import {
  bush,
  coin,
  coinStack,
  door,
  drum,
  gear,
  gearWheel,
  key,
  PAINT,
  plate,
  walls,
  windows,
} from '../core/parts'
import { peakedCap } from '../people/wardrobe'
import { stone } from '../world/resource'
import { stack } from './factory'

/**
 * Defines the island's single-purpose buildings as functions that take an optional placement and
 * draw only when called. service() supplies the shared part: a plate on the ground, and a frame
 * 0.08 higher in which the building's own code runs, so z 0 there is plate level. store() builds
 * on service() and varies one hall by its paint and the vehicle on its roof. Helpers such as
 * drum() and walls() hand back surfaces, onto which doors, windows and signs are then drawn.
 */
const METAL = { mat: MAT.metal }
const SOFT = { mat: MAT.soft }
/** On a plate with a brass rim. */
const service = (paint: string, build: () => void) => (placement?: Placement) =>
  toy(() => {
    plate(4, paint, 0.92)
    at(0, 0, 0.08, 0, 1, build)
  }, placement)

/** Gathers the coins of all houses: a red magnet over a brass hopper. */
export const collector = service(PAINT.red, () => {
  const hopper = drum(-0.08, -0.08, 0, 0.28, 0.3, PAINT.teal)
  windows(hopper(Math.PI / 4), [-0.14, 0.14], [0.17], 0.1, 0.11)
  // Starts 0.02 below the hopper's top at 0.3, so that no gap shows, and ends at 0.35; the coin
  // stacks at 0.34 sink slightly into it.
  cylinder(-0.08, -0.08, 0.28, 0.33, 0.07, PAINT.gold, { b: 0.03, ...METAL })
  coinStack(-0.16, 0, 0.34, 2, 0.09)
  coinStack(0.02, -0.12, 0.34, 1, 0.09)
  rod([0.26, -0.36, 0], [0.26, -0.36, 0.84], 0.045, PAINT.gold, METAL)
  // The arm crosses the mast's top: at x 0.26 it has risen to about 0.84. At x -0.02 it is at
  // about 0.94, where the cable hangs. Move one of these three rods and the others must follow.
  rod([0.32, -0.42, 0.82], [-0.06, 0.02, 0.95], 0.04, PAINT.gold, METAL)
  rod([-0.02, -0.02, 0.82], [-0.02, -0.02, 0.94], 0.014, PAINT.gun)
  // a horseshoe that faces the viewer
  const bend = (k: number) => {
    // k from 0 to 1 sweeps half a circle from one foot over the top to the other. At k 0.5, u is 0
    // and z is 0.68 + 0.14 = 0.82, just where the cable ends.
    const a = Math.PI * k
    const u = Math.cos(a) * 0.13
    return [-0.02 + u * Math.SQRT1_2, -0.02 - u * Math.SQRT1_2, 0.68 + Math.sin(a) * 0.14]
  }
  hose(bend, () => 0.055, PAINT.red, { n: 12 })
  for (const k of [0, 1]) {
    const [x, y, z] = bend(k)
    // Red runs from 0.69 down to 0.61 and white from 0.62 to 0.54. They overlap by 0.01, and the
    // slightly thicker white tip covers the joint.
    rod([x, y, z + 0.01], [x, y, z - 0.07], 0.056, PAINT.red, { b: 0.1 })
    rod([x, y, z - 0.06], [x, y, z - 0.14], 0.057, PAINT.white, { b: 0.2 })
  }
  coin(0.3, 0.3, 0.15, 0.14, 0.06)
  key(0.2, -0.08, 0.16, { axis: 'x', dir: 1, s: 1.2 })
})

/** The coin tree. */
export const coinTree = service(PAINT.gold, () => {
  cylinder(0, 0, 0, 0.34, 0.1, PAINT.white, { b: 0.03 })
  cylinder(0, 0, 0.09, 0.29, 0.03, PAINT.leaf, { b: 0.01, aoB: 0 })
  hose(
    k => [0.05 * Math.sin(k * 4), -0.05 * Math.sin(k * 4), 0.1 + 0.5 * k],
    k => 0.1 - 0.035 * k,
    PAINT.bark,
    {
      n: 8,
      ...SOFT,
    },
  )
  for (const [x, y, z, r] of coords(
    '-.2 -.2 .74 .25, .22 -.22 .68 .22, -.22 .22 .68 .22, 0 0 .98 .27, .16 .16 .72 .24',
  ))
    ball(x, y, z, r, '#57b83c', SOFT)
  // A coin further along x than y is turned to 'x', the others to 'y'; the one at .3 .3 is a tie
  // and gets 'y'.
  for (const [x, y, z, r] of coords(
    '.28 .1 .62 .1, .08 .3 .68 .1, .3 .3 .82 .11, .14 .18 1.08 .1, .24 -.14 .88 .09, -.12 .28 .92 .09',
  ))
    coin(x, y, z, r, 0.05, x > y ? 'x' : 'y')
  coinStack(0.34, 0.34, 0, 3)
})

/** Where heroes learn: its roof is an officer's cap. */
export const academy = service(PAINT.blue, () => {
  const wall = drum(-0.02, -0.02, 0, 0.34, 0.44, PAINT.cream, { eaves: 0.14 })
  door(wall(Math.PI / 2), 0, 0.2, 0.3, PAINT.blue)
  windows(wall(0.1), [0], [0.24], 0.15, 0.17)
  windows(wall(Math.PI / 4), [0], [0.26], 0.13, 0.16)
  at(-0.02, -0.02, 0.22, 0, 0.6, () => peakedCap('#2f7fe6', '#26429c', '#2a3c9c'))
  bush(0.36, 0.34, 0.07)
  bush(-0.36, 0.36, 0.06, PAINT.lime)
})

/** Army stores: the roof tells what is inside. */
const store = (paint: string, toyOnRoof: (paint: string) => void, scale: number, lift: number) =>
  service(paint, () => {
    const sides = walls(-0.02, -0.04, 0, 0.72, 0.64, 0.38, PAINT.cream, { r: 0.06 })
    // The third number from the start of the offsets, 0.155, is half the height, so the gate
    // stands on the ground. The dark opening repeats this with 0.135 and leaves a painted frame of
    // 0.03 at each side.
    draw(sides.left, flat.rect(0.46, 0.31, 0.03, 0, 0.155), paint, { mat: MAT.gloss })
    draw(sides.left, flat.rect(0.4, 0.27, 0.02, 0, 0.135), '#3f4d7c')
    for (const v of [0.06, 0.13, 0.2]) draw(sides.left, flat.rect(0.38, 0.035, 0.005, 0, v), '#6c80b8')
    windows(sides.right, [-0.17, 0.17], [0.22], 0.14, 0.14)
    box(-0.02, -0.04, 0.37, 0.82, 0.74, 0.09, paint, { r: 0.1, b: 0.04 })
    at(-0.04, -0.04, 0.46 + lift, Math.PI / 2, scale, () => toyOnRoof(paint))
  })
export const landStore = store('#55a84f', mediumTank, 0.8, 0)
export const seaStore = store('#19b7a8', tug, 0.8, 0.03)
export const airStore = store('#f4573d', monoplane, 0.72, 0.16)

/** Improves the army's equipment. */
export const workshop = service(PAINT.gun, () => {
  const sides = walls(-0.04, -0.04, 0, 0.7, 0.66, 0.42, '#9fb0d6', { r: 0.06 })
  door(sides.left, -0.12, 0.22, 0.3, '#c8743a')
  gear(sides.left, 0.08, 0.2, 0.25, PAINT.gold)
  windows(sides.right, [-0.16, 0.16], [0.24], 0.14, 0.15)
  pillow(-0.04, -0.04, 0.41, 0.84, 0.8, 0.2, '#5b6fa8')
  gearWheel(-0.04, -0.04, 0.86, 0.27, PAINT.gold)
  stack(-0.3, -0.3, 0.42, 0.36)
  key(0.31, -0.04, 0.2, { axis: 'x', dir: 1, s: 1.3 })
})

/** A tunnel into the rock, with a cart of ore. */
export const mine = service('#8d7fb8', () => {
  stone(-0.12, -0.12, 0.4, 0.84, 0.3, '#b3a8d6')
  stone(0.26, -0.22, 0.22, 0.5, -0.5, '#a79bcc')
  stone(-0.3, 0.2, 0.2, 0.4, 1, '#bdb3dc')
  const frame = box(0.06, 0.14, 0, 0.4, 0.16, 0.42, PAINT.wood, { r: 0.04, b: 0.03, ...SOFT })
  // The origin must lie on the front of the box: its centre y 0.14 plus half its depth of 0.16
  // gives 0.22. The rails start at the same y.
  const front = face(frame, '+y', [0.06, 0.22, 0])
  draw(front, flat.arch(0.28, 0.34, 0, 0.17), '#3b2a5e', { lit: false })
  draw(front, flat.circle(0.03, -0.14, 0.36), PAINT.gold)
  for (const x of [-0.02, 0.14]) rod([x, 0.22, 0.015], [x, 0.46, 0.015], 0.016, PAINT.steel, METAL)
  box(0.06, 0.36, 0.06, 0.22, 0.2, 0.13, PAINT.coral, { r: 0.03, b: 0.02 })
  for (const [x, y] of coords('-.05 -.03, .05 -.03, 0 .05'))
    ball(0.06 + x, 0.36 + y, 0.2, 0.055, (x > 0 ? PAINT.gold : '#5fd8ee') as string)
  for (const [x, y, z] of coords('-.2 .05 .56, .2 -.08 .42, -.02 -.02 .74'))
    ball(x, y, z, 0.05, PAINT.gold, METAL)
})
