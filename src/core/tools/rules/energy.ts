import type { EnergyState } from '#/protocol/player'

/** The points at a time. The game and its server count alike. */
export function pointsAt(
  { point, syncTime, restorePoint, restoreSec, pointMax }: EnergyState,
  time: number,
): number {
  const passed = time - syncTime
  if (point >= pointMax || passed <= 0 || restorePoint <= 0) return point
  return Math.min(point + Math.floor((passed * restorePoint) / restoreSec), pointMax)
}
