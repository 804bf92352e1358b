// Life in the sea and things on the beach. Sea creatures are toys too: each has its key. z = 0 is the water.

import { tailToNose } from '../army/gear'
import { boatHall, crane } from '../buildings/naval'
import {
  at,
  ball,
  box,
  coords,
  curve,
  cylinder,
  dome,
  draw,
  ellipse,
  face,
  facets,
  flat,
  foam,
  hose,
  lathe,
  loft,
  MAT,
  type Part,
  type Placement,
  rings,
  rod,
  roundedPolygon,
  screenRight,
  spot,
  toy,
  type Vector,
} from '../core'
import { flag, key, PAINT } from '../core/parts'

const SOFT = { mat: MAT.soft }

/**
 * The placement is spread last, so a caller can still override afloat. The returned function
 * builds a fresh toy for each placement.
 */
const inWater = (build: () => void) => (placement?: Placement) => toy(build, { afloat: true, ...placement })
const onBeach = (build: () => void) => (placement?: Placement) => toy(build, placement)
const ripple = (x: number, y: number, rx: number, ry: number) =>
  foam(
    [...Array(24)].map((_, i) => [
      x + Math.cos((i / 12) * Math.PI) * rx,
      y + Math.sin((i / 12) * Math.PI) * ry,
    ]),
  )
/** The part of a round body that looks out of the water. */
function back(x: number, y: number, rx: number, ry: number, h: number, paint: string) {
  // The foam lies 0.05 outside the body, so a ring of it stays visible around the waterline.
  ripple(x, y, rx + 0.05, ry + 0.05)
  const n = 16
  // A quarter circle in 17 rows, from the waterline to the top. The inset stops at 0.98 of the
  // smaller radius, because a full inset would fold the outline onto itself. For the whale, with
  // 0.42 by 0.29, the top row is drawn in by about 0.284 at height 0.34.
  const profile = [...Array(n + 1)].map((_, k) => {
    const a = ((k / n) * Math.PI) / 2
    return { i: (1 - Math.cos(a)) * Math.min(rx, ry) * 0.98, h: h * Math.sin(a) }
  })
  return loft(ellipse(rx, ry), [x, y, 0], profile, paint, { capGloss: false })
}
/**
 * Both spots belong to the part they are given, so the part has to be built first and handed over.
 * The white glint comes second, or the dark oval would cover it.
 */
const eye = (part: Part, pos: Vector, n: Vector, r = 0.024) => {
  spot(part, pos, n, r, '#3b2350', { ry: r * 1.3 })
  spot(part, pos, n, r * 0.38, '#fff', { dx: -0.5, dy: -1 })
}
/** Two flukes that stand out of the water behind a swimmer. */
function fluke(x: number, y: number, z: number, s: number, paint: string) {
  rod([x, y, -0.02], [x - 0.04, y, z], 0.05 * s, paint, { b: 0.3 })
  for (const side of [-1, 1]) {
    const c = [
      [-0.1, 0],
      [0.06, 0],
      [0, side * 0.2 * s],
      [-0.12, side * 0.22 * s],
    ]
    // Mirroring the points for side -1 reverses the direction they run in; turning the list round
    // restores it, so both flukes are lofted from outlines of the same direction.
    const outline = roundedPolygon(side > 0 ? c : c.reverse(), 0.025, 4)
    loft(outline, [x - 0.02, y, z - 0.02], rings(coords('.015 0, 0 .02, .015 .045')), paint)
  }
}

