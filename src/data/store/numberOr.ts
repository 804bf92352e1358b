import { reportBad } from './eachEntry'

/** A number from the server. What is absent keeps the known value; so does what is no number, which is reported. */
export function numberOr<Known>(known: Known, told: unknown, name: string): number | Known {
  if (typeof told === 'number' && Number.isFinite(told)) return told
  if (told !== undefined) reportBad(name, `${name} is no number`)
  return known
}
