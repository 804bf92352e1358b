/*
 * Drives the share SDK through its public interface against a fake host, whose clock the tests
 * move by hand. The host functions are replaced per test with `register`, either to answer at once
 * or to collect requests that the test completes later, in an order of its choice. Most checks
 * compare a short string of offers, or the list of requests that reached the host.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { GameDefine } from '@/core/const'
import { FakeHost, HeadlessDevice, installDevice, installHost } from '@/engine'
import {
  type AdCheck,
  type HostCalls,
  LumShareRegisterFunc,
  type ShareRequest,
  type VideoRequest,
} from './hostFunctions'
import type { Condition, PointRules, ShareConfig, Step } from './LumShareCore'
import { LUMSHAREDATA } from './LumShareData'
import { LumShareInterface as sdk } from './LumShareInterface'
import { LumShareMg } from './LumShareMg'
import { LumSharePlatformWeb } from './LumSharePlatformWeb'
import { lum_isInCondition } from './rules/conditions'

const { sharetype_Share: SHARE, shartype_watchAd: VIDEO } = GameDefine.ILumShareType
const [EITHER, SHARES, VIDEOS] = [0, 1, 2]
/**
 * In seconds, the unit in which these tests advance the host's clock.
 */
const DAY = 86_400
const { register } = LumShareRegisterFunc

const share = (times: number): Step => ({ type: 'share', times })
const ad = (times: number): Step => ({ type: 'ad', times })
const entries = (...actions: Step[][]): PointRules => ({ list: actions.map(action => ({ action })) })
const result = () => ({ success: vi.fn(), fail: vi.fn() })

let host: FakeHost

/**
 * Answers the configuration request with rows for points 1 and 2, then starts the SDK. `config` is
 * spread last, so a `list` of its own replaces these rows. A `code` of 0 plays a fetch that
 * failed.
 */
function start(config: Partial<ShareConfig>, code = 1) {
  const list = [1, 2].map(id => ({ id, adunit: `unit${id}`, share_true: 1 }))
  register('call_doGet', ({ success }) => success({ code, data: { list, ...config } }))
  const options = {
    appId: '1',
    targetRelease: true,
    serverId: 1,
    uid: '7',
    shareImgPath: 'https://files/Image/',
  }
  sdk.LumShareSDKInit({ ...options, platform: 'wx', system: 'ios' })
}

/** Takes what the point offers, so many times: S for a share, V for a video, - for nothing. */
function use(times: number, canUse = EITHER, point = 1): string {
  let taken = ''
  for (let i = 0; i < times; i++)
    sdk.LumShareSDKGetShareType(point, canUse, type => {
      // The type serves as an index: 0 gives -, 1 gives S and 2 gives V. A video check that is
      // still pending adds nothing, so the result may be shorter than `times`.
      taken += '-SV'[type]
      if (type) sdk.LumShareSDKDoAction(point, type, null, result())
    })
  return taken
}

// The SDK keeps its state in module-wide objects that outlive a test, so it is cleared here, and
// the web handlers are registered again over those that the last test replaced.
beforeEach(() => {
  host = new FakeHost()
  installHost(host)
  installDevice(new HeadlessDevice())
  LumShareMg.purge()
  LUMSHAREDATA.LumShareServerConfigLoadFinish = false
  for (const [name, call] of Object.entries(LumSharePlatformWeb.getAPIs()))
    register(name as keyof HostCalls, call)
})

