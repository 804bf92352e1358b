import { beforeEach, expect, test, vi } from 'vitest'
import type { ChatRecord } from '#/protocol/chat'
import type { RoomFrame } from '#/protocol/roomChat'
import type { Canvas } from '#/tests/canvas'
import { gameCanvas } from '#/tests/gallery/gameCanvas'
import { LOCAL } from '@/core/local'
import { DATA } from '@/data'
import { setTimer } from '@/engine'
import { purgeServices, service } from '@/framework/service'
import { NET, Reply, RequestId } from '@/net'
import { heightInChannel, heightInPrivate, widthOfWords } from './cells/heights'
import { canStringToPos, isOnMap } from './cells/positions'
import { ChatInfoData } from './model/ChatInfoData'
import { cut } from './model/cut'
import { channelLines } from './rooms/shown'

let canvas: Canvas
beforeEach(() => {
  canvas = gameCanvas('en', 'rich:ann')
})

/**
 * The defaults make a foreign player's message on the alliance channel, so a test names only the
 * fields it is about. The channel is a string here, which the record turns into a number.
 */
const record = (fields: Partial<ChatRecord>) =>
  new ChatInfoData().UpdateData({ fu: '7', c: '2', t: 1, m: 'link', ...fields })
/**
 * It has the five members that a whole link needs. The zeros count as present, because the record
 * only rejects null and undefined.
 */
const LINK = { t: 0, st: 0, p: { x: 1, y: 1, z: 1 }, s: '', icon: '' }

/** Plays the host's service object: what the client has sent, and the handlers that it gave. */
function fakeService() {
  // The handlers are empty until the client logs in. Each login then changes this same object, so
  // a reference held by a test keeps reaching the newest handlers.
  const line = { sent: [] as string[], logins: 0, receive(_: RoomFrame) {}, close() {} }
  globalThis.chatMgr = {
    init: (...[, , , , receive, close]) =>
      void Object.assign(line, { receive, close, logins: line.logins + 1 }),
    task: { send: ({ data }) => line.sent.push(JSON.parse(data).cmd) },
  }
  // The host object must be in place before this call, which logs in through it; the count of
  // logins is therefore 1 when a test begins.
  service('wxChat').init()
  return line
}
const said = (msg: string, serverTime: number, roomId = 'original_1') => ({
  roomId,
  msg,
  serverTime,
  senderInfo: { fuuid: 7 },
})

test('a record hides a broken link, words a line of the system, and translates', () => {
  const links = ['', '{', JSON.stringify(LINK), JSON.stringify({ ...LINK, icon: null })]
  expect(links.map(llm => record({ llm })).map(one => [one.isShow(), one.isChatShareLinkData()])).toEqual([
    [true, false],
    [false, false],
    [true, true],
    [false, false],
  ])
  // A whole link doesn't save a text that is itself wrapped in link tags.
  expect(record({ m: '<link>a</link>', llm: links[2] }).isShow()).toBe(false)
  // The part before the first bar is the text's id and the next part holds its values, split at
  // semicolons; "c" after the second bar is dropped. The same words from a player stay as written.
  expect(record({ fu: '-1', m: 'mining015|a;b|c' }).Msg).toBe('Offers a for b')
  expect(record({ m: 'mining015' }).Msg).toBe('mining015')
  // The game runs in English, so switching shows "Hello". The original language is Chinese, hence
  // not the local one, and Japanese has no translation, so the own words are given.
  const foreign = record({ m: '你好', lm: '{"en":"Hello","ol":"zh_cn"}' })
  foreign.changeTranslate()
  expect([foreign.Msg, foreign.IsLocalLangle, foreign.getTranslateMsg('ja')]).toEqual([
    'Hello',
    false,
    '你好',
  ])
})

