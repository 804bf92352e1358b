// The headquarters, level 1 to 10
import { box, coords, cylinder, dome, draw, flat, lathe, MAT, pillow } from '../core'
import { bush, door, drum, flag, key, line, PAINT, spire, vault, walls, windows } from '../core/parts'

/**
 * Builds the headquarters for one level by reading its row in LEVELS and stacking shapes from the
 * ground up. The hall comes first, then any round storeys, each raising a running height z. The
 * dome or low roof returns a new z, and that height carries the gold disc and the key. Turrets and
 * hedges share CORNERS: the first places go to turrets and hedges fill the rest.
 */
const METAL = { mat: MAT.metal }
const AT = -0.05
/**
 * The order decides which corner gets a turret first: with a count of 1 it is .6 .6, and the other
 * two keep hedges. The corner at -x, -y is not listed and stays bare.
 */
const CORNERS = coords('.6 .6, .6 -.66, -.66 .6')

// hall: width, height; drums: radius and height of the round storeys; turrets: how many, their height; flags; key: its size
// spires: pointed caps on the turrets
interface Level {
  hall: [w: number, h: number]
  porch?: boolean
  drums?: [r: number, h: number][]
  turrets?: [count: number, h: number]
  spires?: boolean
  flags?: number
  key: number
  gold?: boolean
}
const LEVELS: Level[] = [
  { hall: [0.96, 0.42], key: 1.9 },
  { hall: [1.16, 0.46], porch: true, key: 2 },
  { hall: [1.16, 0.46], porch: true, drums: [[0.4, 0.24]], key: 2.2 },
  { hall: [1.26, 0.46], porch: true, drums: [[0.43, 0.26]], turrets: [1, 0.34], key: 2.3 },
  { hall: [1.26, 0.46], porch: true, drums: [[0.43, 0.3]], turrets: [3, 0.34], key: 2.4 },
  { hall: [1.26, 0.46], porch: true, drums: [[0.43, 0.36]], turrets: [3, 0.34], flags: 2, key: 2.6 },
  { hall: [1.26, 0.7], porch: true, drums: [[0.45, 0.34]], turrets: [3, 0.5], flags: 2, key: 2.7 },
  { hall: [1.26, 0.7], porch: true, drums: coords('.5 .3, .38 .28'), turrets: [3, 0.62], flags: 2, key: 2.8 },
  {
    hall: [1.26, 0.74],
    porch: true,
    drums: coords('.52 .32, .42 .3'),
    turrets: [3, 0.8],
    spires: true,
    key: 3,
  },
  {
    hall: [1.26, 0.78],
    porch: true,
    drums: coords('.52 .34, .44 .34'),
    turrets: [3, 0.96],
    flags: 3,
    key: 3.4,
    gold: true,
  },
]

/** Headquarters, 2 × 2: blue roofs, corner turrets and the great wind-up key. */
export const headquarters = line(
  PAINT.blue,
  (level: number) => {
    // Level 1 reads row 0. The defaults turn missing drums and turrets into empty loops, so the
    // steps below need no checks for them.
    const {
      hall: [w, h],
      porch,
      drums = [],
      turrets: [count, th] = [0, 0],
      flags = 0,
      spires,
      key: k,
      gold,
    } = LEVELS[level - 1]
    mainHall(w, h)
    if (porch) gatePorch(w)
    // The roof slab of the hall ends at h + 0.15, so the next part starts 0.02 inside it and
    // leaves no gap.
    let z = h + 0.13
    drums.forEach(([r, dh]) => {
      roundStorey(z, r, dh)
      // The gold trim ends 0.08 above the wall, so the next part sinks 0.01 into it. On level 8, z
      // runs 0.83, 1.20, 1.55.
      z += dh + 0.07
    })
    z = drums.length
      ? topDome(z, drums[drums.length - 1][0] + 0.02, gold ? PAINT.gold : PAINT.blue)
      : lowRoof(z, w)
    cylinder(AT, AT, z - 0.02, 0.11, 0.07, PAINT.gold, { b: 0.03, ...METAL })
    key(AT, AT, z + 0.01, { axis: 'z', dir: 1, s: k })
    for (const [x, y] of CORNERS.slice(count)) hedge(x, y)
    // Flags go to the last turrets first: with flags at 2, turrets 1 and 2 get one and turret 0
    // does not. With 0 the sum stays below 3.
    for (const [i, [x, y]] of CORNERS.slice(0, count).entries())
      turret(x, y, th, { spires, hasFlag: i + flags >= 3 })
  },
  { size: 1.86 },
)

