// The fleet, level 1 to 10: from dinghy to battleship. z = 0 is the water line.
import {
  at,
  ball,
  box,
  coords,
  cylinder,
  draw,
  ellipse,
  face,
  flat,
  foam,
  lathe,
  loft,
  MAT,
  type Part,
  type Placement,
  rings,
  rod,
  roundedPolygon,
  roundedRect,
  type Surface,
  smooth,
  type Vector,
  wheel,
} from '../core'
import { flag, key, PAINT } from '../core/parts'
import { bothSides, frontAndBack, rider, tailToNose, turret, unit } from './gear'

/**
 * Spread into the options of brass and steel parts; parts without it keep the default material of
 * their shape.
 */
const METAL = { mat: MAT.metal }
const DECK = '#f0bd7c'
const RED_LEAD = PAINT.red
const GLASS = '#bdeeff'

/**
 * Levels count from 1, so level 1 picks LEVELS[0] and level 10 the battleship. A level outside 1
 * to 10 finds no entry and the call throws, which is why goingOn asks its line only for levels
 * under 11. LEVELS stands at the end of the module and is looked up on each call, so sea must not
 * be called while the module is still loading.
 */
export const sea = (level = 1, placement?: Placement, paint?: string) => LEVELS[level - 1](placement, paint)

/** A hull with pointed bow: red below the water line, cream stripe, team paint above. */
export function hull(
  len: number,
  w: number,
  h: number,
  paint: string,
  { deck = DECK, bow = 0.42, stern = 0.1, below = RED_LEAD } = {},
) {
  // The hull is centred on the origin with its bow towards +x. The share bow of the length tapers
  // to the tip: a gunboat of 1.02 with 0.42 has its shoulders at 0.51 - 0.428, about x = 0.08. The
  // stern is 85% as wide as the shoulders.
  const a = len / 2
  const b = w / 2
  const corners = [
    [-a, -b * 0.85],
    [a - len * bow, -b],
    [a, 0],
    [a - len * bow, b],
    [-a, b * 0.85],
  ]
  // One radius for each corner, in the order of corners: wide curves at the shoulders, a tight
  // 0.05 at the tip, and the caller's stern radius at both rear corners.
  const plan = roundedPolygon(corners, [stern, w * 0.6, 0.05, w * 0.6, stern], 6)
  foam(plan.at(-0.03))
  const cream = PAINT.cream
  // Each row holds inset, height, shade and colour. Colours change between two rows only 0.005
  // apart, which gives a sharp edge instead of a blend. Heights count from the loft's base at
  // -0.02, so the cream stripe runs from z = 0.04 to 0.065. Rows must rise, so h has to stay above
  // 0.12; the dinghy's 0.14 is the lowest here.
  const sides = rings([
    [b * 0.3, 0, 0.7, below],
    [b * 0.2, 0.03, 0.85, below],
    [b * 0.16, 0.055, 1, below],
    [b * 0.15, 0.06, 1, cream],
    [b * 0.11, 0.085, 1, cream],
    [b * 0.1, 0.09, 1, paint],
    [0, h - 0.03, 1, paint],
    [0, h, 1, paint],
    [0.02, h + 0.015, 1, paint],
    [0.035, h + 0.015, 1, deck],
  ])
  loft(plan, [0, 0, -0.02], sides, paint, { capCol: deck })
  // Callers take this as the deck height and place everything else relative to it. The top row
  // ends at h + 0.015 - 0.02, so the deck lies 0.005 below the returned value.
  return h
}
/**
 * The argument d is the full width between the two walls, and us holds offsets along each wall
 * from the given point. The blue disc comes after the larger gold one and leaves a rim of 0.012.
 */
