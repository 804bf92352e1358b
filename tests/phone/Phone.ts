import { spawn } from 'node:child_process'
import { existsSync } from 'node:fs'
import { type CDPSession, chromium, type Page } from 'playwright-core'
import type { PictureMemory } from '@/engine/view/FileSource'
import { findChromium } from '../../scripts/browsers.mjs'

declare const pictureMemory: () => PictureMemory

/** Milliseconds. Only a game that hangs runs out of them, not one on a busy machine. */
export const PATIENCE = 300_000
/** The page has nothing more to ask when it has played this many frames, and this many milliseconds, without asking. */
const CALM = { frames: 30, time: 700 }
/** A phone's processor takes this many times longer than this machine's. */
const SLOWER = 4
const FOUR_G = { offline: false, latency: 170, downloadThroughput: 9e6 / 8, uploadThroughput: 1.5e6 / 8 }

export interface Download {
  path: string
  /** The bytes as sent, headers included. */
  bytes: number
}

/** The production build behind its server, and a phone that has never seen it. */
export class Phone {
  readonly errors: string[] = []
  /** What came over the network since the page was last opened; nothing that the browser had kept. */
  downloads: Download[] = []
  private readonly underWay = new Map<string, string>()
  /** Requests that wait for the next round, by their ids. */
  private readonly held = new Map<string, string>()
  private requests = 0

  private constructor(
    readonly page: Page,
    private readonly devtools: CDPSession,
    private readonly address: string,
    readonly end: () => Promise<void>,
  ) {
    page.setDefaultTimeout(PATIENCE)
    page.on('pageerror', error => this.errors.push(String(error.stack)))
    devtools.on('Network.requestWillBeSent', ({ requestId, loaderId, request: { url } }) => {
      // A worker's script has no loader, and its end is told only to the worker.
      if (!loaderId || !url.startsWith('http')) return
      this.requests++
      this.underWay.set(requestId, new URL(url).pathname)
    })
    devtools.on('Network.responseReceived', ({ response: { status, url } }) => {
      if (status >= 400) this.errors.push(`${status} ${url}`)
    })
    devtools.on('Network.loadingFailed', ({ requestId }) => this.underWay.delete(requestId))
    devtools.on('Network.loadingFinished', ({ requestId, encodedDataLength: bytes }) => {
      const path = this.underWay.get(requestId)
      if (path && bytes > 0 && !this.isKept(path)) this.downloads.push({ path, bytes })
      this.underWay.delete(requestId)
    })
    devtools.on('Fetch.requestPaused', ({ requestId, request }) => {
      this.requests++
      const path = new URL(request.url).pathname
      if (this.isKept(path)) void devtools.send('Fetch.continueRequest', { requestId })
      else this.held.set(requestId, path)
    })
  }

  /** The game fetches a script before it imports it, and the import takes it from the browser's cache. */
  private isKept(path: string): boolean {
    return path.endsWith('.js') && this.downloads.some(download => download.path === path)
  }

  static async begin(): Promise<Phone> {
    if (!existsSync('dist/server/main.js')) throw new Error('There is nothing built yet: npm run build')
    const browser = await chromium.launch({
      executablePath: findChromium(),
      args: ['--no-sandbox'],
      timeout: PATIENCE,
    })
    const server = spawn(process.execPath, ['scripts/start.mjs', '--built'], {
      env: { ...process.env, PORT: '0', PLAYER: 'finished' },
      stdio: ['ignore', 'pipe', 'inherit'],
    })
    const end = async () => {
      server.kill()
      await browser.close()
    }
    try {
      const address = await new Promise<string>((resolve, reject) => {
        server.stdout.on('data', text => /http:\S+/.test(text) && resolve(/http:\S+/.exec(text)![0]))
        server.on('exit', code => reject(new Error(`The server ended with ${code}`)))
      })
      const page = await browser.newPage({ viewport: { width: 390, height: 844 } })
      await page.addInitScript(sparePainting)
      const devtools = await page.context().newCDPSession(page)
      await devtools.send('Network.enable')
      return new Phone(page, devtools, address, end)
    } catch (error) {
      await end()
      throw error
    }
  }

  async open(): Promise<void> {
    await this.leave()
    await this.page.goto(`${this.address}?quiet`, { waitUntil: 'commit' })
  }