function mainHall(w: number, h: number) {
  const sides = walls(AT, AT, 0, w, w, h, PAINT.cream, { r: 0.26 })
  const rows = h > 0.6 ? [0.22, 0.5] : [0.26]
  windows(sides.left, w > 1 ? [-0.36, 0.36] : [-0.3, 0.3], rows, 0.15, 0.18)
  // Places are laid out for a hall 1.26 wide and shrink with it: at 0.96 the outer windows move
  // from 0.34 to about 0.26.
  windows(
    sides.right,
    [-0.34, 0, 0.34].map(u => (u * w) / 1.26),
    rows,
    0.16,
    0.18,
  )
  // Just the narrow hall of level 1 has its door here; the wider ones get theirs from gatePorch.
  if (w < 1) door(sides.left, 0, 0.24, 0.3, PAINT.blue)
  box(AT, AT, h - 0.02, w + 0.14, w + 0.14, 0.17, PAINT.blue, { r: 0.32, b: 0.085, b0: 0.04 })
}
function gatePorch(w: number) {
  // With a depth of 0.28 the porch reaches 0.08 into the hall and stands 0.2 out of it.
  const y = AT + w / 2 + 0.06
  const sides = walls(AT, y, 0, 0.46, 0.28, 0.38, '#ffe3b0', { r: 0.07, eaves: 0.08 })
  door(sides.left, 0, 0.25, 0.29, PAINT.blue)
  vault(AT, y + 0.02, 0.37, 0.4, 0.58, 0.17, PAINT.gold, { axis: 'y', ...METAL })
}
function roundStorey(z: number, r: number, h: number) {
  const wall = drum(AT, AT, z, r, h, PAINT.cream)
  // A low storey shrinks its windows: a height of 0.24 gives 0.132, while 0.34 would give 0.187
  // and is capped at 0.17.
  for (const a of [-0.15, 0.5, 1.08, 1.72]) windows(wall(a), [0], [h * 0.5], 0.14, Math.min(0.17, h * 0.55))
  lathe(
    [AT, AT, z + h - 0.02],
    [
      [r + 0.03, 0, 0.7],
      [r + 0.06, 0.03],
      [r + 0.06, 0.07],
      [r + 0.03, 0.1],
    ],
    PAINT.gold,
    METAL,
  )
}
/**
 * Returns a height 0.02 below the top of the dome, so that what stands on it sinks in a little.
 */
function topDome(z: number, r: number, paint: string) {
  dome(AT, AT, z, r, 0.3, paint, { lip: 0.02, ...(paint === PAINT.gold ? METAL : {}) })
  return z + 0.28
}
function lowRoof(z: number, w: number) {
  pillow(AT, AT, z - 0.02, w * 0.86, w * 0.86, 0.3, PAINT.blue)
  return z + 0.26
}
function hedge(x: number, y: number) {
  bush(x, y, 0.11)
  bush(x + 0.02, y - 0.17, 0.075, PAINT.lime)
  bush(x - 0.17, y + 0.02, 0.075, PAINT.lime)
}
function turret(x: number, y: number, h: number, { spires = false, hasFlag = false }) {
  const wall = drum(x, y, 0, 0.2, h, PAINT.blue, { eaves: 0.05 })(Math.PI / 4)
  draw(wall, flat.star(0.085, 0, h * 0.5), '#ffe9a8', { lit: false })
  cylinder(x, y, h - 0.01, 0.235, 0.09, PAINT.cream, { b: 0.03 })
  if (spires) spire(x, y, h + 0.07, 0.22, 0.46, PAINT.blue)
  else dome(x, y, h + 0.07, 0.18, 0.14, PAINT.gold, METAL)
  // The foot of the flag is 0.01 below the tip of the small dome, which ends at h + 0.21. No row
  // of LEVELS joins flags with spires.
  if (hasFlag) flag(x, y, h + 0.2, 0.36, PAINT.red)
}
