/** The whole number at the start of a text, hexadecimal after "0x"; NaN when there is none. */
// biome-ignore lint/correctness/useParseIntRadix: a fixed one would not read hexadecimal
export const readInt = (text: string) => Number.parseInt(text)

/** The number at the start of a value's text, or the default when there is none or it is infinite. */
export const NumUtil = {
  /** 12.7 and "12abc" are both 12. */
  toInt: (value: unknown, def = 0) => finite(readInt(String(value)), def),
  toFloat: (value: unknown, def = 0) => finite(Number.parseFloat(String(value)), def),
}

const finite = (number: number, def: number) => (Number.isFinite(number) ? number : def)
