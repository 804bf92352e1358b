import { type Player, slice } from './Player'
import { today } from './time'

const endings: ((player: Player) => unknown)[] = []

/** Ends the player's earlier day for all who want to hear of it, whether or not anybody asks for today's counters. */
export function endDay(player: Player): void {
  for (const end of endings) end(player)
}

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
  const countersOf = (player: Player) => {
    const day = dayOf(player)
    if (day.number !== today()) {
      const { counters } = day
      Object.assign(day, { number: today(), counters: make(player) })
      ended?.(player, counters)
    }
    return day.counters
  }
  if (ended) endings.push(countersOf)
  return countersOf
}
