/*
 * Publishes new versions of the client's files and checks which contents the client gets after a
 * download, a failed download and a reset. publish puts an update on the site, game.start runs a
 * client that finds it, and fetched reads a file as that client would. Whether game.device is
 * still the same object tells whether the game has restarted in between.
 */
import { expect, test } from 'vitest'
import { type Game, play } from '#/tests/play'

const FILE = 'art/news.txt'
const bytes = (text: string) => new TextEncoder().encode(text)

/**
 * Returns the map that the update was built from, so that a test can still change a file after the
 * HotUpdate exists.
 */
function publish(game: Game, version: string, text: string) {
  const files = new Map([
    [FILE, bytes(text)],
    ['art/other.txt', bytes(`other ${version}`)],
  ])
  game.site.update = new game.onServer.HotUpdate(version, files)
  return files
}

/** What the client gets when it asks for one of its own files. */
async function fetched(game: Game, path = FILE): Promise<string> {
  let text = ''
  game.device.request({ url: `/${path}` }, answer => (text = answer.text))
  await game.wait(0.1)
  return text
}

test('a changed file is used after the restart; a spoilt update leaves that version running', async () => {
  const game = await play()
  publish(game, '1.0.2', 'second')
  await game.start()
  const updating = game.device
  await game.wait(10)
  expect([game.device === updating, game.client.isPlaying(), await fetched(game)]).toEqual([
    false,
    true,
    'second',
  ])

  // As text "1.0.10" sorts before "1.0.2", so the update is found only if the parts are compared
  // as numbers.
  publish(game, '1.0.10', 'third').set(FILE, bytes('spoilt'))
  await game.start()
  const { device } = game
  const asked: string[] = []
  const serve = device.serve
  device.serve = request => {
    asked.push(request.url)
    return serve(request)
  }
  await game.wait(10)
  expect([game.device === device, game.client.isPlaying()]).toEqual([true, true])
  // The spoilt file is asked for three times before the client gives up, the good one once.
  expect(asked.filter(url => url.includes('/1.0.10/')).map(url => url.split('/').at(-1))).toEqual([
    'news.txt',
    'other.txt',
    'news.txt',
    'news.txt',
  ])
  // Even the file that arrived intact stays at its old version: an update counts as a whole or not
  // at all.
  expect([await fetched(game), await fetched(game, 'art/other.txt')]).toEqual(['second', 'other 1.0.2'])

  game.site.update = undefined
  device.storage.set('HotUpdateRemoveAllAssets', '1')
  await game.reload()
  expect(await fetched(game)).toBe('')
  expect(game.errors).toEqual([])
})

test('without its view the update goes on silently, and the game also starts after a soft reset', async () => {
  const game = await play()
  publish(game, '1.1', 'silent')
  await game.start()
  const { device, client } = game
  const { assets } = client.engine
  const load = assets.load.bind(assets)
  // Sends the view's path astray, so that loading it fails while other assets load as usual.
  assets.load = (path, ...rest) => load(path.replace('HotUpdatePanel', 'nothing'), ...rest)
  // The files come only when the game runs.
  const request = device.request.bind(device)
  device.request = (asked, done) =>
    asked.url.includes('/1.1/')
      ? void client.engine.setTimer(() => request(asked, done), 8000)
      : request(asked, done)
  await game.wait(7)
  expect([client.isPlaying(), await fetched(game)]).toEqual([true, ''])

  client.service('resetGame').doResetGame(false)
  // 7 + 8 seconds exceed the delay of 8, so the files have arrived and the reset puts them to use
  // on the same device.
  await game.wait(8)
  expect([game.device === device, client.isPlaying(), await fetched(game)]).toEqual([true, true, 'silent'])
})
