// The rules of the world boss that client and server share.
import { DAY } from '@/core/const/time'

/** The column "type" of "boss_reward", and the parameter of the ranking's request. */
export enum RankType {
  Personal = 1,
  Kill = 2,
  Alliance = 3,
}

export const numbersIn = (setting: string): number[] => setting.split('|').filter(Boolean).map(Number)

/** The opening hours are those of UTC+8. */
const ZONE = 8

/** For each opening hour, the seconds until the clock next shows it: 0 when it does now. */
export const secondsToHours = (hours: number[], now: number): number[] =>
  hours.map(hour => (((Math.round(3600 * (hour - ZONE)) - now) % DAY) + DAY) % DAY)
