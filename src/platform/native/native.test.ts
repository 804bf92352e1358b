/*
 * Drives the native platform methods against a faked phone and checks the parameters, addresses
 * and events that come out. The fake app answers selectors from a table and notes them in `asked`,
 * which tells a login that troubled the phone from one that used a stored token. Login tests go in
 * a fixed order: login, then the server list parameters, then the token that the server returns.
 * What one login saves decides how the next one goes.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { GLOBAL } from '@/data'
import { device, FakeHost, HeadlessDevice, installDevice, installHost } from '@/engine'
import { LocalStorageUtils } from '@/framework/storage'
import { AppNativeCallback } from './bridge'
import { PlatformNativeMethods as platform } from './PlatformNativeMethods'
import { servers } from './servers'

let host: FakeHost
/** What the app was asked for, by selector. */
let asked: string[]
/**
 * Read anew at each call of the selector, so a test can take the app off the phone halfway
 * through.
 */
let hasWechat: boolean

beforeEach(() => {
  installHost((host = new FakeHost()))
  installDevice(new HeadlessDevice())
  asked = []
  hasWechat = true
  const answers: Record<string, () => unknown> = {
    lum_canSupportWechatLogin: () => hasWechat,
    lum_canSupportQQLogin: () => true,
    lum_isTargetRelease: () => true,
    lum_getDeviceID: () => AppNativeCallback.js_lumGetDeviceId('ios', 'device', 'localDeviceId'),
  }
  const call = (_: string, selector: string) => {
    asked.push(selector)
    return answers[selector]?.()
  }
  device().native = { system: 'ios', call }
})

/** Logs in, asks for the server list and takes its token. */
function login(step: 1 | 2 = 1, reply: object = {}) {
  const params: Record<string, any> = {}
  platform.login({ step, success: ({ code }) => (params.token = code) })
  platform.setServerListParam(params)
  platform.saveServerToken('server-token', reply)
  return params
}

test('a guest is his device, at every login', () => {
  // The token that the first login saves doesn't turn the guest into an account: the second login
  // still sends the device id.
  expect([login(), login()]).toEqual([{ token: 'device' }, { token: 'device' }])
  const params = {}
  platform.setLoginParam(params)
  expect(params).toEqual({})
})

test('a bound account logs in by its token, until the server refuses it', () => {
  login()
  platform.saveServerToken('bound')
  asked = []
  expect(login(2, { needbind: 3 })).toEqual({ token: 'bound', platform: 'appwx', channel: 'appwx_appwx' })
  expect(asked).toEqual([])
  const [first, second] = [{}, {}]
  platform.setLoginParam(first)
  platform.setLoginParam(second)
  // `needbind` goes out once: the first call hands over the 3 from the reply, the second no longer
  // has it.
  expect([first, second]).toEqual([
    { serverInfoToken: 'server-token', platform: 'appwx', needbind: 3 },
    { serverInfoToken: 'server-token', platform: 'appwx' },
  ])
})

test('a refused token is renewed on the platform of the account', () => {
  platform.saveServerToken('old', { platform: 'appqq' })
  const goOn = vi.fn()
  platform.updateServerToken(goOn, null)
  expect(goOn).toHaveBeenCalledOnce()
  platform.login({ step: 1, success: () => {} })
  expect(asked).toContain('lum_doQQLogin')
  // QQ's answer comes through this callback too; its third argument is the code that the requests
  // below carry.
  AppNativeCallback.js_wxLoginResultCallback('ios', 'success', 'once', '')
  // The first server list doesn't come, nor does the game keep running.
  const identity = { platform: 'appqq', channel: 'appqq_appqq' }
  // The code must outlive a failed request: no token is saved between the rounds, so both send
  // `once` without another visit to QQ.
  for (let attempt = 0; attempt < 2; attempt++) {
    const params = {}
    platform.login({ step: 1, success: () => {} })
    platform.setServerListParam(params)
    expect(params).toEqual({ ...identity, code: 'once' })
  }
  platform.saveServerToken('new')
  const params = {}
  platform.setServerListParam(params)
  expect([params, asked.filter(call => call !== 'lum_canSupportQQLogin')]).toEqual([
    { ...identity, token: 'new' },
    ['lum_doQQLogin'],
  ])
})

