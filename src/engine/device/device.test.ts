/*
 * Exercises a headless device's sockets, requests and storage against a `FakeHost` whose time
 * moves when a test calls `advance`. Each test gets a new host and device, so no pending timer
 * carries over. Handlers append to a log that is compared as a whole, so the order counts too.
 */
import { beforeEach, expect, test } from 'vitest'
import {
  FakeHost,
  HeadlessDevice,
  HttpAnswer,
  installHost,
  MemoryStorage,
  outsideWork,
  type TextSocket,
} from '@/engine'

let host: FakeHost
let device: HeadlessDevice

beforeEach(() => {
  installHost((host = new FakeHost()))
  device = new HeadlessDevice()
})

test('a socket opens, carries texts in their order and closes on both sides', () => {
  const log: string[] = []
  const listen = (name: string, socket: TextSocket) => {
    socket.onopen = () => log.push(`${name} open`)
    socket.onmessage = ({ data }) => log.push(`${name} ${data}`)
    socket.onclose = () => log.push(`${name} closed`)
  }
  let server!: TextSocket
  // The client's handlers are set after `openSocket` returns and still hear of the opening,
  // because it waits for the clock.
  device.accept = socket => listen('server', (server = socket))
  const client = device.openSocket('ws://here')
  listen('client', client)
  expect(client.readyState).toBe(0)
  host.advance(0.01)
  client.send('1')
  client.send('2')
  server.send('hello')
  // Unset before the clock moves, so 'hello' arrives with nobody listening and leaves no line in
  // the log.
  client.onmessage = null
  host.advance(0.01)
  client.close()
  expect(client.readyState).toBe(2)
  host.advance(0.01)
  expect(log).toEqual([
    'client open',
    'server open',
    'server 1',
    'server 2',
    'client closed',
    'server closed',
  ])
  expect([client.readyState, server.readyState]).toEqual([3, 3])
})

test('nobody there: a socket fails and closes, a request ends with status 0', () => {
  const log: unknown[] = []
  const socket = device.openSocket('ws://nowhere')
  socket.onerror = () => log.push('error')
  socket.onclose = () => log.push('closed')
  device.request({ url: 'http://nowhere' }, answer => log.push(answer.status))
  expect(log).toEqual([])
  host.advance(1)
  expect(log).toEqual(['error', 'closed', 0])
})

test('a request is answered once, or ends with its time-out', async () => {
  const log: unknown[] = []
  let late!: (answer: HttpAnswer) => void
  device.serve = ({ url }) =>
    url === 'slow' ? new Promise(resolve => (late = resolve)) : new HttpAnswer(404, 'não')
  device.request({ url: 'quick' }, answer => log.push(answer.status, answer.text, answer.ok))
  device.request({ url: 'slow', timeout: 500 }, answer => log.push(answer.status))
  host.advance(0.4)
  expect(log).toEqual([404, 'não', false])
  // By now 0.6 s have passed, more than the 500 ms allowed, so the 200 that follows comes too
  // late.
  host.advance(0.2)
  late(new HttpAnswer(200))
  // The promise settles outside the fake clock, so its reactions need this wait before the log is
  // compared.
  await outsideWork()
  host.advance(60)
  expect(log.slice(3)).toEqual([0])
})

test('a full storage refuses the new text and keeps the old ones', () => {
  const storage = new MemoryStorage(10)
  storage.set('a', '12345')
  expect(() => storage.set('b', '12345')).toThrow()
  // Replaces the 5 characters instead of adding to them: 5 + 9 would not fit into 10.
  storage.set('a', '123456789')
  expect([storage.get('a'), storage.get('b')]).toEqual(['123456789', null])
})
