import { clearTimer, host, setTimer } from '@/engine'
import { onRefusal } from './transaction'

const DAY = 86_400

/** Seconds since 1970. */
export const seconds = () => Math.floor(host().now() / 1000)

/** When everything that counts a day begins anew. */
export const nextDay = () => (Math.floor(seconds() / DAY) + 1) * DAY

/** Does something when that second begins. */
export function at(second: number, work: () => void): number {
  const timer = setTimer(work, 1000 * second - host().now())
  onRefusal(() => clearTimer(timer))
  return timer
}
