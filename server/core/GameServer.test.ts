/*
 * Plays clients against a GameServer in memory and checks what becomes of their requests around
 * logins, resends, kick-outs and lost connections. `connect()` gives a test the client's end of a
 * line, and replies land in `frames` during the call, so a test can ask and look at the answer at
 * once. A reconnecting client is imitated by a second `connect()` on the same account, with a run
 * name or a first sequence number that continues the old count. Tests that depend on time call
 * `newClock()` before they make the server and then advance it by hand.
 */
import { expect, test } from 'vitest'
import { newClock } from '#/tests/rawLine'
import { DAY } from '@/core/const/time'
import { RequestId, ResponseId, type ServerFrame } from '@/net/ids'
import { FESTIVAL_TASKS } from '../activities/festival'
import { gainExperience } from '../player/progress'
import { GameServer } from './GameServer'
import { CHANGED } from './refusals'

/** A client's end of the line: what it received, and a way to ask. */
function connect(server: GameServer, account = 'finished:ann', first = 1) {
  const frames: ServerFrame[] = []
  let open = true
  const session = server.connect({ send: text => frames.push(JSON.parse(text)), close: () => (open = false) })
  let sequence = first
  // A given `o` leaves the counter alone, so a test can resend an old number while later calls go
  // on from `first`. The result is simply the newest frame: for a request that is held back or
  // dropped it is an earlier one.
  const ask = (id: number, p = {}, o = String(sequence++)) => {
    session.receive(JSON.stringify({ c: id, o, p }))
    return frames.at(-1)!
  }
  const login = (run?: string) => ask(RequestId.LOGIN, { token: account, run })
  return { frames, ask, login, isOpen: () => open }
}

test('nobody plays without a login', () => {
  const client = connect(new GameServer())
  expect(client.ask(RequestId.LOGIN_OVER)).toMatchObject({ c: -1 })
  // The slash and the space fail the account pattern, hence status 2. The session stays open after
  // it, so the next login succeeds on the same line.
  expect(client.ask(RequestId.LOGIN, { token: '../x y' })).toMatchObject({ s: 2 })
  expect(client.login()).toMatchObject({ c: RequestId.LOGIN, s: 0 })
  expect(client.ask(RequestId.HEART)).toMatchObject({ s: 0 })
})

test('a repeated request is done once, also on a new line; a new run of the client starts anew', () => {
  const server = new GameServer()
  let times = 0
  server.answers.set('GET_NPC_COIN', () => ({ times: ++times }))
  const client = connect(server)
  client.login()
  const first = client.ask(RequestId.GET_NPC_COIN, {}, '7')
  // Starting at 8, above the 7 already used, marks this login as the same run coming back. The
  // default start of 1 below means a new run, where '7' is executed again and `times` becomes 2.
  const back = connect(server, 'finished:ann', 8)
  back.login()
  expect(back.ask(RequestId.GET_NPC_COIN, {}, '7')).toEqual(first)
  const anew = connect(server)
  anew.login()
  expect(anew.ask(RequestId.GET_NPC_COIN, {}, '7').d).toBe('{"times":2}')
})

test('a request is repeated only once, though the account has played on another device meanwhile', () => {
  const server = new GameServer()
  let times = 0
  server.answers.set('GET_NPC_COIN', () => ({ times: ++times }))
  const asks = (run: string, first: number, o: string) => {
    const client = connect(server, 'finished:ann', first)
    client.login(run)
    return client.ask(RequestId.GET_NPC_COIN, {}, o).d
  }
  const answers = [
    asks('phone', 1, '7'),
    asks('tablet', 1, '7'),
    asks('phone', 8, '7'),
    asks('tablet', 8, '7'),
  ]
  // Each run keeps its own stored reply to '7': the tablet's login in between neither erases the
  // phone's nor answers for it.
  expect(answers).toEqual(['{"times":1}', '{"times":2}', '{"times":1}', '{"times":2}'])
})

test('a second client of an account sends the first one home', () => {
  const server = new GameServer()
  const [one, two] = [connect(server), connect(server)]
  one.login()
  two.login()
  expect(one.frames.at(-1)!.c).toBe(ResponseId.PUSH_KICK_OUT)
  expect([one.isOpen(), two.isOpen()]).toEqual([false, true])
})

