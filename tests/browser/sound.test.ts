/*
 * Has a browser page compute what the game's speaker would play and judges the loudness from the
 * peaks that come back. The page is a plain file of the test server into which `record.ts` is
 * loaded, so it must have put `record` on the window before a test calls `listen`.
 */
import { type Browser, chromium, type Page } from 'playwright-core'
import { afterAll, beforeAll, expect, inject, test } from 'vitest'
import type { record as Record, Wishes } from './record'

declare const record: typeof Record

const SILENCE = 0.003

let browser: Browser
let page: Page
beforeAll(async () => {
  browser = await chromium.connect(inject('browser'))
  page = await browser.newPage()
  // Any file of the server will do.
  await page.goto(new URL('/README.md', inject('page')).href)
  await page.addScriptTag({ type: 'module', url: '/tests/browser/record.ts' })
  await page.waitForFunction(() => 'record' in window)
})
afterAll(() => browser?.close())

const listen = (wishes: Wishes) => page.evaluate(wishes => record(wishes), wishes)

test('from island to world map, battle and back the music hardly stops', async () => {
  const pieces = ['home_music', 'pve_map_music', 'pve_attack', 'pve_map_music', 'home_music']
  const peaks = await listen(pieces.map((music, i) => ({ at: 4 * i, music })))
  const sounding = peaks.map(peak => (peak < SILENCE ? '.' : '♪')).join('')
  // Five quiet tenths in a row, half a second, fail; four still pass.
  expect(sounding).not.toContain('.'.repeat(5))
})

test('many sounds at once stay below full scale, and ten equal ones are as loud as one', async () => {
  const loud = ['battle_burst', 'building_atk', 'battle_hit', 'tower_death', 'battle_win', 'start_battle']
  const peaks = await listen([
    { at: 0, effects: ['coin_many'] },
    { at: 3, effects: new Array(10).fill('coin_many') },
    { at: 6, effects: loud },
  ])
  // Ten peaks make a second, so the sounds begun at second 3 are judged by peaks 30 to 59.
  const [one, ten, all] = [0, 3, 6].map(from => Math.max(...peaks.slice(10 * from, 10 * from + 30)))
  expect(ten).toBeLessThan(1.1 * one!)
  expect(all).toBeLessThan(1)
})
