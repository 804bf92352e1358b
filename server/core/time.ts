import { host } from '@/engine'

const DAY = 86_400

/** Seconds since 1970. */
export const seconds = () => Math.floor(host().now() / 1000)

/** When everything that counts a day begins anew. */
export const nextDay = () => (Math.floor(seconds() / DAY) + 1) * DAY
