import { type Point, point, type Rect } from '@/engine'

/** The shortest way for `box` to a place inside `room` where it lies on none of `taken`; null where there is none. */
export function nearestRoom(box: Rect, room: Rect, taken: readonly Rect[]): Point | null {
  const ways = (at: 'x' | 'y', length: 'width' | 'height') => {
    const [least, most] = [room[at] - box[at], room[at] + room[length] - box[at] - box[length]]
    // The nearest free place touches what was in the way.
    const sides = taken.flatMap(one => [one[at] - box[at] - box[length], one[at] + one[length] - box[at]])
    return [...new Set([0, least, most, ...sides])].filter(way => way >= least && way <= most)
  }
  const isFree = (x: number, y: number) => !taken.some(one => overlap(box, x, y, one))
  const [across, up] = [ways('x', 'width'), ways('y', 'height')]
  let nearest: Point | null = null
  let least = Infinity
  for (const x of across)
    for (const y of up) {
      const length = Math.hypot(x, y)
      if (length >= least || !isFree(x, y)) continue
      nearest = point(x, y)
      least = length
    }
  return nearest
}

/** Touching edges don't count. */
const overlap = (box: Rect, x: number, y: number, other: Rect) =>
  box.x + x < other.x + other.width &&
  other.x < box.x + x + box.width &&
  box.y + y < other.y + other.height &&
  other.y < box.y + y + box.height
