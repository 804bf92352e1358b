// The oil pump, level 1 to 10
import {
  at,
  ball,
  box,
  coords,
  cylinder,
  dome,
  draw,
  loft,
  MAT,
  rings,
  rod,
  roundedPolygon,
  type Surface,
  wheel,
} from '../core'
import { drum, line, PAINT } from '../core/parts'

const METAL = { mat: MAT.metal }
const BARREL = PAINT.teal
const TANK = PAINT.navy

// pump: x, y, scale; tanks: x, y, radius, height; derrick: x, y, height; barrels: x, y; flare: x, y, height
type Tank = [x: number, y: number, r: number, h: number]
/**
 * The third number depends on the use: a scale for pumps, a height for derricks and flares, a
 * radius for the sphere.
 */
type Place = [x: number, y: number, size: number]
const THREE_BARRELS = coords<[number, number]>('.3 .3, .36 .12, .12 .36')
/**
 * Levels 9 and 10 share this one array, as levels 2 and 5 share the barrels, so an edit here
 * changes both.
 */
const TALL_TANKS = coords<Tank>('.25 -.2 .16 .7, -.2 .25 .16 .7')
interface Level {
  pumps?: Place[]
  tanks?: Tank[]
  derricks?: Place[]
  barrels?: [x: number, y: number][]
  sphere?: Place
  flare?: Place
  gold?: boolean
}
const LEVELS: Level[] = [
  { pumps: [[0, 0, 0.8]], barrels: [[0.3, 0.3]] },
  { pumps: [[-0.05, -0.05, 1.05]], barrels: THREE_BARRELS },
  { pumps: [[0.1, 0.1, 1]], tanks: [[-0.2, -0.2, 0.2, 0.5]] },
  { pumps: [[0.14, 0.14, 1]], tanks: coords('-.04 -.27 .17 .44, -.27 -.04 .17 .62') },
  { derricks: [[-0.08, -0.08, 0.95]], barrels: THREE_BARRELS },
  { derricks: [[-0.14, -0.14, 1.05]], pumps: [[0.2, 0.2, 0.9]] },
  {
    derricks: [[-0.18, -0.18, 1.1]],
    tanks: coords('.24 -.16 .17 .5, -.16 .24 .17 .5'),
    barrels: [[0.28, 0.28]],
  },
  { derricks: [[-0.18, -0.18, 1.15]], sphere: [0.12, 0.12, 0.24] },
  { derricks: [[-0.2, -0.2, 1.2]], tanks: TALL_TANKS, pumps: [[0.2, 0.2, 0.8]], flare: [-0.36, -0.36, 1] },
  {
    derricks: [[-0.2, -0.2, 1.35]],
    tanks: TALL_TANKS,
    sphere: [0.17, 0.17, 0.2],
    flare: [-0.36, -0.36, 1],
    gold: true,
  },
]

/** Oil pump: a brass beam that nods, navy tanks and, later, a derrick. */
export const oil = line(PAINT.navy, (level: number) => {
  const { pumps = [], tanks = [], derricks = [], barrels = [], sphere, flare, gold } = LEVELS[level - 1]
  // The flare stands farthest back at -0.36, and the barrels come last, in front. Keep new parts
  // in this order from back to front.
  if (flare) flareStack(...flare)
  // A derrick entry must have exactly three numbers, because gold has to land in the fourth
  // parameter.
  for (const d of derricks) derrick(...d, gold)
  for (const t of tanks) tank(...t)
  if (sphere) sphereTank(...sphere)
  for (const p of pumps) pump(...p)
  for (const b of barrels) barrel(...b)
})

