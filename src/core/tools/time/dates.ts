import { LOCAL } from '@/core/local'
import { host } from '@/engine'
import { service } from '@/framework/service'
import { Str } from '@/framework/tool'

// Instants are seconds since 1970; days and hours are those of the device's time zone.

const dateOf = (instant: number) => new Date(1000 * instant)
const write = (instant: number, pattern: string) => Str.dateTimeFormat(dateOf(instant), pattern)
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
export const getZeroTimeByTime = (instant: number): number =>
  Math.floor(dateOf(instant).setHours(0, 0, 0, 0) / 1000)

/** The rest of the day, "23:59:59" at midnight. */
export function getCountdownToZero(): string {
  const now = dateOf(service('data').ServerFloatTime)
  return [23 - now.getHours(), 59 - now.getMinutes(), 59 - now.getSeconds()]
    .map(part => String(part).padStart(2, '0'))
    .join(':')
}

/** It is the last second of the day. */
export const isTimeZero = (): boolean => getCountdownToZero() === '00:00:00'

/** A number that no other day of the year has, for what is done once a day. By the device's own clock. */
export function GetTimeOfDay(): number {
  const today = new Date(host().now())
  return 31 * today.getMonth() + today.getDate()
}
