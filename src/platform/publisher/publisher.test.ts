/*
 * Drives the publisher's SDK through `qnwx`, and some of the icon modules directly, on a
 * `FakeHost`, a `HeadlessDevice` and the runtime of `StandInPlatform`. Requests land in `asked`
 * and get whatever `reply` returns at that moment, so a test sets `reply`, acts, advances the host
 * and then looks at the requests or the state. `qnwx` is shared by all the tests: what
 * `beforeEach` and `afterEach` do not reset carries over into the next one.
 */
import { createHash } from 'node:crypto'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import {
  Animation,
  FakeHost,
  HeadlessDevice,
  HttpAnswer,
  type HttpRequest,
  installDevice,
  installHost,
  Node,
  outsideWork,
  Sprite,
} from '@/engine'
import { PlatformMiniGame } from '../mini/PlatformMiniGame'
import type { ShareMessage } from '../mini/runtime'
import { StandInPlatform } from '../mini/standIn/StandInPlatform'
import { adNodeClass } from './ads/AdNode'
import { IconPicture } from './ads/IconPicture'
import { drawByWeight, iconsForPlayer, intervalOf } from './ads/icons'
import { qnwx } from './qnwx'

let host: FakeHost
/**
 * In order of arrival, with the click log's requests among them; `askedFor` picks out those of one
 * endpoint.
 */
let asked: HttpRequest[]
/** The reply to each request; nothing is a failure. */
let reply: (request: HttpRequest) => object | number | undefined

beforeEach(() => {
  const device = new HeadlessDevice()
  installHost((host = new FakeHost()))
  installDevice(device)
  asked = []
  reply = () => ({})
  device.serve = request => {
    asked.push(request)
    const body = reply(request)
    // A number becomes a bare status, an object a JSON body with status 200, and `undefined` is
    // passed on as it is.
    return typeof body === 'number' ? new HttpAnswer(body) : body && new HttpAnswer(200, JSON.stringify(body))
  }
  // A new runtime for each test, so a method that one test replaces on `globalThis.wx` does not
  // reach the next. The account's text is what the login test later searches the logs for.
  globalThis.wx = new StandInPlatform(
    { address: '', account: 'one-time-code', language: 'en' },
    {},
  ).createRuntime()
  // Without a prefix and suffix no signed request would leave, and the tests of shares and icons
  // would see nothing.
  Object.assign(qnwx.SystemInfo, { signPrefix: '<', signSuffix: '>', shareManagerUrl: 'share/' })
  Object.assign(qnwx.UserInfo, { userId: 0, systemType: 0 })
  vi.spyOn(console, 'error').mockImplementation(() => {})
})

afterEach(() => {
  globalThis.wx = undefined
  qnwx.StateInfo.debugMode = false
  vi.restoreAllMocks()
})

const askedFor = (part: string) => asked.filter(({ url }) => url.includes(part))

/** The values of the click log's records of one event. */
function clicks(eventId: number): string[][] {
  host.advance(0.1)
  const records = askedFor('bilog5/text').map(({ body }) => body!.replace(/\n$/, '').split('\t'))
  // The event id is the field at index 5, and the click's own values begin at index 15.
  return records.filter(fields => fields[5] === String(eventId)).map(fields => fields.slice(15))
}

test('a click record loses its trailing zeros, and no value can forge a field', () => {
  // The zero at the end of `[5, 10, 0]` goes, while the one inside `[3, 0, 'share']` stays to hold
  // its place. Tabs and line breaks separate fields and records, so within a value they must turn
  // into spaces.
  for (const values of [[3, 0, 'share'], [5, 10, 0], ['a\tb\nc', undefined, 1], []])
    qnwx.BiLog.clickStat(7, values)
  expect(clicks(7)).toEqual([['3', '0', 'share'], ['5', '10'], ['a b c', '', '1'], []])
})

// The cases cover a path that is decoded and loses its `.html`, a malformed `%E0` that is kept
// instead of throwing, an advertisement that takes precedence over a `sourceCode`, and empty
// fields that keep later values in their columns.
test.each([
  [{ scene: 1047, path: 'pages%2Fhome.html' }, ['1047', 'pages/home']],
  [{ scene: 1048, query: { scene: '%E0' } }, ['1048', '%E0']],
  [{ scene: 1, query: { gdt_vid: 'v', weixinadinfo: 'ad', sourceCode: '9' } }, ['1', 'gdt.ad']],
  [{ scene: 1088, query: { inviteCode: '4', sourceCode: '9', entryType: 'e' } }, ['1088', '4', '9', '', 'e']],
  [
    { scene: 2, query: { sourceCode: '9', fun_type: 'share' } },
    ['2', '', '9', '', 'CardActive', '', 'share'],
  ],
])('a show by %j logs where the player came from', (show, values) => {
  qnwx.wxOnshowAction(show)
  expect(clicks(99990001)).toEqual([values])
})

