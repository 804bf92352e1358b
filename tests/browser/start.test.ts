import { spawn } from 'node:child_process'
import { once } from 'node:events'
import { chromium } from 'playwright-core'
import { expect, inject, test } from 'vitest'
import { comparePicture } from './comparePicture'

/** A new clone draws its pictures first. */
const PATIENCE = 240_000
const HIGHER_THAN_THE_BAR = { x: 0, y: 0, width: 320, height: 440 }

test(
  'npm start: the printed address shows the title, then the island, without an error',
  async () => {
    const server = spawn(process.execPath, ['scripts/start.mjs'], { env: { ...process.env, PORT: '0' } })
    const browser = await chromium.connect(inject('browser'))
    try {
      let printed = ''
      while (!printed.includes('http:')) printed += (await once(server.stdout, 'data'))[0]
      const page = await browser.newPage({ viewport: { width: 320, height: 568 } })
      const errors: string[] = []
      page.on('pageerror', error => errors.push(String(error.stack)))
      page.on('console', message => message.type() === 'error' && errors.push(message.text()))
      await page.addInitScript(() => localStorage.setItem('vorq_loadingBgType', '1'))
      // The login waits until the picture has been taken.
      let letIn = () => {}
      const looked = new Promise<void>(resolve => (letIn = resolve))
      await page.route(/appServerListServlet/, async route => {
        await looked
        await route.continue()
      })
      const asked = page.waitForRequest(/appServerListServlet/)
      await page.goto(/http:\S+/.exec(printed)![0])
      await asked
      await page.waitForTimeout(500)
      await comparePicture('title', await page.screenshot({ clip: HIGHER_THAN_THE_BAR }))
      letIn()
      await page.waitForFunction(() => performance.getEntriesByName('scene Home').length > 0)
      await page.waitForTimeout(2000)
      expect(errors).toEqual([])
    } finally {
      await browser.close()
      server.kill()
    }
  },
  PATIENCE,
)
