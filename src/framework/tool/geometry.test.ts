/*
 * Checks the plane geometry on small figures whose answers can be worked out by hand, then how
 * nodes are placed across parents and how a component is added. The geometry cases use plain
 * points; the placement case builds a small tree of nodes and changes it between its two steps, so
 * their order matters.
 */
import { expect, test } from 'vitest'
import { Component, Node } from '@/engine'
import { FWS2DUtils, GetCompentToAdd, GetPosition, SetPosition } from '.'

const O = { x: 0, y: 0 }

test.each([
  [{ x: 1, y: 0 }, 90, 0],
  [{ x: 0, y: 1 }, 0, 90],
  [{ x: -1, y: 0 }, -90, 180],
  [{ x: 0, y: -1 }, 180, 270],
])('the direction to %o is %d from the top and %d as nodes turn', (to, fromTop, turn) => {
  expect([FWS2DUtils.angle(O, to), FWS2DUtils.angle(O, to, true)]).toEqual([fromTop, turn])
  // Walks 10 along the angle just checked, so position has to undo angle in its turning form;
  // closeTo allows for rounding.
  const there = FWS2DUtils.position(O, turn, 10)
  expect([there.x, there.y]).toEqual([expect.closeTo(10 * to.x), expect.closeTo(10 * to.y)])
})

test('segments cross in one point, or in none when parallel or without length', () => {
  const cross = (...ends: [number, number][]) => {
    const [a1, a2, b1, b2] = ends.map(([x, y]) => ({ x, y }))
    return FWS2DUtils.get2LineIntersectPoint(a1!, a2!, b1!, b2!)
  }
  expect(cross([0, 0], [2, 2], [0, 2], [2, 0])).toEqual([{ x: 1, y: 1 }])
  // The segments only touch at a common end, which counts as a crossing.
  expect(cross([0, 0], [4, 1], [4, -3], [4, 1])).toEqual([{ x: 4, y: 1 }])
  expect(cross([0, 0], [2, 2], [1, 0], [3, 2])).toEqual([])
  // The point (1, 1) lies on the other segment, yet a segment without length gives no crossing.
  expect(cross([1, 1], [1, 1], [0, 2], [2, 0])).toEqual([])
})

test('a march line meets the visible rectangle', () => {
  const rect = { x: 0, y: 0, width: 10, height: 6 }
  const [centre, outside, beyond, above] = [
    { x: 5, y: 3 },
    { x: 15, y: 3 },
    { x: -5, y: 3 },
    { x: 15, y: 20 },
  ] as const
  expect(FWS2DUtils.getLineAndRectIntersect(centre, outside, rect)).toEqual([{ x: 10, y: 3 }])
  // Both ends are outside, so two edges are met; the right one is listed first, though the line
  // starts on the left.
  expect(FWS2DUtils.getLineAndRectIntersect(beyond, outside, rect)).toEqual([
    { x: 10, y: 3 },
    { x: 0, y: 3 },
  ])
  // The first line lies wholly inside and crosses no edge, but still counts as meeting the
  // rectangle.
  const meets = [
    [centre, { x: 6, y: 3 }],
    [beyond, outside],
    [outside, above],
  ].map(([a, b]) => FWS2DUtils.checkLineAndRectIntersect(a!, b!, rect))
  expect(meets).toEqual([true, true, false])
})

test('a node is placed over another across their parents', () => {
  const [root, left, right, target, icon] = ['root', 'left', 'right', 'target', 'icon'].map(
    name => new Node(name),
  )
  root!.addChild(left!)
  root!.addChild(right!)
  left!.setPosition(100, 0)
  left!.scale = 2
  right!.setPosition(0, 50)
  target!.setPosition(10, 10)
  icon!.setPosition(1, 2)
  right!.addChild(icon!)

  // The target has no parent yet, so the icon stays put and the position found is zero.
  SetPosition(target, icon)
  expect(icon!.position).toEqual({ x: 1, y: 2 })
  expect(GetPosition(target, icon)).toEqual(O)

  left!.addChild(target!)
  SetPosition(target, icon, { x: 0, y: 5 })
  // The target is at 100 + 2 * 10 = 120 and 2 * 10 = 20 in the root; less the right parent's 50
  // and plus the offset's 5, y is -25.
  expect(icon!.position).toEqual({ x: 120, y: -25 })
})

test('a component is added once', () => {
  class Mark extends Component {}
  const node = new Node()
  expect(GetCompentToAdd(node, Mark)).toBe(GetCompentToAdd(node, Mark))
  expect(node.components.length).toBe(1)
})
