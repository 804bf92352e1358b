import { host, setTimer } from '@/engine'

const DAY = 86_400

/** Seconds since 1970. */
export const seconds = () => Math.floor(host().now() / 1000)

/** When everything that counts a day begins anew. */
export const nextDay = () => (Math.floor(seconds() / DAY) + 1) * DAY

/** Does something when that second begins. */
export const at = (second: number, work: () => void) => setTimer(work, 1000 * second - host().now())
