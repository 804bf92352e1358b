// The pictures behind the loading bar: the island as a round cake, toys around it, heroes who look over its edge. The
// title and the bar are the screen's own.
import { air, freighter, land, sea, squad, transport } from '../army'
import { airfield, factory, headquarters, house, lab, mint } from '../buildings'
import { cylinder, type Drawing, MAT, type Placement, scene, toy } from '../core'
import { PAINT } from '../core/parts'
import { linear, oval, place, rect } from '../core/svg'
import { cloud } from '../nature/clouds'
import { palm, pine, rocks, tree } from '../nature/obstacles'
import { portrait } from '../people/people'
import { sunburst } from '../ui/marks'

type Draw = (placement: Placement) => Drawing
/**
 * A drawing and its place on the island's plan, with 0 0 in the middle.
 */
type Stands = [draw: Draw, x: number, y: number]
/**
 * The order of the rows does not settle what covers what; island() gives every toy a depth from
 * its place.
 */
const BUILDINGS: Stands[] = [
  [o => headquarters(6, o), -0.5, -0.5],
  [o => house(4, o), 1.25, -1.35],
  [o => factory(2, o), -1.45, 1.15],
  [o => mint(2, o), 1.35, -0.2],
  [o => house(2, o), -0.25, 1.4],
  [o => airfield(3, o), -2.15, -0.6],
  [o => lab(2, o), 0.25, -2.25],
  [o => pine(2, o), -1.9, -1.9],
  [o => tree(2, o), -2.6, 0.5],
  [o => tree(2, o), 0.5, -3],
  [o => palm(2, o), 2.3, -1.6],
  [o => palm(2, o), -1.5, 2.35],
  [o => rocks(2, { ...o, scale: 0.8 }), 2.95, -0.5],
  [o => land(8, o), -0.1, 0.82],
  [o => squad(o, PAINT.teal), 2.1, 0.35],
]
/** A round island of foam, sand and grass around (x, y), k times as large as life. */
export function island(x: number, y: number, k: number, stands: Stands[] = BUILDINGS) {
  // Only the body is kept, without a shadow. The sand ends at -.3 + .14 = -.16 and the grass
  // starts at -.18, so they overlap by .02; the grass ends at 0, the ground on which the toys
  // stand.
  const layer = (r: number, z: number, h: number, paint: string) =>
    toy(() => cylinder(0, 0, z, r, h, paint, { b: 0.06, mat: MAT.soft, aoB: 0.02 }), { shadow: false }).body
  // The depth comes after the spread so that it replaces any that the drawing brings. It grows
  // towards the viewer: headquarters at -.5 -.5 get -1 and the squad at 2.1 .35 gets 2.45, so the
  // squad is in front.
  const toys = stands.map(([draw, px, py]) => ({ ...draw({ x: px, y: py }), depth: px + py }))
  return place(
    x,
    y,
    oval(0, 26, 376, 268, '#ffffff', 'opacity=".55"') +
      oval(0, 22, 352, 250, '#8ef0e4') +
      layer(3.45, -0.3, 0.14, '#ffe3a4') +
      layer(3.2, -0.18, 0.18, '#a3d84c') +
      scene(toys),
    { k },
  )
}
/**
 * The toy is drawn at its origin without its own outline, and the filter puts a thicker one around
 * the whole. Scaling comes last, so k enlarges that outline too.
 */
const flying = (draw: Draw, x: number, y: number, k: number) =>
  place(x, y, `<g filter="url(#outline-thick)">${draw({ outline: false }).raw}</g>`, { k })

