/*
 * Counts how often a component's scheduled callback runs, by advancing a fake clock or by playing
 * single frames of given length. The shared director drives every schedule, so clock, director and
 * time scale outlive a test, while scene, owner and counter are new for each.
 */
import { beforeEach, expect, test } from 'vitest'
import { Component, director, FakeHost, installHost, Node, Scene, stage } from '@/engine'

class Owner extends Component {}

/**
 * One clock for all tests: `director.run()` registers with the host only the first time, so a new
 * host would never make it play a frame.
 */
const clock = new FakeHost()
let owner: Owner
let calls: number

beforeEach(() => {
  installHost(clock)
  director.run()
  const scene = new Scene()
  stage.run(scene)
  const node = new Node()
  owner = node.addComponent(Owner)
  scene.addChild(node)
  calls = 0
})

const count = () => calls++

test.each([
  { name: 'repeat 2 is three calls', args: [0.1, 2], after: 1, calls: 3 },
  { name: 'without a repeat it never ends', args: [0.1], after: 1.001, calls: 10 },
  { name: 'the first call comes after the delay', args: [1, 5, 0.1], after: 0.5, calls: 1 },
  { name: 'interval 0 is each frame', args: [0, 99], after: 0.5, calls: 30 },
])('$name', ({ args, after, calls: expected }) => {
  owner.schedule(count, ...args)
  clock.advance(after)
  expect(calls).toBe(expected)
})

// After 0.15 s the next call is due in 0.05 instead of 0.1, so the second frame just reaches it.
test('at most one call a frame, and the surplus counts towards the next', () => {
  owner.schedule(count, 0.1, 99)
  director.frame(0.15)
  expect(calls).toBe(1)
  director.frame(0.05)
  expect(calls).toBe(2)
})

test('a detached node pauses its schedules, the time scale speeds them up', () => {
  owner.schedule(count, 0.1)
  // Kept before the node is removed, as it is needed to put it back.
  const scene = owner.node.parent!
  owner.node.removeFromParent()
  clock.advance(1)
  expect(calls).toBe(0)
  scene.addChild(owner.node)
  director.timeScale = 2
  clock.advance(1.001)
  // Reset before the check, so that a failure doesn't leave the shared director at double speed.
  director.timeScale = 1
  expect(calls).toBe(20)
})
