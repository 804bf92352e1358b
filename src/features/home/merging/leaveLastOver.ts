/**
 * The server pairs the first id with the last, the second with the last but one, and leaves the middle one of an odd
 * count unmerged. Moves the last id to the middle so that it is the one left over. `count` also includes an item that
 * has no id yet.
 */
export function leaveLastOver<Id>(ids: readonly Id[], count: number): Id[] {
  const order = [...ids]
  if (count % 2 === 0 || ids.length < 3) return order
  const middle = Math.floor(ids.length / 2)
  const last = order.length - 1
  ;[order[middle], order[last]] = [order[last]!, order[middle]!]
  return order
}
