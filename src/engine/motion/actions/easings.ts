/** Bends the progress of a motion, from 0 to 1; may swing beyond both. */
export type Easing = (progress: number) => number

const OVERSHOOT = 1.70158

export const linear: Easing = t => t
export const backIn: Easing = t => t * t * ((OVERSHOOT + 1) * t - OVERSHOOT)
export const backOut: Easing = t => 1 - backIn(1 - t)
export const sineIn: Easing = t => (t === 1 ? 1 : 1 - Math.cos((t * Math.PI) / 2))
export const quadIn: Easing = t => t * t
export const expoOut: Easing = t => (t === 1 ? 1 : 1 - 2 ** (-10 * t))
/** Slow at first for a rate above 1. */
export const powerIn =
  (rate: number): Easing =>
  t =>
    t ** rate
/** Fast at first for a rate above 1. */
export const powerOut = (rate: number): Easing => powerIn(1 / rate)
