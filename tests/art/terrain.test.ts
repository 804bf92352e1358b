/*
 * Renders terrain tiles to pixels and judges them by their alpha. The home part lays a small
 * island as one image and searches it for holes; the world part loads the tiles of each land
 * first, then compares the edges of tiles that could lie side by side.
 */
import sharp, { type Sharp } from 'sharp'
import { beforeAll, describe, expect, it } from 'vitest'
import { picture } from '#/assets/art/catalogue'
import { layTiles } from '#/assets/art/terrain/layer'
import { FRAME_CORNERS, LANDS } from '#/assets/art/world/ground'

interface Pixels {
  data: Buffer
  width: number
  height: number
}
async function pixelsOf(input: Sharp): Promise<Pixels> {
  // `ensureAlpha` makes four bytes a pixel, which `alphaAt` relies on.
  const { data, info } = await input.ensureAlpha().raw().toBuffer({ resolveWithObject: true })
  return { data, width: info.width, height: info.height }
}
type Corner = readonly [x: number, y: number]
const drawn = (path: string) => Buffer.from(picture(path)!.svg())
const alphaAt = ({ data, width }: Pixels, x: number, y: number) =>
  data[(Math.round(y) * width + Math.round(x)) * 4 + 3]!

describe('home terrain', () => {
  it('covers an island without a gap, as the game lays it', async () => {
    const isLand = (column: number, row: number) => column >= 2 && column <= 5 && row >= 2 && row <= 6
    // Numbers 9 columns by 10 rows, so 10 becomes [1, 1], and keeps the cells whose column and row
    // add up to an even number.
    const cells = Array.from({ length: 90 }, (_, i): [number, number] => [i % 9, Math.floor(i / 9)]).filter(
      ([c, r]) => (c + r) % 2 === 0,
    )
    const layers = layTiles(isLand, cells).map(([key, column, row]) => {
      const path = `texture/test/tile_new/${key}`
      // Land pieces are placed 11 pixels higher than the others; the 12 added to `top` keeps it
      // positive even in row 0.
      const lifted = key.startsWith('hm_land') ? 11 : 0
      return { input: drawn(path), left: 68 * column, top: 49 * row + 12 - lifted }
    })
    const create = { width: 68 * 10, height: 49 * 12, channels: 4 as const, background: '#0000' }
    const island = await pixelsOf(sharp(await sharp({ create }).composite(layers).png().toBuffer()))
    // everything from the outermost middles of land cells inwards
    const gaps: number[][] = []
    // Scans x from 204 to 405 and y from 159 to 352. Alpha from 250 up counts as covered, which
    // forgives slight smoothing at the seams.
    for (let y = 49 * 3 + 12; y < 49 * 7 + 10; y++)
      for (let x = 68 * 3; x < 68 * 6 - 2; x++) if (alphaAt(island, x, y) < 250) gaps.push([x, y])
    expect(gaps).toEqual([])
  })
})

describe('world terrain', () => {
  const tiles = new Map<string, Pixels>()
  // One bit for each corner that has land, so 5 means left and foot. The values must agree with
  // those in `FRAME_CORNERS`, which key the map.
  const [LEFT, TOP, FOOT, RIGHT] = [1, 2, 4, 8]
  beforeAll(async () => {
    for (const land of Object.keys(LANDS))
      for (const [i, corners] of FRAME_CORNERS.entries()) {
        const path = `texture/world_1/wm_tile_${land}_${String(i + 1).padStart(2, '0')}`
        tiles.set(land + corners, await pixelsOf(sharp(drawn(path))))
      }
  })
  /** Whether land lies inside a tile beside its edge from one corner to another, except in the middle, where shores cross. */
  const along = (land: string, corners: number, from: Corner, to: Corner) => {
    const tile = tiles.get(land + corners)
    return [0.1, 0.2, 0.3, 0.7, 0.8, 0.9].map(k => {
      const at = (axis: 0 | 1, middle: number) => {
        const edge = from[axis] + (to[axis] - from[axis]) * k
        // Moves the point 4% towards the tile's middle, (80, 58), to stay off the blurred edge.
        // From foot to right at 0.1, (87.9, 109.3) becomes about (87.6, 107.2).
        return edge + (middle - edge) * 0.04
      }
      return tile ? alphaAt(tile, at(0, 80), at(1, 58)) > 128 : false
    })
  }
  it.each(Object.keys(LANDS))('joins any two tiles of %s that share corners', land => {
    const [left, top, foot, right] = [
      [0, 58],
      [80, 0],
      [80, 115],
      [159, 58],
    ] as const
    const torn: string[] = []
    for (let a = 1; a < 16; a++)
      for (let b = 1; b < 16; b++) {
        // b lies to the lower right of a
        const shares = !!(a & FOOT) === !!(b & LEFT) && !!(a & RIGHT) === !!(b & TOP)
        // The foot of a meets the left of b, and the right of a the top of b, so both edges are
        // sampled in the same direction. With a = 4 and b = 1 both have land at the first corner
        // only, and the six samples must be equal.
        if (shares && along(land, a, foot, right).join() !== along(land, b, left, top).join())
          torn.push(`${a} ${b}`)
      }
    expect(torn).toEqual([])
  })
})
