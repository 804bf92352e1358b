import { setTimeout as sleep } from 'node:timers/promises'
import { chromium, type Page, type Request, type WebSocket } from 'playwright-core'
import { FakeHost } from '@/engine/host/FakeHost'
import { installHost } from '@/engine/host/Host'
import { findChromium } from '../../scripts/browsers.mjs'
import { PATIENCE, sparePainting } from './Phone'
import { serveBuilt } from './serveBuilt'

/** Milliseconds of play between two frames. */
const FRAME = 50

/**
 * The production build for a new player, with time in the hands of the test: the clocks of page and server move only in
 * `wait`. So minutes of play take seconds, and a busy machine changes nothing in the game.
 */
export class HeldGame {
  readonly errors: string[] = []
  /** Files, and the numbers of the requests that the game server hasn't answered yet. */
  private readonly underWay = new Set<Request | string>()

  private constructor(
    readonly page: Page,
    private readonly clock: FakeHost,
    readonly end: () => Promise<void>,
  ) {
    page.setDefaultTimeout(PATIENCE)
    page.on('pageerror', error => this.errors.push(String(error.stack)))
    page.on('console', message => message.type() === 'error' && this.errors.push(message.text()))
    page.on('request', request => this.underWay.add(request))
    page.on('requestfinished', request => this.underWay.delete(request))
    page.on('requestfailed', request => this.underWay.delete(request))
    page.on('websocket', line => this.listen(line))
  }

  static async begin(): Promise<HeldGame> {
    const clock = new FakeHost()
    installHost(clock)
    const site = await serveBuilt('new')
    const browser = await chromium.launch({
      executablePath: findChromium(),
      args: ['--no-sandbox'],
      timeout: PATIENCE,
    })
    const page = await browser.newPage({ viewport: { width: 390, height: 844 } })
    await page.clock.install({ time: clock.now() })
    // The page can only be stopped at a later time.
    clock.advance(1)
    await page.clock.pauseAt(clock.now())
    await page.addInitScript(sparePainting)
    await page.addInitScript(frame => {
      window.requestAnimationFrame = callback => window.setTimeout(() => callback(performance.now()), frame)
    }, FRAME)
    const game = new HeldGame(page, clock, async () => {
      await browser.close()
      site.end()
    })
    await page.goto(site.address, { waitUntil: 'commit' })
    return game
  }

  /** The chat's line numbers no requests. */
  private listen(line: WebSocket) {
    const asked = new Set<string>()
    const numberOf = (payload: string | Buffer): string | undefined => JSON.parse(String(payload)).o
    const ended = (number: string) => asked.delete(number) && this.underWay.delete(number)
    line.on('framesent', ({ payload }) => {
      const number = numberOf(payload)
      if (!number) return
      asked.add(number)
      this.underWay.add(number)
    })
    line.on('framereceived', ({ payload }) => ended(numberOf(payload) ?? ''))
    line.on('close', () => asked.forEach(ended))
  }

  /** Seconds of play. Files and answers arrive first, since the page's clock knows nothing of them. */
  async wait(seconds: number): Promise<void> {
    while (this.underWay.size > 0) await sleep(5)
    await this.page.clock.runFor(seconds * 1000)
    this.clock.advance(seconds)
  }
}
