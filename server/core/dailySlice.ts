import { type Player, slice } from './Player'
import { today } from './time'

/**
 * A player's counters of the day: they are made anew each day. Clients learn of it with the login reply that they get at
 * midnight, and with what they then ask for.
 *
 *     const askedOf = dailySlice(() => ({ times: 0 }))
 */
export function dailySlice<S>(
  make: (player: Player) => S,
  /** Hears of the counters of an earlier day when the new day's have taken their place. */
  ended?: (player: Player, counters: S) => void,
): (player: Player) => S {
  const dayOf = slice(player => ({ number: today(), counters: make(player) }))
  return player => {
    const day = dayOf(player)
    if (day.number !== today()) {
      const { counters } = day
      Object.assign(day, { number: today(), counters: make(player) })
      ended?.(player, counters)
    }
    return day.counters
  }
}
