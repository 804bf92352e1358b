/*
 * Checks the stored values against a fresh in-memory device per test, so nothing carries over.
 * Values go in and out through `LocalStorageUtils`, while `device.storage` shows or plants the raw
 * text beneath.
 */
import { beforeEach, expect, test } from 'vitest'
import { HeadlessDevice, installDevice } from '@/engine'
import { LocalStorageUtils } from '.'

let device: HeadlessDevice

beforeEach(() => installDevice((device = new HeadlessDevice())))

test.each([1, '1', true, [3, 1], { x: 1, name: 'a' }])('%j comes back as it was', value => {
  LocalStorageUtils.set('value', value)
  expect(LocalStorageUtils.get('value')).toEqual(value)
})

test('keys carry the prefix unless told otherwise; what is absent or no JSON is null', () => {
  LocalStorageUtils.set('lastLoginUid', '123', false)
  device.storage.set('vorq_raw', 'not json')
  expect(device.storage.get('lastLoginUid')).toBe('"123"')
  // The first is looked up as `vorq_lastLoginUid`, which was not written; the second is found, but
  // its parse error is caught.
  expect(['lastLoginUid', 'raw', 'none'].map(key => LocalStorageUtils.get(key))).toEqual([null, null, null])
  LocalStorageUtils.del('lastLoginUid', false)
  expect(LocalStorageUtils.get('lastLoginUid', false)).toBeNull()
})

test('a full storage drops cached files, never orders or the login', () => {
  // In characters of key plus JSON text, the first three entries take 126 and `app_code` needs 75
  // more, 201 in all. Evicting the cached file frees 81, which leaves 120.
  device.storage.limit = 160
  LocalStorageUtils.set('CurrentPayOrder', { id: 7 })
  LocalStorageUtils.set('lastLoginUid', '123', false)
  LocalStorageUtils.set('HTTPURL::http://h/a.json', 'x'.repeat(50))
  LocalStorageUtils.set('app_code', 'y'.repeat(60))
  expect(['CurrentPayOrder', 'app_code'].map(key => LocalStorageUtils.get(key))).toEqual([
    { id: 7 },
    'y'.repeat(60),
  ])
  expect(LocalStorageUtils.get('lastLoginUid', false)).toBe('123')
  // The long text does not fit even after eviction, and `JSON.stringify` throws on a bigint; `set`
  // swallows both.
  for (const value of ['z'.repeat(500), 1n]) expect(() => LocalStorageUtils.set('lost', value)).not.toThrow()
})
