/** How fast a glide slows down, a second. */
const FRICTION = 3
/** How hard a list pulled past its edge swings back. */
const SPRING = 14
/** A finger past the edge moves the list by this share. */
const RESISTANCE = 0.5
/** Design pixels a second at which a motion counts as ended. */
const STILL = 12

/** Into the range from 0 to `end`. */
export const clamp = (value: number, end: number) => Math.min(Math.max(value, 0), end)

/** Where a list at `at`, whose range goes from 0 to `end`, stands after a finger pulled it `by` so much. */
export function pull(at: number, by: number, end: number, bounces: boolean): number {
  const edge = clamp(at + by, end)
  if (!bounces) return edge
  const outward = by > 0 ? at + by > end : at + by < 0
  if (!outward) return at + by
  const inside = clamp(at, end) === at ? edge - at : 0
  return at + inside + (by - inside) * RESISTANCE
}

/** One step of free motion: it slows down inside the range and swings back from outside. */
export function glide(
  at: number,
  speed: number,
  end: number,
  bounces: boolean,
  dt: number,
): [at: number, speed: number] {
  const edge = clamp(at, end)
  const leaves = (at === 0 && speed < 0) || (at === end && speed > 0)
  if (at !== edge || leaves) return bounces ? swing(at, edge, speed, dt) : [edge, 0]
  const slower = speed * Math.exp(-FRICTION * dt)
  const next = at + (speed - slower) / FRICTION
  // It comes to the edge first, so that the way past it doesn't depend on the frame rate.
  return [clamp(next, end), Math.abs(slower) < STILL ? 0 : slower]
}

/** A critically damped spring, which returns to the edge without oscillating. */
function swing(at: number, edge: number, speed: number, dt: number): [at: number, speed: number] {
  const beyond = at - edge
  const push = speed + SPRING * beyond
  const fade = Math.exp(-SPRING * dt)
  const left = (beyond + push * dt) * fade
  const next = (speed - SPRING * push * dt) * fade
  return Math.abs(left) < 0.5 && Math.abs(next) < STILL ? [edge, 0] : [edge + left, next]
}
