import { DAY } from '@/core/const/time'
import { localDate } from '@/engine'
import type { Condition, TimePoint } from '../LumShareCore'
import type { LumShareSDKData } from '../LumShareData'

/** All that the rules read, besides the day's counts. */
export interface Situation {
  data: LumShareSDKData
  /** The device's time in milliseconds. */
  now: number
}

const isAmong = (list: unknown[] | undefined, value: unknown) =>
  list?.some(entry => String(entry) === String(value)) ?? false

export function lum_isInCondition(condition: Condition | undefined, situation: Situation): boolean {
  const { data, now } = situation
  const { pfs, sys, gender, maxlevel, minlevel, newuser, bsgs, provinces, since, until } = condition ?? {}
  const { LumShareUserLevel: level, LumShareUserSex, LumShareUserRegTime } = data.LumShareUserInfo
  const { properties } = data.configData
  if (pfs && !isAmong(pfs, data.LumSharePlatform)) return false
  if (sys && data.LumShareSystem && !isAmong(sys, data.LumShareSystem)) return false
  if (gender != null && gender !== LumShareUserSex) return false
  if (maxlevel != null && level >= maxlevel) return false
  if (minlevel != null && level < minlevel) return false
  if (newuser != null && newuser !== now / 1000 - LumShareUserRegTime > DAY) return false
  const needsProvince = bsgs == null ? provinces != null : bsgs !== properties.bsgs
  if (needsProvince && !isAmong(provinces, properties.province)) return false
  return !(since && until) || lum_isInActionTime(since, until, localDate(now))
}

const isNumber = (value: unknown) => value != null && value !== '' && !Number.isNaN(Number(value))

/**
 * The window includes its start and not its end. What the two points don't both give is taken from the present. All of it
 * is local time, read and written as UTC fields.
 */
function lum_isInActionTime(since: TimePoint, until: TimePoint, present: Date): boolean {
  const isGiven = (part: keyof TimePoint) => isNumber(since[part]) && isNumber(until[part])
  const instant = (point: TimePoint) => {
    const read = (part: keyof TimePoint, otherwise: number) =>
      isGiven(part) ? Number(point[part]) : otherwise
    const weekday = present.getUTCDay() || 7
    const dayOfThisWeek = present.getUTCDate() - weekday + (read('w', weekday) || 7)
    return Date.UTC(
      read('y', present.getUTCFullYear()),
      read('m', present.getUTCMonth() + 1) - 1,
      read('d', dayOfThisWeek),
      read('h', present.getUTCHours()),
      read('i', present.getUTCMinutes()),
      read('s', present.getUTCSeconds()),
    )
  }
  // Whole seconds, as the two ends have.
  const second = present.getTime() - present.getUTCMilliseconds()
  return instant(since) <= second && second < instant(until)
}
