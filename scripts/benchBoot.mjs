// Measures a player's first visit: from opening the address to his island, as players get the game.
import { spawn } from 'node:child_process'
import { once } from 'node:events'
import { chromium } from 'playwright-core'
import { findChromium } from './chromium.mjs'
import { root } from './setup.mjs'

const MOST_SECONDS = 5
const MOST_MEGABYTES = 3
/** Code that only a panel brings must not be there before the panel opens. */
const PANEL = /\/assets\/\w*(Panel|Popup)\w*-/
/** The loading screen brings these on purpose, so that the first tap finds them ready. */
const CORE = /ConfirmPanel|ChapterTaskPanel|BuildingListPanel/

export async function benchBoot() {
  await import('./build.mjs')
  const server = spawn(process.execPath, ['scripts/start.mjs', '--built'], {
    cwd: root,
    env: { ...process.env, PORT: '0' },
  })
  const browser = await chromium.launch({ executablePath: findChromium(), args: ['--no-sandbox'] })
  try {
    const [line] = await once(server.stdout, 'data')
    const address = /http:\S+/.exec(String(line))[0]
    // The first visit warms the server up.
    await visit(browser, address)
    const { seconds, megabytes, panels } = await visit(browser, address)
    const row = { 'boot.home': `${seconds.toFixed(2)} s`, fetched: `${megabytes.toFixed(2)} MB` }
    console.table([
      { ...row, 'at most': `${MOST_SECONDS} s, ${MOST_MEGABYTES} MB`, 'panels too early': panels.join(' ') },
    ])
    return seconds <= MOST_SECONDS && megabytes <= MOST_MEGABYTES && panels.length === 0
  } finally {
    await browser.close()
    server.kill()
  }
}

/** With a browser that has seen nothing of the game. */
async function visit(browser, address) {
  // One dot a pixel: browsers without a graphics card paint slowly.
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } })
  const page = await context.newPage()
  const network = await context.newCDPSession(page)
  await network.send('Network.enable')
  let bytes = 0
  const panels = []
  network.on('Network.loadingFinished', ({ encodedDataLength }) => (bytes += encodedDataLength))
  page.on('request', request => {
    const url = request.url()
    if (PANEL.test(url) && !CORE.test(url)) panels.push(url.slice(url.lastIndexOf('/') + 1))
  })
  await page.goto(address, { waitUntil: 'commit' })
  const shown = await page.waitForFunction(() => performance.getEntriesByName('scene Home')[0]?.startTime)
  const seconds = (await shown.jsonValue()) / 1000
  // Pictures may still be on their way.
  await page.waitForLoadState('networkidle')
  await context.close()
  return { seconds, megabytes: bytes / 1e6, panels }
}
