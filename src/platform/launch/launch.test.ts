/*
 * Starts the game with made-up launch options and checks what `PFOpenData` reads from them, then
 * what `returnByShare` does when the player comes back by a link. Each test gets a new host,
 * device and list of tips. The time of the last return lives in the module `shareReturns` and
 * outlives a test, so the tests that return first move the clock on by at least 10, 60 and 120
 * seconds.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import type { Rally } from '#/protocol/rallies'
import { startAnew } from '#/tests/pushed'
import { DATA } from '@/data'
import { FakeHost, HeadlessDevice, installDevice, installHost } from '@/engine'
import { replaceService, service } from '@/framework/service'
import { LocalStorageUtils } from '@/framework/storage'
import { NET, RequestId } from '@/net'
import type { LaunchOptions } from '../native/launch'
import { AdType, PFOpenData } from './PFOpenData'

let host: FakeHost
let tips: string[]

/** Starts the game as a platform with such launch options does. */
function launch(options: Partial<LaunchOptions>): PFOpenData {
  replaceService('platform', {
    platformSID: 'appios',
    // `InitPFOpenData` reads `query` unguarded, so it needs at least an empty one. `wxOnShow`
    // without an argument reads these same options again.
    getLaunchOptionsSync: () => ({ query: {}, ...options }),
    getSystemInfoSync: () => ({ platform: 'ios' }),
  })
  const data = new PFOpenData()
  data.InitPFOpenData()
  return data
}

beforeEach(() => {
  installHost((host = new FakeHost()))
  installDevice(new HeadlessDevice())
  startAnew()
  tips = []
  service('ui').ShowTips = text => void tips.push(text)
})

// Where several rules match, the last one wins: '5_7' with type '14' gives the id 'quntui' but
// keeps the material '7', since a push names none. Type '3' isn't listed, so the id stays '5'.
test.each<[Partial<LaunchOptions>, AdType, string, string]>([
  [{ scene: 1001 }, AdType.None, '1001', ''],
  [{ referrerInfo: { appId: 'other' } }, AdType.None, '', 'other'],
  [{ query: { scene: '5_7' } }, AdType.Scene, '5', '7'],
  [{ query: { scene: '5_7', type: '14' } }, AdType.Push, 'quntui', '7'],
  [{ query: { scene: '5_7', type: '3' } }, AdType.Push, '5', '7'],
  [{ query: { pid: 'p', type: '14' } }, AdType.Promotion, 'p', ''],
  [{ query: { pid: 'p', weixinadinfo: 'a.b' } }, AdType.PlatformAd, 'a', 'b'],
])('the advertisement behind a start: %j', (options, type, id, material) => {
  const { AdType, Adid, Admaterail } = launch(options)
  expect([AdType, Adid, Admaterail]).toEqual([type, id, material])
})

// 'channel%3Db' decodes to 'channel=b' and beats the plain channel. A lone '%' can't be decoded,
// so 'a' stands.
test.each([
  [{}, 'appios_normal'],
  [{ channel: 'a' }, 'a'],
  [{ channel: 'a', scene: 'channel%3Db' }, 'b'],
  [{ channel: 'a', scene: '%' }, 'a'],
])('the channel of %j is %s', (query, channel) => {
  expect(launch({ query: query as Record<string, string> }).Channel).toBe(channel)
})

test('a start from the favourites is remembered', () => {
  launch({ scene: 1104 })
  expect(LocalStorageUtils.get('IsFavWx')).toBe('1')
})

test('a return by a share tells the server once, and not before the login', () => {
  const send = vi.spyOn(NET, 'send').mockImplementation(() => {})
  const data = launch({ query: { sharetype: '4', uid: '9' } })
  vi.spyOn(DATA.UserData, 'getShareDataById').mockImplementation(
    id => (String(id) === '4' ? { Type: 6, ShareBoxId: 702 } : undefined) as any,
  )
  // Without a UID the return is dropped before its time is noted.
  data.wxOnShow()
  DATA.UserData.UID = 1
  host.advance(10)
  // Of the returns at 10, 12 and 14 seconds only the first counts. A repeat still moves the time
  // of the last return on.
  for (let i = 0; i < 3; i++) {
    data.wxOnShow()
    host.advance(2)
  }
  // Now 4 seconds have passed since the last repeat. After 2 this return would be dropped as well.
  host.advance(2)
  data.wxOnShow({ query: { channel: 'c' } })
  expect(send.mock.calls.map(([id, params]) => [id, params])).toEqual([
    [RequestId.AddFriend, { uid: '9' }],
    [RequestId.ClickSharebox, { id: 702, uid: '9', query: { sharetype: '4', uid: '9' } }],
  ])
  expect([tips, data.Channel]).toEqual([['100496'], 'c'])
})

test('a shared rally opens while it gathers', () => {
  const open = vi.fn()
  service('ui').OpenUI = open
  const { UserData } = DATA
  UserData.UID = 1
  vi.spyOn(UserData, 'getShareDataById').mockReturnValue({ Type: 28, ShareBoxId: 0 } as any)
  const data = launch({ query: { marchId: '5', allianceId: '3' } })
  host.advance(60)
  const back = () => {
    host.advance(4)
    data.wxOnShow()
  }
  back()
  UserData.Alliance.Aid = 3
  back()
  expect(open).not.toHaveBeenCalled()
  // The first update runs the waiting search, which opens the rally. The second finds nobody
  // waiting and sets the state to 1, so the next return searches at once and shows 'share10010'.
  UserData.UpdateAlliacneAssemlyDatas({ assault: [{ marchId: 5, marchState: 0 } as Rally], covering: [] })
  UserData.UpdateAlliacneAssemlyDatas({ assault: [{ marchId: 5, marchState: 1 } as Rally], covering: [] })
  back()
  expect(open.mock.calls).toEqual([['AllianceAssemlbyDetailPanel', { marchId: 5, marchState: 0 }]])
  expect(tips).toEqual(['share10009', 'share10010'])
})

// The missing `marchId` throws before `clickBox`, and `returnByShare` catches it, so even box 702
// brings no tip.
test('a link that names no rally is an error, and its box isn’t clicked', () => {
  const send = vi.spyOn(NET, 'send').mockImplementation(() => {})
  const { UserData } = DATA
  UserData.UID = 1
  vi.spyOn(UserData, 'getShareDataById').mockReturnValue({ Type: 28, ShareBoxId: 702 } as any)
  host.advance(120)
  launch({ query: { allianceId: '3' } }).wxOnShow()
  expect([send.mock.calls, tips]).toEqual([[], []])
})
