import { LOCAL } from '@/core/local'
import { service } from '@/framework/service'
import { Str } from '@/framework/tool'
import { getSimpleTimeShow } from './durations'

// Instants are seconds since 1970. What the player reads is by his device's time zone; the days are the server's.

const write = (instant: number, pattern: string) => Str.dateTimeFormat(new Date(1000 * instant), pattern)
const inChinese = () => LOCAL.getLanguage() === 'zh_cn'

/** "1-05 12:00:00": month, day and time. */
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
  getZeroTimeByTime(a) === getZeroTimeByTime(b || service('data').ServerTime)

/** When the day of the instant began. */
export const getZeroTimeByTime = (instant: number): number => service('data').dayStart(Math.floor(instant))

/** The rest of the day, "23:59:59" at midnight. */
export function getCountdownToZero(): string {
  const { nextDay, ServerTime } = service('data')
  return getSimpleTimeShow(nextDay - ServerTime - 1) || '00:00:00'
}

/** A number that no other day of the year has, for what is done once a day. */
export function GetTimeOfDay(): number {
  const clock = service('data')
  const today = new Date(1000 * (clock.dayStart() + clock.utcOffset))
  return 31 * today.getUTCMonth() + today.getUTCDate()
}
