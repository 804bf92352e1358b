/*
 * Checks how points and boxes change between nested nodes and the world, and the helpers for
 * segments and rectangles. The first two tests share a tree of three nodes, built anew before each
 * test, whose turn, mirroring and shifted anchors all enter the expected numbers.
 */
import { beforeEach, expect, test } from 'vitest'
import { boxInParent, Node, rect, rectContains, segmentsMeet, toLocal, toWorld, worldBox } from '@/engine'

let ship: Node
let mast: Node

/** A ship turned by a quarter and mirrored, with a mast that sticks out. */
beforeEach(() => {
  const sea = new Node()
  sea.setPosition(1000, 0)
  ship = new Node()
  // With this turn and scale a point (x, y) of the ship lies at (100 - y, 50 - 2x) in the sea. The
  // mast's top, (10, 65) in the ship, comes to (35, 30) and, with the sea's 1000, to (1035, 30) in
  // the world.
  Object.assign(ship, { x: 100, y: 50, angle: 90, scaleX: -2, size: { width: 40, height: 20 }, anchorX: 0 })
  mast = new Node()
  Object.assign(mast, { x: 10, y: 5, size: { width: 2, height: 60 }, anchorY: 0 })
  sea.addChild(ship)
  ship.addChild(mast)
})

/**
 * Adding 0 turns -0 into 0, which toEqual would otherwise tell apart.
 */
const rounded = (value: object) =>
  Object.fromEntries(Object.entries(value).map(([key, number]) => [key, Math.round(number) + 0]))

test('points change between the world and a node, relative to its anchor', () => {
  const top = toWorld(mast, { x: 0, y: 60 })
  expect(rounded(top)).toEqual({ x: 1100 - 65, y: 50 - 20 })
  expect(rounded(toLocal(mast, top))).toEqual({ x: 0, y: 60 })
})

test('boxes stand upright around what was turned; that of the world takes in all active nodes below', () => {
  expect(rounded(boxInParent(ship))).toEqual({ x: 90, y: -30, width: 20, height: 80 })
  expect(rounded(worldBox(ship))).toEqual({ x: 1035, y: -30, width: 75, height: 80 })
  // Without the mast, which reaches left to 1035, only the ship's own box from 1090 to 1110 is
  // left.
  mast.active = false
  expect(rounded(worldBox(ship))).toEqual({ x: 1090, y: -30, width: 20, height: 80 })
})

// A shared end point counts as meeting. In the third case the lines cross at (2.5, 2.5), beyond
// the end of the first segment.
test.each([
  ['cross', [0, 0, 2, 2, 0, 2, 2, 0], true],
  ['touch', [0, 0, 1, 1, 1, 1, 2, 0], true],
  ['pass each other', [0, 0, 1, 1, 3, 0, 2, 5], false],
  ['are parallel', [0, 0, 2, 0, 0, 1, 2, 1], false],
])('segments that %s', (_, [ax, ay, bx, by, cx, cy, dx, dy], meet) => {
  const [a, b, c, d] = [
    [ax, ay],
    [bx, by],
    [cx, cy],
    [dx, dy],
  ].map(([x, y]) => ({ x: x!, y: y! })) as [any, any, any, any]
  expect(segmentsMeet(a, b, c, d)).toBe(meet)
})

test('edges belong to a rectangle', () => {
  const box = rect(10, 10, 5, 5)
  expect([15, 15.1].map(x => rectContains(box, { x, y: 10 }))).toEqual([true, false])
})