test('heights, positions and cuts', () => {
  const words = ['字'.repeat(16), '字'.repeat(17), 'a'.repeat(26), 'a'.repeat(27)]
  // 100 is 72 around the words plus one line of 28, and 128 has two lines. Wide characters wrap
  // after 16, narrow ones after 26.
  expect(words.map(m => heightInChannel(record({ m })))).toEqual([100, 128, 100, 128])
  // An empty message still takes one line; 18 characters at 17 a line take two.
  expect([0, 17, 18].map(n => heightInPrivate(record({ m: 'a'.repeat(n) })))).toEqual([100, 100, 128])
  // A notice is 15 for the gap plus 34 a line: 49 for one, 83 for two.
  expect([31, 32].map(n => heightInChannel(record({ fu: '-1', m: '字'.repeat(n) })))).toEqual([49, 83])
  // 22 × (5 + 1) is 132, and 16 characters give 22 × 17 = 374, which is just the greatest width,
  // so the two rules meet without a jump.
  expect([5, 16, 17].map(n => widthOfWords('a'.repeat(n)))).toEqual([132, 374, 374])
  // The full-width colon separates too, and the written words keep their leading zeros. "1e2,0x10"
  // fails because only digits are allowed, though Number would accept both parts.
  const places = ['120,340', ' 007：0340 ', '0,340', '512,10', '12,34,56', '1e2,0x10'].map(canStringToPos)
  expect(places).toEqual([
    { x: 120, y: 340, words: '120:340' },
    { x: 7, y: 340, words: '007:0340' },
    ...Array(4).fill(undefined),
  ])
  expect(
    [null, { x: '1', y: 1 }, { x: 1.5, y: 1 }, { x: 1, y: 1024 }].some(place => isOnMap(place as never)),
  ).toBe(false)
  // The limit counts UTF-16 units, and a character that it would split is left out whole: the
  // emoji takes two units, the joined family eight.
  expect([cut('abc', 3), cut('abcd', 3), cut('a😀b', 2), cut('a👨‍👩‍👧b', 6), cut('ab', -2)]).toEqual([
    'abc',
    'abc...',
    'a...',
    'a...',
    '...',
  ])
})

test('the block list keeps its stored form, and changes take turns', async () => {
  const send = vi.spyOn(NET, 'send')
  const list = service('blockList')
  // "half,b" lacks its third field, so it is no entry. Additions append to the stored text and
  // leave it there; the removal writes the text anew from the entries, which drops it and puts 4
  // before 30.
  list.load('30,a,;half,b')
  list.addBlockPlayer(4, 'b')
  list.addBlockPlayer(9, 'c')
  list.removeBlockPlayer(9)
  await canvas.wait(1)
  expect(send.mock.calls.map(([, params]) => (params as { chatBlock: string }).chatBlock)).toEqual([
    '30,a,;half,b;4,b,',
    '30,a,;half,b;4,b,;9,c,',
    '4,b,;30,a,',
  ])
  list.load(Array.from({ length: 50 }, (_, i) => `${i},a,`).join(';'))
  // The entries lie in an object without a prototype, so an inherited name such as "constructor"
  // isn't taken for a player.
  expect([list.addBlockPlayer(99), list.isBlockPlayer('constructor')]).toEqual([false, false])

  // The 50th place goes to the first of two.
  list.load(Array.from({ length: 49 }, (_, i) => `${i},a,`).join(';'))
  const told = vi.spyOn(canvas.ui, 'ShowTips')
  // Both calls see 49 entries and are accepted. The second works out its text only after the first
  // is stored, finds 50, and ends with a tip instead of a request.
  for (const uid of [98, 99]) list.addBlockPlayer(uid)
  await canvas.wait(1)
  expect([98, 99].map(uid => list.isBlockPlayer(uid))).toEqual([true, false])
  expect(told).toHaveBeenLastCalledWith(LOCAL.getText('100456'))
})

test('the alliance list merges its sources by time, whatever their unit', () => {
  const now = DATA.ServerTime
  const line = fakeService()
  // Earlier messages would mix with the three expected ones. These arrive as third, first, second,
  // in milliseconds and in seconds, so only sorting by a common unit puts them right.
  service('chat').forgetAlliance()
  line.receive({
    cmd: 'push.chat.room',
    data: said('third', 1000 * (now + 2), `alliance_1_${DATA.UserData.Alliance.Aid}`),
  })
  service('chat').pushChatInfo({ fu: '7', c: 2, t: 1000 * now, m: 'first' })
  DATA.UserData.allianceExchangesDatas = [{ uid: 7, requestTime: now + 1, state: 0, type: 0 }]
  expect(channelLines(2).map(one => (one.IsExchange ? 'second' : one.Msg))).toEqual([
    'first',
    'second',
    'third',
  ])
})

