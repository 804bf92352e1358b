/*
 * Runs a `NetMgr` on a fake host and a headless device, while the test plays the server.
 * `device.accept` hands over the far end of each line, what the client sends lands in `frames`,
 * and `say` answers on the newest line. `pass` moves the fake clock, so pauses and timeouts can be
 * tested to a fraction of a second. Tips, prompts and replies share one `log`, so that the tests
 * can also compare their order. `beforeEach` builds all of this anew.
 */
import { beforeEach, expect, test } from 'vitest'
import { DATA } from '@/data'
import { FakeHost, HeadlessDevice, installDevice, installHost, type TextSocket } from '@/engine'
import { EVENT } from '@/framework/events'
import { purgeServices, replaceService } from '@/framework/service'
import { type ClientFrame, NET_MESSAGE, NetMgr, type Reply, RequestId } from '..'

let host: FakeHost
let device: HeadlessDevice
let net: NetMgr
/** The server's end of each connection, and the frames received over all of them. */
let lines: TextSocket[]
let frames: ClientFrame[]
let log: unknown[]

beforeEach(() => {
  installHost((host = new FakeHost()))
  installDevice((device = new HeadlessDevice()))
  purgeServices()
  lines = []
  frames = []
  log = []
  device.accept = line => {
    lines.push(line)
    line.onmessage = ({ data }) => frames.push(JSON.parse(data))
  }
  net = new NetMgr()
  replaceService('ui', { ShowTips: text => log.push(`tip ${text}`) })
  // A prompt is logged by the label of its button, so each '100002' in the log stands for one
  // question to the player.
  replaceService('confirm', { insist: ({ btnSureString }) => void log.push(btnSureString), withdraw() {} })
})

/**
 * The default is long enough for a line to open or a frame to arrive, yet too short to trigger the
 * timeouts tested below.
 */
const pass = (seconds = 0.01) => host.advance(seconds)
const ids = () => frames.map(({ c }) => c)
/**
 * Logs the object of a success, else the status: 0 for a success without an object, the server's
 * number for a refusal, -1 for a request without an answer.
 */
const note = ({ status, data }: Reply) => log.push(data ?? status)

function say(frame: object) {
  // Fields of `frame` win over the defaults. An explicit `s: undefined` wins too, and
  // `JSON.stringify` then drops it, so the client gets a frame without a status.
  lines.at(-1)!.send(JSON.stringify({ s: 0, d: '{}', ...frame }))
  pass()
}

/**
 * Plays only the server's reply, so no login request shows up in `frames`. The same `gameUid`
 * stands for a returning player, another one for a change of player.
 */
function login(gameUid = 7) {
  net.connect('ws://game')
  pass()
  say({ c: RequestId.LOGIN, d: JSON.stringify({ gameUid, k: 1 }) })
}

/** The connection treats all requests alike, whatever their descriptions say. */
const sendAny = (id: RequestId, params = {}, cb?: (reply: Reply<any>) => void) =>
  net.send(id as typeof RequestId.LOGIN, params, cb)

test.each([
  ['its object', { d: '{"gold":5}' }, { gold: 5 }],
  ['its object, though the status is missing', { s: undefined, d: '{"gold":5}' }, { gold: 5 }],
  ['a success without an object', { d: '100474' }, 0],
  ['a refusal, told once', { s: 3, d: '100474' }, 3, 'tip 100474'],
  ['a refusal that looks like a payload', { s: 22, d: '{"gold":5}' }, 22, 'tip request_refused'],
  ['an error', { c: -1, s: 1 }, -1, 'tip request_refused'],
])('a request ends with %s', (_name, answer, ...ends) => {
  login()
  sendAny(RequestId.BUILDING_MERGE, { from: 1 }, note)
  pass()
  expect(frames).toEqual([{ c: RequestId.BUILDING_MERGE, o: '1', p: { from: 1 } }])
  say({ c: RequestId.BUILDING_MERGE, o: '1', ...answer })
  // The first answer has ended the request, so this one must bring neither a second callback nor a
  // second tip.
  say({ c: RequestId.BUILDING_MERGE, o: '1', ...answer })
  expect(log).toEqual(ends)
})

