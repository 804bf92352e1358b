// The land army, level 1 to 10: from scooter soldier to heavy tank
import {
  at,
  ball,
  blend,
  box,
  coords,
  draw,
  face,
  flat,
  MAT,
  type Placement,
  rod,
  type Surface,
} from '../core'
import { flag, key, PAINT, vault } from '../core/parts'
import {
  barrel,
  bothSides,
  frontAndBack,
  rider,
  soldier,
  tailToNose,
  tracks,
  turret,
  unit,
  wheels,
} from './gear'

const METAL = { mat: MAT.metal }
const LAMP = '#fff0a8'

export const land = (level = 1, placement?: Placement, paint?: string) => LEVELS[level - 1](placement, paint)

/**
 * Each wheel belongs to the part at its own end of the scooter, so it changes places with that
 * part when tailToNose reverses the order.
 */
const scooter = (paint: string) =>
  tailToNose(
    () => {
      wheels([-0.19], [0], 0.075, { w: 0.08 })
      box(-0.17, 0, 0.11, 0.2, 0.17, 0.15, paint, { r: 0.07, b: 0.05 })
      key(-0.27, 0, 0.2, { s: 0.8 })
    },
    () => {
      box(0.02, 0, 0.06, 0.34, 0.15, 0.05, PAINT.cream, { r: 0.05, b: 0.02 })
      // `reach` is measured before the rider is scaled: 0.25 × 0.82 puts the hands about 0.2 in
      // front of the seat.
      rider(-0.12, 0, 0.24, paint, { k: 0.82, reach: 0.25 })
    },
    () => {
      wheels([0.22], [0], 0.075, { w: 0.08 })
      box(0.19, 0, 0.1, 0.07, 0.22, 0.26, paint, { r: 0.03, b: 0.03 })
      handlebar(0.17, 0.13, 0.42)
      ball(0.24, 0, 0.32, 0.045, LAMP)
    },
  )

/**
 * The motorbike keeps to y = 0.08, which leaves the −y side for the sidecar. Its outer edge is at
 * −0.31, and the third wheel at −0.34 stands partly outside it.
 */
const sidecar = (paint: string) => {
  motorbike(paint)
  wheels([-0.02], [-0.34], 0.09, { w: 0.08 })
  box(-0.02, -0.2, 0.09, 0.4, 0.22, 0.17, PAINT.cream, { r: 0.1, b: 0.06, b0: 0.03 })
  rider(-0.06, -0.2, 0.2, paint, { k: 0.74 })
}
const motorbike = (paint: string) =>
  tailToNose(
    () => {
      wheels([-0.25], [0.08], 0.12)
      key(-0.36, 0.08, 0.22, { s: 0.9 })
      box(-0.16, 0.08, 0.2, 0.24, 0.17, 0.08, PAINT.wood, { r: 0.07, b: 0.03 })
    },
    () => {
      box(0.02, 0.08, 0.12, 0.3, 0.15, 0.16, paint, { r: 0.06, b: 0.05 })
      rider(-0.12, 0.08, 0.28, paint, { k: 0.82, reach: 0.24 })
    },
    () => {
      wheels([0.27], [0.08], 0.12)
      rod([0.27, 0.08, 0.15], [0.17, 0.08, 0.42], 0.03, PAINT.gold, METAL)
      // handlebar is always centred on y = 0, so the shift by 0.08 brings it over the bike.
      at(0, 0.08, 0, 0, 1, () => handlebar(0.17, 0.14, 0.43))
      ball(0.25, 0.08, 0.36, 0.05, LAMP)
    },
  )
/**
 * `half` is the distance from the middle to one grip, so the bar is twice that wide.
 */
const handlebar = (x: number, half: number, z: number) =>
  rod([x, -half, z], [x, half, z], 0.025, PAINT.gold, METAL)

