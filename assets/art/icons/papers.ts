// Plans, orders, maps, books, tickets, and the shards that make a hero
import { blend, circle, coords, flat, MAT, type Point, rod, roundedRect, type Surface, table } from '../core'
import { PAINT } from '../core/parts'
import {
  arc,
  canvas,
  cog,
  disc,
  front,
  goldStar,
  paint,
  pen,
  rounded,
  sign,
  slab,
  turned,
} from '../core/slabs'

const METAL = { mat: MAT.metal }

// ---------------------------------------------------------------- scrolls
function roll(z: number, colour: string, knob?: string) {
  rod(front(-0.5, 0, z), front(0.5, 0, z), 0.09, colour)
  if (knob) {
    // The knobs start at .48, a little inside the roll that ends at .5, so the two look joined.
    for (const s of [-1, 1]) rod(front(0.48 * s, 0, z), front(0.58 * s, 0, z), 0.06, knob, METAL)
  }
}
/** A blueprint with the plan of a tank. */
export function scroll() {
  const on = slab(roundedRect(0.8, 0.86, 0.02), 0.05, '#3f86e6', { b: 0.01 })
  for (const v of [-0.3, -0.15, 0, 0.15, 0.3]) paint(on, flat.rect(0.74, 0.012, 0.004, 0, v), '#8cc2ff')
  for (const u of [-0.26, -0.09, 0.09, 0.26]) paint(on, flat.rect(0.012, 0.74, 0.004, u, 0), '#8cc2ff')
  const hull = coords(
    '-.27 -.12, .25 -.12, .2 .02, .06 .02, .03 .14, -.15 .14, -.18 .02, -.24 .02, -.27 -.12',
  )
  // The list of points ends with its first one, because pen draws a line and the hull has to come
  // back to its start.
  pen(on, hull, '#fff', 3)
  pen(on, coords('.05 .09, .32 .13'), '#fff', 3)
  // The sheet ends at .43 above and below. Rolls at .46 with a radius of .09 hide those edges.
  for (const z of [0.46, -0.46]) roll(z, '#5aa0f4', PAINT.gold)
}
/** A sealed order. */
export function order() {
  const on = slab(roundedRect(0.8, 0.86, 0.02), 0.05, '#ffe9c2', { b: 0.01 })
  // Rows of height and width. The shift (w - 0.56) / 2 gives the lines one left edge: a width of
  // .5 moves by -.03, one of .4 by -.08, and both start at -.28.
  for (const [v, w] of coords('.24 .5, .1 .56, -.04 .4'))
    paint(on, flat.rect(w, 0.05, 0.02, (w - 0.56) / 2, v), '#c9a47a')
  for (const z of [0.46, -0.46]) roll(z, '#ffdca6')
  const seal = slab(circle(0.17), 0.08, PAINT.coral, { u: 0.2, z: -0.2, n: 0.1, b: 0.03 })
  goldStar(seal, 0.1, 0, 0, '#ffd7c4', '#b3242e')
}
/** New land: a folded map with a way to the cross. */
export function map() {
  const on = canvas()
  const folds = coords('-.57 -.44 .5, -.19 -.54 .4, .19 -.44 .5, .57 -.54 .4') // u, foot, top
  // Panel i lies between folds i and i + 1, so four folds give three panels and i must not go past
  // 2. Neighbours share a fold, which keeps their edges together.
  const panel = (i: number, drop: number, colour: string) => {
    const [[left, leftFoot, leftTop], [right, rightFoot, rightTop]] = [folds[i], folds[i + 1]]
    const corners = [
      [left, leftFoot - drop],
      [right, rightFoot - drop],
      [right, rightTop - drop],
      [left, leftTop - drop],
    ]
    // A stroke in the colour of the panel covers the thin seam that could show between two panels.
    paint(on, corners, colour, { stroke: colour, sw: 2 })
  }
  // The dark panels, .07 lower, come first. What the light ones leave uncovered at the foot looks
  // like the thickness of the map.
  for (const [drop, colours] of table([
    [0.07, ['#b9814a', '#a36c3a']],
    [0, ['#fff0c9', '#efd09a']],
  ]))
    for (const i of [0, 1, 2]) panel(i, drop, colours[i % 2])
  paint(
    on,
    coords('-.57 .1, -.36 .16, -.19 -.04, -.19 -.26, 0 -.32, .08 -.46, -.19 -.53, -.57 -.43'),
    '#8fd06a',
  )
  paint(on, coords('.57 -.12, .38 -.2, .3 -.47, .57 -.53'), '#6cc8ec')
  for (const [u, v] of coords('-.4 .3, -.26 .2, -.09 .18, .06 .08, .12 -.08'))
    disc(on, 0.037, '#8a4a20', u, v)
  // The sign swaps the heights of the two ends, so the strokes cross at .34, .18.
  for (const s of [-1, 1])
    pen(
      on,
      [
        [0.22, s * 0.12 + 0.18],
        [0.46, -s * 0.12 + 0.18],
      ],
      '#f0432f',
      9,
    )
}

