import { DAY } from '@/core/const/time'
import { clearTimer, host, setTimer } from '@/engine'
import { onRefusal } from './transaction'

/** Seconds since 1970. */
export const seconds = () => Math.floor(host().now() / 1000)

/** Seconds that the server's clock is ahead of UTC. Its days begin at midnight by that clock. */
export const UTC_OFFSET = 0

/** The next daily reset, in seconds. */
export const nextDay = () => (Math.floor(seconds() / DAY) + 1) * DAY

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
