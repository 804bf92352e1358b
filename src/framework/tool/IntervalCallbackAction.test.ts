/*
 * Plays one action on two nodes in turn to show that its interval count restarts with the run.
 */
import { expect, test } from 'vitest'
import { Node } from '@/engine'
import { IntervalCallbackAction } from '.'

test('calls back after each interval, anew in every run', () => {
  const calls: unknown[] = []
  const owner = { name: 'map' }
  const action = IntervalCallbackAction.intervalCallback(
    0.5,
    0.2,
    function (this: unknown, node, data) {
      calls.push([this, node.name, data])
    },
    owner,
    7,
  )
  for (const name of ['first', 'second']) {
    const play = action.begin(new Node(name))
    // Runs to 0.5 s in steps of 1/60 s: calls fall at about 0.2 and 0.4 s, and a third would need
    // 0.6 s.
    for (let frame = 0; frame <= 30; frame++) play(frame / 60)
  }
  expect(calls).toEqual(['first', 'first', 'second', 'second'].map(name => [owner, name, 7]))
})
