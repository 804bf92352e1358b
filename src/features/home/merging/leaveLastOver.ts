/**
 * The server merges the first with the last, the second with the last but one, and of an odd number leaves over the one
 * in the middle. That shall be the last: it takes the middle's place. `count` also includes one that has no id yet.
 */
export function leaveLastOver<Id>(ids: readonly Id[], count: number): Id[] {
  const order = [...ids]
  if (count % 2 === 0 || ids.length < 3) return order
  const middle = Math.floor(ids.length / 2)
  const last = order.length - 1
  ;[order[middle], order[last]] = [order[last]!, order[middle]!]
  return order
}
