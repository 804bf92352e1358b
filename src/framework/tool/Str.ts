import { host } from '@/engine'

export { customDateToTimestamp, dateTime, dateTimeFormat, nowDateTime } from './dates'

export const ltrim = (text: string) => text.trimStart()
export const rtrim = (text: string) => text.trimEnd()
export const trim = (text: string) => text.trim()

export const repeat = (count: number, text: string) => text.repeat(Math.max(0, count))

/** Exactly `count` characters: a longer text loses its first ones. */
export const padLeft = (text: string | number, count: number, fill: string | number) =>
  count > 0 ? `${repeat(count, String(fill))}${text}`.slice(-count) : ''

/** Exactly `count` characters: a longer text loses its last ones. */
export const padRight = (text: string | number, count: number, fill: string | number) =>
  `${text}${repeat(count, String(fill))}`.slice(0, Math.max(0, count))

/** Absent or blank; 0 is neither. */
export const isEmpty = (x: unknown) => x === null || x === undefined || String(x).trim() === ''

/** Without its folders and its extension: "ui/icons/a.b.png" is "a.b". */
export function getFilename(path?: string | null): string {
  const name = path?.split(/[/\\]/).at(-1) ?? ''
  return name.includes('.') ? name.slice(0, name.lastIndexOf('.')) : name
}

export const addFileType = (path: string, type: string) =>
  path.toLowerCase().endsWith(type.toLowerCase()) ? path : path + type

/** All matches of a global pattern, each with its place and its groups. */
export const matchs = (pattern: RegExp, text: string) => [...text.matchAll(pattern)]

/** "{0}" becomes the first argument, and so on; a blank argument leaves nothing. */
export function format(template: string, ...args: unknown[]): string {
  // Replaced in sequence, since an argument may itself contain a later placeholder.
  return args.reduce<string>(
    (text, arg, i) => text.replaceAll(`{${i}}`, () => (isEmpty(arg) ? '' : String(arg))),
    String(template),
  )
}

/** "{name}" becomes the record's field of that name. */
export const formatObject = (template: string, record: Record<string, any>) =>
  template.replace(/\{([^{}]+)\}/g, (_, name) => String(record[name] ?? ''))

export const formatArray = (template: string, list?: readonly Record<string, any>[] | null, separator = '') =>
  (list ?? []).map(record => formatObject(template, record)).join(separator)

/** 1234567 is "1,234,567". */
export const formatNumbericThousand = (n: number, rate = 1) =>
  String(Math.floor(n / rate)).replace(/\B(?=(\d{3})+$)/g, ',')

/** 1500000 is "1 M". */
export function formatNumbericK(n: number): string {
  for (const [power, unit] of ['T', 'G', 'M', 'K'].entries()) {
    const rate = 1000 ** (4 - power)
    if (n >= rate) return `${formatNumbericThousand(n, rate)} ${unit}`
  }
  return formatNumbericThousand(n)
}

/** Below 0 when version `a` is the older: "2.0.9" and "2.1". */
export function versionCompare(a: string, b: string): number {
  const [left, right] = [a, b].map(version => version.split('.').map(part => Number.parseInt(part, 10) || 0))
  for (let i = 0; i < Math.max(left!.length, right!.length); i++) {
    const difference = (left![i] ?? 0) - (right![i] ?? 0)
    if (difference) return difference
  }
  return 0
}

let guids = 0

/** A new text on every call. */
export const guid = () => `${host().now().toString(36)}-${++guids}-${host().random().toString(36).slice(2)}`
