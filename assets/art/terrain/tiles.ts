// The ground of the home island. The game picks one of four pictures by how many corners of a position touch
// land, and a picture never knows on which side the land lies. So the pictures are shingles: each bulges over its lower
// edges, and the next row covers the bulge. Only edges that face the sea keep their foam, wet sand or cliff.
import type { Point } from '../core'
import { around, oval, polygon, radial, shape, stroke, track } from '../core/svg'

const HALF = [68, 49]
const STEPS = 18 // half a tile
/** The lower rim from the left to the right corner; fat 1 is the plain diamond, 2 an ellipse. */
const lower = (fat: number, dy = 0) =>
  Array.from({ length: STEPS * 2 + 1 }, (_, i) => {
    const x = i / STEPS - 1
    return [x * HALF[0], HALF[1] * (1 - Math.abs(x) ** fat) ** (1 / fat) + dy]
  })
const upper = (fat: number, dy = 0) =>
  lower(fat)
    .reverse()
    .map(([x, y]) => [x, -y + dy])
const piece = (below: Point[], above: Point[], fill: string, extra?: string) =>
  shape(polygon([...below, ...above]), fill, extra)

/** A wave: clear water that fades into the open sea, and a white crest where it runs up the beach or the next wave. */
function sea() {
  const water = radial(
    [
      [0, '#9df5e8', 0.85],
      [0.5, '#9df5e8', 0.6],
      [1, '#9df5e8', 0],
    ],
    0.5,
    0.5,
    0.5,
  )
  const crest = around(
    [
      [0, '#ffffff'],
      [0.75, '#ffffff', 0.9],
      [1, '#ffffff', 0.1],
    ],
    [0, -30],
    70,
  )
  return oval(0, 0, HALF[0], HALF[1], water) + stroke(track(upper(1.6, 1)), crest, 3)
}
/** Sand, darker where it is wet. */
const sand = () => piece(lower(1.45), upper(1), '#e6bd84') + piece(lower(1.25, -1), upper(1.4), '#ffe3a4')
/** A slab of grass 11 px high: shadow, a cliff that is lit on the left and dark on the right, bright lip, top. */
function land(paint: string) {
  const cliff = lower(1.14)
  const half = (side: number) => cliff.filter(([x]) => x * side >= 0)
  const wall = (side: number, colour: string) =>
    shape(
      polygon([
        ...half(side),
        ...half(side)
          .map(([x, y]) => [x, y - 12])
          .reverse(),
      ]),
      colour,
    )
  return (
    piece(lower(1.75), upper(1), '#8a5a52', 'opacity=".3"') +
    wall(-1, '#76b33a') +
    wall(1, '#4f8a3a') +
    piece(lower(1.14, -7.5), upper(1, -11), '#d6f384') +
    piece(lower(1.12, -11.5), upper(1.1, -11), paint, `stroke="${paint}" stroke-width=".8"`)
  )
}

/** By the keys that the game uses. Zero is the node's position. */
export const TILES = { hm_sea: sea(), hm_sand: sand(), hm_land1: land('#a3d84c'), hm_land2: land('#99d044') }