export const whale = inWater(() => {
  const paint = '#4d8fe0'
  ripple(-0.5, 0, 0.13, 0.13)
  // The parts are handed over as functions, tail first and nose last, which leaves it to
  // tailToNose when each is drawn. The eyes sit in the same function as the body because they need
  // the part it returns.
  tailToNose(
    () => fluke(-0.5, 0, 0.24, 1.1, paint),
    () => {
      const p = back(0.02, 0, 0.42, 0.29, 0.34, paint)
      for (const s of [-1, 1]) eye(p, [0.3, s * 0.2, 0.13], [0.6, s * 0.8, 0.2])
      key(-0.08, 0, 0.32, { axis: 'z', dir: 1, s: 1.1 })
    },
    () => spout(0.2, 0.32),
  )
})
/** Water that falls to both sides, seen from the viewer. */
function spout(x: number, z: number) {
  // The jets spread along the viewer's right instead of the whale's own side, so both stay visible
  // whichever way the whale faces.
  const [rx, ry] = screenRight()
  for (const s of [-0.2, 0.2]) {
    // The water climbs until about k = 0.67, some 0.21 up, and has dropped by 0.05 at the end,
    // while each jet thins from 0.035 to 0.023.
    const arc = (k: number) => [x + rx * s * k, ry * s * k, z - 0.02 + k * 0.62 - k * k * 0.46]
    hose(arc, (k: number) => 0.035 - 0.012 * k, '#e6fbff', { n: 10, ...SOFT })
  }
}
/** A swimmer in mid leap: a fat crescent with a white belly. */
export const dolphin = inWater(() => {
  const paint = '#4d9fe0'
  const arc = (k: number, h: number) => [0.42 * Math.cos(k * Math.PI), h * Math.sin(k * Math.PI) - 0.02]
  const upper = [...Array(25)].map((_, i) => arc(i / 24, 0.42))
  // Runs back from 15/16 to 1/16 and leaves out 0 and 1, since both ends are already in the upper
  // arc and would appear twice.
  const lower = [...Array(15)].map((_, i) => arc((15 - i) / 16, 0.17))
  const crescent = [...upper, ...lower]
  const puffed = rings(coords('.08 0, .035 .02, .008 .055, 0 .1, 0 .14, .008 .185, .035 .22, .08 .24'))
  ripple(-0.36, 0, 0.12, 0.12)
  ripple(0.36, 0, 0.12, 0.12)
  tailToNose(
    () => rod([-0.06, 0, 0.36], [-0.18, 0, 0.52], 0.06, paint, { r2: 0.02 }),
    () => {
      // The basis stands the flat outline upright: its second axis becomes z and its thickness
      // runs toward -y. Starting at y = 0.12 with a thickness of 0.24, the body ends at -0.12 and
      // is centred on y = 0, with an eye on each side.
      const p = loft(curve(crescent), [0, 0.12, 0], puffed, paint, { basis: coords('1 0 0, 0 0 1, 0 -1 0') })
      for (const s of [-1, 1]) eye(p, [0.3, s * 0.12, 0.17], [0.2, s, 0.1], 0.022)
    },
    () => key(0.02, 0, 0.38, { axis: 'z', dir: 1, s: 0.8 }),
  )
})
export const turtle = inWater(() => {
  ripple(0, 0, 0.36, 0.3)
  for (const [x, y] of coords('.2 -.22, .2 .22, -.2 -.2, -.2 .2'))
    ball(x, y, 0.02, 0.08, '#8fd05a', { ...SOFT, sz: 0.5 })
  tailToNose(
    () => key(-0.24, 0, 0.1, { s: 0.8 }),
    () => {
      back(0, 0, 0.26, 0.23, 0.2, '#2f9e63')
      // The middle plate sits at 0.17 and the four around it at 0.125, following the curve of the
      // shell.
      for (const [x, y] of coords('0 0, .12 .08, .12 -.08, -.12 .08, -.12 -.08'))
        ball(x, y, 0.17 - (x ? 0.045 : 0), 0.045, '#f3d09a', { ...SOFT, sz: 0.5 })
    },
    () => {
      const p = ball(0.32, 0, 0.1, 0.09, '#8fd05a', SOFT)
      for (const s of [-1, 1]) eye(p, [0.38, s * 0.05, 0.14], [0.7, s * 0.6, 0.4], 0.016)
    },
  )
})
export const octopus = inWater(() => {
  const paint = '#ff7fa6'
  ripple(0, 0, 0.34, 0.34)
  for (let i = 0; i < 6; i++) {
    const a = (i / 6) * 2 * Math.PI + 0.3
    // An arm runs from 0.12 to 0.32 away from the centre. Its height grows with k squared, so it
    // stays low at first and lifts its tip to 0.22.
    const arm = (k: number) => [
      Math.cos(a) * (0.12 + 0.2 * k),
      Math.sin(a) * (0.12 + 0.2 * k),
      0.02 + 0.2 * k * k,
    ]
    hose(arm, (k: number) => 0.06 - 0.03 * k, paint, { n: 5 })
  }
  const p = ball(0, 0, 0.26, 0.2, paint)
  // The angles lie evenly on both sides of 45 degrees, so the face looks between +x and +y.
  for (const a of [0.35, 1.22])
    eye(p, [Math.cos(a) * 0.19, Math.sin(a) * 0.19, 0.3], [Math.cos(a), Math.sin(a), 0.2], 0.034)
  key(-0.02, -0.02, 0.44, { axis: 'z', dir: 1, s: 0.8 })
})
export const fish = inWater(() => {
  ripple(-0.12, 0, 0.16, 0.1)
  const on = (k: number) => [-0.16 + 0.4 * k, 0, 0.06 + 0.34 * Math.sin(k * 2)]
  tailToNose(
    () => {
      for (const s of [-1, 1]) rod(on(0.05), [-0.24, 0, 0.1 + s * 0.07], 0.035, PAINT.orange, { r2: 0.02 })
    },
    () => {
      const p = ball(0.02, 0, 0.3, 0.14, PAINT.orange, { sz: 0.8 })
      for (const s of [-1, 1]) eye(p, [0.11, s * 0.08, 0.34], [0.6, s * 0.7, 0.3], 0.022)
    },
    () => ball(0.15, 0, 0.3, 0.035, '#ffd0a0', SOFT),
  )
})