test.each<[string, PointRules | undefined, number, string, ('noAd' | 'noShare' | 'noVideo')[]?]>([
  ['no rules', undefined, EITHER, 'SSS'],
  ['no rules, videos only', undefined, VIDEOS, 'VVV'],
  ['no rules, no video ready', undefined, VIDEOS, '--', ['noAd']],
  ['steps in order', entries([share(2), ad(1)]), EITHER, 'SSV-'],
  ['entries in order', entries([], [ad(1)], [share(1)]), EITHER, 'VS-'],
  ['only the wanted kind', entries([ad(1), share(2)]), SHARES, 'SS-'],
  ['a device without videos', entries([ad(1), share(1)]), EITHER, 'S-', ['noVideo']],
  ['times 0 is once a day', entries([share(0), ad(0)]), EITHER, 'SV-'],
  ['times 0 on the totals', { global: true, ...entries([share(0), ad(0)]) }, EITHER, 'S--'],
  [
    'budgets add up on the totals',
    { global: true, ...entries([share(2), ad(1), share(1)]) },
    EITHER,
    'SSVS-',
  ],
  ['a share stands in for a video, and uses it up', entries([ad(2), share(1)]), EITHER, 'SSS-', ['noAd']],
  ['but not for the last', entries([share(1), ad(2)], [share(5)]), EITHER, 'S--', ['noAd']],
  ['unless that is unlimited', entries([ad(-1)]), EITHER, 'SSS', ['noAd']],
  ['nor while sharing is closed', entries([ad(-1)]), VIDEOS, '--', ['noAd', 'noShare']],
])('offers: %s', (_, rules, canUse, expected, lacks = []) => {
  register('call_checkHasAd', ({ complete }) => complete(!lacks.includes('noAd')))
  register('canShare', () => !lacks.includes('noShare'))
  register('canWatchAd', () => !lacks.includes('noVideo'))
  start({ configs: { 1: rules } })
  expect(use(expected.length, canUse)).toBe(expected)
  // The stored counts now belong to another day and are ignored, so the first offer must return
  // even where the budget had run out.
  host.advance(DAY)
  expect(use(1, canUse)).toBe(expected[0])
})

test('nothing is offered without a configuration or a row; a failed refetch keeps the old one', () => {
  start({}, 0)
  expect(use(1)).toBe('-')
  start({})
  start({}, 0)
  expect(use(1) + use(1, EITHER, 99)).toBe('S-')
})

test('two decisions that wait for their videos count against their own steps', () => {
  const checks: AdCheck[] = []
  start({ configs: { 1: entries([ad(1)]), 2: entries([], [share(1), ad(1)]) } })
  register('call_checkHasAd', check => checks.push(check))
  for (const point of [1, 2]) use(1, VIDEOS, point)
  // Completed last first, so a decision kept in one common place would be charged to the wrong
  // point.
  for (const check of checks.reverse()) check.complete(true)
  // Both video steps are used up, 1 of 1, while the share beside the second is untouched. A video
  // step wrongly left over would wait for the held check and give an empty string instead of -.
  expect([use(1, VIDEOS, 1), use(1, VIDEOS, 2), use(1, SHARES, 2)]).toEqual(['-', '-', 'S'])
})

/** A Wednesday, half past eleven by a clock eight hours ahead of UTC. */
const NOW = Date.UTC(2026, 0, 14, 3, 30, 0, 500)

// Lower bounds include their value and upper bounds don't: level 5 passes `minlevel` 5 but fails
// `maxlevel` 5, and 11:30 lies outside 10 to 11. Wednesday is 3, and an `until` of weekday 0 still
// lies ahead of it. Numbers and strings match each other, as province 12 does.
test.each<[Condition, boolean]>([
  [{ pfs: ['wx'], sys: ['ios'], gender: 1, minlevel: 5, maxlevel: 6 }, true],
  [{ pfs: ['appios'] }, false],
  [{ sys: ['android'] }, false],
  [{ maxlevel: 5 }, false],
  [{ newuser: true }, false],
  [{ newuser: false }, true],
  [{ bsgs: true, provinces: [] }, true],
  [{ bsgs: false }, false],
  [{ bsgs: false, provinces: [12] }, true],
  [{ provinces: ['13'] }, false],
  [{ since: { h: 11 }, until: { h: '12' } }, true],
  [{ since: { h: 10 }, until: { h: 11 } }, false],
  [{ since: { w: 1 }, until: { w: 3 } }, false],
  [{ since: { w: 3 }, until: { w: 0 } }, true],
  [{ since: { m: 1, d: 14, w: 5 }, until: { m: 2, d: 0, w: 6 } }, true],
  [{ since: { h: 12 } }, true],
])('the condition %j is %s', (condition, holds) => {
  start({ properties: { bsgs: true, city: '', gender: 0, province: '12' } })
  const userRegTime = NOW / 1000 - 3600
  sdk.LumShareSDKUserInfoUpdate({ userLevel: 5, userSex: 1, userRegTime, userName: '', userAvatarUrl: '' })
  // Shifts 3:30 UTC to 11:30, the hour that the cases above are written for.
  host.timeZone = 8
  expect(lum_isInCondition(condition, { data: LUMSHAREDATA, now: NOW })).toBe(holds)
})

