import { seconds } from '../core/time'
import { type Alliance, allianceSlice } from './Alliance'

/** How often the members have done what the star tasks ask for. */
export const deedsOf = allianceSlice(() => ({ donation: 0, help: 0, rallyBoss: 0, fortress: 0 }))

/** When they have last done it. */
export const deedTimesOf = allianceSlice(() => ({ donation: 0, help: 0, rallyBoss: 0, fortress: 0 }))

/** Counts for the star tasks: `allianceDid(alliance, 'donation')`. */
export function allianceDid(alliance: Alliance, deed: keyof ReturnType<typeof deedsOf>, times = 1): void {
  deedsOf(alliance)[deed] += times
  deedTimesOf(alliance)[deed] = seconds()
}
