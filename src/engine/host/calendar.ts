import { host } from './Host'

// The device's local calendar. Times are milliseconds since 1970.

const MINUTE = 60_000
const DAY = 86_400_000

/** What the device's clock and calendar show at that time: the UTC fields of the result. */
export const localDate = (time: number): Date => new Date(time - MINUTE * host().timeZoneOffset(time))

/** When they show it. If a change of the clock repeats that hour, the first time; if it skips it, an hour later. */
export function timeOfLocalDate(shown: Date): number {
  const after = (time: number) => shown.getTime() + MINUTE * host().timeZoneOffset(time)
  const first = after(shown.getTime() - DAY)
  const second = after(first)
  return after(second) === second ? second : first
}

/** The number of the local day that holds this time. It grows by one each midnight. */
export const dayOf = (time: number): number => Math.floor(localDate(time).getTime() / DAY)

export const startOfDay = (day: number): number => timeOfLocalDate(new Date(day * DAY))
