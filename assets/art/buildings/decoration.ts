// Things that only please: statue, fountain, flower bed

import { soldier } from '../army/gear'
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
  lathe,
  MAT,
  type Placement,
  rod,
  toy,
} from '../core'
import { bush, PAINT, plate } from '../core/parts'

const METAL = { mat: MAT.metal }
const WATER = '#5fd8ee'
const MARBLE = '#f3efff'
/**
 * Turns a plain builder into a drawing that takes an optional placement. The builder runs 0.08 up
 * on the plate, so its own z = 0 is the ground it stands on.
 */
const onPlate = (build: () => void) => (placement?: Placement) =>
  toy(() => {
    plate(1, PAINT.gold)
    at(0, 0, 0.08, 0, 1, build)
  }, placement)

/** A brass soldier on a marble block. */
export const statue = onPlate(() => {
  box(0, 0, 0, 0.52, 0.52, 0.08, MARBLE, { r: 0.08, b: 0.03 })
  const block = box(0, 0, 0.07, 0.36, 0.36, 0.3, MARBLE, { r: 0.06, b: 0.03 })
  // Both faces have their origin at the foot of the block, so 0.15 puts each star at half of its
  // height of 0.3.
  for (const front of [face(block, '+y', [0, 0.18, 0.07]), face(block, '+x', [0.18, 0, 0.07])])
    draw(front, flat.star(0.09, 0, 0.15), PAINT.gold)
  // 0.37 is the block's base at 0.07 plus its height of 0.3. The soldier would sink or float if
  // only one of them changed.
  at(0, 0, 0.37, 0, 1, () =>
    soldier(0, 0, PAINT.gold, {
      k: 1.15,
      rot: Math.PI / 4,
      skin: '#ffd35a',
      legs: PAINT.gold,
      boots: '#d98a2a',
    }),
  )
  for (const [x, y] of coords('.34 .34, -.34 .34, .34 -.34')) bush(x, y, 0.07)
})

/** Three bowls of water under a brass knob. */
export const fountain = onPlate(() => {
  bowl(0, 0.4, 0.14)
  // Each pillar starts below the water of one bowl and ends inside the foot of the next: this one
  // runs from 0.1 to 0.36, and the second bowl begins at 0.34.
  rod([0, 0, 0.1], [0, 0, 0.36], 0.07, MARBLE)
  bowl(0.34, 0.22, 0.08)
  rod([0, 0, 0.4], [0, 0, 0.6], 0.045, MARBLE)
  bowl(0.58, 0.11, 0.05)
  ball(0, 0, 0.68, 0.05, PAINT.gold, METAL)
  for (let i = 0; i < 6; i++) jet((i / 6) * 2 * Math.PI + 0.26)
})
/**
 * The profile climbs the outside from foot to rim and ends 0.04 further in, which gives the rim
 * its thickness.
 */
export function bowl(z: number, r: number, h: number) {
  lathe(
    [0, 0, z],
    [
      [r * 0.7, 0, 0.6],
      [r, h * 0.6],
      [r + 0.02, h],
      [r - 0.02, h + 0.01],
    ],
    MARBLE,
  )
  // The water's top is level with the rim, and its edge stays 0.02 inside the lip.
  cylinder(0, 0, z + h, r - 0.04, 0.01, WATER, { b: 0.004, aoB: 0 })
}
/**
 * One arc of water at angle a. As k goes from 0 to 1 it moves out from 0.08 to 0.3 while its
 * height goes from 0.62 through a slight rise down to 0.2. That ends it over the lowest bowl,
 * whose water reaches 0.36.
 */
export function jet(a: number) {
  hose(
    (k: number) => [
      Math.cos(a) * (0.08 + 0.22 * k),
      Math.sin(a) * (0.08 + 0.22 * k),
      0.62 + 0.2 * k - 0.62 * k * k,
    ],
    (k: number) => 0.022 - 0.008 * k,
    '#e6fbff',
    { n: 8, mat: MAT.soft },
  )
}

/** A bed of flowers in rings of colour. */
export const flowerBed = onPlate(() => {
  box(0, 0, 0, 0.74, 0.74, 0.09, '#fff0d2', { r: 0.16, b: 0.03 })
  box(0, 0, 0.085, 0.64, 0.64, 0.015, PAINT.leaf, { r: 0.13, b: 0.005, aoB: 0 })
  const rings = [
    { r: 0.26, n: 12, paint: PAINT.pink },
    { r: 0.155, n: 8, paint: PAINT.gold },
    { r: 0.05, n: 3, paint: PAINT.white },
  ]
  // The rings are listed from the outside in, and the index lifts each by 0.03, so the bed swells
  // to the middle: 0.13, 0.16, 0.19.
  rings.forEach(({ r, n, paint }, ring) => {
    for (let i = 0; i < n; i++) {
      const a = (i / n) * 2 * Math.PI
      flower(Math.cos(a) * r, Math.sin(a) * r, 0.13 + ring * 0.03, paint)
    }
  })
})
export function flower(x: number, y: number, z: number, paint: string) {
  ball(x, y, z, 0.05, paint, { mat: MAT.soft })
  // The heart is shifted up and towards +x and +y. Gold petals get a coral heart, since a gold one
  // would vanish on them.
  ball(x + 0.012, y + 0.012, z + 0.035, 0.018, paint === PAINT.gold ? PAINT.coral : PAINT.gold, {
    spec: 0,
    mat: MAT.soft,
  })
}
