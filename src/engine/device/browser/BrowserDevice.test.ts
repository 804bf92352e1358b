/*
 * Checks that a request compares the body's length with the one the host names, retries once past
 * the browser's cache, and then gives up with status 0.
 */
import { expect, test, vi } from 'vitest'
import type { HttpAnswer } from '../http'
import { BrowserDevice } from './BrowserDevice'

test('a file that came cut off is fetched anew, past what the browser has kept', async () => {
  vi.stubGlobal('document', new EventTarget())
  const asked: (string | undefined)[] = []
  const whole = 'a=1\nb=2'
  let isBroken = false
  vi.stubGlobal('fetch', async (_: string, { cache }: RequestInit) => {
    asked.push(cache)
    // The cut body has 4 of the 7 bytes. At first only the 'default' fetch is short; once
    // `isBroken` is set, the 'reload' is too.
    const body = isBroken || cache === 'default' ? whole.slice(0, 4) : whole
    return new Response(body, { headers: { 'x-whole-length': `${whole.length}` } })
  })
  const device = new BrowserDevice()
  const read = () => new Promise<HttpAnswer>(done => device.request({ url: '/en.txt' }, done))
  expect((await read()).text).toBe(whole)
  isBroken = true
  expect((await read()).status).toBe(0)
  expect(asked).toEqual(['default', 'reload', 'default', 'reload'])
})
