import { host, localDate, timeOfLocalDate } from '@/engine'

const digits = (n: number, count = 2) => String(n).padStart(count, '0')

export const nowDateTime = () => dateTime(new Date(host().now()))

/** "2026/03/05 09:07:04:045" */
export const dateTime = (date: Date) => dateTimeFormat(date, 'yyyy/MM/dd hh:mm:ss:S')

/**
 * The device's time after a pattern such as "yy-MM-dd hh:mm:ss". One letter gives the plain number, two give two digits;
 * q is the quarter, S the milliseconds. Only the first run of each letter counts.
 */
export function dateTimeFormat(date: Date, pattern: string): string {
  const local = localDate(date.getTime())
  const number = (n: number) => (run: string) => digits(n, run.length > 1 ? 2 : 1)
  const fields: [RegExp, (run: string) => string][] = [
    [/y+/, run => digits(local.getUTCFullYear(), 4).slice(-run.length)],
    [/M+/, number(local.getUTCMonth() + 1)],
    [/d+/, number(local.getUTCDate())],
    [/h+/, number(local.getUTCHours())],
    [/m+/, number(local.getUTCMinutes())],
    [/s+/, number(local.getUTCSeconds())],
    [/q+/, number(Math.floor(local.getUTCMonth() / 3) + 1)],
    [/S+/, run => digits(local.getUTCMilliseconds(), 3).slice(0, run.length === 2 ? 2 : 3)],
  ]
  return fields.reduce((text, [run, write]) => text.replace(run, write), pattern)
}

/**
 * Seconds since 1970 of a time such as "2019-05-01-10-00-00" by the device's clock. Missing or odd fields keep their
 * defaults.
 */
export function customDateToTimestamp(text: string): number {
  const fields = [1990, 1, 1, 0, 0, 0]
  for (const [i, field] of text.split('-').slice(0, 6).entries())
    if ((i === 0 ? /^\d{4}$/ : /^\d+$/).test(field)) fields[i] = Number(field)
  const [year, month, day, hour, minute, second] = fields as [number, number, number, number, number, number]
  return timeOfLocalDate(new Date(Date.UTC(year, month - 1, day, hour, minute, second))) / 1000
}
