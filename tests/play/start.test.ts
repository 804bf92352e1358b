/*
 * Disturbs the start of the game in many ways and checks that the player still gets to his island,
 * or is told in words why not. The tests call start and then replace a part of the device or the
 * engine, such as serve, native, assets or storage, before time moves on. Time passes only through
 * waits, in which untilHome and readFor gather the texts on the screen. Where a test puts the old
 * part back, it does so at the moment from which the client has to recover.
 */
import { expect, test } from 'vitest'
import { allPictures, picture } from '#/assets/art/catalogue'
import { type Game, play } from '#/tests/play'
import { HttpAnswer, type HttpRequest } from '@/engine'

/** Without a server there is nowhere to play, and without a configuration nobody knows which files to use. */
const NEEDED = /appServerListServlet|app_config/
const pathOf = ({ url }: HttpRequest) => new URL(url).pathname
/** What shows where a text is missing. */
const isTextId = (text: string) => /^(\d{6}|[a-z]+\d*(_[a-z]*\d+)+)$/.test(text)

/** What goes wrong with a file; `tries` counts how often it has been asked for. */
const FAULTS = {
  late: (tries: number) => (tries === 1 ? null : undefined),
  failing: (tries: number) => (tries <= 2 ? new HttpAnswer(500) : undefined),
  missing: () => new HttpAnswer(404),
}

async function startWithout(
  game: Game,
  file: string,
  fault: (tries: number) => HttpAnswer | null | undefined,
) {
  await game.start()
  const { serve } = game.device
  let tries = 0
  game.device.serve = request => {
    // The count rises only for the file in question, because fault is not called for other paths.
    // Null has to pass through as it is, so the next line compares with undefined and does not
    // test for a falsy value.
    const answer = pathOf(request) === file ? fault(++tries) : undefined
    return answer === undefined ? serve(request) : answer
  }
}

async function untilHome(game: Game, seconds: number) {
  const seen = new Set<string>()
  // Looks every half second and stops early once the game is being played. Texts are gathered on
  // the way because a text id may show only for a moment during loading.
  for (let left = seconds; left > 0 && !game.client.isPlaying(); left -= 0.5) {
    await game.wait(0.5)
    for (const text of game.screenTexts()) seen.add(text)
  }
  // Three more seconds let the screens that open on arrival show their texts too.
  await game.wait(3)
  // A uid may have six digits and would then look like a text id, so the player's own is left out.
  const ids = [...seen, ...game.screenTexts()].filter(text => isTextId(text) && text !== `${game.player.uid}`)
  return { isHome: game.client.isPlaying(), ids }
}

test.each(Object.entries(FAULTS))(
  'the island comes, and in words, when a file of the start is %s',
  async (kind, fault) => {
    const game = await play()
    await game.start()
    const { serve } = game.device
    const files = new Set<string>()
    // This first start is undisturbed and only collects the paths that are asked for. The loop
    // below then spoils one of them at a time.
    game.device.serve = request => {
      files.add(pathOf(request))
      return serve(request)
    }
    await untilHome(game, 10)
    // Without this check an empty set would let the loop do nothing and the test pass.
    expect(files.size).toBeGreaterThan(4)
    const hangs: unknown[] = []
    for (const file of files) {
      // These files may come late or fail twice, but not be missing for good, so they are skipped
      // for that one fault only.
      if (kind === 'missing' && NEEDED.test(file)) continue
      await startWithout(game, file, fault)
      const { isHome, ids } = await untilHome(game, 60)
      // Failures are collected, not thrown, so that one run names all the files that hang,
      // together with the text ids seen.
      if (!isHome || ids.length > 0) hangs.push([file, isHome, ...ids])
    }
    expect(hangs).toEqual([])
  },
  // Ten starts, on a busy machine.
)

test('a platform login that is never answered starts anew when the player asks for it', async () => {
  const game = await play()
  await game.start()
  const { native } = game.device
  game.device.native = {
    ...native,
    // Calls whose method name contains Device get no answer; the others go on to the real
    // platform.
    call: (_, method) => (/Device/.test(method) ? undefined : native.call(_, method)),
  }
  await game.wait(25)
  expect(game.screenTexts()).toContain('Restart the game')
  // Closing the dialog leads to another attempt, and as the platform is still silent, the same
  // words stand there 20 seconds later. Only then is the platform restored.
  game.tap('RestartGame/close')
  await game.wait(20)
  expect(game.screenTexts()).toContain('Restart the game')
  game.device.native = native
  game.tap('Try again')
  expect(await untilHome(game, 5)).toEqual({ isHome: true, ids: [] })
})

/** Everything that the player reads in these seconds. */
async function readFor(game: Game, seconds: number): Promise<string> {
  const seen = new Set<string>()
  // Looks once a second, so a text that comes and goes between two looks is not seen.
  for (let left = seconds; left > 0; left--) {
    await game.wait(1)
    for (const text of game.screenTexts()) seen.add(text)
  }
  return [...seen].join()
}

