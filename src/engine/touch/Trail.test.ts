import { expect, test } from 'vitest'
import { Trail } from './Trail'

type Place = [ms: number, x: number]

/** A finger at 1000 pixels a second, felt at these times. */
const sweep = (...times: number[]) => times.map((time): Place => [time, time])
/** One that has come to a place 100 pixels away, and hasn't been felt since. */
const arrival = sweep(0, 16, 32, 48, 64, 80, 100)

test.each<[string, Place[], number, number]>([
  ['sweeps on', sweep(0, 16, 32, 48, 64, 80, 96, 112), 114, 1000],
  ['sweeps on in a slow last frame', sweep(0, 16, 32, 182), 184, 1000],
  ['sweeps on in slow frames', sweep(0, 150, 300, 450), 452, 1000],
  ['rests for 0.2 s', arrival, 300, 0],
  ['rests for 0.5 s', arrival, 600, 0],
  ['rests for 2 s', arrival, 2100, 0],
  ['rests and trembles', [...arrival, [250, 103], [400, 99], [550, 102]], 600, 0],
  ['rests and is flung', [...arrival, [600, 110], [616, 126], [632, 142], [648, 158]], 650, 1000],
])('a finger that %s', (_, places, lift, speed) => {
  const [[time, x], ...others] = places as [Place, ...Place[]]
  const trail = new Trail({ x, y: 0 }, time)
  for (const [time, x] of others) trail.add({ x, y: 0 }, time)
  const speeds = [trail.velocityAt(lift).x]
  // The map also notes the place where the finger lifts, a list doesn't.
  trail.add(trail.last, lift)
  speeds.push(trail.velocityAt(lift).x)
  for (const one of speeds) expect(Math.abs(one - speed)).toBeLessThan(50)
})