test('a refusal always has words: the server’s, the caller’s, or general ones; none for what nobody asked', () => {
  login()
  const refuse = (id: RequestId, answer: object, cb?: (reply: Reply) => void) => {
    sendAny(id, {}, cb)
    pass()
    say({ c: id, o: frames.at(-1)!.o, ...answer })
  }
  refuse(RequestId.BUILDING_MERGE, { s: 3, d: '100474' })
  // Status 3 brings the server's own text, which wins over the words from `explain`.
  refuse(RequestId.BUILDING_MERGE, { s: 3, d: '100474' }, reply => reply.explain('100488'))
  refuse(RequestId.BUILDING_MERGE, { s: 1 })
  refuse(RequestId.BUILDING_MERGE, { s: 1 }, reply => reply.explain('100488'))
  refuse(RequestId.BUILDING_MERGE, { s: 1 }, reply => reply.explain(null))
  // This id is a fetch and so counts as unasked: its refusal stays silent. With the `null` above,
  // six refusals give four tips.
  refuse(RequestId.GET_ACTIVITY_DATA, { s: 1 })
  expect(log).toEqual(['tip 100474', 'tip 100474', 'tip request_refused', 'tip 100488'])
})

test('a request that nobody takes fails, and never inside its own send', () => {
  const send = (id: RequestId) => {
    sendAny(id, {}, note)
    log.push('sent')
  }
  send(RequestId.BUILDING_MERGE)
  pass()
  login()
  // World info has a limit of one with `keepLast`: the second request takes the place of the
  // first, which fails with -1.
  for (let i = 0; i < 2; i++) send(RequestId.GET_WORLD_INFO)
  pass()
  net.OnExitGame()
  send(RequestId.BUILDING_MERGE)
  // Far longer than the pause before a reconnect, so a line opened after leaving the game would
  // show in `lines`.
  pass(100)
  expect(log).toEqual(['sent', -1, 'sent', 'sent', -1, 'sent', -1])
  expect(lines).toHaveLength(1)
})

test('a failing callback leaves the others, and the handlers come after it', () => {
  login()
  EVENT.on(NET_MESSAGE, frame => log.push(frame.c), log)
  sendAny(RequestId.BUILDING_MERGE, {}, () => {
    log.push('asked')
    throw new Error('broken')
  })
  say({ c: RequestId.BUILDING_MERGE, o: '1' })
  // `EVENT` isn't renewed by `beforeEach`, so the listener would stay on during later tests.
  EVENT.off(NET_MESSAGE)
  expect(log).toEqual(['asked', RequestId.BUILDING_MERGE])
})

test('what a lost line left open goes out once on the next, after the login', () => {
  login()
  sendAny(RequestId.BUILDING_MERGE, {}, note)
  sendAny(RequestId.PostChatMsg)
  for (let i = 0; i < 3; i++) sendAny(RequestId.SendPayToServer, { order: i }, note)
  sendAny(RequestId.LOGIN)
  pass()
  frames = []
  lines[0]!.close()
  sendAny(RequestId.BuyEnergry)
  pass(10.1)
  sendAny(RequestId.BUILD_MOVE)
  pass()
  // The second line exists by now, but nothing may go out on it before the login reply.
  expect([lines.length, ids(), log]).toEqual([2, [], []])
  for (let i = 0; i < 2; i++) login()
  // Each entry is the id and the request's number. Number 6 is missing because it was a login,
  // which belongs to its own connection; 7 and 8 were sent while no login held. The second login
  // repeats nothing.
  const repeated = ['116/1', '670/2', '701/3', '701/4', '701/5', '801/7', '104/8']
  expect(frames.map(({ c, o }) => `${c}/${o}`)).toEqual(repeated)
})

test('another player gets nothing of what the last one asked', () => {
  login(7)
  sendAny(RequestId.BUILDING_MERGE, {}, note)
  lines[0]!.close()
  pass(10.1)
  frames = []
  login(8)
  // The request of player 7 doesn't go out for player 8, and its caller gets -1 instead of waiting
  // on.
  expect([ids(), log]).toEqual([[], [-1]])
})

