/*
 * Runs `headAt` and `send` together behind a real HTTP server.
 */
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import sharp from 'sharp'
import { expect, test } from 'vitest'
import { headAt } from './heads'
import { send } from './send'

test('a head picture arrives as pixels, whatever version the client names', async () => {
  const http = createServer((request, response) => {
    const head = headAt(request.url!)
    if (head) send(request, response, head)
    else response.writeHead(404).end()
  }).listen(0)
  const { port } = http.address() as AddressInfo
  const ask = (name: string) => fetch(`http://localhost:${port}/DynRes/assets/images/headpic/${name}.png`)
  // The name splits at the last underscore: picture `headpic/icon_man01_1`, version 1.0.0.
  const answer = await ask('icon_man01_1_1.0.0')
  expect(answer.headers.get('content-type')).toBe('image/webp')
  expect(await sharp(await answer.arrayBuffer()).metadata()).toMatchObject({ width: 192, height: 192 })
  // This address fits the pattern too, so the 404 comes from the missing picture.
  expect((await ask('nobody_1.0.0')).status).toBe(404)
  http.close()
})
