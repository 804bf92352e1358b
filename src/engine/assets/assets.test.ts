/*
 * Checks the path from a request for an asset to its callback: finding the shelf, loading,
 * checking the kind and answering later. The tests share the one `assets` object, so new sources
 * are installed before each of them, and some replace a part of these. Time and files stand still
 * until a test moves them with `host.advance` and `outsideWork`; the helper `answers` does both
 * and collects what the callback receives.
 */
import { beforeEach, expect, test } from 'vitest'
import {
  AudioClip,
  assets,
  device,
  download,
  FakeHost,
  HeadlessDevice,
  HttpAnswer,
  handleDownloads,
  installAssets,
  installDevice,
  installHost,
  Node,
  outsideWork,
  Prefab,
  picture,
  prefab,
  Sprite,
  SpriteAtlas,
  SpriteFrame,
  TextAsset,
  Texture,
} from '@/engine'
import { catalogueOf } from './pictures'

const bag = prefab(() => new Node('Bag'))
/**
 * x, y, w and h count file pixels, the others design pixels: at scale 2 the piece of 100 by 60
 * measures 50 by 30 in a picture of 80 by 40.
 */
const sheet = { sheet: 0, x: 20, y: 40, w: 100, h: 60, ox: 5, oy: 2, width: 80, height: 40, scale: 2 }
const manifest = {
  sheets: [{ file: 'ui.webp', width: 512, height: 256 }],
  pictures: { 'icons/coin': sheet, 'icons/wood': sheet },
}
let host: FakeHost

/** What a call answers, with time for files and for the clock. */
async function answers(call: (callback: (...values: any[]) => void) => void) {
  // One entry for each call of the callback, so a second answer would show up in the result.
  const got: any[][] = []
  call((...values) => got.push(values))
  // Still empty here, which proves that nothing answers within the call itself.
  expect(got).toEqual([])
  // Several rounds, because promises must settle before `answer` sets the timer that calls back.
  for (let i = 0; i < 4; i++) {
    await outsideWork()
    host.advance(0.1)
  }
  return got
}
const load = (path: string, kind: any = null) => answers(callback => assets.load(path, kind, callback))

beforeEach(() => {
  installHost((host = new FakeHost()))
  installDevice(new HeadlessDevice())
  // New sources bring new, empty shelves, so no asset cached by an earlier test can answer.
  // `missingPictures` isn't emptied.
  installAssets({
    prefabs: { 'ui/Bag': async () => bag, 'ui/Shop': bag, 'ui/broken': () => Promise.reject('offline') },
    texts: { words: 'a b' },
    sounds: { 'sound/click': async () => '/click.mp3' },
    pictures: { find: path => (path === 'icons/gem' ? { width: 30, height: 20 } : null) },
  })
})

test('a load waits for a picture that has yet to be drawn, and only then asks for its size', async () => {
  const told: string[] = []
  const draw = async (path: string) => void told.push(`drew ${path}`)
  const find = (path: string) => {
    told.push(`measured ${path}`)
    return { width: 30, height: 20 }
  }
  installAssets({ pictures: { draw, find } })
  expect((await load('big', SpriteFrame))[0]![1]).toBeInstanceOf(SpriteFrame)
  expect(told.slice(0, 2)).toEqual(['drew big', 'measured big'])
})

test('an asset is found by its path and kind, always on a later turn', async () => {
  expect(await load('ui/Bag', Prefab)).toEqual([[null, bag]])
  // Loading writes the path into the prefab. As `bag` lies at several paths, it bears the one
  // loaded last.
  expect(bag.path).toBe('ui/Bag')
  expect(await load('ui/Bag')).toEqual([[null, bag]])
  expect(await load('words', TextAsset)).toMatchObject([[null, { text: 'a b' }]])
  expect(await load('sound/click', AudioClip)).toMatchObject([[null, { url: '/click.mp3' }]])
  expect(await load('icons/gem', SpriteFrame)).toMatchObject([[null, { rect: { width: 30, height: 20 } }]])
})

test('what has come once is there by the clock alone', async () => {
  await load('ui/Bag')
  const got: unknown[] = []
  for (let i = 0; i < 2; i++) assets.load('ui/Bag', Prefab, (_, asset) => got.push(asset))
  // A cached asset comes without a promise, so its timer is set during the call and moving the
  // clock is enough.
  host.advance(0.01)
  expect(got).toEqual([bag, bag])
})

test('one module makes all that its folder has no modules for', async () => {
  const some = (name: string) => prefab(() => new Node(name))
  installAssets({ prefabs: { 'army/[name]': async () => some, 'army/boss': async () => bag } })
  const [[, tank]] = (await load('army/tank', Prefab)) as [[null, Prefab]]
  expect([tank.instantiate().name, tank.path]).toEqual(['tank', 'army/tank'])
  // The made prefab is cached under its full path, so the second load gives the same instance.
  expect(await load('army/tank')).toEqual([[null, tank]])
  expect(await load('army/boss')).toEqual([[null, bag]])
  // The module for any name isn't listed, since its path names no asset of its own.
  expect(assets.paths('army')).toEqual(['army/boss'])
})

