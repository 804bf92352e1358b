import { LOCAL } from '@/core/local'
import { NumUtil } from '@/framework/tool'

// Plain decimals, also where a number's own text would have an exponent.
const decimals = new Intl.NumberFormat('en-US', { useGrouping: false, maximumFractionDigits: 20 })

/** "a/b/c.png" is "c.png". */
export const getFileName = (path: string) => path.slice(path.lastIndexOf('/') + 1)

/** "a/b/c.png" is "c"; a name without a dot has none. */
export function getShortFileName(path: string): string {
  const name = getFileName(path)
  return name.slice(0, Math.max(0, name.lastIndexOf('.')))
}

/** "a/b/c.png" is "png"; a name without a dot is all extension. */
export function getFileExt(path: string): string {
  const name = getFileName(path)
  return name.slice(name.lastIndexOf('.') + 1)
}

/** 0.5 is "50%", 0.125 is "12.5%". Rounds by the digits shown, so 0.1235 is "12.4%" however it is stored. */
export function formatPercent(fraction: number): string {
  const percent = 100 * fraction
  const [whole, rest] = decimals.format(Math.abs(percent)).split('.') as [string, string?]
  const sign = percent < 0 ? '-' : ''
  if (!rest) return `${sign}${whole}%`
  const tenths = Number(whole + rest[0]) + (Number(rest[1] ?? 0) >= 5 ? 1 : 0)
  return `${sign}${Math.floor(tenths / 10)}.${tenths % 10}%`
}

/** 1234.56 is "1,234.56"; below 1000, and below 0, nothing is grouped. */
export function formatNumber(number: number | string): string {
  const text = typeof number === 'number' ? decimals.format(number) : number
  if (Number(number) < 1000) return text
  const [whole, ...rest] = text.split('.') as [string, ...string[]]
  return [whole.replace(/\B(?=(\d{3})+$)/g, ','), ...rest].join('.')
}

/** In the words of the player's language: "1 day 01 hour". Minutes and seconds that are zero are left out. */
export function formatTimeSecondsToSimplify(seconds: number): string {
  const [days, hours, minutes] = [86400, 3600, 60].map(unit => Math.floor(seconds / unit)) as [
    number,
    number,
    number,
  ]
  const part = (n: number, unit: string) => padNumber(n) + LOCAL.getText(unit)
  return [
    days > 0 && days + LOCAL.getText('100004'),
    hours > 0 && part(hours % 24, '100005'),
    (hours === 0 || minutes % 60 > 0) && part(minutes % 60, '100006'),
    seconds % 60 >= 1 && part(Math.floor(seconds % 60), '100007'),
  ]
    .filter(Boolean)
    .join('')
}

/** "1d 01:01:01". Of what is zero, as much is written as makes up `fields`: "00:00:59", "0d:00:00:59". */
export function formatTimers(seconds: number, fields = 3): string {
  const hours = Math.floor(seconds / 3600)
  const days = Math.floor(hours / 24)
  const minutes = Math.floor((seconds % 3600) / 60)
  const part = (n: number, place: number) => (n > 0 || fields > place ? `${padNumber(n)}:` : '')
  const start = days > 0 ? `${days}d ` : fields > 3 ? '0d:' : ''
  return start + part(hours % 24, 2) + part(minutes, 1) + padNumber(seconds % 60)
}

export const padNumber = (number: number, width = 2) => leftPad(decimals.format(number), width, '0')

/** Fills up to the width at least; a fill of several characters can go beyond. */
export function leftPad(text: string, width: number, fill = ' '): string {
  const missing = width - text.length
  return missing > 0 && fill ? fill.repeat(Math.ceil(missing / fill.length)) + text : text
}

/** Milliseconds as seconds: 1500 is "1.5s". */
export function getTimeStr(milliseconds: unknown): string {
  const time = NumUtil.toInt(milliseconds)
  return time > 0 ? `${(time / 1000).toFixed(1)}s` : '0s'
}

/** The beginning that fits into a width where a Latin letter counts 1, a Chinese character 2 and an emoji 4. */
export function cutStr(text: string, width: number): string {
  let [used, end] = [0, 0]
  for (const character of text) {
    used += character <= '\xff' ? 1 : 2 * character.length
    if (used > width) break
    end += character.length
  }
  return text.slice(0, end)
}