/** A gull on its post. */
export const gull = inWater(() => {
  ripple(0, 0, 0.13, 0.13)
  // The post ends at 0.35 and the body above reaches down to 0.34, so the bird rests on it without
  // a gap.
  cylinder(0, 0, -0.05, 0.08, 0.4, PAINT.wood, { b: 0.02, ...SOFT })
  tailToNose(
    () => rod([-0.1, 0, 0.46], [-0.26, 0, 0.5], 0.05, PAINT.steel, { r2: 0.03 }),
    () => {
      ball(0, 0, 0.47, 0.13, PAINT.white, SOFT)
      for (const s of [-1, 1])
        rod([0.02, s * 0.1, 0.5], [-0.16, s * 0.1, 0.46], 0.05, PAINT.steel, { r2: 0.025, b: 0.6 })
    },
    () => {
      const p = ball(0.1, 0, 0.62, 0.085, PAINT.white, SOFT)
      for (const s of [-1, 1]) eye(p, [0.15, s * 0.05, 0.65], [0.7, s * 0.6, 0.3], 0.016)
      rod([0.16, 0, 0.61], [0.25, 0, 0.59], 0.028, PAINT.orange, { r2: 0.012 })
    },
  )
})

/** A gull in the air; `lift` is how high it holds the tips of its wings. */
export const flyingGull = (lift: number, placement?: Placement) =>
  toy(() => {
    const wing = (side: number) => {
      // The elbow starts higher but rises only half as fast as the tip. At a lift of -0.1 they are
      // at 0 and -0.08, a wing pressed down.
      const elbow: Vector = [0.02, side * 0.24, 0.05 + lift * 0.5]
      rod([0.02, side * 0.05, 0.02], elbow, 0.05, PAINT.white, { r2: 0.045, b: 0.6 })
      rod(elbow, [-0.12, side * 0.5, 0.02 + lift], 0.045, PAINT.steel, { r2: 0.014, b: 0.6 })
    }
    wing(-1)
    rod([-0.2, 0, 0], [0.1, 0, 0.01], 0.035, PAINT.white, { r2: 0.085, ...SOFT })
    const head = ball(0.17, 0, 0.05, 0.075, PAINT.white, SOFT)
    for (const s of [-1, 1]) eye(head, [0.22, s * 0.04, 0.07], [0.7, s * 0.6, 0.3], 0.014)
    rod([0.22, 0, 0.04], [0.31, 0, 0.02], 0.026, PAINT.orange, { r2: 0.01 })
    wing(1)
  }, placement)

// ---------------------------------------------------------------- on the water
export const buoy = inWater(() => {
  ripple(0, 0, 0.2, 0.2)
  // Rows go up by radius and height; those with a colour set the band, the others use the red
  // given at the end. The sides turn white at 0.12 and red again at 0.3.
  lathe(
    [0, 0, 0],
    [
      [0.17, 0],
      [0.18, 0.06],
      [0.15, 0.12, 1, PAINT.white],
      [0.1, 0.26, 1, PAINT.white],
      [0.085, 0.3, 1, PAINT.red],
      [0.05, 0.42, 1, PAINT.red],
    ],
    PAINT.red,
  )
  ball(0, 0, 0.46, 0.055, '#fff0a8')
})
export const raft = inWater(() => {
  foam(coords('-.36 -.3, .36 -.3, .36 .3, -.36 .3'))
  // The logs are 0.11 apart, twice their radius, so they just touch. The cross bars reach down to
  // 0.09 and sink slightly into the tops at 0.095.
  for (let i = 0; i < 5; i++)
    rod([-0.34, -0.22 + i * 0.11, 0.04], [0.34, -0.22 + i * 0.11, 0.04], 0.055, PAINT.wood, {
      b: 0.2,
      ...SOFT,
    })
  for (const x of [-0.2, 0.2]) rod([x, -0.27, 0.11], [x, 0.27, 0.11], 0.02, PAINT.cream)
  flag(-0.1, 0, 0.1, 0.5, PAINT.coral, { w: 0.3, drop: 0.2 })
})
/** A pier toward +y, for the coast. */
export const pier = (placement?: Placement) => toy(() => planks(1.2), placement)
/** The same with a boat hall and a crane. */
export const dock = (placement?: Placement) =>
  toy(() => {
    planks(1.5)
    // 0.19 is the top of the deck, 0.12 + 0.07, so the hall and the crane stand on it.
    at(0, 0, 0.19, 0, 1, () => {
      boatHall(0.5, 0.34, undefined, -0.06, -0.46)
      crane(0.16, 0.62, 0.58, -0.36)
    })
  }, placement)
