/*
 * Reads what `ErrorReport` logs, with a fake host as the clock. `TimerData` is static and is not
 * cleared between tests, so a kind that was saved once stays taken.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { FakeHost, installHost } from '@/engine'
import { LocalStorageUtils } from '../storage'
import { ErrorReport, TimerDataKey } from '.'

let host: FakeHost
let lines: string[]

beforeEach(() => {
  installHost((host = new FakeHost()))
  lines = []
  vi.spyOn(console, 'log').mockImplementation(line => void lines.push(line))
})

test('the first failure of each kind is kept, with the client it happened on', () => {
  LocalStorageUtils.set('lastLoginUid', '77', false)
  ErrorReport.clientInfo = { model: 'Phone 3', system: '' }
  globalThis.GameVersion = '7'
  // `{}` is present and notes nothing; undefined is the first failure, and the null after it no
  // longer replaces it.
  ErrorReport.saveLoginErrorDetailIfData({}, 'data.army')
  ErrorReport.saveLoginErrorDetailIfData(undefined, 'data.level')
  ErrorReport.saveLoginErrorDetailIfData(null, 'data.gold')
  // A socket failure with data is logged without its label, hence "Error" and not "SOCKET,Error".
  ErrorReport.saveTimerData(TimerDataKey.socket, 'Error')
  ErrorReport.saveTimerData(TimerDataKey.table)
  expect(ErrorReport.TimerData[TimerDataKey.LoginErrorDetail]!.data).toBe('data.level为空')
  expect(lines.filter(line => line.startsWith('(ErrorReport::'))).toEqual([
    '(ErrorReport::addClientInfo) LOGIN_ERROR_DETAIL,data.level为空,uid=77,m=Phone 3,cv=7',
    '(ErrorReport::addClientInfo) Error,uid=77,m=Phone 3,cv=7',
    '(ErrorReport::addClientInfo) TABLE,uid=77,m=Phone 3,cv=7',
  ])
})

test('a milestone counts from its first begin and is missed after 30 s', () => {
  ErrorReport.beginTimer('login')
  host.advance(20)
  // Ignored, as the milestone runs already: the timeout comes at 30 s, and the end gives 20 + 11 =
  // 31 s.
  ErrorReport.beginTimer('login')
  host.advance(11)
  expect(lines).toEqual(['(ErrorReport) timeout login'])
  expect([ErrorReport.endTimer('login'), ErrorReport.endTimer('login')]).toEqual([31_000, -1])
})
