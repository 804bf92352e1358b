import type { GameServer } from '../core/GameServer'
import { type Player, slice } from '../core/Player'
import { Refusal } from '../core/refusals'
import { sharedSlice } from '../core/Slices'
import { midnightOf, today } from '../core/time'
import type { Activity } from './Activity'

/** The day on which the server first ran an activity. */
export const firstDayOf = sharedSlice(() => ({ day: today() }))

/** The round that runs now: its times in seconds, and its day from 1. */
export function roundOf(
  server: GameServer,
  { days = 7 }: Pick<Activity, 'days'>,
  firstDay = firstDayOf(server).day,
) {
  const passed = (today() - firstDay) % days
  const first = today() - passed
  return { begintime: midnightOf(first), endtime: midnightOf(first + days), today: passed + 1 }
}

export const roundFor = (player: Player, activity: Activity): ReturnType<typeof roundOf> =>
  roundOf(player.server, activity, activity.firstDay?.(player))

const allActivities = ({ server }: Player) => server.features.flatMap(feature => feature.activities ?? [])

export const activitiesOf = (player: Player): Activity[] =>
  allActivities(player).filter(({ isFor }) => isFor?.(player) ?? player.kind === 'rich')

/** Refuses an activity that doesn't run for the player, or that is of another kind than the request is for. */
export function runningActivity(player: Player, id: number, kind?: Activity['showUiType']): Activity {
  const activity = activitiesOf(player).find(one => one.id === id)
  if (!activity || (kind && activity.showUiType !== kind)) throw new Refusal('activity_over')
  return activity
}

/** One for each slice: ends the player's earlier round in the activity, if he has taken part. */
const endings: ((player: Player, activity: Activity) => void)[] = []

/** Ends what is over. Without it an activity that doesn't run for the player any more would never hear of him again. */
export function endRounds(player: Player): void {
  for (const activity of allActivities(player)) for (const end of endings) end(player, activity)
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
  const end = (player: Player, activity: Activity) => {
    const known = statesOf(player).get(activity.id)
    if (!known || known.begintime === roundFor(player, activity).begintime) return
    statesOf(player).delete(activity.id)
    ended?.(player, activity, known.state)
  }
  endings.push(end)
  return (player, activity) => {
    end(player, activity)
    const states = statesOf(player)
    if (!states.has(activity.id))
      states.set(activity.id, { begintime: roundFor(player, activity).begintime, state: make(player) })
    return states.get(activity.id)!.state
  }
}