function portholes(part: Part, [x, y, z]: Vector, d: number, us: number[]) {
  bothSides(part, [x, y, z], d, (f: Surface) =>
    us.forEach((u: number) => {
      draw(f, flat.circle(0.036, u), PAINT.gold)
      draw(f, flat.circle(0.024, u), '#2b5f9c')
    }),
  )
}
/** A cabin with a window band. */
export function cabin(x: number, z: number, len: number, w: number, h: number, paint: string) {
  const p = box(x, 0, z, len, w, h, paint, { r: 0.06, b: 0.03 })
  // The band covers 72% of its wall's length and is centred at 56% of the height, measured from
  // the cabin floor. With h = 0.2 that is 0.084 of glass around 0.112. The end walls pass w,
  // because they run across the ship.
  const band = (l: number) => flat.rect(l * 0.72, h * 0.42, 0.02, 0, h * 0.56)
  bothSides(p, [x, 0, z], w, (f: Surface) => draw(f, band(len), GLASS))
  draw(face(p, '+x', [x + len / 2, 0, z]), band(w), GLASS)
  draw(face(p, '-x', [x - len / 2, 0, z]), band(w * 0.8), GLASS)
}
export function deckHouse(x: number, z: number, len: number, w: number, h: number) {
  const p = box(x, 0, z, len, w, h, PAINT.cream, { r: 0.07, b: 0.03 })
  // About one porthole per 0.13 of length, set 0.12 apart and centred on the house. A length of
  // 0.42 gives 3 at -0.12, 0 and 0.12; 0.28 gives 2 at -0.06 and 0.06.
  const n = Math.round(len / 0.13)
  portholes(
    p,
    [x, 0, z + h * 0.5],
    w,
    [...Array(n)].map((_, i) => (i - (n - 1) / 2) * 0.12),
  )
}
export function funnel(x: number, z: number, h: number, paint: string, r = 0.07) {
  cylinder(x, 0, z, r, h, paint, { b: 0.02 })
  // The dark band is 0.005 wider than the pipe, so that it wraps around it rather than sharing its
  // surface.
  cylinder(x, 0, z + h * 0.72, r + 0.005, 0.06, PAINT.gun, { b: 0.02, aoB: 0 })
}

export const dinghy = (paint: string) => {
  const z = hull(0.66, 0.36, 0.14, paint, { deck: '#b97a48', bow: 0.5 })
  tailToNose(
    () => box(-0.22, 0, z, 0.1, 0.28, 0.05, PAINT.cream, { r: 0.02, b: 0.02 }),
    () => rider(-0.06, 0, z - 0.04, paint, { k: 0.8, reach: 0.18 }),
    oars,
  )
}
function oars() {
  for (const s of [-1, 1]) {
    rod([0.08, s * 0.07, 0.3], [0.1, s * 0.36, 0.04], 0.02, PAINT.wood, { mat: MAT.soft })
    // The blade spans z = -0.02 to 0.08 and so dips through the water line.
    box(0.1, s * 0.38, -0.02, 0.1, 0.05, 0.1, PAINT.wood, { r: 0.02, b: 0.02 })
  }
}

export const sailboat = (paint: string) => {
  const z = hull(0.78, 0.38, 0.17, paint)
  tailToNose(
    () => rider(-0.2, 0, z - 0.04, paint, { k: 0.66 }),
    () => {
      rod([0.06, 0, z], [0.06, 0, z + 0.8], 0.024, PAINT.wood, { mat: MAT.soft })
      ball(0.06, 0, z + 0.82, 0.035, PAINT.gold)
    },
    () => sail(0.09, z + 0.42, paint),
  )
}
/** A square sail, full of wind, with the team's star on both sides. */
function sail(x: number, z: number, paint: string) {
  // Pairs of inset and distance along x. The front ends 0.09 in from the edge at 0.075, which
  // makes the cloth bulge forward. That leaves a flat front about 0.34 wide, just enough for a
  // star of radius 0.15.
  const swell = rings(coords('.012 0, 0 .012, 0 .03, .03 .055, .09 .075'))
  const p = loft(roundedRect(0.52, 0.5, 0.06), [x, 0, z], swell, PAINT.white, { axis: 'x', mat: MAT.soft })
  draw(face(p, '+x', [x + 0.075, 0, z]), flat.star(0.15), paint)
  draw(face(p, '-x', [x, 0, z]), flat.star(0.16), paint)
}