test('a request waits for a line that is opening', () => {
  login()
  lines[0]!.close()
  pass()
  sendAny(RequestId.BUILDING_MERGE)
  sendAny(RequestId.BUILD_MOVE)
  login()
  expect([lines.length, ids()]).toEqual([2, [RequestId.BUILDING_MERGE, RequestId.BUILD_MOVE]])
})

test('a line that does not open gives way to the next, and is closed', () => {
  // It stays in the opening state and fires no event, so only a timeout can end it.
  const silent = { readyState: 0, close: () => log.push('closed') } as unknown as TextSocket
  device.openSocket = () => {
    lines.push(silent)
    return silent
  }
  net.connect('ws://game')
  pass(10)
  expect([lines.length, log]).toEqual([2, ['closed']])
})

test('after five tries the player is asked, and again when he wants something; in the background they are not counted', () => {
  login()
  device.accept = null
  lines[0]!.close()
  // While counting is off, even 100 seconds of failing tries lead to no prompt.
  net.setReConnCountOn(false)
  pass(100)
  expect(log).toEqual([])
  net.setReConnCountOn(true)
  pass(100)
  expect(log).toEqual(['100002'])
  sendAny(RequestId.BUILD_MOVE)
  for (const _ of [1, 2]) sendAny(RequestId.ALLIANCE_GET_INFO)
  // One prompt comes from the failed tries and one from each of the three sends, even from the
  // second of two equal fetches.
  expect(log).toEqual(Array(4).fill('100002'))
})

test('the heartbeat sets the clock, and replaces a line that has gone silent', () => {
  login()
  pass(15)
  say({ c: RequestId.HEART, o: '1', d: '{"t":5999}' })
  // The server gives milliseconds and the clock keeps whole seconds: 5999 becomes 5.
  expect(DATA.ServerTime).toBe(5)
  // Fifty seconds of silence after the last answer are borne; the 15 that follow make 65, and the
  // line is replaced.
  pass(50)
  expect([lines.length, log]).toEqual([1, []])
  pass(15)
  expect([lines.length, log]).toEqual([2, ['tip 100003']])
})

test('a line that died in the background is replaced soon after the player’s return; a live one stays', () => {
  login()
  net.checkLine()
  pass()
  say({ c: RequestId.HEART, o: '1', d: '{"t":5999}' })
  // Longer than the limit tested below, so a check that has been answered must not replace the
  // line later.
  pass(6)
  net.checkLine()
  // 4.9 seconds are still within the limit and 5.1 are beyond it, so an unanswered check waits
  // about five seconds.
  pass(4.9)
  expect(lines.length).toBe(1)
  pass(0.2)
  expect([lines.length, log]).toEqual([2, ['tip 100003']])
})

test('a line that closes just after the player’s return is replaced at once, and the next one after the usual pause', () => {
  login()
  net.checkLine()
  pass(0.3)
  // The first close gets a new line at once, which makes two. The second close leaves it at two
  // until the usual pause is over.
  for (const count of [2, 2]) {
    lines.at(-1)!.close()
    pass()
    expect(lines.length).toBe(count)
  }
  pass(10)
  expect(lines.length).toBe(3)
})

test('a line that closed in the background is replaced at the player’s return, unless he has left the game', () => {
  // Without an earlier connection there is nothing to replace, so this call must not open a line.
  net.checkLine()
  login()
  lines[0]!.close()
  pass()
  expect(lines.length).toBe(1)
  net.checkLine()
  // A repeated check must not open another line beside the one that is just opening.
  net.checkLine()
  pass()
  expect(lines.length).toBe(2)
  net.OnExitGame()
  net.checkLine()
  pass(20)
  expect(lines.length).toBe(2)
})

test('too many unanswered requests start the game anew', () => {
  replaceService('resetGame', { doResetGame: force => log.push(force) })
  login()
  const merge = () => sendAny(RequestId.BUILDING_MERGE, {}, () => {})
  // One more than `MSG_QUEUE_MAX`, and still no restart; the next request, though of another id,
  // brings it.
  for (let i = 0; i < 51; i++) merge()
  expect(log).toEqual([])
  sendAny(RequestId.BUILD_MOVE)
  expect(log).toEqual([true])
})

