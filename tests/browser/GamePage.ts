import { type ChildProcess, spawn } from 'node:child_process'
import { once } from 'node:events'
import { type Browser, chromium, type Page, type Request } from 'playwright-core'
import { expect, inject } from 'vitest'
import type { Handles } from '@/engine/view/heldStill'
import { passTime } from './passTime'

declare const engine: Handles['engine']

/** Milliseconds for one step. Only a page that hangs runs out of them, not one on a busy machine. */
export const PATIENCE = 240_000

/** How the game's complaint about a slow panel begins. It depends on the machine's load, and is no fault here. */
const SLOW_PANEL = '(优化建议)'

/** The clock doesn't wait for this request, so that a test may hold it back. */
export const SERVER_LIST = /appServerListServlet/

/** Chrome on Android. */
const PHONE = {
  viewport: { width: 320, height: 568 },
  hasTouch: true,
  userAgent: 'Mozilla/5.0 (Linux; Android 10; K) Chrome/156.0.0.0 Mobile',
}

/** Seconds of the game that pass between two looks at it. */
const STEP = 0.1

/**
 * The game as players get it: `npm start` in a process of its own, and a page on a phone. The page's clock moves only
 * in `wait`, so a slow machine turns no tap into a long press and lets no request time out.
 */
export class GamePage {
  readonly errors: string[] = []
  private readonly underWay = new Set<Request>()

  private constructor(
    private readonly server: ChildProcess,
    private readonly browser: Browser,
    readonly address: string,
    readonly page: Page,
  ) {
    page.setDefaultTimeout(PATIENCE)
    page.on('request', request => {
      const isData = ['fetch', 'xhr'].includes(request.resourceType())
      if (isData && !SERVER_LIST.test(request.url())) this.underWay.add(request)
    })
    page.on('requestfinished', request => this.underWay.delete(request))
    page.on('requestfailed', request => this.underWay.delete(request))
    page.on('pageerror', error => this.errors.push(String(error.stack)))
    page.on('console', message => {
      if (message.type() === 'error' && !message.text().startsWith(SLOW_PANEL))
        this.errors.push(message.text())
    })
  }

  static async begin(): Promise<GamePage> {
    const server = spawn(process.execPath, ['scripts/start.mjs'], {
      env: { ...process.env, NODE_ENV: 'development', PORT: '0', ART_BACKGROUND: '0' },
    })
    const browser = await chromium.connect(inject('browser'))
    let printed = ''
    while (!printed.includes('http:')) printed += (await once(server.stdout, 'data'))[0]
    const page = await browser.newPage(PHONE)
    return new GamePage(server, browser, /http:\S+/.exec(printed)![0], page)
  }

  /** A second player's phone, on the same server. */
  async another(): Promise<GamePage> {
    const page = await this.browser.newPage(PHONE)
    return new GamePage(this.server, this.browser, this.address, page)
  }

  async end(): Promise<void> {
    await this.browser.close()
    this.server.kill()
  }

  /** Opens the game anew, with its clock held. */
  async open(): Promise<void> {
    await this.page.goto(`${this.address}?still`, { waitUntil: 'commit' })
    // The requests of the page before may never end.
    this.underWay.clear()
    await this.page.waitForFunction(() => 'clock' in window)
  }

  /** Lets code and files arrive first, and is never faster than the server's clock, which is the real one. */
  async wait(seconds: number): Promise<void> {
    await this.page.evaluate(() => engine.outsideWork())
    await expect.poll(() => [...this.underWay].map(request => request.url())).toEqual([])
    await passTime(this.page, seconds, false)
    await this.page.waitForTimeout(seconds * 1000)
  }

  /** Plays on until `ask` gives something. */
  async until<T>(ask: () => Promise<T> | T, complaint: string): Promise<NonNullable<T>> {
    for (const end = Date.now() + PATIENCE; Date.now() < end && this.errors.length === 0; ) {
      await this.wait(STEP)
      const answer = await ask()
      if (answer) return answer
    }
    throw new Error([complaint, ...this.errors].join('\n'))
  }

  /** Draws the screen, when its pictures and fonts have come. */
  async draw(): Promise<void> {
    await passTime(this.page, STEP)
    await this.page.waitForFunction(() => engine.imageFiles.underWay.size === 0)
    await this.page.evaluate(() => document.fonts.ready)
    await passTime(this.page, STEP)
  }

  reachHome(): Promise<unknown> {
    const isHome = () => this.page.evaluate(() => performance.getEntriesByName('scene Home').length > 0)
    return this.until(isHome, 'The game never reached Home')
  }
}
