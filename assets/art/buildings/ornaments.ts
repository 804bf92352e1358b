// Decorations that grow over ten levels: each adds a little to the island's strength.
import { soldier } from '../army/gear'
import { at, ball, box, coords, cylinder, draw, face, flat, hose, lathe, MAT, rod, spot } from '../core'
import { bush, coinStack, flag, key, line, PAINT, spire } from '../core/parts'

const METAL = { mat: MAT.metal }
const MARBLE = '#f3efff'
const WATER = '#5fd8ee'
/**
 * Progress from 0 at level 1 to 1 at level 10; level 4 gives a third. Sizes written as a + b *
 * share(level) therefore run from a to a + b.
 */
const share = (level: number) => (level - 1) / 9
const metalOf = (level: number, paint: string) => (level === 10 ? PAINT.gold : paint)

/**
 * The pig is modelled with its snout along +x and its feet at 0, then lifted by high, scaled by k
 * and turned 45 degrees. The level affects just its paints here.
 */
function pig(level: number, high: number, k: number) {
  const paint = metalOf(level, '#ff9db4')
  const dark = level === 10 ? '#ffdf7a' : '#ffc2d0'
  at(0, 0, high, Math.PI / 4, k, () => {
    for (const [x, y] of coords('-.18 -.14, -.18 .14, .16 -.14, .16 .14'))
      rod([x, y, 0], [x, y, 0.16], 0.07, paint, { b: 0.5 })
    key(-0.3, 0, 0.4, { s: 1.4 })
    // The body and nose are kept because the eyes and nostrils are spots placed on their surfaces.
    // The nostrils sit at x = 0.42, the nose's foremost point: 0.33 + 0.09.
    const body = ball(0, 0, 0.36, 0.32, paint)
    for (const y of [-0.15, 0.15])
      rod([0.1, y, 0.6], [0.14, y * 1.4, 0.74], 0.075, dark, { r2: 0.02, b: 0.6 })
    rod([0.26, 0, 0.36], [0.38, 0, 0.36], 0.11, dark, { b: 0.4 })
    const nose = ball(0.33, 0, 0.36, 0.09, dark, { spec: 0 })
    for (const y of [-0.035, 0.035]) spot(nose, [0.42, y, 0.37], [1, 0, 0], 0.018, '#a8506a', { ry: 0.026 })
    for (const y of [-0.14, 0.14]) spot(body, [0.24, y, 0.5], [0.7, y, 0.4], 0.03, '#3b2350', { ry: 0.042 })
  })
}

/** The money box of the highest level, off its block. */
export const goldenPiglet = () => pig(10, 0, 1.15)