test('an account whose app is on the phone needs no other app for its renewal', () => {
  hasWechat = false
  platform.saveServerToken('old', { platform: 'appqq' })
  platform.updateServerToken(() => {}, null)
  platform.login({ step: 1, success: () => {} })
  expect(asked).toContain('lum_doQQLogin')
})

test('without the account’s app, or after its refusal, the player is a guest', () => {
  // No platform is named here, so the account counts as `appwx` and `hasWechat` decides whether it
  // can be renewed.
  platform.saveServerToken('old')
  platform.updateServerToken(() => {}, null)
  hasWechat = false
  expect(login()).toEqual({ token: 'device' })
  hasWechat = true
  platform.updateServerToken(() => {}, null)
  const success = vi.fn()
  platform.login({ step: 1, success })
  AppNativeCallback.js_wxLoginResultCallback('ios', 'cancel', '', 'oops')
  expect(success.mock.calls).toEqual([[{ code: 'device' }]])
})

test('files come from one of two hosts', () => {
  // `servers` belongs to its module and isn't reset before each test, so these hosts stay for the
  // tests below.
  Object.assign(servers, { resources: ['https://a', 'https://b'], list: 'https://list' })
  platform.initServerAddress()
  const seen = [GLOBAL.ResourceUrl]
  for (let i = 0; i < 2; i++) {
    platform.switchCDN()
    seen.push(GLOBAL.ResourceUrl)
  }
  expect(seen).toEqual([
    'https://a/varnhold/online',
    'https://b/varnhold/online',
    'https://a/varnhold/online',
  ])
  expect([GLOBAL.GetServerListUrl, GLOBAL.OnlineServer]).toEqual(['https://list/appServerListServlet', true])
})

// Versions compare part by part: 1.1 beats 1.0.2157 at its second part, 1.0.2157.1 by having one
// more.
test.each([
  ['', false],
  ['1.0', false],
  ['1.0.2157', false],
  ['1.0.2158', true],
  ['1.1', true],
  ['1.0.2157.1', true],
  ['1.x', false],
])('files of package "%s" can be repaired: %s', (version, can) => {
  device().storage.set('HotUpdatePackageVersion', version)
  expect(platform.canFixDynVersion()).toBe(can)
})

test('whoever leaves the game is out, or back at its start', () => {
  const [quit, restart] = [vi.fn(), vi.fn()]
  device().on('quit', quit)
  device().on('restart', restart)
  platform.exitMiniProgram({})
  // Quitting happens at once, while the restart waits on a 500 ms timer that runs when the fake
  // host's clock is advanced.
  expect([quit.mock.calls.length, restart.mock.calls.length]).toEqual([1, 0])
  host.advance(1)
  expect(restart).toHaveBeenCalledOnce()
})

test('secrets of the login stay out of the log', () => {
  const log = vi.spyOn(console, 'log')
  platform.login({ step: 1, success: () => {} })
  platform.saveServerToken('my-secret', { serverInfoToken: 'my-secret' })
  // `device` counts only as a whole quoted string, the guest's code, so the word may still occur
  // within a log text.
  expect(JSON.stringify(log.mock.calls)).not.toMatch(/my-secret|"device"/)
  expect(LocalStorageUtils.get('app_serverInfoToken')).toBe('my-secret')
})

test.each([
  ['ios', 'wss://chat/wss'],
  ['android', 'ws://chat/wss'],
] as const)('the chat’s address on %s', (system, address) => {
  device().native = { system, call: () => undefined }
  expect(platform.checkChatServerUrl('wss://chat/wss')).toBe(address)
})
