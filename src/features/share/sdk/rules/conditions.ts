import type { Condition, TimePoint } from '../LumShareCore'
import type { LumShareSDKData } from '../LumShareData'

/** All that the rules read, besides the day's counts. `now` is the device's time in milliseconds. */
export interface Situation {
  data: LumShareSDKData
  now: number
}

const DAY_SECONDS = 86_400

const isAmong = (list: unknown[] | undefined, value: unknown) =>
  list?.some(entry => String(entry) === String(value)) ?? false

export function lum_isInCondition(condition: Condition | undefined, { data, now }: Situation): boolean {
  const { pfs, sys, gender, maxlevel, minlevel, newuser, bsgs, provinces, since, until } = condition ?? {}
  const { LumShareUserLevel: level, LumShareUserSex, LumShareUserRegTime } = data.LumShareUserInfo
  const { properties } = data.configData
  if (pfs && !isAmong(pfs, data.LumSharePlatform)) return false
  if (sys && data.LumShareSystem && !isAmong(sys, data.LumShareSystem)) return false
  if (gender != null && gender !== LumShareUserSex) return false
  if (maxlevel != null && level >= maxlevel) return false
  if (minlevel != null && level < minlevel) return false
  if (newuser != null && newuser !== now / 1000 - LumShareUserRegTime > DAY_SECONDS) return false
  const needsProvince = bsgs == null ? provinces != null : bsgs !== properties.bsgs
  if (needsProvince && !isAmong(provinces, properties.province)) return false
  return !(since && until) || lum_isInActionTime(since, until, now)
}

const isNumber = (value: unknown) => value != null && value !== '' && !Number.isNaN(Number(value))

/** The window includes its start and not its end. What the two points don't both give is taken from the present. */
function lum_isInActionTime(since: TimePoint, until: TimePoint, now: number): boolean {
  const present = new Date(now)
  const isGiven = (part: keyof TimePoint) => isNumber(since[part]) && isNumber(until[part])
  const instant = (point: TimePoint) => {
    const read = (part: keyof TimePoint, otherwise: number) =>
      isGiven(part) ? Number(point[part]) : otherwise
    const weekday = present.getDay() || 7
    const dayOfThisWeek = present.getDate() - weekday + (read('w', weekday) || 7)
    return new Date(
      read('y', present.getFullYear()),
      read('m', present.getMonth() + 1) - 1,
      read('d', dayOfThisWeek),
      read('h', present.getHours()),
      read('i', present.getMinutes()),
      read('s', present.getSeconds()),
    ).getTime()
  }
  // Whole seconds, as the two ends have.
  const second = now - present.getMilliseconds()
  return instant(since) <= second && second < instant(until)
}
