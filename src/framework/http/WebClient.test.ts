/*
 * Drives WebClient against a headless device that records each request and serves whatever answer
 * holds. The fake clock decides when callbacks run, so a test must advance it before it looks at
 * results.
 */
import { beforeEach, expect, test } from 'vitest'
import { FakeHost, HeadlessDevice, HttpAnswer, type HttpRequest, installDevice, installHost } from '@/engine'
import { ErrorUtils } from '../errors'
import { WebClient } from '.'

let host: FakeHost
let asked: HttpRequest[]
let log: unknown[]
let answer: HttpAnswer | undefined

beforeEach(() => {
  installHost((host = new FakeHost()))
  const device = new HeadlessDevice()
  device.serve = request => {
    asked.push(request)
    return answer
  }
  installDevice(device)
  asked = []
  log = []
  answer = new HttpAnswer(200, 'hello')
})

test('parameters go into the address, a form into the body', () => {
  WebClient.get('http://h/list', null, () => {})
  // The "&" follows the "?" even before the first parameter, and null is sent as the text "null".
  WebClient.get('http://h/list', { a: 1, b: 'x & y', c: null }, () => {})
  WebClient.post('http://h/list?v=1', { a: 1 }, { b: 'ä' }, () => {})
  host.advance(0.1)
  expect(asked.map(({ url }) => url)).toEqual([
    'http://h/list',
    'http://h/list?&a=1&b=x%20%26%20y&c=null',
    'http://h/list?v=1&a=1',
  ])
  expect(asked[2]).toMatchObject({ method: 'POST', body: 'b=%C3%A4' })
})

test.each([
  ['http://h/', new HttpAnswer(200, 'hello'), true, 'hello'],
  ['http://h/', new HttpAnswer(304), true, ''],
  ['http://h/', new HttpAnswer(500), false, ''],
  ['http://h/', undefined, false, ''],
  ['file:///etc/passwd', new HttpAnswer(200), false, ''],
])('a request to %s ends once, and later', (url, served, ok, text) => {
  answer = served
  WebClient.get(url, null, answer => log.push(answer.ok, answer.text))
  // Still empty: even a wrong address is answered through a timer, not within the call.
  expect(log).toEqual([])
  // Sixty seconds outlast the request timeout of thirty, so a request without an answer has ended
  // too.
  host.advance(60)
  // Each callback pushes two values, so a second run would show up as four.
  expect(log).toEqual([ok, text])
})

test('a failing callback is reported with the address', () => {
  ErrorUtils.setupFunction(
    () => {},
    ({ customInfo }) => log.push(customInfo),
  )
  WebClient.get('http://h/list', null, () => {
    throw new Error('broken list')
  })
  host.advance(0.1)
  expect(log).toEqual(['http://h/list'])
})
