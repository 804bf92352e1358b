import { host } from '@/engine'
import { FWSEnv } from '../errors'
import { LocalStorageUtils } from '../storage'
import { Str } from '../tool'
import { addParam, getParams, plainName } from './params'
import { isUrl, URL } from './URL'

const PINNED = 'CACHEURL::'
const CACHED = 'HTTPURL::'
/** Caches between us and the host keep a stamped address this long. */
const STAMP_SECONDS = 180

/** The address with a stamp that changes every three minutes, or every second when forced. */
export function addTimespan(url: string, force = false): string {
  const seconds = host().now() / 1000
  const stamp = `__ts__=${Math.floor(force ? seconds : seconds / STAMP_SECONDS)}`
  const query = url.indexOf('?') + 1
  const stamped = query ? `${url.slice(0, query)}${stamp}&${url.slice(query)}` : `${url}?${stamp}`
  // The URL must still end with the file's extension, from which loaders detect the type.
  const extension = url.includes('.') ? url.slice(url.lastIndexOf('.')) : ''
  return extension ? `${stamped}&__tn__=${extension}` : stamped
}

/** The address by which the file was last loaded, or a newly stamped one. */
export function getTargetUrl(url: string): string {
  const pinned = LocalStorageUtils.get<string>(PINNED + url)
  return Str.isEmpty(pinned) ? addTimespan(url) : pinned!
}

/** Pins the URL that loaded the file, so that later loads reuse it and hit the cache. */
export function setTargetUrl(url: string, fullUrl: string): void {
  LocalStorageUtils.set(PINNED + url, fullUrl)
}

/** The kept text of a file; null without one, and always in development. */
export const getHttpCache = (url: string): string | null =>
  FWSEnv.HTTP_CACHE_ENABLED ? LocalStorageUtils.get(CACHED + url) : null

export function setHttpCache(url: string, text: string): void {
  if (FWSEnv.HTTP_CACHE_ENABLED) LocalStorageUtils.set(CACHED + url, text)
}

/** Name and encoded value of each field, joined by "&". */
export const getQueryString = (record: Record<string, unknown>) =>
  Object.entries(record)
    .map(([name, value]) => `${name}=${encodeURIComponent(String(value))}`)
    .join('&')

export { addParam, getParams, isUrl, plainName, URL }
