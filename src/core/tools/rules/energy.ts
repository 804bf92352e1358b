/** An energy that returns by itself, under the names that the server gives. Times are server seconds. */
export interface EnergyState {
  /** The points at `syncTime`. They may lie above the maximum, after a purchase. */
  point: number
  syncTime: number
  /** `restorePoint` points regenerate every `restoreSec` seconds up to the maximum; 0 points means no regeneration. */
  restorePoint: number
  restoreSec: number
  pointMax: number
}

/** The points at a time. The game and its server count alike. */
export function pointsAt(
  { point, syncTime, restorePoint, restoreSec, pointMax }: EnergyState,
  time: number,
): number {
  const passed = time - syncTime
  if (point >= pointMax || passed <= 0 || restorePoint <= 0) return point
  return Math.min(point + Math.floor((passed * restorePoint) / restoreSec), pointMax)
}
