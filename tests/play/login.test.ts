/*
 * Checks what the player meets between the start of the game and his home: stopped servers,
 * maintenance, useless server lists and a change of server. The helper serverLists stands between
 * the game and the device's own answers, overlays fields on the lists and notes the addresses
 * asked for. It has to be called after the game exists and before the wait in which the list is
 * fetched. The tests then read the screen, the quit event or the recorded logins.
 */
import { expect, test, vi } from 'vitest'
import { type Game, play } from '#/tests/play'
import { HttpAnswer } from '@/engine'
import { RequestId } from '@/net/ids'

const isAtHome = (game: Game) => game.client.isPlaying() && game.client.NET.IsConnected

/** The next server lists say this, too; returns what they were asked with. */
function serverLists(game: Game, ...lists: object[]): string[] {
  // Handed out while still empty, and filled as the requests come in, so a test reads it after its
  // wait.
  const asked: string[] = []
  const { serve } = game.device
  game.device.serve = async request => {
    const answer = await serve(request)
    if (!request.url.includes('ServerList')) return answer
    asked.push(request.url)
    // Each request uses up one of the lists, whose fields win over the server's own. Once they run
    // out, shift() gives undefined, and spreading that leaves the answer as it was.
    return new HttpAnswer(200, JSON.stringify({ ...JSON.parse(answer!.text), ...lists.shift() }))
  }
  return asked
}

test.each(['button_yes', 'button_no', 'close'])(
  'who finds the servers stopped is told so, and leaves by %s',
  async button => {
    const game = await play()
    await game.start()
    serverLists(game, { status: 1 })
    await game.wait(3)
    expect(game.text('ConfirmPanel')).toContain('The server is being serviced')
    const quit = vi.fn()
    game.device.on('quit', quit)
    game.tap(`ConfirmPanel/${button}`)
    expect(quit).toHaveBeenCalledOnce()
  },
)

test('who comes during maintenance is told how long it lasts, and leaves', async () => {
  const game = await play()
  await game.start()
  // The 50 lies between 0 and 86,400, so the maintenance is under way.
  serverLists(game, { now: 50, stop_start_time: 0, stop_end_time: 86_400 })
  await game.wait(3)
  // Nothing but the answer takes the message away.
  game.client.service('ui').CloseAllUI()
  await game.wait(1)
  expect(game.screenTexts().join()).toMatch(/Maintenance from \d.*:00 to \d.*:00/)
  const quit = vi.fn()
  game.device.on('quit', quit)
  game.tap('ConfirmPanel/button_yes')
  expect(quit).toHaveBeenCalledOnce()
})

test('a server list that is of no use is asked for again', async () => {
  const game = await play()
  await game.start()
  // Five lists lead to five requests: the first four are turned down, while '0' passes although it
  // is a string, since no sixth request follows.
  const lists = [{ status: 2 }, { status: 3 }, { status: 'x' }, { status: null }, { status: '0' }]
  const asked = serverLists(game, ...lists)
  await game.wait(6)
  expect([asked.length, isAtHome(game)]).toEqual([5, true])
  expect(asked[0]).toMatch(
    /token=finished%3Aann&pf=ios&platform=appios&channel=appios_appios&appVersion=1.0.0&tag=1$/,
  )
})

test('a change of server goes straight there, and leaves nothing of the old game', async () => {
  const game = await play()
  const { service } = game.client
  service('ui').OpenUI('ConfirmPanel', { content: 'old question' })
  await game.wait(1)
  expect(game.screenTexts()).toContain('old question')
  // Without lists to overlay this merely records, and the record has to stay empty.
  const asked = serverLists(game)
  const logins = vi.spyOn(game.server, 'login')
  const homes = vi.fn()
  // Listens only now, after the first arrival at home, so that the one call expected below belongs
  // to the reset.
  game.client.EVENT.on('CHANGE_SCENE', homes)
  Object.assign(service('global'), { changeServerId: 2, changeServerIp: 'ws://game.local/websocket' })
  service('resetGame').doResetGame(false)
  await game.wait(10)
  expect(isAtHome(game)).toBe(true)
  expect(game.screenTexts()).not.toContain('old question')
  const params = logins.mock.calls.map(([, { c, p }]) => [c, p.serverId, p.changeServer])
  // No server list is asked for, and a single login carries the new server's id together with the
  // mark of a change.
  expect([asked, params]).toEqual([[], [[RequestId.LOGIN, 2, 1]]])
  expect(homes.mock.calls).toEqual([[{ name: 'Home' }]])
})
