/*
 * Runs the analytics manager against a fake clock and a fake analytics host that collects each
 * sent event in `sent`, which the tests then compare. Services are purged before each test, so the
 * manager is built anew and remembers no earlier step times.
 */
import { beforeEach, expect, test } from 'vitest'
import { FakeHost, installHost } from '@/engine'
import { purgeServices, replaceService } from '@/framework/service'
import { BIManager } from './BIManager'

let host: FakeHost
let sent: [name: string, fields: Record<string, unknown>][]

/** Picks the fields with these names from the sent events. */
const fields = (...names: string[]) => sent.map(([, event]) => names.map(name => event[name]))

beforeEach(() => {
  installHost((host = new FakeHost()))
  purgeServices()
  replaceService('userData', { UID: 0, Level: 0, OpenId: '', getShareDataById: () => undefined })
  replaceService('platform', { getStorageSync: () => 3 })
  sent = []
  globalThis.VANTREL_BI = {
    toBI: (name, event) => void sent.push([name, event as Record<string, unknown>]),
    updateGameBiInfo: () => {},
  }
})

// The pause, in seconds, follows its step. Slot 1 comes back after 2 s and gives 2000, then after
// 121 s, beyond the limit of 120, and gives 0. Slots 101 and -1 are out of range and send nothing.
test('a step tells how long it took since the last one of its slot', () => {
  for (const [slot, pause] of [
    [1, 2],
    [1, 121],
    [2, 0],
    [1, 0],
    [101, 0],
    [-1, 0],
  ] as const) {
    BIManager.Instance.PostActionWithTime('step', slot)
    host.advance(pause)
  }
  expect(fields('steptime')).toEqual([[0], [2000], [0], [0]])
})

test('an event carries the common fields, its own where they differ, and nothing empty', () => {
  BIManager.Instance.PostExtraAction('a', { zero: 0, none: null, channel: 'toutiao' })
  BIManager.Instance.PostOpenUI('BagPanel')
  BIManager.Instance.PostPayAction('PayBuy', { productid: 1, num: 2, money: 3, orderid: 4, secret: 5 })
  BIManager.Instance.PostChatData('3', 'hello', 'Ann')
  expect(sent[0]![1]).toMatchObject({ zero: 0, channel: 'toutiao', level: 0, abtest: 3 })
  // `none` is null, `secret` is no payment field, and the chat message names no addressee.
  expect(sent.some(([, event]) => 'none' in event || 'secret' in event || 'touid' in event)).toBe(false)
  // UID 0 counts as missing, so the fixed prefix stands before the clock's 13-digit milliseconds.
  expect(sent[1]![1].UIID).toMatch(/^900999999\d{13}$/)
})

test('each step of the tutorial is told once', () => {
  const known = new Set<string>()
  // `Set.add` returns the set, so a new key gives true and a known one false, which stops the
  // event.
  replaceService('resetGame', { addGuideRecord: key => !known.has(key) && !!known.add(key) })
  for (const guideid of ['1', '1', '2']) BIManager.Instance.PostUserGuide({ guideid })
  expect(fields('guideid')).toEqual([['1'], ['2']])
})

test('without analytics nothing happens', () => {
  globalThis.VANTREL_BI = null
  BIManager.Instance.PostAction('a')
  expect([sent, BIManager.Instance.BIgetADInfo()]).toEqual([[], undefined])
})
