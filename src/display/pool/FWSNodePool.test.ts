/*
 * Runs the pool with a maker that numbers its nodes, so that a name tells whether a node was
 * reused or newly made.
 */
import { beforeEach, expect, test } from 'vitest'
import { director, Node } from '@/engine'
import { FWSNodePool } from '.'

let made: number
const make = () => new Node(`n${++made}`)
/**
 * Sorted, so the tests do not depend on which free node comes out first; an empty-handed pool
 * yields undefined, which sorts last.
 */
const namesOf = (count: number, pool: FWSNodePool.NodePool) =>
  Array.from({ length: count }, () => pool.getNode()?.name).sort()

beforeEach(() => {
  made = 0
})

test('hands out what it made in advance, then makes more, unless it is limited', () => {
  const pool = new FWSNodePool.NodePool(make, 3)
  expect([pool.freedCount, pool.usedCount]).toEqual([3, 0])
  expect(namesOf(4, pool)).toEqual(['n1', 'n2', 'n3', 'n4'])
  const limited = new FWSNodePool.NodePool(make, 1, 2)
  // The limit of 2 does not allow a second node: being above 0, it stops making on demand
  // altogether.
  expect(namesOf(3, limited)).toEqual(['n5', undefined, undefined])
  limited.reset()
  expect([limited.freedCount, limited.usedCount, made]).toEqual([1, 0, 6])
})

test('takes nodes back once, tells of those given back one by one, and forgets the dead', () => {
  const returned: string[] = []
  const putCallback = { target: returned, handler: (node: Node) => returned.push(node.name) }
  const pool = new FWSNodePool.NodePool(make, 0, -1, null, putCallback)
  const parent = new Node()
  const [first, second, third] = [1, 2, 3].map(() => pool.getNode()!)
  parent.addChild(first!)
  pool.putNode(first)
  pool.putNode(first)
  pool.putNode(null)
  second!.destroy()
  director.frame(0)
  pool.putAllNodes()
  // The handler hears both puts of n1 but not the bulk return of n3; n2 is dead and dropped,
  // leaving two free.
  expect([returned, first!.parent, pool.freedCount, pool.usedCount]).toEqual([['n1', 'n1'], null, 2, 0])
  third!.destroy()
  director.frame(0)
  // The dead n3 is still stored, so taking it makes n4 instead.
  expect(namesOf(2, pool)).toEqual(['n1', 'n4'])
  pool.clear()
  director.frame(0)
  expect([first!.isValid, pool.freedCount]).toEqual([false, 0])
})