export const speedboat = (paint: string) => {
  const z = hull(0.9, 0.4, 0.2, paint, { bow: 0.62 })
  tailToNose(
    () => {
      key(-0.45, 0, 0.14, { s: 1.1 })
      box(-0.32, 0, z, 0.16, 0.22, 0.12, PAINT.cream, { r: 0.05, b: 0.04 })
    },
    () => rider(-0.12, 0, z - 0.05, paint, { k: 0.68 }),
    () => {
      windshield(0.1, z)
      const p = box(0.24, 0, z - 0.02, 0.24, 0.18, 0.05, PAINT.cream, { r: 0.07, b: 0.03 })
      // The star's height must follow the box: it starts at z - 0.02 and is 0.05 high, so its top
      // is z + 0.03.
      draw(face(p, 'z', [0.24, 0, z + 0.03]), flat.star(0.06), paint)
    },
  )
}
function windshield(x: number, z: number) {
  const p = box(x, 0, z, 0.04, 0.28, 0.13, PAINT.cream, { r: 0.015, b: 0.02 })
  frontAndBack(p, [x, 0, z], 0.04, side => draw(side, flat.rect(0.22, 0.07, 0.02, 0, 0.07), GLASS))
}

export const tug = (paint: string) => {
  const z = hull(0.78, 0.5, 0.25, paint, { bow: 0.4, stern: 0.18 })
  tailToNose(
    () => {
      key(-0.39, 0, 0.2, { s: 1.1 })
      funnel(-0.2, z, 0.42, paint, 0.1)
    },
    () => {
      deckHouse(0.04, z, 0.28, 0.32, 0.16)
      // Stands on the deck house, so this 0.16 has to match the height passed just above.
      cabin(0.05, z + 0.16, 0.22, 0.26, 0.18, paint)
    },
  )
}

export const gunboat = (paint: string) => {
  const z = hull(1.02, 0.44, 0.22, paint)
  tailToNose(
    () => {
      key(-0.5, 0, 0.16, { s: 1.1 })
      flag(-0.42, 0, z, 0.34, paint, { w: 0.18, drop: 0.12 })
    },
    () => {
      deckHouse(-0.14, z, 0.36, 0.28, 0.15)
      funnel(-0.24, z + 0.15, 0.2, paint)
      cabin(-0.06, z + 0.15, 0.18, 0.22, 0.14, paint)
    },
    () => turret(0.22, z - 0.01, 0.11, 0.13, PAINT.cream, { len: 0.18, gun: 0.035, hatch: null }),
  )
}

export const hovercraft = (paint: string) => {
  foam(roundedRect(1.08, 0.72, 0.3).at(0))
  // No hull() here: the skirt reaches from -0.02 to 0.15, and the deck starts at 0.14 to overlap
  // it. The deck's top at 0.21 carries the star, both fans and the cabin.
  box(0, 0, -0.02, 1.02, 0.66, 0.17, PAINT.gun, { r: 0.28, b: 0.07, b0: 0.05, mat: MAT.soft })
  const deck = box(0, 0, 0.14, 0.92, 0.56, 0.07, paint, { r: 0.22, b: 0.03 })
  draw(face(deck, 'z', [0.26, 0, 0.21]), flat.star(0.1), PAINT.cream)
  tailToNose(
    () => {
      key(-0.48, 0, 0.12, { s: 1.15 })
      for (const y of [-0.15, 0.15]) fan(-0.3, y, 0.21)
    },
    () => cabin(0.02, 0.21, 0.26, 0.34, 0.2, PAINT.cream),
  )
}
/** A driving fan in its brass ring. */
function fan(x: number, y: number, z: number) {
  // The given z is the ring's lowest point, so the hub sits at z + r. With fans at y = -0.15 and
  // 0.15 this radius leaves a gap of 0.02 between them.
  const r = 0.14
  const p = wheel(x, y, z + r, r, 0.1, PAINT.gold, { axis: 'x', b: 0.03, ...METAL })
  frontAndBack(p, [x, y, z + r], 0.1, side => {
    draw(side, flat.circle(r * 0.74), '#3b4b80')
    draw(side, flat.star(r * 0.7, 0, 0, 0.3, 4, 0.4), PAINT.cream, { lit: false })
  })
}