/** A money box with a wind-up key; it gets fatter. */
export const piglet = line(PAINT.pink, level => {
  const k = 0.62 + 0.42 * share(level)
  // Up to level 5 there is no block, and the 0 also skips drawing it below. The block is 0.12 high
  // at level 6 and 0.32 at level 10.
  const high = level > 5 ? 0.12 + 0.05 * (level - 6) : 0
  if (high) {
    const block = box(0, 0, 0, 0.66, 0.66, high, MARBLE, { r: 0.1, b: 0.03 })
    for (const front of [face(block, '+y', [0, 0.33, 0]), face(block, '+x', [0.33, 0, 0])])
      draw(front, flat.rect(0.5, 0.03, 0.01, 0, high / 2), PAINT.gold)
  }
  pig(level, high, k)
  // No stack at level 1, one from level 2, two from 4, three from 6. The modulo varies the heights
  // between 1 and 4 coins: level 6 gives 3, 4 and 1.
  for (let i = 0; i < Math.min(3, Math.floor(level / 2)); i++)
    coinStack(0.36 - i * 0.13, 0.36, 0, 1 + ((level + i) % 4))
})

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
  // The water is a thin disc at rim height, kept narrower than the rim so the marble edge shows.
  cylinder(0, 0, z + h, r - 0.04, 0.01, WATER, { b: 0.004, aoB: 0 })
}
/**
 * The stream leaves the centre at height 0.62, peaks near 0.64 early on, and falls to 0.2 at a
 * distance of 0.3, getting thinner as it goes. The angle a sets its direction.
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

/** Bowls of water above each other. */
export const fountain = line('#5fd8ee', level => {
  const bowls = level < 3 ? 1 : level < 6 ? 2 : level < 9 ? 3 : 4
  let z = 0
  let r = 0.28 + 0.12 * share(level)
  // Each bowl has 0.58 of the radius below it: 0.4, 0.23, 0.13 and 0.08 at level 10. After the
  // loop z is the height above the last bowl, and the ball and the jets depend on it.
  for (let i = 0; i < bowls; i++) {
    bowl(z, r, i ? 0.08 : 0.14)
    // The post runs past the base of the next bowl, which starts 0.32 or 0.24 higher, so the two
    // join without a gap.
    rod([0, 0, z + 0.08], [0, 0, z + 0.34], 0.065 - i * 0.01, MARBLE)
    z += i ? 0.24 : 0.32
    r *= 0.58
  }
  ball(
    0,
    0,
    z + 0.06,
    0.05 + 0.03 * share(level),
    metalOf(level, level > 4 ? PAINT.gold : PAINT.steel),
    METAL,
  )
  // A jet starts at 0.62 in its own frame, so lowering it by 0.6 starts it just above z. Levels 1
  // and 2 shrink it to 0.6, and the drop shrinks by the same factor. The count grows from 4 to 9,
  // spread evenly round the circle.
  for (let i = 0; i < 4 + Math.floor(level / 2); i++)
    at(0, 0, z - 0.6 * (level < 3 ? 0.6 : 1), 0, level < 3 ? 0.6 : 1, () =>
      jet((i / (4 + Math.floor(level / 2))) * 2 * Math.PI + 0.26),
    )
  // The fourth corner, at the back, stays empty.
  if (level > 6) for (const [x, y] of coords('.36 .36, -.36 .36, .36 -.36')) bush(x, y, 0.07)
})

const BLOOMS = [PAINT.pink, PAINT.gold, PAINT.white, PAINT.coral, '#a974ff']
function flower(x: number, y: number, z: number, paint: string) {
  ball(x, y, z, 0.05, paint, { mat: MAT.soft })
  // The heart is pushed up and towards the front corner so that it shows. It turns coral on a gold
  // bloom, where gold would vanish.
  ball(x + 0.012, y + 0.012, z + 0.035, 0.018, paint === PAINT.gold ? PAINT.coral : PAINT.gold, {
    spec: 0,
    mat: MAT.soft,
  })
}
/** A bed of flowers that rises in steps. */
export const flowers = line(PAINT.leaf, level => {
  const steps = 1 + Math.floor(level / 4)
  const width = 0.46 + 0.3 * share(level)
  let z = 0
  for (let step = 0; step < steps; step++) {
    // Steps have radii of 1, 0.64 and 0.28 times the lowest. With at most three steps the factor
    // stays positive; a fourth would make it negative.
    const r = (width / 2) * (1 - step * 0.36)
    cylinder(0, 0, z, r + 0.06, 0.1, PAINT.cream, { b: 0.03 })
    cylinder(0, 0, z + 0.09, r, 0.02, PAINT.leaf, { b: 0.006, aoB: 0 })
    // The count follows the radius to keep the spacing similar: 14 flowers on the lowest step at
    // level 10, 4 on the highest.
    const n = Math.round(r * 36)
    // Up to level 5 a step has a single colour. From level 6 the colour also moves on with i,
    // which mixes the bed.
    for (let i = 0; i < n; i++) {
      const a = (i / n) * 2 * Math.PI
      flower(
        Math.cos(a) * (r - 0.05),
        Math.sin(a) * (r - 0.05),
        z + 0.14,
        BLOOMS[(step + (level > 5 ? i : 0)) % 5],
      )
    }
    z += 0.14
  }
  // Below level 4 there is one step, so the height can be fixed. The other cases build on z, which
  // the loop has left above the last step.
  if (level < 4) flower(0, 0, 0.16, PAINT.gold)
  else if (level < 8) ball(0, 0, z + 0.06, 0.1, PAINT.leaf, { mat: MAT.soft })
  else {
    for (const [h, r] of coords('.02 .14, .2 .11, .35 .08'))
      ball(0, 0, z + h + 0.08, r, PAINT.leaf, { mat: MAT.soft })
    ball(0, 0, z + 0.54, 0.05, metalOf(level, PAINT.coral), METAL)
  }
})

