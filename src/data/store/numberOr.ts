import { reportBad } from './eachEntry'

/** Reads a number from the server. A missing value keeps the known one; so does a non-number, which is reported. */
export function numberOr<Known>(known: Known, told: unknown, name: string): number | Known {
  if (typeof told === 'number' && Number.isFinite(told)) return told
  if (told !== undefined) reportBad(name, `${name} is no number`)
  return known
}
