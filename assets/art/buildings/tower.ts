// The defence tower, level 1 to 10

import { turret } from '../army/gear'
import { at, box, coords, cylinder, MAT, type Point, rod } from '../core'
import { drum, flag, line, PAINT, windows } from '../core/parts'

/**
 * Builds the tower for a level from one row of LEVELS. A running height z climbs from the wooden
 * lookout or square bastion through the round tiers, and the top turret stands where it ends.
 * Small turrets and the flag use the lowest ledge instead. Level 5, for example, goes from 0.3 +
 * 0.06 = 0.36 by 0.54 + 0.1 to 1.0.
 */
const STONE = '#d8d6e4'

// lookout: height of a wooden platform; bastion: height of a square wall; tiers: radius and height of each storey
// guns: barrels on the top turret, its radius; pots: small turrets on the lowest ledge
const LEVELS = [
  { lookout: 0.44, guns: [1, 0.13] },
  { tiers: [[0.26, 0.5]], guns: [1, 0.17] },
  { tiers: coords('.32 .36, .22 .34'), guns: [2, 0.15] },
  { bastion: 0.4, guns: [2, 0.26] },
  { bastion: 0.3, tiers: [[0.24, 0.54]], guns: [2, 0.18], pots: 2 },
  { tiers: coords('.36 .4, .28 .34, .2 .28'), guns: [3, 0.17] },
  { bastion: 0.34, tiers: coords('.28 .4, .2 .34'), guns: [3, 0.19], pots: 2 },
  { bastion: 0.38, tiers: [[0.26, 0.8]], guns: [4, 0.22], pots: 3 },
  { tiers: coords('.38 .5, .28 .4, .2 .34'), guns: [4, 0.2], pots: 3 },
  { bastion: 0.46, tiers: coords('.32 .46, .24 .44'), guns: [4, 0.24], pots: 3, flags: true, gold: true },
]
const POTS = coords('-.27 .27, .27 -.27, .27 .27')

/** Defence tower: pale stone, blue belts and a steel turret with more barrels each time. */
export const tower = line(PAINT.gun, (level: number) => {
  const {
    lookout,
    bastion,
    tiers = [],
    guns: [n, r],
    pots = 0,
    flags,
    gold,
  } = LEVELS[level - 1]
  const belt = gold ? PAINT.gold : PAINT.blue
  let z = 0
  if (lookout) {
    woodenLookout(lookout)
    z = lookout + 0.05
  }
  if (bastion) {
    square(bastion, belt)
    z = bastion + 0.06
  }
  tiers.forEach(([tr, h]) => {
    roundTier(z, tr, h, belt)
    z += h + 0.1
  })
  gunTop(-0.02, -0.02, z, r, n, gold ? PAINT.gold : PAINT.steel)
  // Without a bastion the ledge is the top of the first tier. Level 1 has neither, so this is NaN
  // there, but it also has no pots to place. A row with pots needs one of the two.
  const ledge = bastion ? bastion + 0.06 : tiers[0]?.[1] + 0.06
  for (const [x, y] of POTS.slice(0, pots)) gunTop(x, y, ledge, 0.09, 1, PAINT.steel)
  // The height comes from the bastion, so a row with flags must have one.
  if (flags) flag(-0.33, -0.33, bastion + 0.06, 0.5, PAINT.red)
})
function gunTop(x: number, y: number, z: number, r: number, n: number, paint: string) {
  // Spreads the barrels evenly around the middle: with n 3 and r 0.17 they sit at about -0.105, 0
  // and 0.105; a single one sits at 0.
  const row = [...Array(n)].map((_, i) => (i - (n - 1) / 2) * r * 0.62)
  // The frame moves only x and y. The height goes to turret() itself and would count twice if it
  // were given here too.
  at(x, y, 0, Math.PI / 2, 1, () =>
    turret(0, z, r, r * 1.05, paint, { len: r * 1.1, gun: r * 0.26, guns: row, hatch: PAINT.coral }),
  )
}
function woodenLookout(h: number) {
  const corners = coords('-1 -1, 1 -1, -1 1, 1 1')
  const wood = { mat: MAT.soft }
  for (const [a, b] of corners)
    rod([a * 0.2 - 0.02, b * 0.2 - 0.02, 0], [a * 0.15 - 0.02, b * 0.15 - 0.02, h], 0.035, PAINT.wood, wood)
  for (const k of [0.3, 0.62])
    box(-0.02, -0.02, h * k, 0.42 - k * 0.08, 0.42 - k * 0.08, 0.035, '#d2a066', {
      r: 0.02,
      b: 0.015,
      aoB: 0,
      ...wood,
    })
  box(-0.02, -0.02, h, 0.48, 0.48, 0.06, '#d2a066', { r: 0.05, b: 0.02, ...wood })
  // Skips the first corner, -1 -1, the far one. Its place at the head of the list matters.
  for (const [a, b] of corners.slice(1))
    box(a * 0.2 - 0.02, b * 0.2 - 0.02, h + 0.05, 0.07, 0.07, 0.1, PAINT.wood, { r: 0.02, b: 0.02, ...wood })
}
function square(h: number, belt: string) {
  box(0, 0, 0, 0.78, 0.78, h, STONE, { r: 0.1, b: 0, aoT: 0.08 })
  box(0, 0, h - 0.02, 0.84, 0.84, 0.09, belt, { r: 0.11, b: 0.03 })
  // Lists only the two front sides, with their shared corner 1 1 once, so that no block is drawn
  // twice.
  battlements(0.38, h + 0.06, coords('-1 1, -.33 1, .33 1, 1 1, 1 .33, 1 -.33, 1 -1'))
}
function battlements(e: number, z: number, at: Point[]) {
  // Here at is the list of points and hides the imported at().
  for (const [x, y] of at) box(x * e, y * e, z, 0.1, 0.1, 0.1, STONE, { r: 0.02, b: 0.025 })
}
function roundTier(z: number, r: number, h: number, belt: string) {
  const wall = drum(-0.02, -0.02, z, r, h, STONE)
  const n = 14
  // Half the tier's height limits the window on low tiers: 0.28 gives 0.14, while from 0.32 up it
  // stays 0.16.
  windows(wall(Math.PI / 4), [0], [h * 0.5], 0.08, Math.min(0.16, h * 0.5))
  cylinder(-0.02, -0.02, z + h - 0.02, r + 0.05, 0.08, belt, { b: 0.03 })
  for (let i = 0; i < n; i++) {
    const a = (i / n) * 2 * Math.PI
    const x = Math.cos(a) * (r + 0.01) - 0.02
    const y = Math.sin(a) * (r + 0.01) - 0.02
    box(x, y, z + h + 0.05, 0.07, 0.07, 0.07, STONE, { r: 0.015, b: 0.02 })
  }
}