/** A time of day, and who is awake. */
interface Look {
  sky: [top: string, middle: string, horizon: string]
  /**
   * The first colour lies right under the horizon, the second at the foot of the picture.
   */
  water: [near: string, far: string]
  /**
   * The middle hero comes last because loading() draws him over the other two.
   */
  heroes: [left: string, right: string, middle: string]
  flier: Draw
  ship: Draw
}
const turned = Math.PI / 2
const LOOKS: Look[] = [
  {
    sky: ['#2f8fe6', '#7fd6f8', '#fff0b8'],
    water: ['#3fd0e0', '#1a6fc0'],
    heroes: ['robot', 'general', 'captain'],
    // The spread must stay: it carries the outline: false from flying() on to the drawing, with
    // only the turn added.
    flier: o => air(5, { ...o, rot: turned }, PAINT.red),
    ship: o => sea(5, o, PAINT.red),
  },
  {
    sky: ['#5a4fc0', '#f08fb0', '#ffd9a0'],
    water: ['#f0a4b4', '#5a4fb0'],
    heroes: ['pilot', 'medic', 'admiral'],
    flier: o => transport(1, o, PAINT.red),
    ship: o => freighter(7, o, PAINT.teal),
  },
  {
    sky: ['#1f8fc8', '#8fe0e8', '#eafff0'],
    water: ['#5fe0d0', '#147a9a'],
    heroes: ['diver', 'engineer', 'ranger'],
    flier: o => air(2, { ...o, rot: turned }, PAINT.gold),
    ship: o => sea(7, o, PAINT.gold),
  },
  {
    sky: ['#3a4fa8', '#7fa8f0', '#d6e6ff'],
    water: ['#7fc4f0', '#2a4a9a'],
    heroes: ['professor', 'robot', 'engineer'],
    flier: o => transport(10, { ...o, rot: turned }),
    ship: o => sea(10, o, PAINT.violet),
  },
  {
    sky: ['#f0803c', '#ffc46a', '#fff3c0'],
    water: ['#ffb98a', '#c0503c'],
    heroes: ['ranger', 'captain', 'general'],
    flier: o => air(6, { ...o, rot: turned }, PAINT.teal),
    ship: o => sea(2, o, PAINT.red),
  },
  {
    sky: ['#2a7fd0', '#9fe6ff', '#fffbe0'],
    water: ['#4fe0d8', '#1a6ab0'],
    heroes: ['medic', 'pilot', 'robot'],
    flier: o => air(10, { ...o, rot: turned }, PAINT.blue),
    ship: o => freighter(10, o, PAINT.blue),
  },
]
/**
 * Middle and scale of each cloud. An x below 0 or above 640 is meant for the side strips, which
 * reach from -108 to 748.
 */
const CLOUDS = [
  [70, 420, 1.1],
  [590, 380, 1.25],
  [500, 500, 0.8],
  [150, 520, 0.7],
  [-70, 500, 0.8],
  [715, 480, 0.7],
]
export const LOADING = LOOKS.length
/** What long phones see above the picture. */
export const SKY = 284
/** What pads see on either side of it: they show it at three quarters of its size. */
export const SIDES = 108
const WIDTH = 640 + 2 * SIDES
/**
 * Counts from 1 to LOADING. Any other n finds no look, and taking it apart throws.
 */
export function loading(n: number) {
  const { sky, water, heroes, flier, ship } = LOOKS[n - 1]
  // The stops at .5 and .52 lie close together to give a crisp horizon, at about 568 to 591 of the
  // 1136 pixels. Within this function the name hides the imported air(); the fliers in LOOKS still
  // use the import.
  const air = linear([
    [0, sky[0]],
    [0.32, sky[1]],
    [0.5, sky[2]],
    [0.52, water[0]],
    [1, water[1]],
  ])
  const [left, right, middle] = heroes
  // Later parts cover earlier ones. The top strip has the colour at which the gradient starts and
  // overlaps it by one pixel, so no seam shows. The dark fade comes last, from 930 to 1136, and so
  // lies over the heroes as well.
  return (
    rect(-SIDES, -SKY, WIDTH, SKY + 1, 0, sky[0]) +
    rect(-SIDES, 0, WIDTH, 1136, 0, air) +
    sunburst(320, 470, 900, 18, 0.22) +
    CLOUDS.map(([x, y, k]) => place(x, y, cloud(2).body, { k })).join('') +
    island(320, 560, 0.78) +
    flying(flier, 566, 392, 1.25) +
    flying(ship, 72, 640, 1) +
    portrait(left, 118, 862, 138) +
    portrait(right, 526, 868, 136) +
    portrait(middle, 322, 852, 176) +
    rect(
      -SIDES,
      930,
      WIDTH,
      206,
      0,
      linear([
        [0, '#16235e', 0],
        [0.5, '#16235e', 0.75],
        [1, '#16235e', 0.85],
      ]),
    )
  )
}