// ---------------------------------------------------------------- books of skill: any, war, science
function bookOf(cover: string, light: string) {
  // The pages are .03 smaller than the cover on each side and much thicker, so they show as a pale
  // block behind it.
  slab(roundedRect(0.84, 1, 0.08), 0.3, '#fff1d6', { b: 0.02 })
  const on = slab(roundedRect(0.9, 1.06, 0.09), 0.08, cover, { n: 0.17, b: 0.03 })
  paint(on, flat.rect(0.7, 0.86, 0.06), light)
  paint(on, flat.rect(0.4, 0.07, 0.03, 0, -0.3), '#fff3b8')
  return on
}
export const book = () => goldStar(bookOf('#4fb944', '#66d157'), 0.25, 0, 0.06)
export function bookWar() {
  const on = bookOf('#e0483a', '#ff7a5c')
  // From large to small: each disc covers the middle of the last one, and a ring .08 wide is left.
  for (const [r, colour] of table([
    [0.24, '#fff3b8'],
    [0.16, '#e0483a'],
    [0.08, '#fff3b8'],
  ]))
    disc(on, r, colour, 0, 0.08)
}
export function bookScience() {
  const on = bookOf('#8453e6', '#a67df5')
  paint(
    on,
    cog(0.26).map(([u, v]) => [u, v + 0.08]),
    '#fff3b8',
  )
  disc(on, 0.09, '#8453e6', 0, 0.08)
}

// ---------------------------------------------------------------- shards and tickets
/** A head with a cap and shoulders: the mark of everything that belongs to heroes. at: moves its points. */
function heroMark(on: Surface, at: (points: Point[]) => Point[], rim: string) {
  const part = (points: Point[], colour: string) => paint(on, at(points), colour, { stroke: rim, sw: 2.5 })
  // The order matters: the head covers the top of the shoulders, which reach .03, and the cap then
  // covers the head from .17 up.
  part(arc(0.25, 0, 180, 0, -0.22, 12), '#ffe9b0')
  part(arc(0.135, 0, 360, 0, 0.12, 20), '#fff8dc')
  part(coords('-.17 .17, .17 .17, .2 .25, .1 .32, -.1 .32, -.2 .25'), '#ffcb3d')
}
/**
 * The outline runs against the clock from the lower left. Below and on the right the arcs have
 * their centres outside the edge and bulge out, to -.63 below. Above and on the left the centres
 * lie inside and the arcs run the other way round, so they cut in, down to .21 from the top.
 */
const JIGSAW = [
  [-0.42, -0.42],
  ...arc(0.13, 135, 405, 0, -0.5),
  [0.42, -0.42],
  ...arc(0.13, -135, 135, 0.5, 0),
  [0.42, 0.42],
  ...arc(0.13, 45, -225, 0, 0.34),
  [-0.42, 0.42],
  ...arc(0.13, 135, -135, -0.34, 0),
]
const shardOf = (colour: string, dark: string) =>
  heroMark(sign(JIGSAW, colour, dark, 0.13), (points: Point[]) => turned(points, 0, 0.03, -0.07, 1.05), dark)
export const shard = () => shardOf('#4fa0f4', '#1d55b5')
export const shardLegend = () => shardOf('#ffb82e', '#c45a12')

/**
 * The arcs at the two ends pass through the side that faces the middle, so they bite into the
 * ticket, to .49 and -.49. Turned the other way they would be bumps.
 */
const TICKET = [
  [-0.6, 0.36],
  [0.6, 0.36],
  [0.6, 0.13],
  ...arc(0.11, 90, 270, 0.6, 0, 8),
  [0.6, -0.13],
  [0.6, -0.36],
  [-0.6, -0.36],
  [-0.6, -0.13],
  ...arc(0.11, -90, 90, -0.6, 0, 8),
  [-0.6, 0.13],
]
/**
 * The outline itself is turned, not the surface, so what is painted on a ticket has to pass
 * through here as well.
 */
const tilted = (points: Point[]) => turned(points, 18)
function ticketOf(colour: string, dark: string) {
  const on = sign(tilted(TICKET), colour, dark, 0.1)
  for (const v of [-0.26, -0.13, 0, 0.13, 0.26]) paint(on, tilted(flat.circle(0.028, 0.28, v, 10)), dark)
  // The panel reaches from -.47 to .19 and leaves the holes at .28 free. Its middle, -.14, is
  // where the star and the hero go.
  paint(on, tilted(rounded(0.66, 0.52, 0.04, -0.14, 0)), blend(colour, '#ffffff', 0.35))
  return on
}
export const ticket = () =>
  paint(ticketOf('#ffa63f', '#c9611a'), tilted(flat.star(0.2, -0.14, 0, 0.52)), '#fff8dc', {
    stroke: '#d9781a',
    sw: 1.5,
  })
/**
 * The mark is first made smaller and moved to the middle of the panel, then tilted along with the
 * ticket. In the other order the shift would not follow the slope.
 */
export const ticketHero = () =>
  heroMark(
    ticketOf('#a974ff', '#5a2fb0'),
    (points: Point[]) => tilted(turned(points, 0, -0.14, -0.04, 0.9)),
    '#5a2fb0',
  )
