/*
 * Checks that the validity helpers turn false after destruction and take null or undefined.
 */
import { expect, test } from 'vitest'
import { Component, FakeHost, installHost, Node } from '@/engine'
import { GameTools } from '.'

class Part extends Component {}

test('a late callback finds out what was destroyed', () => {
  const host = new FakeHost()
  installHost(host)
  const node = new Node()
  const [part, removed] = [node.addComponent(Part), node.addComponent(Part)]
  // The node's own answer comes last, after those for the three components.
  const valid = () => [part, removed, null].map(GameTools.verifyComponent).concat(GameTools.verifyNode(node))
  expect(valid()).toEqual([true, true, false, true])
  removed.destroy()
  host.advance(0.1)
  expect(valid()).toEqual([true, false, false, true])
  node.destroy()
  host.advance(0.1)
  // `part` was not destroyed itself; losing its node is enough.
  expect(valid()).toEqual([false, false, false, false])
  expect(GameTools.verifyNode(undefined)).toBe(false)
})
