import type { GameServer } from '../core/GameServer'
import { type Player, slice } from '../core/Player'
import { Refusal } from '../core/refusals'
import { sharedSlice } from '../core/Slices'
import { midnightOf, today } from '../core/time'
import type { Activity } from './Activity'

/** The day on which the server first ran an activity. */
export const firstDayOf = sharedSlice(() => ({ day: today() }))

/** The round that runs now: its times in seconds, and its day from 1. */
export function roundOf(server: GameServer, { days = 7 }: Pick<Activity, 'days'>) {
  const passed = (today() - firstDayOf(server).day) % days
  const first = today() - passed
  return { begintime: midnightOf(first), endtime: midnightOf(first + days), today: passed + 1 }
}

export const activitiesOf = (player: Player): Activity[] =>
  player.server.features
    .flatMap(feature => feature.activities ?? [])
    .filter(({ isFor }) => isFor?.(player) ?? player.kind === 'rich')

/** Refuses an activity that doesn't run for the player, or that is of another kind than the request is for. */
export function runningActivity(player: Player, id: number, kind?: Activity['showUiType']): Activity {
  const activity = activitiesOf(player).find(one => one.id === id)
  if (!activity || (kind && activity.showUiType !== kind)) throw new Refusal('activity_over')
  return activity
}

/**
 * A player's state in an activity, which is made anew for each round:
 *
 *     const cardsOf = activitySlice(() => ({ flips: 0 }))
 *     cardsOf(player, CARDS).flips++
 */
export function activitySlice<S>(
  make: (player: Player) => S,
  /** Hears of the state of an earlier round before it goes. */
  ended?: (player: Player, activity: Activity, state: S) => void,
): (player: Player, activity: Activity) => S {
  const statesOf = slice(() => new Map<number, { begintime: number; state: S }>())
  return (player, activity) => {
    const states = statesOf(player)
    const { begintime } = roundOf(player.server, activity)
    const known = states.get(activity.id)
    if (known?.begintime !== begintime) {
      states.set(activity.id, { begintime, state: make(player) })
      if (known) ended?.(player, activity, known.state)
    }
    return states.get(activity.id)!.state
  }
}