const buggy = (paint: string) => {
  // All four wheels come before the body, which then covers their inner sides.
  wheels([-0.24, 0.24], [-0.21, 0.21], 0.11)
  tailToNose(
    () => {
      key(-0.36, 0, 0.22)
      box(-0.26, 0, 0.12, 0.2, 0.4, 0.2, paint, { r: 0.06, b: 0.05 })
    },
    () => {
      box(0.02, 0, 0.1, 0.4, 0.36, 0.1, blend(paint, '#1d2c66', 0.35), { r: 0.04, b: 0.02 })
      for (const y of [-0.1, 0.1]) rider(-0.06, y, 0.2, paint, { k: 0.66, reach: 0.2 })
    },
    () => {
      hood(paint)
      windscreen(0.16, 0.34, 0.28)
    },
  )
}
function hood(paint: string) {
  const p = box(0.29, 0, 0.12, 0.28, 0.38, 0.17, paint, { r: 0.08, b: 0.06 })
  for (const y of [-0.12, 0.12]) ball(0.42, y, 0.21, 0.045, LAMP)
  // The star lies on top of the hood: 0.12 + 0.17 gives the height 0.29. Raise the box and this
  // number has to follow.
  draw(face(p, 'z', [0.29, 0, 0.29]), flat.star(0.07, 0, 0, 0.5), PAINT.cream)
}
function windscreen(x: number, w: number, z: number) {
  const p = box(x, 0, z, 0.035, w, 0.14, PAINT.cream, { r: 0.015, b: 0.015 })
  // Glass goes on both faces so that the pane shows from either direction. It is 0.07 narrower
  // than the frame, which leaves a border of 0.035 on each side.
  frontAndBack(p, [x, 0, z], 0.035, side => draw(side, flat.rect(w - 0.07, 0.08, 0.02, 0, 0.07), PAINT.glass))
}

export const gunTruck = (paint: string) => {
  wheels([-0.27, 0.26], [-0.2, 0.2], 0.12)
  tailToNose(
    () => {
      key(-0.42, 0, 0.2)
      box(-0.17, 0, 0.14, 0.46, 0.4, 0.1, paint, { r: 0.05, b: 0.03 })
      for (const y of [-0.18, 0.18]) box(-0.17, y, 0.22, 0.44, 0.045, 0.1, paint, { r: 0.02, b: 0.02 })
    },
    () => {
      rod([-0.16, 0, 0.22], [-0.16, 0, 0.44], 0.06, PAINT.gun, METAL)
      // The barrel climbs 0.1 over its length of 0.6 because it passes above the cab. Where the
      // cab begins, at x = 0.08, its underside is near 0.49, and the cab's roof is at 0.14 + 0.3 =
      // 0.44.
      barrel([-0.3, 0, 0.48], [0.3, 0, 0.58], 0.055, PAINT.cream)
    },
    () => cab(0.22, paint, 0.3),
  )
}
/** A driver's cab with glass on all sides. */
export function cab(x: number, paint: string, h = 0.28, len = 0.28) {
  const p = box(x, 0, 0.14, len, 0.4, h, paint, { r: 0.07, b: 0.05 })
  // The middle of the windows, as a share of the cab's height. They are 0.4 h tall, so they run
  // from 0.44 h to 0.84 h and grow with the cab.
  const v = h * 0.64
  const glass = (w: number) => flat.rect(w, h * 0.4, 0.03, 0, v)
  bothSides(p, [x, 0, 0.14], 0.4, (f: Surface) => draw(f, glass(len * 0.55), PAINT.glass))
  draw(face(p, '+x', [x + len / 2, 0, 0.14]), glass(0.28), PAINT.glass)
  draw(face(p, '-x', [x - len / 2, 0, 0.14]), glass(0.2), PAINT.glass)
  for (const y of [-0.13, 0.13]) ball(x + len / 2, y, 0.2, 0.04, LAMP)
}

export const troopCarrier = (paint: string) => {
  // The tracks are moved back to sit under the load bed, and the front pair of wheels carries the
  // cab.
  tracks(0.5, 0.2, { x: -0.17, h: 0.19, n: 3 })
  wheels([0.3], [-0.2, 0.2], 0.11)
  tailToNose(
    () => {
      key(-0.44, 0, 0.24)
      box(-0.16, 0, 0.14, 0.54, 0.42, 0.12, paint, { r: 0.05, b: 0.03 })
      canvas(-0.16, paint)
    },
    () => cab(0.24, paint, 0.26, 0.3),
  )
}
function canvas(x: number, paint: string) {
  vault(x, 0, 0.25, 0.52, 0.4, 0.2, PAINT.cream, { wall: 0.12 })
  // The two bands are slightly wider and higher than the cloth, 0.415 against 0.4 and 0.21 against
  // 0.2. Equal sizes would put both surfaces in the same place.
  for (const dx of [-0.16, 0.16])
    vault(x + dx, 0, 0.25, 0.07, 0.415, 0.21, paint, { wall: 0.12, noShadow: true })
}

