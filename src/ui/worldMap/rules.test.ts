/*
 * Checks `applyOffset` on a node at (1, 2) with scale 3, so [1, 2, 3] means untouched.
 */
import { expect, test } from 'vitest'
import { Node } from '@/engine'
import { applyOffset } from './rules'

// In the second row a decimal comma makes four parts: the scale becomes 0 and the 5 is dropped.
test.each([
  ['7,8,0.5', [7, 8, 0.5]],
  ['7,8,0,5', [7, 8, 0]],
  ['7,8', [1, 2, 3]],
  ['', [1, 2, 3]],
  [undefined, [1, 2, 3]],
])('the offset %j places a node only with all three parts', (offset, place) => {
  const node = new Node()
  node.setPosition(1, 2)
  node.scale = 3
  applyOffset(node, offset)
  expect([node.x, node.y, node.scale]).toEqual(place)
})