export const submarine = (paint: string) => {
  const body = smooth(coords('.02 -.56, .1 -.5, .17 -.34, .2 -.05, .2 .2, .16 .4, .08 .52, .01 .56'))
  foam(ellipse(0.58, 0.22).at(0))
  // The basis sends the lathe's axis along x, so each pair in body is a radius and a position from
  // tail to nose.
  const p = lathe([0, 0, 0.1], body, paint, { basis: coords('0 1 0, 0 0 1, 1 0 0') })
  portholes(p, [0, 0, 0.14], 0.39, [-0.2, -0.04, 0.12])
  tailToNose(
    () => {
      key(-0.54, 0, 0.12, { s: 1.15 })
      box(-0.44, 0, 0.2, 0.14, 0.04, 0.18, PAINT.cream, { r: 0.02, b: 0.02 })
    },
    () => {
      // The tower starts at 0.26, sunk into a body whose top is at 0.3, and ends at 0.46, where
      // the periscope begins 0.01 lower. The painted belt is 0.005 larger each way to show around
      // it.
      box(-0.02, 0, 0.26, 0.34, 0.2, 0.2, PAINT.cream, { r: 0.09, b: 0.05 })
      box(-0.02, 0, 0.34, 0.345, 0.205, 0.05, paint, { r: 0.09, b: 0.01, aoB: 0 })
    },
    () => periscope(0.04, 0.45),
  )
}
function periscope(x: number, z: number) {
  rod([x, 0, z], [x, 0, z + 0.24], 0.028, PAINT.gold, METAL)
  rod([x - 0.02, 0, z + 0.23], [x + 0.1, 0, z + 0.23], 0.034, PAINT.gold, METAL)
}

/** A ship's turret; dir −1 looks astern. */
function gunTurret(x: number, z: number, r: number, paint: string, dir = 1, guns = [0], len = r * 1.7) {
  // The turret is built at x = 0 and then moved, so the half turn for dir -1 swings the barrels
  // astern without shifting the turret itself.
  at(x, 0, 0, dir < 0 ? Math.PI : 0, 1, () =>
    turret(0, z - 0.01, r, r * 1.1, paint, { len, gun: r * 0.32, guns, hatch: null }),
  )
}

export const cruiser = (paint: string) => {
  const z = hull(1.3, 0.5, 0.25, paint)
  tailToNose(
    () => {
      key(-0.64, 0, 0.18, { s: 1.25 })
      gunTurret(-0.42, z, 0.12, PAINT.cream, -1, [-0.05, 0.05])
    },
    () => {
      deckHouse(-0.1, z, 0.42, 0.34, 0.16)
      for (const x of [-0.26, -0.11]) funnel(x, z + 0.16, 0.28, paint, 0.07)
    },
    () => bridge(0.04, z + 0.16, paint, 2),
    () => gunTurret(0.34, z, 0.13, PAINT.cream, 1, [-0.05, 0.05]),
  )
}
/** Storeys of cabins with a mast. */
export function bridge(x: number, z: number, paint: string, storeys: number) {
  // Each storey is shorter and narrower than the one below, and paint alternates with cream from
  // the bottom. The width falls by 0.05 from 0.28, so more than six storeys would make it
  // negative.
  for (let i = 0; i < storeys; i++)
    cabin(x, z + i * 0.15, 0.22 - i * 0.03, 0.28 - i * 0.05, 0.15, i % 2 ? PAINT.cream : paint)
  const top = z + storeys * 0.15
  rod([x, 0, top], [x, 0, top + 0.22], 0.02, PAINT.gold, METAL)
  rod([x, -0.08, top + 0.14], [x, 0.08, top + 0.14], 0.018, PAINT.gold, METAL)
}

