import { expect, test } from 'vitest'
import { type Game, play } from '#/tests/play'
import { RequestId } from '@/net/ids'

/** Asks for a merge, and tells how often the server has merged and what the client has heard of it. */
function merge(game: Game) {
  const seen = { merges: 0, replies: [] as unknown[] }
  game.server.answers.set('BUILDING_MERGE', () => ({ merges: ++seen.merges }))
  game.client.NET.send(RequestId.BUILDING_MERGE, { from: 1, to: 2 }, ({ status }) =>
    seen.replies.push(status),
  )
  return seen
}

test.each(['loseRequest', 'loseAnswer'] as const)(
  'a line lost in the middle of a merge comes back, and it is merged once (%s)',
  async fault => {
    const game = await play({ player: 'finished' })
    game.server.faults[fault]('BUILDING_MERGE')
    const seen = merge(game)
    await game.wait(5)
    expect(seen.replies).toEqual([])
    await game.wait(60)
    expect(seen).toEqual({ merges: 1, replies: [0] })
  },
)

test.each([
  ['delay', [12], [0]],
  ['answerTwice', [], [0]],
  ['refuse', ['100474'], [3]],
  ['fail', [], [-1]],
] as const)('a merge ends once whatever the server does (%s)', async (fault, values, replies) => {
  const game = await play()
  const faults = game.server.faults as any
  faults[fault]('BUILDING_MERGE', ...values)
  const seen = merge(game)
  await game.wait(10)
  expect(seen.replies).toEqual(fault === 'delay' ? [] : replies)
  await game.wait(60)
  expect(seen.replies).toEqual(replies)
})

test('two clients of one account end in one kick-out', async () => {
  const phone = await play({ account: 'ann' })
  const tablet = await phone.join({ account: 'ann' })
  await phone.wait(120)
  expect(tablet.player).toBe(phone.player)
  expect([phone, tablet].map(({ client }) => client.NET.IsConnected)).toEqual([false, true])
})

test('players share a server and nothing else', async () => {
  const ann = await play({ account: 'ann' })
  const ben = await ann.join({ player: 'new', account: 'ben' })
  ben.online = false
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
