/*
 * Plays whole games of client and server through lost lines, odd answers, a second device, and
 * reloads. The merge tests share `merge`, which sends one request and hands back the list that its
 * callback fills, along with a reader that compares the server's house with the client's. The
 * other tests check who holds the line, what survives a reload, and that an abandoned client can
 * be collected.
 */
import { setFlagsFromString } from 'node:v8'
import { runInNewContext } from 'node:vm'
import { expect, test } from 'vitest'
import { type Game, play } from '#/tests/play'
import { RequestId } from '@/net/ids'

const HOUSE = 1705

/** Merges a stored house into one that stands: done twice, it would rise by two levels. */
function merge({ client, island }: Game) {
  const { NET, DATA } = client
  const id = DATA.UserData.getBuildingByBuildingId(HOUSE)!.Id
  const replies: number[] = []
  NET.send(RequestId.BUILDING_MERGE, { targetId: id, isNew: 1 }, ({ status }) => replies.push(status))
  /** The house for the server and for the client, and how many are still stored. */
  const houses = () => [
    island.buildings.get(Number(id))?.buildingId,
    DATA.UserData.getBuildingByBuildingUuid(id)?.BuildingId,
    DATA.UserData.BuildBoxs.find(({ ItemId }) => ItemId === HOUSE)?.Amount,
  ]
  return { replies, houses }
}

/**
 * In the order of `houses`: the server's level, the client's level, the number stored. One merge
 * turns 1705, 1705, 2 into 1706, 1706, 1, so a merge done on one side alone shows up as well.
 */
const BEFORE = [HOUSE, HOUSE, 2]
const MERGED = [HOUSE + 1, HOUSE + 1, 1]

test.each(['loseRequest', 'loseAnswer'] as const)(
  'a line lost in the middle of a merge comes back, and it is merged once (%s)',
  async fault => {
    const game = await play({ player: 'finished' })
    game.server.faults[fault]('BUILDING_MERGE')
    const { replies, houses } = merge(game)
    await game.wait(5)
    // Nobody has been told anything yet, neither success nor failure. The callback may run once,
    // when the outcome is known.
    expect(replies).toEqual([])
    await game.wait(60)
    expect([replies, houses()]).toEqual([[0], MERGED])
  },
)

// Each row holds a fault, its arguments and the status that the callback must get. Statuses other
// than 0 must leave the houses as they were.
test.each([
  ['delay', [12], 0],
  ['answerTwice', [], 0],
  ['refuse', ['100474'], 3],
  ['fail', [], -1],
] as const)('a merge ends once whatever the server does (%s)', async (fault, values, status) => {
  const game = await play()
  const faults = game.server.faults as any
  faults[fault]('BUILDING_MERGE', ...values)
  const { replies, houses } = merge(game)
  await game.wait(10)
  // The delay of 12 seconds outlasts this wait of 10, so that row still has no reply here and gets
  // its 0 during the next 60.
  expect(replies).toEqual(fault === 'delay' ? [] : [status])
  await game.wait(60)
  expect([replies, houses()]).toEqual([[status], status === 0 ? MERGED : BEFORE])
})

test('two clients of one account end in one kick-out, after which the first may start anew', async () => {
  const phone = await play({ account: 'ann' })
  const tablet = await phone.join({ account: 'ann' })
  const connected = () => [phone, tablet].map(({ client }) => client.NET.IsConnected)
  // Long enough for the phone to come back by itself if it were going to, which would throw the
  // tablet out in turn.
  await phone.wait(120)
  expect([tablet.player === phone.player, ...connected()]).toEqual([true, false, true])
  expect(phone.screenTexts()).toContain('Your island has been opened on another device.')
  phone.tap('ConfirmPanel/button_yes')
  await phone.wait(30)
  expect(connected()).toEqual([true, false])
})

test('players share a server and nothing else', async () => {
  const ann = await play({ account: 'ann' })
  const ben = await ann.join({ player: 'new', account: 'ben' })
  ben.online = false
  // Waiting on one game moves the joined one too, so Ben's client has 30 seconds to notice that
  // its line is gone.
  await ann.wait(30)
  const uids = [ann, ben].map(({ client }) => client.DATA.UserData.UID)
  expect(uids).toEqual([ann.player.uid, ben.player.uid])
  expect([ann, ben].map(({ client }) => client.NET.IsConnected)).toEqual([true, false])
  ben.online = true
  await ann.wait(15)
  expect(ben.client.NET.IsConnected).toBe(true)
})

test('a reload and a restart keep what the device has stored', async () => {
  const game = await play()
  const { client, device } = game
  device.storage.set('language', 'ru')
  await game.reload()
  expect(game.client).not.toBe(client)
  game.device.restart()
  await game.wait(60)
  expect([game.device.storage.get('language'), game.client.NET.IsConnected]).toEqual(['ru', true])
})

test('a client that was left is forgotten, with its timers', async () => {
  setFlagsFromString('--expose-gc')
  // The flag adds `gc` to contexts made after it was set, so the function is fetched from a new
  // one.
  const collectGarbage: () => void = runInNewContext('gc')
  const game = await play()
  // The phone's storage is the first client's own, and keeps that one.
  await game.reload()
  const { pendingTimers } = game
  // No variable may hold this `DATA` itself, or the test would keep alive what it expects to be
  // collected.
  const left = new WeakRef<object>(game.client.DATA)
  await game.reload()
  // Later the server waits for other things.
  expect(game.pendingTimers).toBeLessThanOrEqual(pendingTimers)
  await game.comeBackAfter(0.1)
  // A weak reference holds its object until the turn ends.
  await new Promise(resolve => setImmediate(resolve))
  collectGarbage()
  expect(left.deref()).toBeUndefined()
})
