/*
 * Emits `NET_MESSAGE` as the connection would and checks what reaches the handlers through
 * `NetReciver`. Handled payloads collect in `log` and reported errors in `reports`; both are
 * emptied before each test, while the handlers stay registered for the whole run.
 */
import { beforeEach, expect, test } from 'vitest'
import { ErrorUtils } from '@/framework/errors'
import { EVENT } from '@/framework/events'
import { RequestId, ResponseId, type ServerFrame } from '../ids'
import { handle, handleAny, NET_MESSAGE, NetReciver, NetStatus, Reply } from '.'

const log: unknown[] = []
const reports: string[] = []
const receive = (c: ServerFrame['c'], d: string, s = 0) =>
  EVENT.emit(NET_MESSAGE, { c, s, d }, new Reply(s, d))

beforeEach(() => {
  log.length = reports.length = 0
  ErrorUtils.setupFunction(
    () => {},
    ({ customInfo, errMsgInfo }) => reports.push(`${customInfo}: ${errMsgInfo}`),
  )
  NetReciver.getInstance().Init()
  // The second call must add no listener, or every payload would be logged twice.
  NetReciver.getInstance().Init()
})
// Registered once for the file, since doing it in `beforeEach` would throw at the second test.
handle(ResponseId.PUSH_ENERGY, data => log.push(data))
handleAny(ResponseId.PUSH_STRTIPS, ({ text }) => log.push(text))

test('a handler gets the objects of its id, and nothing else', () => {
  // The id may also come as a string; it is turned into a number before the lookup.
  receive('10021', '{"type":1}')
  receive(10021, '[2]')
  receive(10021, '100474', 3)
  receive(10021, '100474')
  receive(10021, 'null')
  receive(10021, '{"type"')
  receive(10041, '{"type":3}')
  EVENT.emit(NET_MESSAGE, { c: NetStatus.NET_CLOSE, d: {} })
  receive(10002, '100474|5')
  expect(log).toEqual([{ type: 1 }, [2], '100474|5'])
})

test('what a server writes as null is missing, at any depth; a list keeps its length', () => {
  receive(10021, '{"type":1,"point":null,"more":{"text":"null","list":[null,{"x": null,"y":0}]}}')
  expect(log).toEqual([{ type: 1, more: { text: 'null', list: [undefined, { y: 0 }] } }])
  // `toEqual` treats an undefined property like a missing one, so only this line proves that
  // `point` is gone.
  expect(log[0]).not.toHaveProperty('point')
})

test('a second handler for an id throws', () => {
  expect(() => handle(ResponseId.PUSH_ENERGY, () => {})).toThrow('has a handler already')
})

test('a failing handler is reported without the payload, and later frames arrive', () => {
  handle(RequestId.MAIL_GET_LIST, () => {
    throw new Error('no list')
  })
  receive(RequestId.MAIL_GET_LIST, '{"mails":"from a friend"}')
  receive(10021, '{}')
  // The report names the id and status but not the mail text, and the frame after the failure is
  // still handled.
  expect([reports, log]).toEqual([['id 921 status 0: Error: no list'], [{}]])
})
