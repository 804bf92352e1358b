// The plane's timetable. It follows from the clock alone.
import province from '#/content/tables/world/province'
import type { FlightRecord } from '#/protocol/airDrops'
import type { Position } from '#/protocol/core'
import { circuitSeconds, legAfter, partWay, pointIdOf, readRoute } from '@/core/world'
import { settingText } from '../core/settings'
import { centreOf } from '../world/cities/settling'
import { nearest } from '../world/map/places'

const LEGS = readRoute(settingText)
const CIRCUIT = circuitSeconds(LEGS)
/** Seconds from one take-off to the next: one circuit, and a pause. */
export const PERIOD = CIRCUIT + 180

/** A place of the route at which crates fall, so many seconds after the take-off. */
export interface Stop extends Position {
  after: number
}

const route = Array.from({ length: CIRCUIT }, (_, i): Stop => {
  const { index, flown } = legAfter(LEGS, i + 1)
  const { from, to, seconds } = LEGS[index]!
  const { x, y } = partWay(from, to, flown / seconds)
  return { x: Math.round(x), y: Math.round(y), after: i + 1 }
})

/** Seconds of flight from a province's centre to its stop: the crates fall outside the crowd of cities. */
const BEYOND = 7

/** The plane's stops, one for each province. */
export const STOPS: Stop[] = province.rows.map(
  ({ id }) => route[(nearest(centreOf(id), route)!.after + BEYOND) % CIRCUIT]!,
)

/** The last take-off up to this second. */
export const takeOff = (second: number): number => second - (second % PERIOD)

export function flightAt(second: number): FlightRecord {
  const start = takeOff(second)
  const drops = STOPS.map(stop => ({ time: start + stop.after, point: pointIdOf(stop) }))
  return { start, end: start + CIRCUIT, drops }
}
