// The route of the air drop's plane, which the server, the map and the small map share.
import type { Coord } from './grid'

/** The state of a crate that has been taken or cleared away. */
export const CRATE_GONE = 3

export interface Leg {
  from: Coord
  to: Coord
  seconds: number
}

/** Reads the corners "x,y|…" and the seconds of each leg "90|…". Empty unless every corner has its duration. */
export function readRoute(setting: (id: number) => string): Leg[] {
  const corners = setting(28201)
    .split('|')
    .map(corner => {
      const [x = 0, y = 0] = corner.split(',').map(Number)
      return { x, y }
    })
  const durations = setting(28202).split('|')
  const legs = corners.map((from, i) => ({
    from,
    to: corners[(i + 1) % corners.length]!,
    seconds: Number(durations[i]),
  }))
  return legs.every(leg => leg.seconds > 0) ? legs : []
}

export const circuitSeconds = (legs: Leg[]): number => legs.reduce((sum, leg) => sum + leg.seconds, 0)

/**
 * The leg after `elapsed` seconds of flight, and the seconds flown on it. A flight that outlasts its route goes round
 * again. The last second of a leg still belongs to it.
 */
export function legAfter(legs: Leg[], elapsed: number): { index: number; flown: number } {
  const circuit = circuitSeconds(legs)
  let flown = elapsed % circuit || circuit
  let index = 0
  while (flown > legs[index]!.seconds) flown -= legs[index++]!.seconds
  return { index, flown }
}

export const partWay = (from: Coord, to: Coord, share: number): Coord => ({
  x: from.x + (to.x - from.x) * share,
  y: from.y + (to.y - from.y) * share,
})