// The second case gets as far as loading, because the shelf of prefabs accepts any kind; the class
// is compared afterwards. In the third, the rejected string is wrapped in an Error.
test.each([
  ['ui/Nothing', Prefab, 'No Prefab at "ui/Nothing"'],
  ['ui/Bag', Texture, '"ui/Bag" is a Prefab, not a Texture'],
  ['ui/broken', Prefab, 'offline'],
])('%s as %o fails', async (path, kind, message) => {
  const [[error, asset]] = (await load(path, kind)) as [[Error, null]]
  expect([error.message, asset]).toEqual([message, null])
})

test('a list and a folder tell how far they are', async () => {
  const steps: unknown[] = []
  const progress = (...step: unknown[]) => steps.push(step)
  expect(await answers(done => assets.loadList(['ui/Shop', 'words'], progress, done))).toMatchObject([
    [null, [bag, { text: 'a b' }]],
  ])
  expect(steps).toEqual([
    [1, 2, 'ui/Shop'],
    [2, 2, 'words'],
  ])
  // The missing path throws while the list is started, so the asset that was found isn't handed
  // over either.
  expect(await answers(done => assets.loadList(['ui/Shop', 'ui/Nothing'], null, done))).toMatchObject([
    [{ message: 'No asset at "ui/Nothing"' }, []],
  ])
  // "ui/glow" is loaded but dropped as no Prefab; "uii/x" doesn't begin with "ui/".
  installAssets({ prefabs: { 'ui/Bag': bag, 'ui/glow': {}, 'uii/x': bag } })
  expect(await answers(done => assets.loadFolder('ui', Prefab, null, done))).toEqual([
    [null, [bag], ['ui/Bag']],
  ])
})

test('pictures measure in design pixels, whatever the scale of their texture', async () => {
  installAssets({ pictures: async () => catalogueOf(manifest, '/art/') })
  ;(device() as HeadlessDevice).serve = ({ url }) => new HttpAnswer(url === '/art/ui.webp' ? 200 : 404)
  const [coin, atlas] = [await load('icons/coin', SpriteFrame), await load('icons', SpriteAtlas)]
  const frame: SpriteFrame = coin[0]![1]
  // The offset runs from middle to middle: 5 + 50 / 2 - 80 / 2 = -10 across, and 40 / 2 - (2 + 30
  // / 2) = 3 upwards.
  expect(frame).toMatchObject({
    name: 'coin',
    rect: { x: 10, y: 20, width: 50, height: 30 },
    originalSize: { width: 80, height: 40 },
    offset: { x: -10, y: 3 },
    texture: { width: 256, height: 128, resolution: 2, url: '/art/ui.webp' },
  })
  expect(atlas[0]![1].getSpriteFrame('coin')).toBe(frame)
  // `picture` answers at once and doesn't ask for the catalogue; the loads above have brought it.
  expect(picture('icons/coin')).toBe(frame)
  expect(picture('icons/none').texture).toBeNull()
  expect([...assets.missingPictures]).toEqual(['icons/none'])
})

test('a picture on the screen is fetched until it comes', async () => {
  let online = false
  ;(device() as HeadlessDevice).serve = () => (online ? new HttpAnswer(200) : undefined)
  const texture = new Texture('/far.png')
  const shown: boolean[] = []
  texture.want(() => shown.push(texture.loaded))
  const wait = async () => {
    // Makes 4 seconds. The pauses between tries double from 1 second, so tries at about 0, 1 and 3
    // seconds fail, and the one at 7 falls into the second wait.
    for (let i = 0; i < 40; i++) {
      host.advance(0.1)
      await outsideWork()
    }
  }
  await wait()
  online = true
  expect(shown).toEqual([])
  await wait()
  expect(shown).toEqual([true])
})

test('files by address come through the handler of their ending', async () => {
  handleDownloads('bin', ({ url }, done) => void done(null, `bytes of ${url}`))
  // A handler may also fail by returning an Error instead of calling `done`.
  handleDownloads('pvr', () => new Error('no files here'))
  // The ending is read before the query, or the dot in "1.2" would mislead it.
  expect(await answers(done => download('http://h/map.bin?v=1.2', done))).toEqual([
    [null, 'bytes of http://h/map.bin?v=1.2'],
  ])
  expect(await answers(done => download('http://h/a.pvr', done))).toMatchObject([
    [{ message: 'no files here' }, null],
  ])
})

test('ink and shadow lie beyond the node that shows a picture, however much was cut from its edges', () => {
  // Both run left, top, right, bottom, measured from the edges of the uncut picture.
  const [slice, reach] = [
    [20, 10, 20, 12],
    [6, 4, 6, 8],
  ] as const
  installAssets({
    pictures: catalogueOf({ ...manifest, pictures: { button: { ...sheet, slice, reach } } }, '/'),
  })
  const frame = picture('button')
  // 5 were cut on the left, 2 above, 25 on the right, 8 below.
  expect([frame.slice, frame.reach]).toEqual([
    [15, 8, -5, 4],
    [1, 2, -19, 0],
  ])
  const button = new Node()
  button.addComponent(Sprite).spriteFrame = frame
  // The cut doesn't matter: 50 - 1 + 19 = 68 and 30 - 2 - 0 = 28, the same as the full size less
  // the reach.
  expect(button.size).toEqual({ width: 80 - 12, height: 40 - 12 })
})
