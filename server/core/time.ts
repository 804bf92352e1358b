import { clearTimer, dayOf, host, setTimer, startOfDay } from '@/engine'
import { onRefusal } from './transaction'

/** Seconds since 1970. */
export const seconds = () => Math.floor(host().now() / 1000)

/** The number of the day. Days begin at local midnight, as they do on the player's device beside the server. */
export const today = () => dayOf(host().now())

/** The midnight at which a day begins, in seconds. */
export const midnightOf = (day = today()) => startOfDay(day) / 1000

/** The next daily reset, in seconds. */
export const nextDay = () => midnightOf(today() + 1)

/** A real timer that is set for longer, about 25 days, fires at once. */
const LONGEST_WAIT_MS = 2 ** 31 - 1

/** Runs `work` at the start of that second. */
export function at(second: number, work: () => void): number {
  const wait = 1000 * second - host().now()
  const timer =
    wait > LONGEST_WAIT_MS ? setTimer(() => at(second, work), LONGEST_WAIT_MS) : setTimer(work, wait)
  onRefusal(() => clearTimer(timer))
  return timer
}
