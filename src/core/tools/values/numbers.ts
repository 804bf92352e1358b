const UNITS = 'K M B T aa bb cc dd ee ff gg hh ii jj kk ll mm nn oo pp qq rr ss tt'
  .split(' ')
  .map((name, i) => ({ name, size: Number(`1e${3 * (i + 1)}`) }))
  .reverse()

/** 1234567 is "1.23M". */
export function GetLargeNumberShow(value: number | string | null | undefined): string {
  if (value === null || value === undefined) return ''
  const number = Number(value)
  if (number <= 0) return '0'
  const unit = UNITS.find(({ size }) => number >= size)
  if (!unit) return String(value)
  const decimals = number > 100 * unit.size ? 0 : number > 10 * unit.size ? 1 : 2
  return (number / unit.size).toFixed(decimals) + unit.name
}

/** For labels with room for six digits: only a longer number is shortened. */
export const GetFittingNumberShow = (value: number): string =>
  value < 1e6 ? String(value) : GetLargeNumberShow(value)

/** The share of the total for a progress bar: 0 without a total, and no more than `cap` where that is above 0. */
export function getFloatPercent(value: number, total: number, cap = 1): number {
  if (total <= 0) return 0
  return cap > 0 ? Math.min(value / total, cap) : value / total
}
