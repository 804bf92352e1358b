/*
 * Tests the loaders of remote files and the addresses they ask for, on a fake host whose clock the
 * tests move themselves. A test decides with answerWith what the server says, begins loaders whose
 * notices go to one log, lets time pass, and compares the log and the list of addresses asked. The
 * request timeout and the debug flag are not set before each test, so a test that changes them
 * puts them back.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { resourceHost } from '#/tests/resourceHost'
import { FakeHost, type HeadlessDevice, HttpAnswer, installHost, outsideWork, setTimer } from '@/engine'
import { FWSEnv } from '@/framework/errors'
import { WebClient } from '@/framework/http'
import { purgeServices, replaceService } from '@/framework/service'
import { LocalStorageUtils } from '@/framework/storage'
import type { Task } from '@/framework/tasks'
import {
  FWSAssertCaches,
  GetDynResUrl,
  PackedTextLoader,
  RemoteAssetType,
  RemoteSingleTextureLoader,
  RemoteTextLoader,
  RemoteTextureLoader,
  RemoteZipTableLoader,
  TextPack,
} from '..'

const { Image, Table, Locale, ZipTable, ZipLocale } = RemoteAssetType
let host: FakeHost
let device: HeadlessDevice
let log: string[]
let asked: string[]

/**
 * The awaited part lets promises settle, and the short step after it gives the host a turn to
 * handle what they brought.
 */
const wait = async (seconds: number) => {
  host.advance(seconds)
  await outsideWork()
  host.advance(0.01)
}
const answerWith = (serve: (url: string) => HttpAnswer | Promise<HttpAnswer> | undefined) => {
  // The address is noted before the answer is chosen, so requests that get no answer are counted
  // too.
  device.serve = ({ url }) => {
    asked.push(url)
    return serve(url)
  }
}
/**
 * Returns the task, so that a loader can be made, listened to and begun in one expression.
 */
const listen = <T extends Task>(task: T): T => {
  for (const notice of ['onBegin', 'onProgress', 'onCompleted', 'onError'] as const)
    task[notice] = { handler: () => void log.push(notice) }
  return task
}
const func = (key: string, text: string) => void log.push(`${key}: ${text}`)

beforeEach(() => {
  installHost((host = new FakeHost()))
  // The purge must come before resourceHost, which supplies the global service anew; the addresses
  // are built from it.
  purgeServices()
  device = resourceHost()
  log = []
  asked = []
})

// Type 7 is not known and therefore means a picture. The last two rows show that the name ends at
// the first dot, and what happens when nothing stands before it.
test.each([
  ['army', Table, '20191101/assets/table/army_20191101.txt'],
  ['army', ZipTable, '20191101/assets/table/army_20191101.zip'],
  ['en', Locale, '20191101/assets/locale/en_20191101.txt'],
  ['en', ZipLocale, '20191101/assets/locale/en_20191101.zip'],
  ['headpic/icon_a', Image, 'assets/images/headpic/icon_a_1.0.0.png'],
  ['a.png', 7, 'assets/images/a.png_1.0.0.png'],
  ['bg.new.jpg', Image, 'assets/images/bg_1.0.0.jpg'],
  ['.jpg', Image, 'assets/images/.jpg_1.0.0'],
])('%s of type %i lies at %s', (name, type, path) => {
  expect(GetDynResUrl(name, type)).toBe(`http://resources/DynRes/${path}`)
})

test('a text arrives once, and a second beginning does not fetch it again', async () => {
  answerWith(() => new HttpAnswer(200, 'a|b'))
  const loader = listen(new RemoteTextLoader('army', Table, { func }))
  loader.begin()
  // Beginning again while the request is under way gives a second onBegin, but neither another
  // onProgress nor another request.
  loader.begin()
  await wait(0.1)
  // After the reset the loader still has its text: it completes at once and doesn't call the
  // callback a second time.
  loader.reset()
  loader.begin()
  expect(log).toEqual([
    'onBegin',
    'onProgress',
    'onBegin',
    'army: a|b',
    'onCompleted',
    'onBegin',
    'onCompleted',
  ])
  expect(asked).toHaveLength(1)
})

test.each([
  ['an error status', () => new HttpAnswer(500, 'sorry'), ['onError']],
  ['no answer', () => undefined, ['onError']],
  ['an empty file', () => new HttpAnswer(200), ['onCompleted']],
])('%s is told once, without a text', async (_, serve, told) => {
  answerWith(serve)
  const loader = listen(new RemoteTextLoader('army', Table, { func }))
  // These two notices are the same in each case, so they are silenced and the table lists outcomes
  // only.
  loader.onBegin = loader.onProgress = null
  loader.begin()
  // Far beyond the loader's limit of 30 seconds, so that a second notice from a timeout would show
  // up in the log.
  await wait(100)
  expect(log).toEqual(told)
})

