// The market, level 1 to 10
import { ball, box, coords, dome, MAT, rod } from '../core'
import { door, drum, line, PAINT, spire, vault, walls, windows } from '../core/parts'

const STRIPE = '#ffc531'
/**
 * Stall fruit wraps round these four paints with % 4, but crate i takes entry i directly, so a
 * level can have at most four crates before the paint becomes undefined.
 */
const FRUIT = [PAINT.coral, '#ff9a2e', PAINT.lime, PAINT.violet]
const WALL = '#ffe9c9'
const WOOD = { mat: MAT.soft }

// stalls: x, y, width along x; hall: depth, height of each storey; bells: heights of bell towers; crates: baskets in front
interface Level {
  stalls?: [x: number, y: number, w: number][]
  hall?: [depth: number, ...storeys: number[]]
  bells?: number[]
  crates?: number
  gold?: boolean
}
const LEVELS: Level[] = [
  { stalls: [[0, 0, 0.5]] },
  { stalls: coords('-.1 -.22 .6, .06 .2 .5') },
  { hall: [0.44, 0.34], crates: 2 },
  { hall: [0.44, 0.4], stalls: [[-0.06, 0.27, 0.54]] },
  { hall: [0.56, 0.36, 0.28], crates: 3 },
  { hall: [0.44, 0.42], stalls: [[-0.06, 0.27, 0.54]], bells: [0.84] },
  { hall: [0.56, 0.38, 0.32], crates: 3, bells: [1] },
  { hall: [0.46, 0.42, 0.34], stalls: [[-0.06, 0.28, 0.54]], bells: [1.08] },
  { hall: [0.5, 0.38, 0.3, 0.26], crates: 2, bells: [1.16, 0.62] },
  { hall: [0.46, 0.42, 0.34, 0.28], stalls: [[-0.06, 0.28, 0.54]], bells: [1.3], gold: true },
]

/** Market: yellow-striped awnings over crates of fruit. */
export const market = line(STRIPE, (level: number) => {
  // Levels count from 1, so level 1 reads entry 0. A level outside 1 to 10 finds no entry and the
  // destructuring throws.
  const { stalls = [], hall, bells = [], crates = 0, gold } = LEVELS[level - 1]
  if (hall) marketHall(hall, gold)
  for (const [i, h] of bells.entries()) bellTower(0.3, -0.28 + i * 0.56, h, gold ? PAINT.gold : PAINT.coral)
  for (const s of stalls) stall(...s)
  for (let i = 0; i < crates; i++) crate(-0.26 + i * 0.24, 0.34, FRUIT[i])
})
/** A counter full of fruit under a striped awning. */
function stall(x: number, y: number, w: number) {
  box(x, y, 0, w, 0.24, 0.16, PAINT.wood, { r: 0.04, b: 0.02, ...WOOD })
  // The spacing below divides by n - 1, so a stall must be wide enough for at least two fruits. A
  // width of 0.5 gives 5.
  const n = Math.round(w / 0.1)
  // Fruits run from 0.07 inside one end to 0.07 inside the other, 0.09 apart for a width of 0.5.
  // They zigzag in y, and the paint changes after two: coral, coral, orange, orange, lime.
  for (let i = 0; i < n; i++)
    ball(
      x - w / 2 + 0.07 + (i * (w - 0.14)) / (n - 1),
      y + 0.03 + 0.05 * (i % 2),
      0.18,
      0.05,
      FRUIT[Math.floor(i / 2) % 4],
    )
  for (const s of [-1, 1])
    rod([x + s * (w / 2 - 0.04), y - 0.09, 0.1], [x + s * (w / 2 - 0.04), y - 0.09, 0.5], 0.022, PAINT.white)
  stripedRoof(x, y - 0.02, 0.42, w + 0.08, 0.3, 0.14)
}
/** A barrel of cloth stripes along x. */
function stripedRoof(x: number, y: number, z: number, len: number, w: number, h: number) {
  // The count is odd so that both end stripes get the yellow. A length of 0.58 gives 3 * 2 + 1 = 7
  // stripes. Each is drawn 0.004 wider than its share, which overlaps the neighbours and closes
  // the seams.
  const n = Math.round(len / 0.2) * 2 + 1
  const s = len / n
  for (let i = 0; i < n; i++)
    vault(x - len / 2 + s * (i + 0.5), y, z, s + 0.004, w, h, i % 2 ? PAINT.white : STRIPE)
}
/** Storeys that step back, each under its own striped roof. */
function marketHall([d, ...storeys]: number[], gold = false) {
  let z = 0
  storeys.forEach((h, i) => {
    const w = 0.68 - 0.14 * i
    const depth = d - 0.08 * i
    // The centre is taken from the ground storey's depth and shared by all storeys, so the hall's
    // edge stays at y = -0.42 while upper storeys lose 0.04 on both sides.
    const y = -0.42 + d / 2
    const sides = walls(-0.06, y, z, w, depth, h, WALL, { r: 0.06 })
    windows(sides.left, i ? [-0.13, 0.13] : [-0.22, 0.22], [h * 0.52], 0.14, 0.15)
    windows(sides.right, depth > 0.45 ? [-0.12, 0.12] : [0], [h * 0.52], 0.13, 0.15)
    // The ground storey's windows stand at 0.22 from the middle instead of 0.13 to leave room for
    // this door.
    if (!i) door(sides.left, 0, 0.17, 0.24, PAINT.coral)
    const last = i === storeys.length - 1
    if (last && gold)
      vault(-0.06, y, z + h - 0.01, w + 0.12, depth + 0.14, 0.24, PAINT.gold, { mat: MAT.metal })
    else stripedRoof(-0.06, y, z + h - 0.01, w + 0.1, depth + 0.12, last ? 0.2 : 0.12)
    // A lower roof starts at h - 0.01 and is 0.12 high, so the next storey, starting at h + 0.08,
    // stands a little inside it and no gap shows.
    z += h + 0.08
  })
}
function bellTower(x: number, y: number, h: number, cap: string) {
  windows(drum(x, y, 0, 0.12, h, WALL)(Math.PI / 4), [0], [h * 0.45], 0.09, 0.14)
  for (const [a, b] of coords('-1 -1, 1 -1, -1 1, 1 1'))
    rod([x + a * 0.075, y + b * 0.075, h], [x + a * 0.075, y + b * 0.075, h + 0.16], 0.02, PAINT.white)
  // The bell hangs among the four posts. They end at h + 0.16, just inside the spire that starts
  // at h + 0.14.
  dome(x, y, h + 0.02, 0.07, 0.1, PAINT.gold, { mat: MAT.metal })
  spire(x, y, h + 0.14, 0.17, 0.2, cap)
}
function crate(x: number, y: number, paint: string) {
  box(x, y, 0, 0.18, 0.16, 0.1, PAINT.wood, { r: 0.03, b: 0.02, ...WOOD })
  for (const [a, b] of coords('-.04 -.03, .04 -.03, -.04 .04, .04 .04'))
    ball(x + a, y + b, 0.12, 0.045, paint)
}
