/*
 * Runs a LocalServer without folders behind a real HTTP server and checks over WebSockets how it
 * treats bad frames and foreign pages. Port 0 lets the system pick a free port, so the address is
 * read only after the server listens. The tests share that one server, and afterAll closes its
 * lines before the HTTP server.
 */
import { once } from 'node:events'
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { afterAll, expect, test } from 'vitest'
import { WebSocket } from 'ws'
import { RequestId } from '@/net/ids'
import { LocalServer } from './main'

const local = new LocalServer('new', {})
const http = createServer((request, response) => local.answer(request, response) || response.end())
http.on('upgrade', (request, socket, head) => local.upgrade(request, socket, head))
await once(http.listen(0, '127.0.0.1'), 'listening')
const address = `127.0.0.1:${(http.address() as AddressInfo).port}`

afterAll(() => {
  local.close()
  http.close()
})

async function open(headers = {}): Promise<WebSocket> {
  const line = new WebSocket(`ws://${address}/websocket`, { headers })
  await once(line, 'open')
  return line
}

// The blank frame is 2,097,152 bytes long, twice the 1,048,576 that LocalServer's maxPayload lets
// through.
test.each([
  ['null', 'null'],
  ['an id that is no number', '{"c":{"toString":1}}'],
  ['a sequence number that is no text', '{"c":1,"o":{"valueOf":1,"toString":1},"p":{"token":"x"}}'],
  ['2 MB', ' '.repeat(2 << 20)],
  ['bad UTF-8', Buffer.from([0xc3, 0x28])],
])('a frame of %s closes only its own line', async (_, frame) => {
  const inNetwork = '192.168.0.2:8080'
  const [bad, good] = [await open(), await open({ host: inNetwork, origin: `http://${inNetwork}` })]
  // Sending the Buffer as text makes the receiver check its UTF-8; as a binary frame it would pass
  // that check.
  bad.on('error', () => {}).send(frame, { binary: false })
  await new Promise(closed => bad.on('close', closed))
  // This line never logged in, so the refusal itself proves that the server still answers.
  good.send(JSON.stringify({ c: RequestId.HEART, o: '1', p: {} }))
  expect(String(await once(good, 'message'))).toContain('not logged in')
})

test.each([
  { origin: 'https://example.com' },
  { origin: 'http://localhost:1' },
  { origin: 'http://192.0.2.1' },
  { origin: 'null' },
  { host: 'example.com', origin: 'http://example.com' },
])('a foreign page gets no line: %o', async headers => {
  await expect(open(headers)).rejects.toThrow('403')
})
