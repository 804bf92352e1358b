import { GameTools } from '@/core/tools'

/** A pair this close ends the search early. */
const BESIDE = 2

/** The two of these cells that lie closest together; nothing when there are fewer than two. */
export function nearestPair(cells: readonly number[]): number[] {
  const points = cells.map(GameTools.getMapPosByPosId)
  let pair = cells.slice(0, 2)
  let least = Number.POSITIVE_INFINITY
  for (const [i, a] of points.entries())
    for (let j = i + 1; j < points.length; j++) {
      const b = points[j]!
      const distance = Math.hypot(a.x - b.x, a.y - b.y)
      if (distance >= least) continue
      least = distance
      pair = [cells[i]!, cells[j]!]
      if (distance <= BESIDE) return pair
    }
  return pair.length < 2 ? [] : pair
}
