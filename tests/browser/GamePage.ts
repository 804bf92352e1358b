import { type ChildProcess, spawn } from 'node:child_process'
import { once } from 'node:events'
import { type Browser, chromium, type Page } from 'playwright-core'
import { inject } from 'vitest'

/** A new clone draws its pictures first. */
export const PATIENCE = 240_000

/** How the game's complaint about a slow panel begins. It depends on the machine's load, and is no fault here. */
const SLOW_PANEL = '(优化建议)'

/** The game as players get it: `npm start` in a process of its own, and a page on a phone. */
export class GamePage {
  readonly errors: string[] = []

  private constructor(
    private readonly server: ChildProcess,
    private readonly browser: Browser,
    readonly address: string,
    readonly page: Page,
  ) {
    page.on('pageerror', error => this.errors.push(String(error.stack)))
    page.on('console', message => {
      if (message.type() === 'error' && !message.text().startsWith(SLOW_PANEL))
        this.errors.push(message.text())
    })
  }

  static async begin(): Promise<GamePage> {
    const server = spawn(process.execPath, ['scripts/start.mjs'], {
      env: { ...process.env, PORT: '0', ART_BACKGROUND: '0' },
    })
    const browser = await chromium.connect(inject('browser'))
    let printed = ''
    while (!printed.includes('http:')) printed += (await once(server.stdout, 'data'))[0]
    const page = await browser.newPage({ viewport: { width: 320, height: 568 } })
    return new GamePage(server, browser, /http:\S+/.exec(printed)![0], page)
  }

  async end(): Promise<void> {
    await this.browser.close()
    this.server.kill()
  }

  async reachHome(): Promise<void> {
    await this.page.waitForFunction(() => performance.getEntriesByName('scene Home').length > 0)
  }
}
