// The part of a tile that belongs to its set corners (1 left, 2 top, 4 foot, 8 right). Every shore crosses
// the tile's edges in their middle and at right angles, so that any two tiles join.
import { coords, define, type Point } from '../core'
import { polygon, shape, track } from '../core/svg'

const HALF = [68, 49]
const STEPS = 12
define(
  id => `<clipPath id="${id}">${shape(polygon(coords('0 -49.8, 69.1 0, 0 49.8, -69.1 0')), '')}</clipPath>`,
  'tile',
)
const CORNERS = coords('2 0 0, 8 1 0, 4 1 1, 1 0 1') // clockwise from the top: bit, and place in the plan
const corner = (i: number) => CORNERS[(i + 4) % 4]
const place = (i: number) => corner(i).slice(1)
const middle = (i: number) => [0, 1].map(k => (place(i)[k] + place(i + 1)[k]) / 2)
const onScreen = ([x, y]: Point): Point => [(x - y) * HALF[0], (x + y - 1) * HALF[1]]

const quarterCircle = (centre: Point, from: Point, to: Point): Point[] =>
  Array.from({ length: STEPS + 1 }, (_, i) => {
    const a = ((i / STEPS) * Math.PI) / 2
    return centre.map((c, k) => c + (from[k] - c) * Math.cos(a) + (to[k] - c) * Math.sin(a))
  })
/** From the edge behind corner i, past some unset corners, to the edge before the next set one. */
function shoreAfter(i: number, unset: number): Point[] {
  const from = middle(i)
  const to = middle(i + unset)
  return unset === 2 ? [from, to] : quarterCircle(place(unset === 1 ? i + 1 : i), from, to)
}
/** The region, clockwise, and those of its lines that are shores; both in pixels around the tile's middle. */
export function cornerRegion(bits: number) {
  const region: Point[] = []
  const shores: Point[][] = []
  const isSet = (i: number) => bits & corner(i)[0]
  for (const i of [0, 1, 2, 3].filter(isSet)) {
    region.push(onScreen(place(i)))
    if (isSet(i + 1)) continue
    const unset = [1, 2, 3].find(n => isSet(i + n + 1)) ?? 3
    const shore = shoreAfter(i, unset).map(onScreen)
    region.push(...shore)
    shores.push(shore)
  }
  return { region, shores }
}

/** The line from a to b, 9 pixels longer. */
function beyond(a: Point, b: Point): Point {
  const length = Math.hypot(b[0] - a[0], b[1] - a[1])
  return b.map((v, k) => v + ((v - a[k]) * 9) / length)
}
/** Stripes along the shores, [colour, width] from the lowest up; they run over the tile's edges and are cut there. */
export function shoreStripes(shores: Point[][], ...stripes: [colour: string, width: number][]) {
  const lines = shores.map(s => track([beyond(s[1], s[0]), ...s, beyond(s[s.length - 2], s[s.length - 1])]))
  const drawn = stripes.flatMap(([colour, width]) =>
    lines.map(d => shape(d, 'none', `stroke="${colour}" stroke-width="${width}"`)),
  )
  return `<g clip-path="url(#tile)">${drawn.join('')}</g>`
}
/** A filled region; its own colour on the rim closes the seams. */
export const filled = (points: Point[], paint: string) =>
  shape(polygon(points), paint, `stroke="${paint}" stroke-width=".6"`)
