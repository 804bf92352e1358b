/*
 * These tests drive LOCAL from request to shown text, on a simulated host whose clock they advance
 * themselves. Before each one a new host is installed and the services are purged, so no language,
 * text or pending retry carries over. A test then swaps device.serve to decide what the resource
 * host answers, sets a language and waits for the answer before it reads texts.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { resourceHost } from '#/tests/resourceHost'
import { FakeHost, type HeadlessDevice, HttpAnswer, installHost, Label, Node } from '@/engine'
import { purgeServices, replaceService } from '@/framework/service'
import { LocalStorageUtils } from '@/framework/storage'
import { LOCAL, LocalComponent } from '.'

let host: FakeHost
let device: HeadlessDevice
const wait = (seconds: number) => host.advance(seconds)

/** Loads English texts written for a test. */
function load(...rows: string[]) {
  // Every request gets this same file, whatever language its address names.
  device.serve = () => new HttpAnswer(200, rows.join('\n'))
  LOCAL.setLanguage('en')
  wait(0.1)
}

beforeEach(() => {
  installHost((host = new FakeHost()))
  purgeServices()
  device = resourceHost()
})

test('each language of the host arrives; until then a text shows as its id', () => {
  // The search for a code is case-sensitive: "en_US" contains "en", but "zh_TW" contains none of
  // the codes and ends as zh_cn.
  const seen = ['zh_cn', 'zh_tw', 'en_US', 'ja', 'ru', 'zh_TW'].map(request => {
    LOCAL.setLanguage(request)
    const before = LOCAL.getText('102156')
    wait(0.1)
    return [before, LOCAL.getLanguage(), LOCAL.getText(102156)]
  })
  expect(seen).toEqual([
    ['102156', 'zh_cn', '使用'],
    ['102156', 'zh_tw', '使用'],
    ['102156', 'en', 'Use'],
    ['102156', 'ja', '使う'],
    ['102156', 'ru', 'Применить'],
    ['102156', 'zh_cn', '使用'],
  ])
})

test('a row is an id and a text', () => {
  // The first "=" ends the id, so "a" keeps "b=c"; a row with an empty id or without the sign is
  // dropped. "^|" parts rows as a line break does, and the later of two equal ids wins. Only "\n"
  // is unescaped, not "\t".
  load('a=b=c', '=x', 'none', 'blank= ', 'two=1\\n2\\t', 'a.b=first^|a.b=last')
  expect(['a', '', 'none', 'blank', 'two', 'a.b'].map(id => LOCAL.getText(id))).toEqual([
    'b=c',
    '',
    'none',
    'blank',
    '1\n2\\t',
    'last',
  ])
})

// Values are put in one after the other, each at the first place that fits: "{0} {1}" with "{1}"
// and "x" becomes "{1} {1}", then "x {1}". A place without a value stays, and "$&" has no special
// meaning.
test.each([
  ['{0} and {0}', ['a'], 'a and {0}'],
  ['{1}', ['a'], '{1}'],
  ['{0} {1}', ['{1}', 'x'], 'x {1}'],
  ['{0}', ['$&'], '$&'],
  ['{m0} {n007} {m1}', [5001], '<5001> $7 {m1}'],
])('%s with %j', (text, values, shown) => {
  load(`id=${text}`)
  LOCAL.moneyFormatMethod = value => (value === '7' ? `$${value}` : '')
  expect(LOCAL.getText('id', ...values)).toBe(shown)
  expect(LOCAL.getNetMsgText(['id', ...values].join('|'))).toBe(shown)
})

test('a file that fails, is empty or stalls is asked for again after growing pauses, one attempt at a time', () => {
  const start = host.now()
  const asked: number[] = []
  let answer: HttpAnswer | Promise<HttpAnswer> = new HttpAnswer(500)
  device.serve = () => {
    asked.push(Math.round((host.now() - start) / 1000))
    return answer
  }
  LOCAL.setLanguage('ja')
  // The failures at 0, 1 and 3 seconds are errors, not refusals; three refusals would have moved
  // the request at 7 on to another language.
  wait(5)
  answer = new HttpAnswer(200, '')
  wait(6)
  answer = new Promise(() => {})
  wait(45)
  // At 56 seconds an attempt is still pending, so this starts no second one, and the texts that
  // come at 61 are those of "ja".
  LOCAL.setLanguage('en')
  answer = new HttpAnswer(200, 'a=b')
  wait(40)
  // 15 stalls for 30 seconds, and the next pause is 16.
  expect(asked).toEqual([0, 1, 3, 7, 15, 61])
  expect([LOCAL.CurrLang, LOCAL.getText('a')]).toEqual(['ja', 'b'])
})

test('a language that the host lacks gives way to the default one, and stays the choice', () => {
  LocalStorageUtils.set('localLanguage', 'ja')
  const { serve } = device
  device.serve = request => (request.url.includes('/ja_') ? new HttpAnswer(404) : serve(request))
  LOCAL.setLanguage('ja')
  const read = vi.fn(() => LOCAL.getText('102156'))
  LOCAL.whenLoaded(read)
  // Refusals at 0, 1 and 3 seconds use up the three that a language has; the request at 7 asks for
  // the default.
  wait(10)
  expect([LOCAL.CurrLang, LocalStorageUtils.get('localLanguage')]).toEqual(['zh_cn', 'ja'])
  expect(read).toHaveReturnedWith('使用')
})

test('a reset ends the attempts', () => {
  const serve = vi.fn(() => new HttpAnswer(500))
  device.serve = serve
  LOCAL.setLanguage('ja')
  // The first failure has set a retry for second 1, so the purge at 0.5 has a timer to cancel.
  wait(0.5)
  purgeServices()
  wait(100)
  expect(serve).toHaveBeenCalledOnce()
})

test("the player's choice is kept, where the platform leaves one", () => {
  const doResetGame = vi.fn()
  replaceService('resetGame', { doResetGame })
  const start = (canChange: boolean, platformDefault: string) => {
    purgeServices()
    resourceHost().storage.set('vorq_localLanguage', JSON.stringify('ja'))
    replaceService('platform', { canChangeLaunguage: () => canChange })
    LOCAL.firstSetLanguage(platformDefault)
    wait(0.1)
    return LOCAL.CurrLang
  }
  LOCAL.reSetLanguage('ru')
  expect([doResetGame.mock.calls, LocalStorageUtils.get('localLanguage')]).toEqual([[[true]], 'ru'])
  // With the same stored "ja", a platform that allows no change gets its own default.
  expect([start(true, 'en'), start(false, 'en')]).toEqual(['ja', 'en'])
})

test("a label shows its text, and its prefab's own without a language", () => {
  const label = new Node().addComponent(Label)
  label.text = '…'
  const local = label.node.addComponent(LocalComponent)
  local.setLangKey('102156')
  expect(label.text).toBe('…')
  LOCAL.setLanguage('en')
  wait(0.1)
  local.setLangKey('102156')
  expect(label.text).toBe('Use')
})