const armouredCar = (paint: string) => {
  wheels([-0.29, 0, 0.29], [-0.2, 0.2], 0.11)
  hull(0.76, 0.38, 0.13, 0.13, paint)
  // Each layer starts 0.01 inside the one below: the hull ends at 0.26, this plate runs from 0.25
  // to 0.32, and the turret starts at 0.31.
  box(0, 0, 0.25, 0.68, 0.34, 0.07, PAINT.cream, { r: 0.1, b: 0.04 })
  turret(-0.02, 0.31, 0.15, 0.15, paint, { len: 0.2, gun: 0.035, guns: [-0.05, 0.05], hatch: null })
  key(-0.38, 0, 0.26)
}
/**
 * Here `z` comes before `h`, and the result is the box, not a deck height as with the ships' hull.
 * Callers work out the top themselves as z + h.
 */
const hull = (len: number, w: number, z: number, h: number, paint: string) =>
  box(0, 0, z, len, w, h, paint, { r: 0.12, b: 0.07, b0: 0.03 })

export const lightTank = (paint: string) => {
  tracks(0.56, 0.18, { h: 0.18, w: 0.13, n: 3 })
  hull(0.5, 0.34, 0.1, 0.15, paint)
  turret(0, 0.24, 0.17, 0.28, PAINT.cream, { len: 0.13, gun: 0.06, hatch: paint })
  key(-0.25, 0, 0.2, { s: 1.05 })
}

export const mediumTank = (paint: string) => {
  tracks(0.74, 0.215)
  hull(0.66, 0.4, 0.12, 0.16, paint)
  turret(-0.04, 0.27, 0.2, 0.19, paint, { len: 0.32 })
  key(-0.33, 0, 0.24, { s: 1.15 })
}

const battleTank = (paint: string) => {
  tracks(0.9, 0.26, { h: 0.22, w: 0.18, n: 5 })
  hull(0.84, 0.5, 0.14, 0.18, paint)
  skirts(0.84, 0.27, paint)
  turret(-0.06, 0.31, 0.25, 0.21, paint, { len: 0.34, gun: 0.05, guns: [-0.09, 0.09] })
  flag(-0.24, -0.12, 0.48, 0.3, paint, { w: 0.18, drop: 0.12 })
  key(-0.42, 0, 0.28, { s: 1.3 })
}
/**
 * The plates start at 0.17 and end at 0.25, so on the battle tank they cover the top edge of its
 * 0.22 high tracks and leave the hubs open.
 */
function skirts(len: number, apart: number, paint: string) {
  for (const y of [-apart, apart]) box(0, y, 0.17, len, 0.17, 0.08, paint, { r: 0.05, b: 0.03 })
}

export const heavyTank = (paint: string) => {
  tracks(1, 0.3, { h: 0.26, w: 0.2, n: 5, paint: PAINT.gold })
  hull(0.94, 0.58, 0.17, 0.2, paint)
  skirts(0.96, 0.31, paint)
  box(0, 0, 0.35, 0.8, 0.5, 0.03, PAINT.gold, { r: 0.12, b: 0.015, ...METAL })
  // No hatch on this turret, because the smaller one stands there. This one ends at 0.37 + 0.04 +
  // 0.2 = 0.61, and the next starts at 0.58, sunk in by 0.03.
  turret(-0.06, 0.37, 0.29, 0.2, paint, { len: 0.34, gun: 0.065, guns: [-0.12, 0.12], hatch: null })
  turret(-0.1, 0.58, 0.16, 0.16, paint, { len: 0.2, gun: 0.045, hatch: PAINT.gold })
  key(-0.47, 0, 0.34, { s: 1.55 })
}

/**
 * The order is the level. The array reads the builders as the module loads, so it has to stand
 * below all those declared with `const`.
 */
const LEVELS = [
  scooter,
  sidecar,
  buggy,
  gunTruck,
  troopCarrier,
  armouredCar,
  lightTank,
  mediumTank,
  battleTank,
  heavyTank,
].map(build => unit(build))

const RANKS = coords('.16 -.2, -.18 0, .16 .2')
/** Three soldiers on foot: people in the streets and infantry in battle. */
export const squad = unit(paint => {
  // The three places form a triangle with one soldier behind and two in front, each turned by an
  // eighth of a circle.
  for (const [x, y] of RANKS) soldier(x, y, paint, { rot: Math.PI / 4 })
})