export const carrier = (paint: string) => {
  const z = hull(1.36, 0.7, 0.3, paint, { deck: '#8794b5', bow: 0.2, stern: 0.12 })
  const lane = box(-0.04, 0.05, z, 1.16, 0.3, 0.025, '#6d7ba0', { r: 0.05, b: 0.01, aoB: 0 })
  const top = face(lane, 'z', [0, 0.05, z + 0.025])
  for (const u of [-0.46, -0.24, -0.02, 0.2])
    draw(top, flat.rect(0.13, 0.03, 0.01, u), PAINT.cream, { lit: false })
  draw(top, flat.rect(0.04, 0.24, 0.01, 0.44), PAINT.gold, { lit: false })
  // The scale of 0.8 also shrinks heights, so z is divided by it first: 0.3 / 0.8 = 0.375, which
  // lands back on the deck at 0.3.
  at(0, -0.22, 0, 0, 0.8, () => bridge(-0.02, z / 0.8, paint, 2))
  for (const x of [-0.4, 0.26]) deckPlane(x, 0.06, z + 0.03, paint)
  key(-0.67, 0, 0.2, { s: 1.25 })
}
function deckPlane(x: number, y: number, z: number, paint: string) {
  box(x, y, z + 0.02, 0.09, 0.28, 0.03, PAINT.cream, { r: 0.03, b: 0.01 })
  rod([x - 0.14, y, z + 0.05], [x + 0.12, y, z + 0.05], 0.042, paint, { b: 0.8 })
  box(x - 0.12, y, z + 0.05, 0.05, 0.12, 0.025, PAINT.cream, { r: 0.02, b: 0.01 })
}

export const battleship = (paint: string) => {
  const z = hull(1.46, 0.6, 0.28, paint)
  // This platform ends at x = 0.37. Parts standing on it add its 0.03 to z, while the foremost
  // turret at 0.48 stands on the bare deck.
  box(-0.12, 0, z, 0.98, 0.46, 0.03, PAINT.gold, { r: 0.1, b: 0.015, ...METAL })
  tailToNose(
    () => {
      key(-0.72, 0, 0.2, { s: 1.5 })
      gunTurret(-0.46, z + 0.03, 0.15, paint, -1, [-0.07, 0.07], 0.2)
    },
    () => {
      deckHouse(-0.08, z + 0.03, 0.44, 0.38, 0.2)
      funnel(-0.22, z + 0.23, 0.36, paint, 0.1)
    },
    () => bridge(0.02, z + 0.23, paint, 3),
    () => {
      // The base lifts this turret to z + 0.12, about level with the roof of the smaller one ahead
      // of it.
      cylinder(0.27, 0, z, 0.15, 0.12, PAINT.cream, { b: 0.02 })
      gunTurret(0.27, z + 0.12, 0.14, paint, 1, [-0.07, 0.07], 0.2)
    },
    () => gunTurret(0.48, z, 0.12, PAINT.cream, 1, [-0.05, 0.05], 0.16),
  )
}

/**
 * The position in this list is the level. The arrow keeps map from handing its index to unit as
 * options. The list reads the builders while the module loads, so it must stay below them.
 */
const LEVELS = [
  dinghy,
  sailboat,
  speedboat,
  tug,
  gunboat,
  hovercraft,
  submarine,
  cruiser,
  carrier,
  battleship,
].map(build => unit(build))