/** A soldier on a block that grows with his fame. */
export const monument = line(PAINT.gold, level => {
  const h = 0.1 + 0.5 * share(level)
  const w = 0.34 + 0.08 * share(level)
  box(0, 0, 0, w + 0.18, w + 0.18, 0.08, MARBLE, { r: 0.08, b: 0.03 })
  const block = box(0, 0, 0.07, w, w, h, MARBLE, { r: 0.06, b: 0.03 })
  // The star is limited to 0.36 of the block's height, so it fits on a low one: about 0.076 at
  // level 3. From level 5 the cap of 0.1 applies.
  if (level > 2)
    for (const front of [face(block, '+y', [0, w / 2, 0.07]), face(block, '+x', [w / 2, 0, 0.07])])
      draw(front, flat.star(Math.min(0.1, h * 0.36), 0, h / 2), PAINT.gold)
  const [paint, skin, boots] =
    level < 4
      ? ['#b9a3a0', '#c9b5b0', '#9a8688']
      : level < 7
        ? [PAINT.steel, '#d5deea', '#8fa0c0']
        : [PAINT.gold, '#ffd35a', '#d98a2a']
  // The block starts at 0.07, slightly sunk into the base, so its top and the soldier's feet are
  // at 0.07 + h.
  at(0, 0, 0.07 + h, 0, 1, () =>
    soldier(0, 0, paint, { k: 0.96 + 0.24 * share(level), rot: Math.PI / 4, skin, legs: paint, boots }),
  )
  if (level > 4) for (const [x, y] of coords('.36 .36, -.36 .36, .36 -.36')) bush(x, y, 0.07)
  // The second flag stands at x = 0.3 because a bush already takes the corner at 0.36.
  if (level > 8) for (const [x, y] of coords('-.36 -.36, .3 -.36')) flag(x, y, 0, 0.7, PAINT.red)
})

/** A striped tower with a lamp. */
export const lighthouse = line(PAINT.coral, level => {
  const h = 0.36 + 0.74 * share(level)
  const r = 0.15 + 0.05 * share(level)
  const stripes = 3 + Math.floor(level / 2)
  cylinder(0, 0, 0, r + 0.12, 0.08 + 0.06 * share(level), '#b9b6cf', { b: 0.04, mat: MAT.soft })
  // There is one row more than stripes, since both ends count. The radius shrinks by 0.05 in
  // total, however many stripes there are, and the last row ends at 0.08 + h, the height used as
  // top.
  const rows = Array.from({ length: stripes + 1 }, (_, i): [number, number, number, string] => [
    r - (0.05 * i) / stripes,
    0.08 + (h * i) / stripes,
    1,
    i % 2 ? PAINT.coral : PAINT.white,
  ])
  // Each row goes in twice with the same radius and paint, the first copy 0.001 lower, so four
  // rows at level 1 become eight and the heights still rise.
  lathe(
    [0, 0, 0],
    rows.flatMap(row => [[row[0], row[1] - 0.001, 1, row[3]], row]) as [number, number, number, string][],
    PAINT.white,
  )
  const top = 0.08 + h
  cylinder(0, 0, top - 0.01, r, 0.05, metalOf(level, level > 4 ? PAINT.gold : PAINT.steel), {
    b: 0.015,
    ...METAL,
  })
  // The lamp ends at top + 0.18, just inside the roof that starts at top + 0.17.
  cylinder(0, 0, top + 0.04, r * 0.55, 0.14, '#fff0a8', { b: 0.01 })
  spire(0, 0, top + 0.17, r * 0.8, 0.16, metalOf(level, PAINT.coral))
  if (level > 6) box(0.26, 0.1, 0, 0.24, 0.24, 0.2, PAINT.cream, { r: 0.04, b: 0.02 })
  if (level > 6) at(0.26, 0.1, 0.19, 0, 1, () => spire(0, 0, 0, 0.19, 0.16, PAINT.coral))
})