test('what each login fetches again waits once, and its answer reaches all who asked', () => {
  replaceService('resetGame', { doResetGame: force => log.push(force) })
  // The buttons that sent them show as long that they wait.
  const waiting = new Set<number>()
  EVENT.on('RequestSent', gid => void waiting.add(gid), waiting)
  EVENT.on('RequestEnded', gid => void waiting.delete(gid), waiting)
  // Sixty rounds exceed the queue limit of 50, so a restart would put `true` into the log if every
  // repeated fetch took a place of its own.
  for (let i = 0; i < 60; i++) {
    login()
    sendAny(RequestId.HERO_GET_DATA, {}, note)
    sendAny(RequestId.ALLIANCE_GET_INFO, {}, () => {})
    if (i % 2) sendAny(RequestId.ALLIANCE_GET_INFO, { allianceId: 5 }, () => {})
    pass()
    lines.at(-1)!.close()
    pass()
  }
  login()
  const fetch = frames.findLast(({ c }) => c === RequestId.HERO_GET_DATA)!
  say({ c: fetch.c, o: fetch.o, d: '{"heroes":1}' })
  expect(log).toEqual(Array(60).fill({ heroes: 1 }))
  // Sixty different objects show that no two callers share a payload, so one can change his
  // without affecting the others. Still waiting are the alliance fetches with and without
  // `allianceId`, since different parameters make different requests.
  expect([new Set(log).size, waiting.size]).toEqual([60, 2])
})

test('a fetch serves who asks again, unless something else has been sent since', () => {
  login()
  const fetch = () => sendAny(RequestId.ALLIANCE_GET_INFO, {}, note)
  const answer = (info: number) => {
    pass()
    const { c, o } = frames.findLast(one => one.c === RequestId.ALLIANCE_GET_INFO)!
    say({ c, o, d: JSON.stringify({ info }) })
  }
  const awaited: number[] = []
  EVENT.on('RequestSent', gid => void awaited.push(gid), awaited)
  fetch()
  // The world map asks for this each second.
  sendAny(RequestId.GET_WORLD_INFO)
  // Removes the event of the world info request, so that `awaited` holds only those of the two
  // fetches.
  awaited.pop()
  fetch()
  answer(1)
  expect(log.splice(0)).toEqual([{ info: 1 }, { info: 1 }])
  expect(awaited, 'the button of the second tap shows that it waits').toEqual([awaited[0], awaited[0]])

  fetch()
  // After a change the pending answer may be out of date, so the next fetch goes out by itself.
  // Answering that newest one serves both callers.
  sendAny(RequestId.ALLIANCE_CHANGE_INFO)
  fetch()
  answer(2)
  expect(log).toEqual([{ info: 2 }, { info: 2 }])
  // One frame served both fetches of the first half, and the second half needed two.
  expect(ids().filter(id => id === RequestId.ALLIANCE_GET_INFO)).toHaveLength(3)
})

test('a frame that is no frame is passed over; plain words are shown', () => {
  login()
  sendAny(RequestId.BUILDING_MERGE, {}, note)
  // The empty text is ignored and 'oops', which is no JSON, is shown as words; '5' and 'null'
  // parse, but hold no frame.
  for (const text of ['', 'oops', '5', 'null']) lines[0]!.send(text)
  say({ c: RequestId.BUILDING_MERGE, o: '1', d: '{"gold":5}' })
  expect(log).toEqual(['tip oops', { gold: 5 }])
})

test('a refused heartbeat shows that the line is alive, and a refusal without a text harms nothing', () => {
  login()
  // Six beats of 15 seconds make 90, more than the silence that costs a line its place in the
  // heartbeat test.
  for (let beat = 1; beat <= 6; beat++) {
    pass(15)
    say({ c: RequestId.HEART, o: String(beat), s: 3, d: null })
  }
  expect(lines.length).toBe(1)
})