test('files that come late are waited for without a word', async () => {
  const game = await play()
  for (const file of ['app_config', 'en_', '/table/']) {
    await game.start()
    const { serve } = game.device
    // The request stays open for 25 seconds, in which no dialog may show. After that the normal
    // server is back, and the client must get home without any tap.
    game.device.serve = request => (request.url.includes(file) ? null : serve(request))
    expect(await readFor(game, 25)).not.toMatch(/RETRY|Restart the game/)
    game.device.serve = serve
    expect(await untilHome(game, 60)).toEqual({ isHome: true, ids: [] })
  }
})

test('only a fourth attempt at the configuration that fails tells of the network', async () => {
  const game = await play()
  for (const [fault, seconds] of [
    [null, 4 * 45 + 6],
    [new HttpAnswer(404), 6],
  ] as const) {
    await game.start()
    const { serve } = game.device
    game.device.serve = request => (pathOf(request).includes('app_config') ? fault : serve(request))
    expect(await readFor(game, seconds - 1)).not.toContain('RETRY')
    await game.wait(2)
    expect(game.screenTexts()).toContain('NET CONNECT ERROR! PLEASE CHECK IT.')
    game.device.serve = serve
    game.tap('noNet/RETRY')
    expect(await untilHome(game, 10)).toEqual({ isHome: true, ids: [] })
  }
})

test('a script that never comes is asked for by a new start', async () => {
  const game = await play()
  await game.start()
  const { assets } = game.client.engine
  const load: (...request: any[]) => void = assets.load.bind(assets)
  // Swallows the request for this one path without calling back, and passes on the others. The old
  // load is bound to assets because it is called here without its object.
  assets.load = (...request: any[]) => void (request[0] !== 'ko_prefab/ui/UICanvas' && load(...request))
  // Nothing is said for 110 seconds; after 15 more the button must be there to tap.
  expect(await readFor(game, 110)).not.toContain('RETRY')
  await game.wait(15)
  game.tap('noNet/RETRY')
  expect(await untilHome(game, 20)).toEqual({ isHome: true, ids: [] })
})

test('a host without tables is left for the other one', async () => {
  const game = await play()
  await game.start()
  const { PlatformCommon } = game.client
  const { serve } = game.device
  game.device.serve = request => (pathOf(request).includes('/table/') ? new HttpAnswer(404) : serve(request))
  PlatformCommon.switchCDN = () => void (game.device.serve = serve)
  expect(await untilHome(game, 60)).toEqual({ isHome: true, ids: [] })
})

test('a ground that never comes keeps nobody from his island', async () => {
  const game = await play()
  await game.start()
  const sheets = [{ file: 'ground.webp', width: 9, height: 9 }]
  const place = { sheet: 0, x: 0, y: 0, w: 9, h: 9, ox: 0, oy: 0, scale: 1 }
  const find = (path: string) => {
    const found = picture(path)
    // Only the tiles of the ground are moved to the sheet ground.webp; other pictures keep what
    // the catalogue says of them.
    return found && path.startsWith('texture/test/tile_new/') ? { ...found, ...place } : found
  }
  const pictures = { find, paths: allPictures, sheets, folder: 'http://game.local/' }
  game.client.engine.installAssets({ pictures })
  expect(await untilHome(game, 15)).toEqual({ isHome: true, ids: [] })
})

test('while the login fails, the frame of the dialog that will say so is fetched, as the line may be lost by then', async () => {
  const game = await play()
  await game.start()
  const file = { sheet: 0, x: 0, y: 0, w: 9, h: 9, ox: 0, oy: 0, scale: 1 }
  const find = (path: string) => {
    const found = picture(path)
    // The frame is the one picture placed on kit.webp, so a request for that sheet shows that the
    // frame was fetched.
    return found && path === 'kit/frame' ? { ...found, ...file } : found
  }
  const sheets = [{ file: 'kit.webp', width: 9, height: 9 }]
  const folder = 'http://game.local/'
  game.client.engine.installAssets({ pictures: { find, paths: allPictures, sheets, folder } })
  const { serve } = game.device
  const asked = new Set<string>()
  game.device.serve = request => {
    // Noted before the answer is chosen, so that refused requests count as asked for too.
    asked.add(pathOf(request))
    return pathOf(request) === '/appServerListServlet' ? new HttpAnswer(500) : serve(request)
  }
  await game.wait(4)
  expect([...asked]).toContain('/kit.webp')
})

test('who asks for a new connection during the game gets it, although the platform leaves a login unanswered', async () => {
  const game = await play()
  const { native, accept } = game.device
  const { NET } = game.client
  // With accept at null no new connection succeeds, and 90 seconds later the dialog with
  // button_yes is open.
  game.device.accept = null
  NET.onClose()
  await game.wait(90)
  game.device.accept = accept
  game.device.native = {
    ...native,
    call: (_, method) => (/Device/.test(method) ? undefined : native.call(_, method)),
  }
  game.tap('ConfirmPanel/button_yes')
  await game.wait(10)
  // The server accepts again by now, but the login still waits for the platform, so there is no
  // connection yet. It has to come without a second tap once native is back.
  expect(NET.IsConnected).toBe(false)
  game.device.native = native
  await game.wait(40)
  expect(NET.IsConnected).toBe(true)
})

test('a phone whose storage is full plays from memory', async () => {
  const game = await play()
  game.device.storage.limit = 0
  await game.start()
  expect(await untilHome(game, 10)).toEqual({ isHome: true, ids: [] })
  expect(game.errors).toEqual([])
})
