/*
 * Tests the sprite shapes through the area of their triangles and through single coordinates. All
 * tests share one frame of 40 by 20.
 */
import { expect, test } from 'vitest'
import { rect, SpriteFrame, Texture } from '@/engine'
import { radialShape, type Shape, slicedShape, tiledShape } from './spriteShapes'

const frame = new SpriteFrame('', new Texture('', 40, 20))

/** The area of all triangles, whichever way they turn. */
function areaOf({ positions, indices }: Shape): number {
  let area = 0
  const point = (i: number) => [positions[indices[i]! * 2]!, positions[indices[i]! * 2 + 1]!] as const
  for (let i = 0; i < indices.length; i += 3) {
    const [[ax, ay], [bx, by], [cx, cy]] = [point(i), point(i + 1), point(i + 2)]
    // Half the cross product of two sides; points that coincide add nothing.
    area += Math.abs((bx - ax) * (cy - ay) - (cx - ax) * (by - ay)) / 2
  }
  return area
}

test('a radial fill and the rest of the circle cover the box between them', () => {
  const box = rect(-30, 5, 80, 50)
  for (const center of [
    { x: 0.5, y: 0.5 },
    { x: 0.1, y: 0.7 },
    { x: 0, y: 0 },
  ])
    for (const start of [0, 0.13, 0.75, 0.99])
      for (const range of [0, 0.1, 0.5, 0.87]) {
        const part = areaOf(radialShape(frame, box, center, start, range))
        // The rest runs the other way from the same start: a range of 0.1 is completed by -0.9.
        const rest = areaOf(radialShape(frame, box, center, start, range - 1))
        // The box is 80 by 50. With no digits asked for, the sum may be off by less than 0.5.
        expect(part + rest, JSON.stringify({ center, start, range })).toBeCloseTo(4000, 0)
      }
  expect(areaOf(radialShape(frame, box, { x: 0.5, y: 0.5 }, 0.25, -0.25))).toBeCloseTo(1000)
})

test('borders keep their size, and shrink together where they don’t fit', () => {
  frame.slice = [10, 4, 20, 6]
  // The first eight numbers are the four points of the lowest row.
  const edges = (width: number) => slicedShape(frame, rect(0, 0, width, 100)).positions.slice(0, 8)
  expect(edges(100)).toEqual([0, 0, 10, 0, 80, 0, 100, 0])
  // Borders of 10 and 20 in a width of 15 are halved to 5 and 10, which leaves the middle no
  // width.
  expect(edges(15)).toEqual([0, 0, 5, 0, 5, 0, 15, 0])
})

test('tiles cover the box, the last ones in part', () => {
  const shape = tiledShape(frame, rect(0, 0, 100, 30))
  // Three columns by two rows, at eight numbers a tile.
  expect(shape.positions.length / 8).toBe(6)
  expect(areaOf(shape)).toBeCloseTo(3000)
  // The third tile ends the lower row. Only 20 of its 40 units fit, so its right edge lies at half
  // the texture.
  expect(shape.uvs.slice(16, 18)).toEqual([0, 1])
  expect(shape.uvs[18]).toBeCloseTo(0.5)
})
