/*
 * Covers the address helpers, the kept texts and the loading of .bin files. The clock starts at a
 * chosen time because stamps are computed from it. Debug mode is switched on before each test,
 * which turns the text cache off until a test turns debug off.
 */
import { beforeEach, expect, test } from 'vitest'
import {
  download,
  FakeHost,
  HeadlessDevice,
  HttpAnswer,
  installDevice,
  installHost,
  outsideWork,
} from '@/engine'
import { FWSEnv } from '../errors'
import { HttpUtils } from '.'

let host: FakeHost
let device: HeadlessDevice

beforeEach(() => {
  // That is 959.9 seconds: the forced stamp is 959, the usual one 959.9 / 180 rounded down, which
  // is 5.
  installHost((host = new FakeHost(959_900)))
  installDevice((device = new HeadlessDevice()))
  FWSEnv.DEBUG = true
})

// The extension is everything from the last dot on, so a query after it comes along, and a dot in
// the host yields ".org/list".
test.each([
  ['http://h/a.png', false, 'http://h/a.png?__ts__=5&__tn__=.png'],
  ['http://h/a.png', true, 'http://h/a.png?__ts__=959&__tn__=.png'],
  ['http://h/a.png?v=1', false, 'http://h/a.png?__ts__=5&v=1&__tn__=.png?v=1'],
  ['http://h/list', false, 'http://h/list?__ts__=5'],
  ['http://h.org/list', false, 'http://h.org/list?__ts__=5&__tn__=.org/list'],
])('%s is stamped', (url, force, stamped) => expect(HttpUtils.addTimespan(url, force)).toBe(stamped))

test('a file that came once keeps its address', () => {
  const first = HttpUtils.getTargetUrl('http://h/a.png')
  HttpUtils.setTargetUrl('http://h/a.png', first)
  host.advance(600)
  expect(HttpUtils.getTargetUrl('http://h/a.png')).toBe(first)
  // Ten minutes later the clock shows 1559.9 seconds, and 1559.9 / 180 rounds down to 8. Only the
  // file without a pinned address gets the new stamp.
  expect(HttpUtils.getTargetUrl('http://h/b.png')).toContain('__ts__=8')
})

test('texts are kept only outside development', () => {
  HttpUtils.setHttpCache('http://h/a.json', '{}')
  FWSEnv.DEBUG = false
  // The text set in debug mode was never stored, so nothing turns up once caching is on.
  expect(HttpUtils.getHttpCache('http://h/a.json')).toBeNull()
  HttpUtils.setHttpCache('http://h/a.json', '{}')
  expect(HttpUtils.getHttpCache('http://h/a.json')).toBe('{}')
  FWSEnv.DEBUG = true
  // The text is stored by now, but debug mode hides it from readers.
  expect(HttpUtils.getHttpCache('http://h/a.json')).toBeNull()
})

test.each([
  ['About:Blank', true],
  ['https://h:8080/p?a=1#x', true],
  ['HTTP://h/', false],
  ['icons/coin.png', false],
  ['javascript:alert(1)//http://h/', false],
])('%s is an address: %s', (text, is) => expect(HttpUtils.isUrl(text)).toBe(is))

test('an address is taken apart and put together again', () => {
  const url = new HttpUtils.URL('/p?a=1#x', 'https://h:8080')
  expect({ ...url }).toEqual({
    scheme: 'https',
    host: 'h',
    port: 8080,
    path: '/p',
    query: 'a=1',
    anchor: 'x',
  })
  url.addQueryParam('n', 'a b')
  // An undefined value adds no parameter, as the expected address shows.
  url.addQueryParam('none', undefined)
  url.setAnchorParams({ y: 2 })
  expect(String(url)).toBe('https://h:8080/p?a=1&n=a%20b#y=2')
  expect(String(new HttpUtils.URL('p.png'))).toBe('://')
  // Only values are encoded; the space in the name "a b" stays.
  expect(HttpUtils.getQueryString({ 'a b': 'c d', e: 1 })).toBe('a b=c%20d&e=1')
})

test.each([
  { answer: new HttpAnswer(200), got: [null, new Uint8Array()] },
  { answer: new HttpAnswer(404, 'no such map'), got: [new Error('load fail'), null] },
  { answer: undefined, got: [new Error('load fail'), null] },
])('a .bin file comes as bytes, an error page does not', async ({ answer, got }) => {
  device.serve = () => answer
  const results: unknown[] = []
  download('http://h/map.bin', (...result) => results.push(result))
  // The clock moves both before and after the wait for outside work, so steps queued on either
  // side of it get their turn.
  host.advance(1)
  await outsideWork()
  host.advance(1)
  // One entry in results also proves that the callback ran just once.
  expect(results).toEqual([got])
})