test('an answer after the time limit still counts', async () => {
  // The client must wait longer than the 40 seconds of the answer, or it would give up first. The
  // loader's own limit of 30 seconds then passes before the text arrives, which gives onError
  // followed by onCompleted.
  WebClient.settings.requestTimeout = 45_000
  answerWith(() => new Promise(done => setTimer(() => done(new HttpAnswer(200, 'late')), 40_000)))
  listen(new RemoteTextLoader('army', Table, { func })).begin()
  await wait(41)
  WebClient.settings.requestTimeout = 30_000
  expect(log).toEqual(['onBegin', 'onProgress', 'onError', 'army: late', 'onCompleted'])
})

test('an address without a host fails at once; a callback that throws is a failure', async () => {
  // With an empty ResourceUrl the address begins with "/DynRes/" and names no host.
  replaceService('global', { ResourceUrl: '' })
  listen(new RemoteTextLoader('army', Table)).begin()
  await wait(0.1)
  // Brings back a usable address, so that the second failure can come only from the callback that
  // throws.
  device = resourceHost()
  const fail = () => {
    throw new Error('bad table')
  }
  listen(new RemoteTextLoader('army', Table, { func: fail })).begin()
  await wait(0.1)
  expect(log.filter(notice => /onError|onCompleted/.test(notice))).toEqual(['onError', 'onError'])
})

// "hero" is a number in the pack and "toString" is merely inherited by the parsed object; neither
// counts as a text. A pack of "null" parses well but has no names.
test.each([
  ['holds some', '{"army":"a","hero":7}', ['army: a', 'hero: alone', 'toString: alone']],
  ['is damaged', '{"army":', ['army: alone', 'hero: alone', 'toString: alone']],
  ['holds nothing', 'null', ['army: alone', 'hero: alone', 'toString: alone']],
  ['is missing', undefined, ['army: alone', 'hero: alone', 'toString: alone']],
])('of a pack that %s, the other texts are fetched alone', async (_, pack, texts) => {
  answerWith(url =>
    url.includes('/pack_')
      ? pack === undefined
        ? undefined
        : new HttpAnswer(200, pack)
      : new HttpAnswer(200, 'alone'),
  )
  const shared = new TextPack('pack', Table)
  // The pack is still on its way, so all three loaders line up as its readers.
  for (const name of ['army', 'hero', 'toString']) new PackedTextLoader(shared, name, Table, { func }).begin()
  await wait(0.1)
  // The first wait brings the pack, and only then do the lone requests start, which need a second
  // one.
  await wait(0.1)
  expect(log).toEqual(texts)
  // One request for the pack and one for each text it didn't give: 1 + 2 = 3 in the first case.
  expect(asked).toHaveLength(1 + texts.filter(text => text.endsWith('alone')).length)
})

test('a text whose pack is late is fetched alone at the next attempt', async () => {
  WebClient.settings.requestTimeout = 45_000
  const late = () => new Promise<HttpAnswer>(done => setTimer(() => done(new HttpAnswer(500)), 40_000))
  answerWith(url => (url.includes('/pack_') ? late() : new HttpAnswer(200, 'alone')))
  const loader = new PackedTextLoader(new TextPack('pack', Table), 'army', Table, { func })
  loader.begin()
  // Passes the loader's limit of 30 seconds while the pack, due after 40, is still pending. The
  // first attempt has used up the loader's link to the pack, so the next one fetches the text
  // directly.
  host.advance(31)
  loader.reset()
  loader.begin()
  // Now 41 seconds have passed and the pack has failed as well. Its waiting reader must not
  // deliver the text a second time.
  await wait(10)
  WebClient.settings.requestTimeout = 30_000
  expect(log).toEqual(['army: alone'])
})

/**
 * Each frame is cut from a 10 by 10 picture, 1 from the left and 2 from the top; only its place
 * and size in the sheet differ.
 */
const frame = (x: number, w: number, h: number, rotated = false) => ({
  frame: { x, y: 0, w, h },
  rotated,
  spriteSourceSize: { x: 1, y: 2 },
  sourceSize: { w: 10, h: 10 },
})

