// Painter's order for the parts of one object. A part is behind another when a plane that faces the viewer separates
// them. Parts that no plane separates keep the order in which they were drawn. Where parts form a circle, such a part
// gives way first, the farthest before the others.
import { dot, toViewer, type Vector } from './space'

/** Where a part lies: what sorting asks of it. */
export interface Extent {
  /** On the screen: [left, top, right, bottom]. */
  screen: number[]
  /** From where to where it reaches across each plane. */
  across: number[][]
  nearness: number
}

const PLANES: Vector[] = []
for (const x of [-1, 0, 1])
  for (const y of [-1, 0, 1])
    for (const z of [0, 1]) if (z || y > 0 || (y === 0 && x > 0)) PLANES.push([x, y, z])
const TOUCHING = 1e-3

export const reachAcrossPlanes = (points: Vector[]): number[][] =>
  PLANES.map(plane => {
    let low = 1e9
    let high = -1e9
    for (const p of points) {
      const v = dot(plane, p)
      low = Math.min(low, v)
      high = Math.max(high, v)
    }
    return [low, high]
  })

/** Must a be drawn before b, after it, in their own order ('mixed'), or does it not matter ('apart')? */
function relation(a: Extent, b: Extent): 'before' | 'after' | 'mixed' | 'apart' {
  let before = false
  let after = false
  for (let i = 0; i < PLANES.length; i++) {
    const under = a.across[i][1] <= b.across[i][0] + TOUCHING
    const over = b.across[i][1] <= a.across[i][0] + TOUCHING
    if (!under && !over) continue
    const facing = dot(PLANES[i], toViewer)
    if (Math.abs(facing) < 0.02) return 'apart' // the viewer looks along the plane: neither can cover the other
    if (under === facing > 0) before = true
    else after = true
  }
  return before && after ? 'apart' : before ? 'before' : after ? 'after' : 'mixed'
}
const overlap = ({ screen: a }: Extent, { screen: b }: Extent) =>
  !(a[2] < b[0] || b[2] < a[0] || a[3] < b[1] || b[3] < a[1])

export function backToFront<P extends Extent>(parts: P[]): P[] {
  // what comes before each part
  const must = parts.map(() => new Set<number>())
  const should = parts.map(() => new Set<number>())
  for (let i = 0; i < parts.length; i++) {
    for (let j = i + 1; j < parts.length; j++) {
      if (!overlap(parts[i], parts[j])) continue
      const order = relation(parts[i], parts[j])
      if (order === 'before') must[j].add(i)
      else if (order === 'after') must[i].add(j)
      else if (order === 'mixed') should[j].add(i)
    }
  }
  const waiting = new Set(parts.keys())
  const sorted: P[] = []
  const cost = (i: number) => must[i].size * 1e4 + (should[i].size && 100 + parts[i].nearness)
  while (waiting.size) {
    const next = freest(waiting, cost)
    waiting.delete(next)
    sorted.push(parts[next])
    for (const i of waiting) {
      must[i].delete(next)
      should[i].delete(next)
    }
  }
  return sorted
}
/** The first part that nothing holds back, else the one with the least cost. */
function freest(waiting: Set<number>, cost: (i: number) => number) {
  let best = -1
  let least = 1e9
  for (const i of waiting) {
    const c = cost(i)
    if (c < least) {
      least = c
      best = i
    }
    if (!c) break
  }
  return best
}
