// Arithmetic that the game and its server share: both must come to the same whole number.

/** The `value_type` of an effect that is counted in hundredths of a per cent: of 10,000, a value of 700 is 7 %. */
export const PER_CENT = 10_000

/** Rounds up, ignoring floating-point error: 100 × 0.07 is 7, not 8. */
export const roundUp = (value: number): number => Math.ceil(Number(value.toPrecision(12)))

/** The share in whole per cent, rounded up: 700 of 10000 is 7. */
export const percentOf = (share: number, whole: number): number => roundUp((100 * share) / whole)

/** A value with what raises it: plain numbers first, then hundredths of a per cent. It may be a fraction. */
export const raised = (value: number, flat: number, hundredths: number): number =>
  value + flat + (hundredths / PER_CENT) * (value + flat)

const HOUR = 60
const DAY = 1440
const MOST = 1000

/**
 * Gold that ends a waiting time at once. The rates are those of the table "data_config", gold a minute for the first
 * hour, the rest of the day and all beyond: "1|0.5|0.2".
 */
export function speedUpPrice(seconds: number, rates: string): number {
  const [first = 0, second = 0, third = 0] = rates.split('|').map(Number)
  const minutes = seconds / 60
  const price =
    first * Math.min(minutes, HOUR) +
    second * Math.min(Math.max(minutes - HOUR, 0), DAY - HOUR) +
    third * Math.max(minutes - DAY, 0)
  return Math.min(Math.max(roundUp(price), 1), MOST)
}