test('an atlas is its image and its description; one that is known is not fetched again', async () => {
  // Two of the names shorten to "a", and the later, rotated one is the one found below.
  const frames = { 'ui/a.png': frame(0, 4, 4), 'b/a.png': frame(4, 8, 6, true), 'c.png': frame(12, 4, 4) }
  let description = '<html>'
  answerWith(url => new HttpAnswer(200, url.includes('.json') ? description : ''))
  const loader = listen(new RemoteTextureLoader({ jsonFile: 'sea/waves' }))
  loader.begin()
  await wait(0.1)
  // The image has arrived but the description can't be parsed, hence one half of the progress.
  expect([log.at(-1), loader.progress]).toEqual(['onError', 0.5])
  // The answering function reads this variable at each request, so the next attempt gets the good
  // description.
  description = JSON.stringify({ frames })
  loader.reset()
  loader.begin()
  await wait(0.1)
  expect([log.at(-1), loader.progress]).toEqual(['onCompleted', 1])
  // The image is asked for without the folder "sea", whereas the description keeps it. The query
  // is added to the plain address.
  expect(asked[0]).toMatch(
    /^http:\/\/resources\/DynRes\/assets\/textures\/waves\.png\?__ts__=\d+&__tn__=\.png$/,
  )
  expect(asked[1]).toContain('/textures/sea/waves.json?')
  expect(loader.getSpriteFrame('a')).toMatchObject({
    name: 'b/a.png',
    rotated: true,
    rect: { x: 4, y: 0, width: 8, height: 6 },
    // One pixel was cut off on the left and on the right, two above and below.
    offset: { x: 0, y: 0 },
    originalSize: { width: 10, height: 10 },
  })
  const count = asked.length
  // Folder and base address differ, but the key is again "waves", so the cached atlas is used. The
  // loader completes within begin and has no image of its own.
  const again = listen(new RemoteTextureLoader({ jsonFile: 'waves', baseUrl: 'http://elsewhere/' }))
  again.begin()
  expect([log.at(-1), again.progress, again.texture, again.getSpriteFrame('c')?.name]).toEqual([
    'onCompleted',
    1,
    null,
    'c.png',
  ])
  expect(asked).toHaveLength(count)
  // The full address with its query is stored under the plain one.
  expect(LocalStorageUtils.get('CACHEURL::http://resources/DynRes/assets/textures/waves.png')).toBe(asked[0])
})

test('a released game keeps descriptions by their plain address', async () => {
  FWSEnv.DEBUG = false
  answerWith(url => new HttpAnswer(200, url.includes('.json') ? '{"frames":{}}' : ''))
  const descriptionsAsked = async () => {
    // Without this the second run would find the atlas itself in the cache and never come to the
    // stored description.
    FWSAssertCaches.RemoteAtlasCaches.del('isle')
    asked = []
    new RemoteTextureLoader({ jsonFile: 'isle' }).begin()
    await wait(0.1)
    return asked.filter(url => url.includes('.json')).length
  }
  const counts = [await descriptionsAsked(), await descriptionsAsked()]
  // Put back before the comparison, so that a failing one doesn't leave the flag changed for later
  // tests.
  FWSEnv.DEBUG = true
  expect(counts).toEqual([1, 0])
  const key = 'HTTPURL::http://resources/DynRes/assets/textures/isle.json'
  expect(LocalStorageUtils.get(key)).toBe('{"frames":{}}')
})

test('a single picture comes by its name or its address', async () => {
  answerWith(url => (url.includes('gone') ? undefined : new HttpAnswer(200)))
  for (const key of ['banner', 'http://far/face.jpg', 'gone'])
    listen(new RemoteSingleTextureLoader(key)).begin()
  await wait(0.1)
  const { getTexture, getSpriteFrame } = FWSAssertCaches
  expect(asked.slice(0, 2)).toEqual([
    'http://resources/DynRes/assets/images/banner_1.0.0.png',
    'http://far/face.jpg',
  ])
  // The frame and the texture cache must share one texture, not hold two copies of the picture.
  expect(getSpriteFrame('banner')?.texture).toBe(getTexture('banner'))
  expect([getTexture('http://far/face.jpg')?.url, getTexture('gone')]).toEqual([
    'http://far/face.jpg',
    undefined,
  ])
  expect(log.slice(-3)).toEqual(['onCompleted', 'onCompleted', 'onError'])
})

// With the check exactly three parts are needed: "^--content^--tail" splits into "", "content" and
// "tail", and the middle one is taken. One separator gives two parts and three give four, so both
// fail. Without the check the text is taken whole, but an empty one fails, unlike an empty plain
// file.
test.each([
  ['^--content^--tail', true, ['army: content', 'onCompleted']],
  ['a^--content', true, ['onError']],
  ['a^--b^--c^--d', true, ['onError']],
  ['a^--b', false, ['army: a^--b', 'onCompleted']],
  ['', false, ['onError']],
])('packed: "%s" with the check %s', (data, check, told) => {
  const unzip = vi.fn(({ success }) => success())
  replaceService('platform', {
    userDataPath: 'user',
    downloadFile: ({ success }) => success({ tempFilePath: 'tmp/1' }),
    getFileSystemManager: () => ({ unzip, readFile: ({ success }) => success({ data }) }),
  })
  const loader = listen(new RemoteZipTableLoader('army', ZipTable, { func }))
  loader.setIncludeCheckSplit(check)
  loader.begin()
  // Skips onBegin and onProgress, which come first in each case.
  expect(log.slice(2)).toEqual(told)
  expect(unzip.mock.calls[0]![0]).toMatchObject({ zipFilePath: 'tmp/1', targetPath: 'user' })
})

test('an edition that cannot unpack says so', () => {
  // No platform service has been set since the purge, so the loader fails within begin and asks
  // for nothing.
  listen(new RemoteZipTableLoader('army', ZipTable, { func })).begin()
  expect(log.at(-1)).toBe('onError')
})
