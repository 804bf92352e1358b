/*
 * Takes the network, the server or single answers away at different moments, and checks that the
 * game tells the player and finds its way back. Faults come in three ways: switching the game
 * offline, wrapping the function that serves files, and planning what happens to a login. The
 * tests then follow the texts on the screen with a polling helper, answer as a player would, and
 * finally check that the game is playing and connected. Where the game repeats a request by
 * itself, the times of the attempts are recorded and their gaps compared.
 */
import { expect, test } from 'vitest'
import { type Game, play } from '#/tests/play'

/** Waits until the player has read it. */
async function read(game: Game, text: string): Promise<void> {
  // Looks every 0.1 seconds for up to 120 seconds of game time. The text has to equal a whole text
  // on the screen; a part of one doesn't count.
  for (let left = 120; !game.screenTexts().includes(text); left -= 0.1) {
    if (left < 0) throw new Error(`Never read "${text}", but: ${game.screenTexts().join(' | ')}`)
    await game.wait(0.1)
  }
  await game.wait(0.5)
}

/**
 * Both are needed: a game can be on the screen while its connection is gone.
 */
const isAtHome = (game: Game) => game.client.isPlaying() && game.client.NET.IsConnected

test('without a network the game says so before anything has loaded, and goes on when it is back', async () => {
  const game = await play()
  game.online = false
  await game.start()
  await read(game, 'NET CONNECT ERROR! PLEASE CHECK IT.')
  // This retry starts while the network is still away. No second tap follows, so the game has to
  // go on by itself once it is back.
  game.tap('RETRY')
  await game.wait(1)
  game.online = true
  await game.wait(10)
  expect(isAtHome(game)).toBe(true)
})

/** The server goes when the client asks for a file whose address holds this text. */
async function failAt(game: Game, address: string): Promise<void> {
  await game.start()
  // Keeps the real function for the other files. The wrapper is put in after the start call has
  // returned, so it meets just the requests made from then on.
  const { serve } = game.device
  game.device.serve = request => {
    if (!request.url.includes(address)) return serve(request)
    // From the first matching request on everything is offline, not this one file alone.
    game.online = false
    return undefined
  }
}

test.each([
  ['while tables load', (game: Game) => failAt(game, 'table/all_')],
  ['while it names the servers', (game: Game) => failAt(game, 'ServerList')],
])('a server that goes %s is back after the player’s answer', async (_, fail) => {
  const game = await play()
  await fail(game)
  // Whoever doesn't agree is asked again.
  for (const button of ['button_no', 'close', 'button_yes']) {
    await read(game, 'Can’t reach the server')
    game.tap(`ConfirmPanel/${button}`)
    // Gives the answered question time to go, since the next round waits for the same text.
    await game.wait(0.1)
  }
  await game.wait(2)
  game.online = true
  await game.wait(10)
  expect(isAtHome(game)).toBe(true)
  // Nothing that was set up meanwhile throws him out again.
  await game.wait(60)
  expect(isAtHome(game)).toBe(true)
})

test('a login that gets no answer is repeated, and a live game is left alone', async () => {
  const game = await play()
  // Swallows one login: the handler sends nothing back. Two have to be planned to lose two, as in
  // the next test.
  game.server.faults.plan('LOGIN', () => {})
  await game.start()
  await read(game, '(400)Oiling the cogs …')
  await read(game, 'Restart the game')
  await game.wait(30)
  expect(isAtHome(game)).toBe(true)
  expect(game.screenTexts()).not.toContain('Restart the game')
  const session = game.server.sessionOf(game.player)
  await game.wait(90)
  // The same session object after 90 seconds shows that no leftover repeat has signed the player
  // in again.
  expect(game.server.sessionOf(game.player)).toBe(session)
})

test('a login that takes long offers help once', async () => {
  const game = await play()
  for (let i = 0; i < 2; i++) game.server.faults.plan('LOGIN', () => {})
  await game.start()
  await read(game, 'Restart the game')
  game.tap('RestartGame/close')
  // Looks once a second, so that an offer that comes and goes in between would be noticed too.
  for (let left = 50; left > 0; left--) {
    await game.wait(1)
    expect(game.screenTexts()).not.toContain('Restart the game')
  }
  await game.wait(20)
  expect(isAtHome(game)).toBe(true)
})

test('a refused login is tried again at once, and then after pauses that grow', async () => {
  const game = await play()
  const times: number[] = []
  const refuse = (session: any, { c, o }: any) => {
    // Seconds on the client's own clock, the one its pauses run on.
    times.push(game.client.engine.host().now() / 1000)
    session.send({ c, o, s: 2, d: '' })
  }
  for (let i = 0; i < 8; i++) game.server.faults.plan('LOGIN', refuse)
  await game.start()
  await read(game, '2: no luck signing in, trying again …')
  await game.wait(50)
  expect(isAtHome(game)).toBe(true)
  // Eight refusals give seven gaps, because the ninth login isn't recorded. Dropping the first
  // time lines each one up with its predecessor: times of 5, 5 and 6 would give 0 and 1. The
  // pauses double from 1 and stop growing at 10.
  expect(times.slice(1).map((time, i) => Math.round(time - times[i]!))).toEqual([0, 1, 2, 4, 8, 10, 10])
})

test('a server that goes during the game is back after the player’s answer, which he may put off', async () => {
  const game = await play()
  game.online = false
  await read(game, 'No connection')
  game.tap('ConfirmPanel/close')
  await game.wait(60)
  // Putting it off buys quiet for as long as the player does nothing; his next tap that needs the
  // server brings the question back.
  expect(game.screenTexts()).not.toContain('No connection')
  game.tap('allianceBtn')
  await read(game, 'No connection')
  game.tap('Reconnect')
  await read(game, 'Can’t reach the server')
  game.online = true
  game.tap('ConfirmPanel/button_yes')
  await game.wait(10)
  expect(isAtHome(game)).toBe(true)
})

test('a server list that wants a new token gets one at once, and then after pauses that grow', async () => {
  const game = await play()
  await game.start()
  const { serve } = game.device
  const times: number[] = []
  game.device.serve = request => {
    if (!request.url.includes('ServerList')) return serve(request)
    times.push(game.client.engine.host().now() / 1000)
    return new game.client.engine.HttpAnswer(200, '{"status":3}')
  }
  await game.wait(10)
  // The gaps add up to 7 of the 10 seconds waited, so five requests are seen.
  expect(times.slice(1).map((time, i) => Math.round(time - times[i]!))).toEqual([0, 1, 2, 4])
})
