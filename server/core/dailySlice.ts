import { type Player, slice } from './Player'
import { nextDay } from './time'

/**
 * A player's counters of the day: they are made anew each day. Clients learn of it with the login reply that they get at
 * midnight, and with what they then ask for.
 *
 *     const askedOf = dailySlice(() => ({ times: 0 }))
 */
export function dailySlice<S>(make: () => S): (player: Player) => S {
  const dayOf = slice(() => ({ until: 0, counters: make() }))
  return player => {
    const day = dayOf(player)
    if (day.until !== nextDay()) Object.assign(day, { until: nextDay(), counters: make() })
    return day.counters
  }
}