function planks(len: number) {
  // Keeps the near end at y = -0.5 for any length, so a longer pier grows toward +y only: 1.2 ends
  // at 0.7 and 1.5 at 1.
  const y = len / 2 - 0.5
  const deck = box(0, y, 0.12, 0.74, len, 0.07, '#e0a566', { r: 0.06, b: 0.02, ...SOFT })
  const top = face(deck, 'z', [0, y, 0.19])
  for (const x of [-0.3, 0.3])
    for (const k of [0.08, 0.5, 0.92])
      cylinder(x, -0.5 + len * k, -0.1, 0.06, 0.21, PAINT.wood, { b: 0.02, ...SOFT })
  // The face has its origin in the middle of the deck, so v runs to both sides of zero. A length
  // of 1.2 gives seven seams, from -0.48 to 0.48.
  for (let v = -len / 2 + 0.12; v < len / 2 - 0.05; v += 0.16)
    draw(top, flat.rect(0.72, 0.014, 0.005, 0, v), '#a86a3a', { lit: false, op: 0.6 })
  for (const x of [-0.3, 0.3]) cylinder(x, y + len / 2 - 0.1, 0.19, 0.05, 0.1, PAINT.coral, { b: 0.02 })
}

// ---------------------------------------------------------------- on the beach
export const crab = onBeach(() => {
  for (const s of [-1, 1])
    for (const x of [-0.1, 0, 0.1])
      rod([x, s * 0.12, 0.08], [x * 1.6, s * 0.27, 0.01], 0.022, PAINT.coral, SOFT)
  for (const s of [-1, 1]) {
    rod([0.12, s * 0.1, 0.1], [0.24, s * 0.16, 0.14], 0.03, PAINT.coral)
    ball(0.28, s * 0.16, 0.16, 0.065, PAINT.coral)
  }
  dome(0, 0, 0.04, 0.17, 0.13, PAINT.coral)
  for (const s of [-1, 1]) {
    rod([0.1, s * 0.05, 0.12], [0.13, s * 0.06, 0.22], 0.018, PAINT.coral)
    eye(ball(0.13, s * 0.06, 0.24, 0.045, PAINT.white, SOFT), [0.17, s * 0.06, 0.26], [0.8, 0, 0.4], 0.02)
  }
})
export const starfish = onBeach(() => {
  loft(curve(flat.star(0.2, 0, 0, 0.45)), [0, 0, 0], rings(coords('0 0, .01 .03, .04 .06')), '#ff8a5c', SOFT)
  for (let i = 0; i < 5; i++) {
    const a = Math.PI / 2 + (i / 5) * 2 * Math.PI
    // The dots sit at 0.06, the top of the loft, and halfway out along its radius of 0.2.
    ball(Math.cos(a) * 0.1, Math.sin(a) * 0.1, 0.06, 0.02, '#ffd0a0', { ...SOFT, spec: 0 })
  }
})
export const shell = onBeach(() => {
  const rib = { r2: 0.045, b: 0.6, ...SOFT }
  for (let i = -2; i <= 2; i++)
    rod([-0.1, 0, 0.04], [0.1 - Math.abs(i) * 0.03, i * 0.07, 0.05], 0.05, i % 2 ? '#ffc6d4' : '#ff9cc0', rib)
  ball(-0.1, 0, 0.05, 0.045, '#ffc6d4', SOFT)
})
export const parasol = onBeach(() => {
  at(0.1, 0.16, 0, 0.5, 1, () => {
    box(0, 0, 0, 0.46, 0.22, 0.025, PAINT.blue, { r: 0.03, b: 0.01, ...SOFT })
    for (const x of [-0.12, 0.04])
      box(x, 0, 0.02, 0.07, 0.22, 0.01, PAINT.cream, { r: 0.01, b: 0.003, aoB: 0, ...SOFT })
  })
  rod([-0.12, -0.12, 0], [-0.12, -0.12, 0.62], 0.02, PAINT.white)
  const n = 10
  // The last point repeats the first, one full turn on, so rim[i + 1] exists for the last panel
  // too. The height falls with k squared, down to 0.5 at the rim.
  const cone = (k: number) =>
    [...Array(n + 1)].map((_, i) => {
      const a = ((i + 0.2) / n) * 2 * Math.PI
      return [-0.12 + Math.cos(a) * 0.38 * k, -0.12 + Math.sin(a) * 0.38 * k, 0.72 - 0.22 * k * k]
    })
  const rim = cone(1)
  const top = [-0.12, -0.12, 0.74]
  // Each call to facets takes one colour, hence one pass for the even panels and one for the odd.
  // n has to be even, or two panels of the same colour would meet.
  for (const parity of [0, 1])
    facets(
      [...Array(n)]
        .map((_, i) => i)
        .filter(i => i % 2 === parity)
        .map(i => {
          // Halfway between the corners at i + 0.2 and i + 1.2, so the normal points out of the
          // middle of the panel.
          const a = ((i + 0.7) / n) * 2 * Math.PI
          return { pts: [top, rim[i], rim[i + 1]], n: [Math.cos(a) * 0.6, Math.sin(a) * 0.6, 1] }
        }),
      parity ? PAINT.white : PAINT.coral,
    )
  ball(-0.12, -0.12, 0.75, 0.03, PAINT.gold)
})
export const sandcastle = onBeach(() => {
  const sand = '#f2cf8c'
  box(0, 0, 0, 0.42, 0.42, 0.14, sand, { r: 0.06, b: 0.03, ...SOFT })
  for (const [x, y] of coords('-.17 -.17, .17 -.17, -.17 .17, .17 .17')) {
    cylinder(x, y, 0, 0.09, 0.24, sand, { b: 0.02, ...SOFT })
    // The roof has the same radius as its tower and starts 0.01 below the tower's top at 0.24,
    // which closes the joint.
    lathe([x, y, 0.23], coords('.09 0, .01 .1'), sand, SOFT)
  }
  cylinder(0, 0, 0.13, 0.12, 0.16, sand, { b: 0.02, ...SOFT })
  flag(0, 0, 0.28, 0.24, PAINT.red, { w: 0.16, drop: 0.1 })
  cylinder(0.36, 0.2, 0, 0.07, 0.12, PAINT.teal, { b: 0.01 })
})
export const driftwood = onBeach(() => {
  rod([-0.3, 0.1, 0.06], [0.28, -0.06, 0.07], 0.065, '#b98f78', { r2: 0.05, b: 0.3, ...SOFT })
  rod([0.02, 0.02, 0.08], [0.12, 0.2, 0.16], 0.03, '#b98f78', { r2: 0.018, ...SOFT })
  ball(-0.24, 0.24, 0.04, 0.05, PAINT.lime, SOFT)
})
export const bottle = onBeach(() => {
  rod([-0.18, 0, 0.08], [0.06, 0, 0.1], 0.075, '#5cc8ac', { b: 0.4, mat: MAT.glass })
  rod([0.06, 0, 0.1], [0.18, 0, 0.11], 0.035, '#5cc8ac', { b: 0.2 })
  // The cork starts at 0.17, just inside the neck that ends at 0.18.
  rod([0.17, 0, 0.11], [0.23, 0, 0.115], 0.032, PAINT.wood, SOFT)
})
export const lifeRing = onBeach(() => {
  const ring = (k: number) => [Math.cos(k * 2 * Math.PI) * 0.2, Math.sin(k * 2 * Math.PI) * 0.2, 0.055]
  // Four rounds of red then white make eight bands of 45 degrees: k from 0 to 0.125 is red, up to
  // 0.25 white.
  const colour = (k: number) => ((k * 4) % 1 < 0.5 ? PAINT.red : PAINT.white)
  // The path ends where it began, so no caps are needed. With n at 24, three steps fall on each
  // band, and its edges land on whole steps.
  hose(ring, () => 0.055, PAINT.red, { n: 24, cap: false, colour })
})