test('the room client caps its list, keeps the promotion, leaves once, and ends with the account', async () => {
  const line = fakeService()
  const rooms = service('wxChat')
  const msgs = Array.from({ length: 100 }, (_, i) => said(`${i}`, i))
  rooms.pushFakeMsgToWorldRoom()
  rooms.pushFakeMsgToWorldRoom()
  line.receive({ cmd: 'history.roomsv2', result: { rooms: [{ roomId: 'original_1', msgs }] } })
  line.receive({ cmd: 'push.chat.room', data: said('new', 200) })
  line.receive({ cmd: 'push.chat.room', data: said('elsewhere', 200, '') })
  // The promotion counts once, although pushed twice, and lies outside the cap of 100 messages:
  // "0" gave way to "new", and the line of the other room was left out.
  expect([rooms.newarr.length, rooms.newarr[0]!.Msg, rooms.newarr.at(-1)!.Msg]).toEqual([101, '1', 'new'])

  rooms.joinCountryAndAllianceChatRoom()
  rooms.leaveAllianceRoom()
  rooms.leaveAllianceRoom()
  expect(line.sent).toEqual(['history.users', 'room.joinMulti', 'room.leave'])

  // While the game is hidden, a closed connection isn't renewed; the login follows once it shows
  // again.
  globalThis.IsShow = false
  line.close()
  await canvas.wait(3)
  expect(line.logins).toBe(1)
  globalThis.IsShow = true
  await canvas.wait(2)
  expect(line.logins).toBe(2)

  line.close()
  // The purge comes between the closing and the next login, so it must stop that login, and the
  // old handlers must not fill the new service's list.
  purgeServices()
  line.receive({ cmd: 'push.chat.room', data: said('late', 300) })
  await canvas.wait(2)
  expect([line.logins, service('wxChat').newarr]).toEqual([2, []])
})

test('what a dying connection takes along is sent again on the next, once and one by one', async () => {
  const line = fakeService()
  const rooms = service('wxChat')
  const own = (msg: string, time: number) => ({
    ...said(msg, time),
    senderInfo: { fuuid: Number(DATA.UserData.StrUid) },
  })
  // Returns what the client sends at once after the histories have arrived, without its own
  // request for history.
  const connectAgain = (...msgs: ReturnType<typeof own>[]) => {
    line.sent.length = 0
    rooms.init()
    line.receive({ cmd: 'history.roomsv2', result: { rooms: [{ roomId: 'original_1', msgs }] } })
    line.receive({ cmd: 'history.users', result: {} })
    return line.sent.filter(cmd => cmd !== 'history.users')
  }
  // One wait is just long enough for the next message of the queue, so each call shows a single
  // turn.
  const sentLater = async () => {
    line.sent.length = 0
    await canvas.wait(5.1)
    return [...line.sent]
  }
  // It has the same words as the messages sent below but is older than they are, so it must not
  // pass for the answer to one of them.
  const before = own('Ahoy', 100)
  connectAgain(before)
  for (const msg of ['Ahoy', 'Ahoy', 'Anybody?']) rooms.sendSpecialRoomMessage(msg)
  rooms.sendPrivateMessage('Ahoy', '7')
  // Only the answer to the first got lost. The service refuses messages that follow each other too fast.
  const first = own('Ahoy', 200)
  // The history holds one new "Ahoy", which settles the first of the two. The second goes out at
  // once; "Anybody?" and the private message wait.
  expect(connectAgain(before, first)).toEqual(['chat.room'])
  line.receive({ cmd: 'push.chat.room', data: own('Ahoy', 300) })
  // It joins the end of the queue instead of overtaking, so the next two turns belong to
  // "Anybody?" and the private message.
  rooms.sendSpecialRoomMessage('Me again')
  expect([await sentLater(), await sentLater()]).toEqual([['chat.room'], ['chat.user']])
  // A refusal is an answer as well: the private message isn't sent a third time.
  line.receive({ cmd: 'chat.user', error: 'chat_too_fast' })
  // "Anybody?" was lost once more, and "Me again" hasn't had its turn.
  expect(connectAgain(before, first, own('Ahoy', 300))).toEqual(['chat.room'])
  expect([await sentLater(), await sentLater()]).toEqual([['chat.room'], []])
  for (const msg of ['Anybody?', 'Me again']) line.receive({ cmd: 'push.chat.room', data: own(msg, 400) })
  expect(connectAgain()).toEqual([])
})

test('a refused connection to the game server’s chat is tried again', async () => {
  const replies = [new Reply(3, '100080'), new Reply(0, '{}')]
  NET.send = (id, _, answer) => {
    // The answer comes in a later turn, as from a real server, and each request uses up one reply.
    if (id === RequestId.CHAT_CONNECT) setTimer(() => answer?.(replies.shift() as never))
  }
  DATA.UserData.UpdateSwitchs([{ key: 'chatnewsocket', open: true }])
  service('chat').initData(0)
  // The retry is due after 20 seconds: at 19 one reply is left, at 21 none.
  await canvas.wait(19)
  expect(replies).toHaveLength(1)
  await canvas.wait(2)
  expect(replies).toHaveLength(0)
})
