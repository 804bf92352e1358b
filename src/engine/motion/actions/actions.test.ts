/*
 * Plays actions on a node in a running scene and looks at the node between frames. Each test
 * starts from a fresh node at (10, 20), hands it actions with `runAction`, and lets time pass
 * through `play`, which drives the director at 60 frames a second. Nothing moves until a frame
 * runs, so whatever is changed or stopped between two calls of `play` falls exactly between
 * frames.
 */
import { beforeEach, describe, expect, test } from 'vitest'
import {
  type Action,
  backIn,
  backOut,
  bezierTo,
  Color,
  call,
  delay,
  director,
  expoOut,
  fadeOut,
  hide,
  moveBy,
  moveTo,
  Node,
  parallel,
  place,
  powerIn,
  powerOut,
  quadIn,
  remove,
  repeat,
  repeatForever,
  rotateBy,
  runAction,
  Scene,
  scaleTo,
  sequence,
  sineIn,
  stage,
  stopAction,
  stopActionsInTree,
  stopAllActions,
  TimedAction,
  tintTo,
} from '@/engine'

let node: Node

function play(seconds: number) {
  // Rounds to whole frames: 0.18 s is 10.8 frames and plays 11, about 0.183 s.
  for (let frame = 0; frame < Math.round(seconds * 60); frame++) director.frame(1 / 60)
}

beforeEach(() => {
  const scene = new Scene()
  stage.run(scene)
  node = new Node()
  node.setPosition(10, 20)
  scene.addChild(node)
})

const place0 = { x: 110, y: 220 }

// Columns are what to look at, its value after half a second and after a whole one. The curve
// gives y = 20 * 7/8 + 220 / 8 = 45. The eased sequence stands at time 0.5² = 0.25 when half the
// time is over, which is the middle of its first move: 10 + 50 = 60.
test.each<[string, Action, (node: Node) => unknown, unknown, unknown]>([
  ['moveTo', moveTo(1, place0), n => n.x, 60, 110],
  ['moveBy', moveBy(1, place0), n => n.y, 130, 240],
  ['place', place(place0), n => n.position, place0, place0],
  ['bezierTo', bezierTo(1, { x: 10, y: 20 }, { x: 110, y: 20 }, place0), n => n.y, 45, 220],
  ['scaleTo', scaleTo(1, 3, 0), n => [n.scaleX, n.scaleY], [2, 0.5], [3, 0]],
  ['rotateBy', rotateBy(1, 720), n => n.angle, 360, 720],
  ['fadeOut', fadeOut(1), n => n.opacity, 127.5, 0],
  ['tintTo', tintTo(1, Color.BLACK), n => n.color.toHex(), '#808080', '#000000'],
  ['an eased move', moveTo(1, place0).easing(quadIn), n => n.x, 35, 110],
  [
    'an eased sequence',
    sequence(moveBy(0.5, { x: 100, y: 0 }), moveBy(0.5, { x: 100, y: 0 })).easing(quadIn),
    n => n.x,
    60,
    210,
  ],
])('%s: half way and at its end', (_name, action, look, half, end) => {
  const close = (value: unknown): unknown =>
    typeof value === 'number' ? expect.closeTo(value, 6) : Array.isArray(value) ? value.map(close) : value
  runAction(node, action)
  play(0.5)
  expect(look(node)).toEqual(close(half))
  play(0.5)
  // Compared without tolerance, since `progressAt` gives exactly 1 at the end.
  expect(look(node)).toEqual(end)
})

test.each([
  ['backIn', backIn, -0.0877],
  ['backOut', backOut, 1.0877],
  ['sineIn', sineIn, 0.2929],
  ['expoOut', expoOut, 0.96875],
  ['powerIn', powerIn(3), 0.125],
  ['powerOut', powerOut(3), 0.7937],
] as const)('%s starts at 0, ends at 1 and bends between', (_name, ease, half) => {
  expect([ease(0), ease(0.5), ease(1)]).toEqual([0, half, 1].map(value => expect.closeTo(value, 4)))
})

