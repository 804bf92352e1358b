import { type Player, slice } from './Player'
import { at, nextDay } from './time'

/**
 * A player's counters of the day: they are made anew each day. `tell` runs at midnight, if online, to push them.
 *
 *     const askedOf = dailySlice(() => ({ times: 0 }), player => player.push(…))
 */
export function dailySlice<S>(make: () => S, tell: (player: Player) => void): (player: Player) => S {
  const dayOf = slice(() => ({ until: 0, counters: make() }))
  return player => {
    const day = dayOf(player)
    if (day.until !== nextDay()) {
      Object.assign(day, { until: nextDay(), counters: make() })
      at(day.until, () => player.server.sessionOf(player) && tell(player))
    }
    return day.counters
  }
}
