import { LOCAL } from '@/core/local'

/** Ids of the units' texts. */
const MONTH = '100024'
const DAY = '100004'
const HOUR = '100005'
const SHORT_HOUR = '100023'
const MINUTE = '100006'
const SECOND = '100007'

/** Part of a second counts as a whole one: no countdown shows 0 while there is time left. */
function split(time: number) {
  const seconds = Math.ceil(time)
  const hours = Math.floor(seconds / 3600)
  return { hours, minutes: Math.floor((seconds % 3600) / 60), seconds: seconds % 60 }
}

const write = (amount: number, unit: string) => amount + LOCAL.getText(unit)

/** "100:00:00", or with `showDay` "4d04:00:00"; nothing when the time is over. */
export function getSimpleTimeShow(time: number, showDay = false): string {
  if (time <= 0) return ''
  const { hours, minutes, seconds } = split(time)
  const days = showDay ? Math.floor(hours / 24) : 0
  const clock = [hours - 24 * days, minutes, seconds].map(part => String(part).padStart(2, '0')).join(':')
  return days > 0 ? write(days, DAY) + clock : clock
}

/** The two largest units: "1h1m", or "1h" when there are no minutes. */
export function getShortTimeShow(time: number): string {
  const [first, next] = shortParts(time)
  return write(...first!) + (next?.[0] ? write(...next) : '')
}

/** The largest unit alone. */
export const getShortTimeShowSingle = (time: number): string => write(...shortParts(time)[0]!)

type Part = [amount: number, unit: string]

/** From the largest unit that is there down to the seconds, which always are. */
function shortParts(time: number): Part[] {
  const { hours, minutes, seconds } = split(time)
  const parts: Part[] = [
    [Math.floor(hours / 24), DAY],
    [hours % 24, SHORT_HOUR],
    [minutes, MINUTE],
    [seconds, SECOND],
  ]
  return parts.slice(parts.findIndex(([amount], i) => amount > 0 || i === 3))
}

/** The largest unit, with months of 30 days; nothing when the time is over. `GetTimeShow` writes a date. */
export function getTimeShow(time: number): string {
  if (time <= 0) return ''
  const { hours, minutes, seconds } = split(time)
  const days = Math.floor(hours / 24)
  if (days >= 30) return write(Math.floor(days / 30), MONTH)
  if (days > 0) return write(days, DAY)
  if (hours > 0) return write(hours, HOUR)
  return minutes > 0 ? write(minutes, MINUTE) : write(seconds, SECOND)
}
