import { DAY } from '@/core/const/time'
import { LOCAL } from '@/core/local'
import { dayOf, host, localDate, startOfDay } from '@/engine'
import { service } from '@/framework/service'
import { Str } from '@/framework/tool'
import { getSimpleTimeShow } from './durations'

// Instants are seconds since 1970. Days and times of day are those of the device's time zone.

const write = (instant: number, pattern: string) => Str.dateTimeFormat(new Date(1000 * instant), pattern)
const inChinese = () => LOCAL.getLanguage() === 'zh_cn'

/** "1-05 12:00:00": month, day and time. `getTimeShow` writes a duration. */
export const GetTimeShow = (instant: number): string =>
  write(instant, inChinese() ? 'M月dd日 hh:mm:ss' : 'M-dd hh:mm:ss')

/** The time of day, whatever its name says: "12:00:00". */
export const GetTimeShowOnlyDay = (instant: number): string => write(instant, 'hh:mm:ss')

/** "2026-01-05" */
export const GetTimeShow_Day = (instant: number): string =>
  write(instant, inChinese() ? 'yyyy年MM月dd日' : 'yyyy-MM-dd')

/** "2026/01/05" */
export const GetTimeShow_Day2 = (instant: number): string => write(instant, 'yyyy/MM/dd')

/** Compares with the server's time unless told otherwise. */
export const isSameDayStampS = (a: number, b = 0): boolean =>
  dayOf(1000 * a) === dayOf(1000 * (b || service('data').ServerTime))

/** The midnight at which the day of the instant began. */
export const getZeroTimeByTime = (instant: number): number =>
  Math.floor(startOfDay(dayOf(1000 * instant)) / 1000)

/** Whole seconds of the day that are left after the present one. */
function secondsToZero(): number {
  const present = localDate(1000 * service('data').ServerFloatTime)
  return DAY - 1 - (Math.floor(present.getTime() / 1000) % DAY)
}

/** The rest of the day, "23:59:59" at midnight. */
export const getCountdownToZero = (): string => getSimpleTimeShow(secondsToZero()) || '00:00:00'

/** Whether this is the last second of the day. */
export const isTimeZero = (): boolean => secondsToZero() === 0

/** A number that no other day of the year has, for what is done once a day. It goes by the device's own clock. */
export function GetTimeOfDay(): number {
  const today = localDate(host().now())
  return 31 * today.getUTCMonth() + today.getUTCDate()
}