test('a game that begins to listen late still hears of its start', () => {
  const shown = vi.fn()
  // Five seconds pass with nobody listening, so the start is over when the listener is added.
  host.advance(5)
  PlatformMiniGame.getAPIs().onShow!(shown)
  host.advance(1)
  expect(shown).toHaveBeenCalledOnce()
})

test('requests are signed, and none leaves without the settings', () => {
  qnwx.PropagateInterface._doHttpGetShareConfig()
  // With the suffix gone, neither the second fetch nor `AdManager.init` may add a request, which
  // is why one address is expected below.
  qnwx.SystemInfo.signSuffix = ''
  qnwx.PropagateInterface._doHttpGetShareConfig()
  qnwx.AdManager.init()
  const time = host.now()
  host.advance(1)
  // The signature is worked out here independently of the SDK. The signed text has `game_mark`
  // before `time` and no `&` between them, unlike the address.
  const sign = createHash('md5').update(`<game_mark=8-0time=${time}>`).digest('hex')
  expect(asked.map(({ url }) => url)).toEqual([
    `share/?act=api.getShareConfig&time=${time}&game_mark=8-0&sign=${sign}`,
  ])
})

test('each show without a network begins a fetch that is repeated until it gets through; icons get three attempts', () => {
  reply = () => undefined
  for (let show = 0; show < 3; show++) qnwx.wxOnshowAction({ scene: 1 })
  qnwx.AdManager.requestADInfo()
  // Each of the three shows starts its own chain, tried at about 0, 10 and 20 seconds, which makes
  // 3 * 3 = 9 requests for each of the two services. The icons are requested once and give up
  // after three attempts.
  host.advance(25)
  expect(['getShareConfig', 'iploc5', 'getCrossConfig'].map(part => askedFor(part).length)).toEqual([9, 9, 3])
})

test('a share picks by weight; a name forges no part of its query, and the extra text adds pairs', () => {
  const entry = { sharePointId: 9, shareSchemeId: 2, sharePicId: 'pic', weight: 3 }
  // The weights 0 and 3 add up to 3. A draw of 1.5 is still 1.5 after the first entry and -1.5
  // after the second, so `entry` is taken. The empty list gives `{}`, and `shareExt` is no share
  // point and drops out.
  reply = () => ({ retmsg: { 9: [{ weight: 0 }, entry], empty: [], shareExt: {} } })
  qnwx.PropagateInterface._doHttpGetShareConfig()
  host.advance(1)
  expect(qnwx.PropagateInterface.getShareConfigInfoAutoWeight()).toEqual({ 9: entry, empty: {} })

  const messages: ShareMessage[] = []
  globalThis.wx!.shareAppMessage = message => messages.push(message)
  qnwx.UserInfo.userName = 'A& uid=1'
  // The name loses its `&` and `=`, so `uid=1` cannot become a pair of its own, whereas the last
  // argument is appended as it stands. The picture is found through scheme 2 of the configuration
  // fetched above.
  qnwx.ShareInterface.share('Hi', '', 9, 2, undefined, undefined, '&type=9')
  expect(messages).toMatchObject([
    {
      imageUrlId: 'pic',
      query:
        'inviteCode=0&sourceCode=9&inviteName=A uid1&imageType=2&template_type=0&fun_type=share&extraInfo=&type=9',
    },
  ])
})

test('a login needs a user id, and no code, token or key reaches the console', () => {
  const log = vi.spyOn(console, 'log').mockImplementation(() => {})
  qnwx.StateInfo.debugMode = true
  reply = () => ({ result: { token: 'secret-token' } })
  qnwx.QuillonSDK.loginByWXInfo({ wxOpenId: 'secret-id', unionId: 0, session_key: 'secret-key' })
  host.advance(1)
  // The missing gender is sent as 1 and the `unionId` of 0 as an empty field.
  expect(askedFor('LoginBySns')[0]!.body).toContain('gender=1&loginFlag=0&imei=null&unionId=&')

  reply = () => ({ result: { userId: 5, token: 'secret-token', wxgame_session_key: 'secret-key' } })
  qnwx.QuillonSDK.login()
  host.advance(1)
  expect(qnwx.UserInfo.userId).toBe(5)
  expect(log.mock.calls.join()).not.toMatch(/secret|one-time-code/)
  // The login request has to carry the proof, so it is left out; no other request, click records
  // included, may contain it.
  const told = asked.filter(({ url }) => !url.includes('LoginBySns')).map(({ url, body }) => url + body)
  // Without this the next check would also pass on an empty list.
  expect(told.length).toBeGreaterThan(0)
  expect(told.join()).not.toMatch(/secret|one-time-code/)
})

