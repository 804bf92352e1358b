/*
 * Checks both directions of the bridge without a real app. `run` installs a fake one that records
 * each call in `calls` and returns `answer`; the tests then compare what was sent, or play the
 * app's part by calling `AppNativeCallback` themselves. The device, `calls` and `answer` are
 * renewed before each test, but callbacks stored by `expectAnswer` live in their module and carry
 * over.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { device, HeadlessDevice, installDevice } from '@/engine'
import { replaceService } from '@/framework/service'
import { AppNativeCall, AppNativeCallback, AppNativeCallDebug, LumSeeVideoResultStatus } from '.'

const calls: unknown[][] = []
let answer: unknown

/**
 * An empty `system` stands for a game without an app. `answer` is read at the time of each call,
 * so a test may set it after `run`.
 */
function run(system: 'ios' | 'android' | '') {
  const call = (...values: unknown[]) => {
    calls.push(values)
    return answer
  }
  device().native = { system, call }
}

beforeEach(() => {
  installDevice(new HeadlessDevice())
  calls.length = 0
  answer = undefined
})

test('each system gets its own form of a call; without an app there is none', () => {
  run('ios')
  AppNativeCall.call_shareAppMessage({ title: 'Hi', imageUrl: 'http://x/a.png', query: '&a=1&b=2' })
  run('android')
  AppNativeCall.call_shareAppMessage({ imageUrl: 'http://x/a.png', query: 'a=1' })
  // Has no Android form, so it must leave no entry in `calls`.
  AppNativeCall.call_getIdfa()
  run('')
  const quiet = [AppNativeCall.call_targetEnvIsRelease(), AppNativeCall.call_targetAppVersion()]
  expect(quiet).toEqual([false, ''])
  expect(calls).toEqual([
    [
      'LumIOSHelper',
      'lum_doShareWithTitle:andWithContent:andWithImgName:andWithQuery:',
      'Hi',
      '',
      'a.png',
      'pages/main/main?a=1&b=2',
    ],
    [
      'island/app/LumAndroidHelper',
      'Share',
      '(Ljava/lang/String;Ljava/lang/String;Ljava/lang/String;)V',
      'pages/main/main?a=1',
      '',
      'http://x/a.png',
    ],
  ])
})

test.each([
  ['zh-Hans-CN', 'zh_cn'],
  ['', 'zh_cn'],
  ['zh_Hant_TW', 'zh_tw'],
  ['ja-JP', 'ja'],
  ['en-US', 'en-US'],
])('a device in "%s" starts in %s', (language, code) => {
  run('ios')
  answer = language
  expect(AppNativeCall.call_NatveGetLocalLanguage()).toBe(code)
  // `answer` still holds the language, but Android is never asked: the empty fallback becomes
  // "zh_cn".
  run('android')
  expect(AppNativeCall.call_NatveGetLocalLanguage()).toBe('zh_cn')
})

test('what only one system knows has an answer on the other', () => {
  answer = true
  run('android')
  expect([AppNativeCall.call_nativeCanMakePayment(), AppNativeCallDebug.call_isUseTestServerList()]).toEqual([
    true,
    false,
  ])
  // Proves that Android's true was decided in the game, not taken from `answer`.
  expect(calls).toEqual([])
  run('ios')
  // `answer` is still true, so false shows that the iOS app wasn't asked.
  expect(AppNativeCall.call_nativeNeedChoosePay()).toBe(false)
})

test('a login or a video is answered once, a return to the front each time', () => {
  run('ios')
  const [login, video, show] = [vi.fn(), vi.fn(), vi.fn()]
  // This callback is replaced by the next login before any answer comes.
  AppNativeCall.call_login(vi.fn())
  AppNativeCall.call_login(login)
  AppNativeCall.call_seeVideoAd(video)
  AppNativeCall.call_onShow(show)
  // In the second round the login and video callbacks are already gone, so their answers reach
  // nobody, while `show` is still stored.
  for (let i = 0; i < 2; i++) {
    AppNativeCallback.js_lumGetDeviceId('ios', 'code', 'localDeviceId')
    AppNativeCallback.js_FreeVidewResultCallback('ios', 'DoCancal')
    AppNativeCallback.js_lumOnShowCallback()
  }
  expect(login.mock.calls).toEqual([['code', 'localDeviceId']])
  expect(video.mock.calls).toEqual([[LumSeeVideoResultStatus.SeeVideoAd_Cannel]])
  expect(show).toHaveBeenCalledTimes(2)
})

test('payments end well or badly, never silently', () => {
  run('android')
  // The Android arguments of a payment include this `StrUid`.
  replaceService('userData', { StrUid: '7' })
  const told: unknown[] = []
  const order = { goodsId: 1, productId: 6, price: 6, guid: 'g', time: 5 }
  const pay = () =>
    AppNativeCall.call_NativePayment(
      order,
      payment => told.push(payment ?? 'paid'),
      error => told.push(error),
    )
  // One success, one text that can't be parsed, and one refusal, each after a fresh `pay()`. The
  // success brings no payment object, hence "paid".
  for (const text of ['{"result":1}', 'oops', '{"result":2,"errMsg":"no money"}']) {
    pay()
    AppNativeCallback.js_PayCallBack(text)
  }
  // The last two rounds used up only failure callbacks, so the success callback of the last
  // `pay()` still waits and takes this receipt, with "12" turned into 12.
  AppNativeCallback.js_NativePaymentCallback('ios', 'success', 'r', 't', '12', '0', '')
  expect(told).toEqual([
    'paid',
    { errCode: '0', errMsg: '' },
    { errCode: '2', errMsg: 'no money' },
    { receipt: 'r', transId: 't', exchangeId: 12, sandbox: 0 },
  ])
})
