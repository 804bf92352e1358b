import { readInt } from './NumUtil'

/** Widens a default's type: 0 to any number, {} or null to any value. */
type Kind<T> = T extends number
  ? number
  : T extends string
    ? string
    : T extends boolean
      ? boolean
      : T extends null | undefined | readonly never[]
        ? any
        : Record<never, never> extends T
          ? any
          : T

/** True for null and undefined only, not for 0, "" or false. */
export const isEmpty = (x: unknown): x is null | undefined => x === null || x === undefined

/** The field, or the default when the record or the field is absent. */
export function getProperty<T>(record: any, name: string | number, def: T): Kind<T> {
  return (record ? record[name] : undefined) ?? def
}

/** Walks from field to field; the default when the way breaks off: `getPropertyByNames(reply, 0, 'army', 'num')`. */
export function getPropertyByNames<T>(record: any, def: T, ...names: (string | number)[]): Kind<T> {
  return walk(record, names) ?? def
}

/** The same for a text; a number comes as its decimal text. */
export function getPropertyStringByNames<T>(record: any, def: T, ...names: (string | number)[]): Kind<T> {
  const end = walk(record, names)
  return (typeof end === 'string' || typeof end === 'number' ? String(end) : def) as Kind<T>
}

/** The same for a number; a text is read as a whole number, and one that is none gives NaN, not the default. */
export function getPropertyNumberByNames<T>(record: any, def: T, ...names: (string | number)[]): Kind<T> {
  const end = walk(record, names)
  if (typeof end === 'number') return end as Kind<T>
  return (typeof end === 'string' ? readInt(end) : def) as Kind<T>
}

function walk(record: any, names: (string | number)[]): any {
  if (names.length === 0) return undefined
  let value = record
  for (const name of names) {
    if (!value) return undefined
    value = value[name]
  }
  return value
}

/** `is(x, String)` asks for the basic kind, `is(x, SomeClass)` for the class or one derived from it. */
export const is = <T>(x: unknown, kind: abstract new (...args: any[]) => T): x is T =>
  !isEmpty(x) && Object(x) instanceof kind

export const isString = (x: unknown): x is string => typeof x === 'string'
export const isNumber = (x: unknown): x is number => typeof x === 'number'
// biome-ignore lint/complexity/noBannedTypes: any function will do
export const isFunction = (x: unknown): x is Function => typeof x === 'function'

export const getClassName = (x: any): string => x?.constructor?.name ?? ''
