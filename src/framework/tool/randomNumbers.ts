import { host } from '@/engine'

/**
 * `min` plus a whole number of steps up to `max`; the two ends come up half as often as what lies between.
 * `getRandomNum` leaves `max` out.
 */
export const GetRandomNum = (min: number, max: number) => min + Math.round(host().random() * (max - min))

export const GetRandomFloat = (min: number, max: number) => min + host().random() * (max - min)