test('icons are filtered by device and user, and drawn by weight with one blank', () => {
  const icons = [
    { icon_id: 'any', phone_type: '0', icon_weight: '5.9', icon_interval: 0 },
    { icon_id: 'iphone', phone_type: 2, icon_weight: 2, push_uids: ['7'], icon_interval: '0' },
    { icon_id: 'none', icon_interval: 30 },
  ]
  const idsFor = (userId: number, systemType: number) => {
    Object.assign(qnwx.UserInfo, { userId, systemType })
    return iconsForPlayer(icons).map(icon => icon.icon_id)
  }
  // System type 4 gets the icon of `phone_type` 2 and type 3 does not, unless the user is listed
  // in `push_uids`, as 7 is. The icon without a `phone_type` goes to nobody.
  expect([idsFor(0, 3), idsFor(0, 4), idsFor(7, 3)]).toEqual([['any'], ['any', 'iphone'], ['any', 'iphone']])
  const drawn = [0, 2, 3, 7].map(lot => {
    // The half puts the value in the middle of a lot, so rounding cannot move it into a
    // neighbouring one. Lot 0 is the blank.
    host.random = () => (lot + 0.5) / 10_000
    return drawByWeight(icons, icon => [icon.icon_id, icon.icon_weight])?.icon_id
  })
  expect(drawn).toEqual([undefined, 'iphone', 'any', 'any'])
  // The full list, which begins with an interval of 0, yields 10; the last icon alone yields its
  // own 30.
  expect([intervalOf(icons), intervalOf(icons.slice(2))]).toEqual([10, 30])
})

test('what the publisher writes as null of an icon is missing', () => {
  reply = () => ({ retmsg: [{ icon_id: 1, icon_weight: 2, phone_type: 0, icon_url: null, path: null }] })
  qnwx.AdManager.requestADInfo()
  host.advance(1)
  expect(qnwx.AdManager.allAdInfoList).toEqual([{ icon_id: 1, icon_weight: 2, phone_type: 0 }])
  // `toEqual` treats a property that is `undefined` like a missing one, so the absence of the key
  // needs a check of its own.
  expect(qnwx.AdManager.allAdInfoList[0]).not.toHaveProperty('icon_url')
})

test('a tapped icon opens the promoted program', () => {
  const jump = vi.fn()
  globalThis.wx!.navigateToMiniProgram = jump
  const node = new adNodeClass(1)
  node.currentAdInfo = { icon_id: 4, icon_skip_type: 2, toappid: 'first', second_toappid: 'second' }
  node.onClickAdIconBtn()
  // The jump goes to `second_toappid`, while the click record below names the first program.
  expect(jump.mock.calls).toMatchObject([[{ appId: 'second', path: '?from=adcross' }]])
  expect(clicks(99990007)).toEqual([['4', '0', '', 'first', '', '0', '1']])
})

test('an animated icon plays the frames that load, and a static one ends the animation', async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {})
  reply = ({ url }) => (url === 'broken.png' ? 404 : {})
  const node = new Node()
  const sprite = node.addComponent(Sprite)
  const picture = new IconPicture(node, new Node())
  const show = async (icon_type: number, icon_url: string[]) => {
    picture.show({ icon_id: 1, icon_type, icon_url, time_interval: 250 })
    // Pictures load in asynchronous work that the host's clock does not drive, so each turn moves
    // the clock and then waits for that work.
    for (let turn = 0; turn < 3; turn++) {
      host.advance(0.05)
      await outsideWork()
    }
    return [sprite.spriteFrame?.name, node.getComponent(Animation)?.getClip('anim_frame')?.duration]
  }
  // The broken frame is skipped, and the two that load last 250 ms each: 2 * 0.25 = 0.5 seconds.
  expect(await show(3, ['broken.png', 'a.png', 'b.png'])).toEqual(['a.png', 0.5])
  // The same node is used again, so this also shows that the earlier clip is gone.
  expect(await show(1, ['c.png'])).toEqual(['c.png', undefined])
})

test('an updatable message resets the menu a second after its share', () => {
  // The spy on `updateShareMenu` still calls the runtime's own method, while `shareAppMessage` is
  // replaced by an empty one.
  const [updateShareMenu, shareAppMessage] = [vi.fn(globalThis.wx!.updateShareMenu), vi.fn()]
  Object.assign(globalThis.wx!, { updateShareMenu, shareAppMessage })
  qnwx.ShareInterface.activityShare({ template_type: 1, activity_id: 'rally', sharePointId: 9 })
  // Long enough for the reset after one second, which is the second call, with an empty activity
  // id.
  host.advance(1.5)
  expect(updateShareMenu.mock.calls.map(([menu]) => menu.activityId)).toEqual(['rally', ''])
  expect(shareAppMessage.mock.calls[0]![0].query).toMatch(/fun_type=activityShare&extraInfo=$/)
})
