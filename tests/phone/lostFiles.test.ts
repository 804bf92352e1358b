// Files of the production build that get lost on their way to a phone's first visit.
import { expect, test } from 'vitest'
import { Phone } from './Phone'

test('the island comes although every file fails to come at first', async () => {
  const phone = await Phone.begin()
  const asked = new Set<string>()
  await phone.page.route(/\.(webp|woff2|json|txt|js)\b/, route => {
    const { pathname } = new URL(route.request().url())
    // The path without its query is the key, so the first request for a file is aborted and a
    // later one goes through. The test passes only if something asks again for what was lost.
    if (asked.has(pathname)) return route.continue()
    asked.add(pathname)
    return route.abort()
  })
  try {
    await phone.visit()
    await phone.until('its own lettering', () =>
      phone.page.evaluate(() => document.fonts.check('20px title') && document.fonts.check('20px body')),
    )
  } finally {
    await phone.end()
  }
  // Guards against an empty success: had the pattern matched next to nothing, no file would have
  // been lost.
  expect(asked.size).toBeGreaterThan(20)
})

test('when a script of the start is never answered, the page offers to load again', async () => {
  const phone = await Phone.begin()
  const { page } = phone
  let isMute = true
  // A handler that neither continues, aborts nor fulfils leaves the request pending, so the page
  // sees no error, just silence.
  await page.route(/\/renderer-[\w-]+\.js$/, route => (isMute ? undefined : route.continue()))
  // The page's patience ends after one second.
  await page.addInitScript(() => {
    // Taken before the replacement below, which would otherwise call itself without end.
    const { setInterval } = window
    Object.assign(window, { setInterval: (call: () => void, pause: number) => setInterval(call, pause / 20) })
  })
  try {
    await phone.open()
    const offer = page.getByText('LOAD AGAIN')
    await offer.waitFor()
    // Must come before the click, or the reloaded page would wait for the same script again.
    isMute = false
    await offer.click()
    await page.waitForFunction(() => performance.getEntriesByName('scene Home').length > 0)
  } finally {
    await phone.end()
  }
})