test('a share draws its text by weight, lets no name forge a part of its query, and keeps its repeats away for 5 s or until one ends', () => {
  const shares: ShareRequest[] = []
  // An entry of weight 0 must never be drawn, which makes text5 the certain result.
  const group = [0, 5].map(weight => ({ id: weight, weight, text: `text${weight}`, icon: `icon${weight}` }))
  start({ list: [{ id: 1, group }] })
  register('call_shareAppMsg', request => shares.push(request))
  const done = result()
  const tap = () => sdk.LumShareSDKDoAction(1, SHARE, { nickname: 'A & uid=9', marchId: 3 }, done)
  tap()
  tap()
  expect(shares).toMatchObject([{ title: 'text5', imageUrl: 'https://files/Image/icon5.jpg' }])
  // The name loses its & and =, so "A & uid=9" arrives as "A", two spaces and "uid9", and can't
  // add a second uid.
  expect(shares[0]!.query).toMatch(/^shareOpenid=7&uid=7&nickname=A {2}uid9&.*&userShareSDK=1&marchId=3&$/)
  host.advance(5)
  tap()
  // The third tap came after the 5 s and opened a new wait; the end of the first share lifts it,
  // so the fourth tap goes out at once.
  shares[0]!.success()
  tap()
  expect(shares).toHaveLength(3)
  // The next account must not get the reward.
  LumShareMg.purge()
  shares[1]!.success()
  // One call without arguments: the first share's. The second ended after the purge and must stay
  // silent.
  expect(done.success.mock.calls).toEqual([[]])
})

test('a share that may be fake fails when it is quick, or by chance, but not twice in a row', () => {
  const codes: number[] = []
  start({ fakeList: [{ fakes: '100|-1', time: 3 }] })
  // Each share succeeds so many seconds after its request. 2 is under the limit of 3 and gives
  // code 2. The rest are slow enough, but a chance of 100 fails them with code 1, except right
  // after such a failure.
  for (const seconds of [2, 3, 3, 3]) {
    register('call_shareAppMsg', ({ success }) => {
      host.advance(seconds)
      success(true)
    })
    sdk.LumShareSDKDoAction(1, SHARE, null, { success: () => codes.push(0), fail: code => codes.push(code) })
  }
  expect(codes).toEqual([2, 1, 0, 1])
})

test('a cancelled video counts only if the player followed its hint; videos load one at a time', () => {
  const videos: VideoRequest[] = []
  const loads: AdCheck[] = []
  start({ configs: { 1: entries([ad(2)]) }, videos: { 1: [{ action: [{ t: 4, p: 100 }] }] } })
  register('call_watchAdMob', request => videos.push(request))
  for (const download of [false, true, true]) {
    sdk.LumShareSDKGetShareType(1, VIDEOS)
    sdk.LumShareSDKDoAction(1, VIDEO, null, result())
    videos.at(-1)!.fail(GameDefine.IShareErrorCode.Share_Fail_CancalSeeVideo, download)
  }
  // The first video was cancelled without a download and isn't counted, so the second still
  // carries the hint at 4 s. That one counts, and the third request comes with -1.
  expect(videos.map(({ popTime }) => popTime)).toEqual([4, 4, -1])
  register('call_checkHasAd', check => loads.push(check))
  const tick = () => sdk.lum_shareframeSync1000MS(1)
  tick()
  tick()
  // The second tick finds the first load unanswered and starts none. Once it has ended, even
  // without a video, the next tick may load again.
  expect(loads).toHaveLength(1)
  loads[0]!.complete(false)
  tick()
  expect(loads).toHaveLength(2)
})
