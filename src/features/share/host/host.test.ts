/*
 * Runs Shares and Videos against a fake engine host, whose clock the tests advance by hand, and
 * stubbed services with just the members a case needs. A test starts an action, plays the
 * platform's part and checks which callbacks ran and with what.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { FakeHost, installHost } from '@/engine'
import { replaceService } from '@/framework/service'
import type { RewardedVideoAd, VideoCloseListener } from '@/platform/RewardedVideoAd'
import { Shares } from './Shares'
import { Videos } from './Videos'

let host: FakeHost
const result = () => ({ success: vi.fn(), fail: vi.fn() })
const message = { title: '', imageUrl: '', imageUrlId: '', query: 'uid=7&', sharePoint: 900 }

beforeEach(() => {
  host = new FakeHost()
  installHost(host)
  // Without this, the isOpenQnSDK and qnwx stubbed by one test would stay defined for the next.
  vi.unstubAllGlobals()
})

test.each([
  [0.8, 'fail'],
  [0.801, 'success'],
] as const)('a share that the platform does not report, with a return after %s s: %s', (seconds, outcome) => {
  replaceService('platform', { shareAppMessage() {} })
  const [shares, done] = [new Shares(), result()]
  shares.doShare({ ...message, ...done })
  host.advance(seconds)
  // The second return must not answer again. The second that passes after each return lets a
  // delayed answer arrive.
  for (const _ of [1, 2]) {
    shares.onReturn()
    host.advance(1)
  }
  expect(done[outcome]).toHaveBeenCalledOnce()
  expect(done[outcome === 'fail' ? 'success' : 'fail']).not.toHaveBeenCalled()
})

test("a share through the publisher carries the player's id, never his open id", () => {
  const share = vi.fn()
  replaceService('platform', { platformSID: 'wx' })
  replaceService('userData', { StrUid: '7', OpenId: 'secret' })
  vi.stubGlobal('isOpenQnSDK', true)
  vi.stubGlobal('qnwx', {
    ShareInterface: { share },
    PropagateInterface: { getShareConfigInfoAutoWeight: () => ({ 900: { sharePointId: 900 } }) },
  })
  const unlisted = result()
  new Shares().doShare({ ...message, ...result() })
  new Shares().doShare({ ...message, sharePoint: 1, ...unlisted })
  // The single entry also shows that the share of point 1, absent from the SDK's configuration,
  // never reached the SDK.
  expect(share.mock.calls.map(values => values.at(-1))).toEqual(['&type=900&shareOpenid=7&uid=7&'])
  expect(unlisted.fail).toHaveBeenCalledWith(2)
})

test('checks share one load; a failed load and a played video are loaded afresh', async () => {
  const loads: { resolve(): void; reject(): void }[] = []
  const listeners = new Set<VideoCloseListener>()
  const showModal = vi.fn()
  const video: RewardedVideoAd = {
    load: () => new Promise<void>((resolve, reject) => loads.push({ resolve, reject })),
    show() {},
    onLoad() {},
    onError() {},
    onClose: listener => listeners.add(listener),
    offClose: listener => listeners.delete(listener),
  }
  replaceService('platform', { createRewardedVideoAd: () => video, showModal })
  const endLoad = async (how: 'resolve' | 'reject') => {
    loads.at(-1)![how]()
    // Promise callbacks run before the immediate, so the load's outcome is handled before the
    // clock moves.
    await new Promise(setImmediate)
    host.advance(0.1)
  }
  const [videos, answers] = [new Videos(), [] as boolean[]]
  const check = () => videos.checkHasAd({ adid: 'a', complete: has => answers.push(has) })
  // Both checks of a round wait for one load: the first is rejected and answers false twice, the
  // second resolves and answers true twice.
  for (const how of ['reject', 'resolve'] as const) {
    check()
    check()
    await endLoad(how)
  }
  expect([loads.length, answers]).toEqual([2, [false, false, true, true]])

  const [watched, failed] = [result(), result()]
  videos.watch({ adid: 'a', popTime: 2, ...watched })
  videos.lum_video_download = true
  for (const listener of listeners) listener()
  videos.watch({ adid: 'a', popTime: 2, ...failed })
  // The load made for the checks is already resolved and would ignore a rejection, so this one has
  // to hit a newer load.
  await endLoad('reject')
  host.advance(3)
  expect([watched.success.mock.calls, failed.fail.mock.calls]).toEqual([[[true]], [[4, false]]])
  expect([listeners.size, showModal.mock.calls.length]).toEqual([0, 0])
})