test('what waits for a busy server, or still comes, when a client is sent home is left to its next line, and done once', () => {
  const clock = newClock()
  const server = new GameServer()
  let times = 0
  server.answers.set('GET_NPC_COIN', () => ({ times: ++times }))
  const [phone, tablet] = [connect(server), connect(server)]
  phone.login('phone')
  server.faults.slow('GET_NPC_COIN', 2)
  phone.ask(RequestId.GET_NPC_COIN, {}, '6')
  tablet.login('tablet')
  // The tablet's login has closed this session, so `receive` drops '7' unanswered, while '6' is
  // still held back by the slow fault. Neither may count, or `times` wouldn't be 0 below.
  phone.ask(RequestId.GET_NPC_COIN, {}, '7')
  clock.advance(5)
  expect([times, phone.frames.at(-1)!.c]).toEqual([0, ResponseId.PUSH_KICK_OUT])
  const back = connect(server, 'finished:ann', 8)
  back.login('phone')
  expect(['6', '7'].map(o => back.ask(RequestId.GET_NPC_COIN, {}, o).d)).toEqual([
    '{"times":1}',
    '{"times":2}',
  ])
})

test('what a player claims without a line isn’t called unfinished after midnight, when it has come by mail', () => {
  const clock = newClock()
  const server = new GameServer()
  connect(server, 'rich:ann').login('phone')
  clock.advance(DAY)
  const back = connect(server, 'rich:ann', 8)
  back.login('phone')
  // Takes a fresh number at each call, so the second claim is judged anew instead of getting the
  // stored reply to the first.
  const claim = () => back.ask(RequestId.SUMMER_ACT_AWARD, { aid: FESTIVAL_TASKS.id }).d
  expect(claim()).toBe(CHANGED)
  back.ask(RequestId.LOGIN_OVER)
  expect(claim()).toBe('activity_not_reached')
})

test('a login that the client has not taken over shows the player no new price', () => {
  const clock = newClock()
  const server = new GameServer()
  const on = (first: number) => {
    const client = connect(server, 'rich:ann', first)
    client.login('phone')
    return client
  }
  on(1)
  clock.advance(5)
  gainExperience(server.player('rich:ann'), 10 ** 12)
  clock.advance(5)
  // This login is never confirmed with LOGIN_OVER. If logging in alone counted as seeing the
  // state, the donation sent after `on(9)` would not be refused as changed.
  on(8)
  clock.advance(5)
  const donate = { scienceId: 1, type: 1 }
  const back = on(9)
  expect(back.ask(RequestId.ALLIANCE_DOANTE_SCIENCE, donate, '7').d).toBe(CHANGED)
  back.ask(RequestId.LOGIN_OVER)
  expect(back.ask(RequestId.ALLIANCE_DOANTE_SCIENCE, donate).d).toBe('alliance_science_changed')
})

test('who has played on elsewhere gets what he watched a video for, but buys nothing that he no longer expects', () => {
  const clock = newClock()
  const server = new GameServer()
  const comeBack = (run: string, first: number) => {
    const client = connect(server, 'rich:ann', first)
    client.login(run)
    client.ask(RequestId.LOGIN_OVER)
    clock.advance(5)
    return client
  }
  comeBack('phone', 1)
  const purchase = { shopId: 3, amount: 1 }
  expect(comeBack('tablet', 1).ask(RequestId.GoldBuyItem, purchase)).toMatchObject({ s: 0 })
  clock.advance(5)
  // The login takes 9 and LOGIN_OVER 10, so '7' and '8' below are requests from before the
  // connection was lost. Even the confirmed login doesn't make the old purchase acceptable, though
  // the tablet's equal one went through.
  const phone = comeBack('phone', 9)
  expect(phone.ask(RequestId.VIDEO_GET_GOLD, {}, '7')).toMatchObject({ s: 0 })
  expect(phone.ask(RequestId.GoldBuyItem, purchase, '8').d).toBe(CHANGED)
})
