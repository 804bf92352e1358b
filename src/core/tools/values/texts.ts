import { X } from '@/framework/errors'
import { readJson } from './readJson'

/** Null for whatever is no JSON text. */
export function JSON_PARSE<T = any>(text: unknown): T | null {
  if (typeof text !== 'string' || text === '') return null
  try {
    return readJson(text)
  } catch {
    // The log strikes out secrets.
    X.warn(`JSON_PARSE error json string = ${text}`)
    return null
  }
}

/** Nothing, an empty text or an empty list; a record never is. */
export const ObjIsEmpty = (value: unknown): value is null | undefined | '' | readonly [] =>
  value === null || value === undefined || (value as ArrayLike<unknown>).length === 0

/** "a|b" */
export const convertStringToArray = (text: string): string[] => text.split('|')

/** "a,1|b,2" */
export const convertStringToTwoDimensionalArray = (text: string): string[][] =>
  convertStringToArray(text).map(entry => entry.split(','))