describe('flow', () => {
  test('time left over passes on: 40 steps of 9 ms take 0.36 s', () => {
    let steps = 0
    runAction(
      node,
      sequence(
        repeat(
          40,
          sequence(
            delay(0.009),
            call(() => steps++),
          ),
        ),
        place({ x: 0, y: 0 }),
      ),
    )
    play(0.18)
    expect(steps).toBeGreaterThanOrEqual(18)
    // The 11 frames played hold at most 20 steps, as the 21st is due at 0.189 s.
    expect(steps).toBeLessThanOrEqual(20)
    play(0.2)
    expect([steps, node.x]).toEqual([40, 0])
  })

  test('a call gets the node, then the data, and may stop its own endless run between two steps', () => {
    const seen: unknown[] = []
    const count = (...values: unknown[]) => {
      seen.push(values)
      if (seen.length === 4) stopAllActions(node)
    }
    // Several rounds of 4 ms can fall into one frame of 16.7 ms, so the chain has to look at
    // `run.ended` after each step; otherwise a fifth call could follow in the same frame.
    runAction(node, repeatForever(sequence(delay(0.004), call(count, null, 'data'))))
    play(1)
    expect(seen).toEqual(Array(4).fill([node, 'data']))
  })

  test('branches run side by side and each ends once', () => {
    const calls: string[] = []
    const note = (text: string) => call(() => calls.push(text))
    runAction(
      node,
      sequence(
        parallel(moveBy(0.4, { x: 40, y: 0 }), sequence(delay(0.1), note('short')), note('now')),
        note('end'),
      ),
    )
    play(0.2)
    // `moveBy` takes up a shift from outside, so the end is 10 + 40 + 1000.
    node.x += 1000
    play(0.3)
    expect(calls).toEqual(['now', 'short', 'end'])
    expect(node.x).toBeCloseTo(1050)
  })

  test('one action runs on several nodes, and is stopped by name on one', () => {
    const other = new Node()
    node.parent!.addChild(other)
    const rise = moveBy(1, { x: 0, y: 100 })
    for (const each of [node, other]) runAction(each, rise)
    runAction(node, fadeOut(1))
    play(0.5)
    stopAction(node, rise)
    play(0.6)
    expect([node.y, node.opacity, other.y]).toEqual([expect.closeTo(70), 0, 100])
  })
})

describe('the node', () => {
  test('pauses its actions while it is inactive; what is started meanwhile begins with it', () => {
    const above = node.parent!
    runAction(node, moveBy(1, { x: 100, y: 0 }))
    play(0.5)
    node.removeFromParent()
    // Started outside the scene, the fade waits and keeps its full second, while the move still
    // has its second half to go.
    runAction(node, fadeOut(1))
    play(5)
    expect([node.x, node.opacity]).toEqual([expect.closeTo(60), 255])
    above.addChild(node)
    play(0.5)
    expect([node.x, node.opacity]).toEqual([110, expect.closeTo(127.5)])
  })

  test('hides or removes itself, and what is due in the same moment still happens', () => {
    const calls: string[] = []
    const note = (text: string) => call(() => calls.push(text))
    // The note after `remove` happens only if destroying the node doesn't mark the run as ended at
    // once, because the chain returns as soon as it sees that.
    runAction(node, sequence(hide(), note('hidden'), delay(1), remove(), note('removed')))
    play(2)
    expect([node.active, calls]).toEqual([false, ['hidden']])
    node.active = true
    play(2)
    expect([node.isValid, calls]).toEqual([false, ['hidden', 'removed']])
  })

  test('loses the actions of its whole tree at once', () => {
    const child = new Node()
    node.addChild(child)
    for (const each of [node, child]) runAction(each, moveTo(1, { x: 500, y: 0 }))
    stopActionsInTree(node)
    play(2)
    expect([node.x, child.x]).toEqual([10, 0])
  })
})

test('an action with a class of its own works on a clone in each run', () => {
  const seen: string[] = []
  class Steps extends TimedAction {
    private last = 0
    override startWithTarget(target: Node) {
      super.startWithTarget(target)
      this.last = 0
    }
    update(progress: number) {
      const time = progress * this.duration
      if (time - this.last < 0.2) return
      this.last = time
      seen.push(this.target!.name)
    }
  }
  const steps = new Steps(0.5)
  const other = new Node('B')
  node.name = 'A'
  node.parent!.addChild(other)
  runAction(node, steps)
  runAction(other, sequence(delay(0.1), steps))
  play(1)
  // A notes at about 0.2 and 0.4 s, B 0.1 s later each time. With one shared object, the second
  // start would overwrite `target` and `last` of the first.
  expect(seen).toEqual(['A', 'B', 'A', 'B'])
})

test('a long frame while a panel is built does not swallow its opening', () => {
  runAction(node, fadeOut(0.2))
  director.frame(0.5)
  // Taken in full, 0.5 s would finish the fade and leave 0. Above 200 means that less than about
  // 0.043 of the 0.2 s has passed, so `paced` must shorten a long first frame.
  expect(node.opacity).toBeGreaterThan(200)
})