  /** Opens the game and waits for the complete island. Returns the seconds until the page's first paint, and until Home. */
  async visit(): Promise<{ paint: number; home: number }> {
    await this.open()
    await this.until('Home', () => this.isHome())
    await this.rest()
    return this.page.evaluate(() => {
      const at = (name: string) => (performance.getEntriesByName(name)[0]?.startTime ?? Number.NaN) / 1000
      return { paint: at('first-contentful-paint'), home: at('scene Home') }
    })
  }

  /**
   * Opens the game, holding all requests back until the page can't go on without them. Returns the paths of each such
   * round: their number is that of the requests one after another, however fast the machine is.
   */
  async visitInRounds(): Promise<string[][]> {
    await this.leave()
    await this.devtools.send('Fetch.enable')
    const rounds: string[][] = []
    const opened = this.page.goto(`${this.address}?quiet`, { waitUntil: 'commit' })
    const answer = async () => {
      const round = [...this.held]
      this.held.clear()
      if (round.length > 0) rounds.push(round.map(([, path]) => path))
      await Promise.all(
        round.map(([requestId]) => this.devtools.send('Fetch.continueRequest', { requestId })),
      )
    }
    while (this.held.size === 0) await this.page.waitForTimeout(20)
    await answer()
    await opened
    await this.until('Home', async () => {
      const wasHome = await this.isHome()
      await this.rest()
      const isComplete = wasHome && this.held.size === 0
      await answer()
      return isComplete
    })
    await this.devtools.send('Fetch.disable')
    return rounds
  }

  /**
   * Forgets all files, and goes on over a mobile network and with a phone's processor. From now on visits are only
   * timed: nothing can be tapped.
   */
  async goMobile(): Promise<void> {
    await this.leave()
    await this.page.addInitScript(hideCanvas)
    await this.devtools.send('Network.clearBrowserCache')
    await this.devtools.send('Network.emulateNetworkConditions', FOUR_G)
    await this.devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOWER })
  }

  memory(): Promise<PictureMemory> {
    return this.page.evaluate(() => pictureMemory())
  }

  /** Whether the page still holds, after `play`, what this global variable holds now. */
  async keeps(name: string, play: () => Promise<void>): Promise<boolean> {
    const held = await this.page.evaluateHandle(name => new WeakRef(Reflect.get(globalThis, name)), name)
    await play()
    await this.devtools.send('HeapProfiler.collectGarbage')
    return held.evaluate(held => held.deref() !== undefined)
  }

  /** Waits until all that is not held back has come, and the page asks for no more. */
  async rest(): Promise<void> {
    await this.until('the end of its requests', async () => {
      const [before, wasBusy] = [this.requests, this.underWay.size > this.held.size]
      await this.page.evaluate(
        async ({ frames, time }) => {
          const end = performance.now() + time
          for (let left = frames; left > 0 || performance.now() < end; left--)
            await new Promise(requestAnimationFrame)
        },
        wasBusy ? { frames: 1, time: 0 } : CALM,
      )
      return !wasBusy && this.requests === before
    })
  }

  /** Fails with the page's first error, if there is one before `isDone`. */
  async until(goal: string, isDone: () => Promise<boolean>): Promise<void> {
    const end = performance.now() + PATIENCE
    while (!(await isDone())) {
      if (this.errors.length > 0 || performance.now() > end)
        throw new Error([`The game never reached ${goal}`, ...this.errors].join('\n'))
      await this.page.waitForTimeout(100)
    }
  }

  private isHome() {
    return this.page.evaluate(() => performance.getEntriesByName('scene Home').length > 0)
  }

  private async leave() {
    await this.page.goto('about:blank')
    this.underWay.clear()
    this.downloads = []
  }
}

/** Runs in the page. This browser reads the first picture back from the canvas that shows it, which no phone does. */
function hideCanvas() {
  const sheet = new CSSStyleSheet()
  sheet.replaceSync('canvas { display: none !important }')
  document.adoptedStyleSheets = [...document.adoptedStyleSheets, sheet]
}

/**
 * Runs in the page. Without a graphics card, painting at a phone's density would take most of the time. So the game is
 * told that density and uploads its textures for it, but its canvas is neither painted nor shown.
 */
export function sparePainting() {
  Object.defineProperty(window, 'devicePixelRatio', { value: 3 })
  for (const call of ['drawElements', 'drawArrays', 'clear', 'blitFramebuffer'] as const)
    WebGL2RenderingContext.prototype[call] = () => {}
  const sheet = new CSSStyleSheet()
  sheet.replaceSync('div:has(> canvas) { opacity: 0 }')
  document.adoptedStyleSheets = [sheet]
}
