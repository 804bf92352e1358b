// The coin mint, level 1 to 10
import { coords, cylinder, dome, MAT } from '../core'
import { coin, coinStack, door, drum, line, PAINT, windows } from '../core/parts'

const CAP = '#2fcbb9'
const METAL = { mat: MAT.metal }

// tiers: radius and height from the ground up; coin: radius on top; silos: their height, two in front; stacks: x, y, coins
// ledge: radius of the coins that stand on the first tier, or on the silos
interface Level {
  tiers: number[][]
  coin: number
  silos?: number
  ledge?: number
  stacks?: number[][]
  gold?: boolean
}
const LEVELS: Level[] = [
  { tiers: [[0.3, 0.34]], coin: 0.2 },
  { tiers: [[0.34, 0.46]], coin: 0.25, stacks: [[0.34, 0.34, 3]] },
  { tiers: coords('.36 .4, .28 .24'), coin: 0.27, stacks: coords('.33 .33 4, .36 .14 2') },
  { tiers: [[0.3, 0.5]], coin: 0.26, silos: 0.3, stacks: [[0.3, 0.3, 4]] },
  { tiers: coords('.36 .36, .28 .2, .2 .18'), coin: 0.24, stacks: coords('.34 .34 5, .38 .12 3') },
  { tiers: coords('.39 .36, .22 .2'), coin: 0.26, ledge: 0.13, stacks: [[0.36, 0.36, 3]] },
  { tiers: coords('.3 .46, .24 .24'), coin: 0.28, silos: 0.42, stacks: [[0.3, 0.3, 5]] },
  { tiers: coords('.4 .4, .24 .34'), coin: 0.36, ledge: 0.17 },
  { tiers: coords('.3 .62, .24 .3'), coin: 0.25, silos: 0.42, ledge: 0.24, stacks: [[0.3, 0.3, 6]] },
  {
    tiers: coords('.3 .56, .26 .28'),
    coin: 0.4,
    silos: 0.5,
    ledge: 0.18,
    stacks: [[0.3, 0.3, 7]],
    gold: true,
  },
]

/** Coin mint: teal drums under a coin that grows. */
export const mint = line(PAINT.teal, (level: number) => {
  const { tiers, coin: r, silos, stacks = [], ledge, gold } = LEVELS[level - 1]
  // With silos the drums move back from -0.02 to -0.12 on both axes, which frees the front for the
  // two silos.
  const at = silos ? -0.12 : -0.02
  const cap = gold ? PAINT.gold : CAP
  // The drums come first because the height they return carries the big coin.
  const top = drums(at, tiers, level < 3 ? PAINT.cream : PAINT.gold, cap)
  // Using 0.92 of the radius sinks the coin's rim slightly into the cap. At level 1 the top is
  // 0.34 + 0.06 + 0.13 = 0.53 and the coin's centre is at 0.714, so its lowest point is at 0.514.
  coin(at, at, top + r * 0.92, r, r * 0.44)
  for (const [x, y] of coords('.25 -.13, -.13 .25')) {
    if (silos) silo(x, y, silos, cap)
    // On silos the coin stands over the silo's centre, sunk 0.03 into its dome. Without silos the
    // spot moves out by 12 percent, to 0.28 and -0.1456, and the coin stands on the first tier's
    // ring, sunk 0.02.
    if (ledge)
      coin(
        silos ? x : x * 1.12,
        silos ? y : y * 1.12,
        (silos ? silos + 0.13 : tiers[0][1] + 0.04) + ledge,
        ledge,
        ledge * 0.44,
      )
  }
  for (const [x, y, n] of stacks) coinStack(x, y, 0, n)
})

function drums(at: number, tiers: number[][], ring: string, cap: string) {
  const mat = ring === PAINT.gold ? METAL : {}
  let z = 0
  tiers.forEach(([r, h], i) => {
    const wall = drum(at, at, z, r, h, PAINT.teal)
    // Upper tiers get a pair of windows. The ground tier gets a door and one window on different
    // sides of the drum, chosen by the angle passed to wall.
    if (i) windows(wall(Math.PI / 4), [-0.16, 0.16], [h / 2], 0.1, 0.12)
    else {
      door(wall(Math.PI / 2), 0, 0.17, 0.26, '#ffb02e')
      windows(wall(0.04), [0], [h * 0.56], 0.14, 0.16)
    }
    // The ring covers the joint: it ends at z + h + 0.06, exactly where the next tier or the dome
    // begins.
    cylinder(at, at, z + h - 0.02, r + 0.05, 0.08, ring, { b: 0.03, ...mat })
    z += h + 0.06
  })
  // The dome takes the radius of the last tier, so tiers must hold at least one entry.
  const r = tiers[tiers.length - 1][0]
  dome(at, at, z, r, 0.14, cap, cap === PAINT.gold ? METAL : {})
  // The dome is 0.14 high. Returning 0.01 less lets whatever stands on it touch the curve.
  return z + 0.13
}
function silo(x: number, y: number, h: number, cap: string) {
  const wall = drum(x, y, 0, 0.17, h, PAINT.teal)
  windows(wall(Math.PI / 4), [0], h > 0.5 ? [0.2, 0.44] : [h * 0.55], 0.1, 0.13)
  cylinder(x, y, h - 0.02, 0.2, 0.06, PAINT.gold, { b: 0.025, ...METAL })
  dome(x, y, h + 0.04, 0.17, 0.12, cap)
}