/** The nodding pump, seen from its side. */
export function pump(x: number, y: number, k: number) {
  // The turn by -45 degrees points the local +y side along the diagonal between +x and +y, the
  // direction the tanks' drops face too. The wheel and the head therefore sit at positive y.
  at(x, y, 0, -Math.PI / 4, k, () => {
    box(0, 0, 0, 0.74, 0.2, 0.05, PAINT.gun, { r: 0.05, b: 0.02 })
    box(-0.26, 0, 0.05, 0.16, 0.18, 0.16, BARREL, { r: 0.04, b: 0.03 })
    for (const s of [-0.1, 0.12]) rod([s, 0, 0.04], [0.01, 0, 0.44], 0.032, PAINT.navy)
    wheel(-0.27, 0.06, 0.34, 0.1, 0.06, PAINT.navy, { b: 0.02 })
    // The beam slopes upwards to the head. At x = 0.01, where the legs meet, it is about 0.49
    // high, so the pivot ball at 0.48 covers the crossing.
    rod([-0.32, 0.02, 0.42], [0.24, 0.02, 0.54], 0.045, PAINT.gold)
    horseHead(0.28, 0.53)
    rod([0.33, 0.02, 0.05], [0.33, 0.02, 0.44], 0.012, PAINT.cream)
    ball(0.01, 0.04, 0.48, 0.05, BARREL)
  })
}
function horseHead(x: number, z: number) {
  const head = roundedPolygon(coords('-.08 -.1, .02 -.16, .08 -.04, .04 .12, -.08 .06'), 0.03)
  // The outline is drawn flat and stood upright by the basis: its second axis becomes z, and the
  // thickness runs along -y from 0.05 to -0.04. The first number in each ring pulls the outline in
  // at both ends, which bevels the edges.
  loft(head, [x, 0.05, z], rings(coords('.01 0, 0 .015, 0 .075, .015 .09')), PAINT.gold, {
    basis: coords('1 0 0, 0 0 1, 0 -1 0'),
  })
}
export function barrel(x: number, y: number, z = 0) {
  cylinder(x, y, z, 0.075, 0.17, BARREL, { b: 0.015 })
  // The bands are 0.005 wider in radius than the barrel, so they stand out from its side.
  cylinder(x, y, z + 0.05, 0.08, 0.02, '#3fd6c4', { b: 0.008, aoB: 0 })
  cylinder(x, y, z + 0.11, 0.08, 0.02, '#3fd6c4', { b: 0.008, aoB: 0 })
}
function tank(x: number, y: number, r: number, h: number) {
  const wall = drum(x, y, 0, r, h, TANK)(Math.PI / 4)
  drop(wall, h * 0.52, r * 0.36)
  cylinder(x, y, h - 0.02, r + 0.025, 0.05, PAINT.gold, { b: 0.02, ...METAL })
  dome(x, y, h + 0.03, r, 0.1, PAINT.steel, METAL)
}
function drop(f: Surface, v: number, r: number) {
  // Twenty points go round the drop, starting at the tip, v + 1.2r. The factor sin(a / 2) is near
  // 0 there and pinches the curve to a point, while at the bottom it is 1 and leaves it round. At
  // i = 5 the point is 0.71r to the side at height v. The last point stops short of the first
  // instead of repeating it.
  const curve = [...Array(20)].map((_, i) => {
    const a = (i / 20) * 2 * Math.PI
    return [Math.sin(a) * r * Math.sin(a / 2), v + Math.cos(a) * r * 1.2]
  })
  draw(f, curve, PAINT.gold, { lit: false })
}
/** A lattice tower around the drill, drawn from the back to the front. */
function derrick(x: number, y: number, h: number, gold = false) {
  // Half the tower's width at a fraction k of its height: 0.2 at the ground, 0.07 at the top.
  const half = (k: number) => 0.2 - 0.13 * k
  // The signs a and b choose one of four corners, and k moves along that leg. Legs, rungs and
  // braces all take their ends from here, so they still meet when the taper changes.
  const corner = (a: number, b: number, k: number) => [x + a * half(k), y + b * half(k), h * k]
  const leg = (a: number, b: number) =>
    rod(corner(a, b, 0), corner(a, b, 1), 0.034, gold ? PAINT.gold : PAINT.navy, gold ? METAL : {})
  const rungs = (a: number, b: number, c: number, d: number) => {
    for (const k of [0.28, 0.56, 0.8]) rod(corner(a, b, k), corner(c, d, k), 0.022, PAINT.gold)
  }
  // The brace zigzags from one leg to the other and back, meeting the rungs at 0.28 and 0.56.
  // Those numbers must match the list in rungs.
  const brace = (a: number, b: number, c: number, d: number) => {
    rod(corner(a, b, 0.02), corner(c, d, 0.28), 0.016, PAINT.gold)
    rod(corner(c, d, 0.28), corner(a, b, 0.56), 0.016, PAINT.gold)
  }
  // The order matters: the back leg and its two sides, then the drill pipe, then the side legs,
  // the front sides and the front leg. The pipe has to come between the back and front rungs to
  // look enclosed.
  leg(-1, -1)
  rungs(-1, -1, 1, -1)
  rungs(-1, -1, -1, 1)
  rod([x, y, 0], [x, y, h * 0.96], 0.04, BARREL)
  leg(-1, 1)
  leg(1, -1)
  rungs(-1, 1, 1, 1)
  rungs(1, -1, 1, 1)
  brace(-1, 1, 1, 1)
  brace(1, -1, 1, 1)
  leg(1, 1)
  box(x, y, h - 0.02, 0.26, 0.26, 0.07, BARREL, { r: 0.05, b: 0.025 })
  cylinder(x, y, h + 0.05, 0.07, 0.1, PAINT.gold, { b: 0.03, ...METAL })
}
function sphereTank(x: number, y: number, r: number) {
  // Four legs stand a quarter turn apart at 0.8r from the centre. The ball's underside there is at
  // 1.25r - 0.6r = 0.65r, so legs that reach 0.9r end inside it.
  for (const a of [0, 1, 2, 3]) {
    const c = Math.cos((a * Math.PI) / 2 + 0.8) * r * 0.8
    const s = Math.sin((a * Math.PI) / 2 + 0.8) * r * 0.8
    rod([x + c, y + s, 0], [x + c, y + s, r * 0.9], 0.03, PAINT.gun)
  }
  ball(x, y, r * 1.25, r, TANK)
}
function flareStack(x: number, y: number, h: number) {
  cylinder(x, y, 0, 0.05, h, PAINT.cream, { b: 0.01 })
  ball(x, y, h + 0.08, 0.085, PAINT.orange, { sz: 1.4 })
  // The yellow core lies wholly within the orange flame, so it has to be drawn after it.
  ball(x + 0.01, y + 0.01, h + 0.06, 0.05, '#ffe14d', { sz: 1.4 })
}
