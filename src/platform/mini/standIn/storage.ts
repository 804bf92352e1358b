/*
 * Serves key-value storage both synchronously and through call objects that are answered with
 * `succeed` or `refuse`. Reading, writing and deleting one value add the prefix to the caller's
 * key; clearing and measuring start from the device's keys and keep those with the prefix, so
 * entries without it are left alone.
 */
import { device } from '@/engine'
import { LocalStorageUtils } from '@/framework/storage'
import type { Answered } from '../runtime'
import { refuse, succeed } from './answers'

const PREFIX = 'standInMini_'
const LIMIT_KB = 10_240

const keys = () =>
  device()
    .storage.keys()
    .filter(key => key.startsWith(PREFIX))
const read = (key: string) => LocalStorageUtils.get(PREFIX + key, false)
const write = (key: string, value: unknown) => LocalStorageUtils.set(PREFIX + key, value, false)

/** The platform's values by key, kept in the device's storage. */
export const storage = {
  getStorageSync: (key: string) => read(key) ?? '',
  setStorageSync: write,
  removeStorageSync: (key: string) => LocalStorageUtils.del(PREFIX + key, false),

  getStorage(call: Answered<{ data: unknown }> & { key: string }) {
    const data = read(call.key)
    // Only null counts as missing here, where `getStorageSync` would give an empty text.
    if (data === null) refuse(call, { errMsg: 'getStorage:fail' })
    else succeed(call, { data })
  },

  setStorage(call: Answered & { key: string; data: unknown }) {
    write(call.key, call.data)
    succeed(call, {})
  },

  clearStorageSync() {
    for (const key of keys()) device().storage.remove(key)
  },

  getStorageInfoSync() {
    // `keys()` keeps the prefix, so the device can be asked directly.
    const used = keys().reduce((sum, key) => sum + (device().storage.get(key)?.length ?? 0), 0)
    // Rounds up: a total length of 1,025 gives 2.
    return { currentSize: Math.ceil(used / 1024), limitSize: LIMIT_KB }
  },
}
