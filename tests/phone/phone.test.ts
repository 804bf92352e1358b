// What the production build costs on a phone: `npm run build && npm run phone`.
import { beforeAll, expect, test, vi } from 'vitest'
import { startModules } from './built'
import { bytesOf, describeRounds, LIMITS, measureVisits } from './figures'
import { Phone } from './Phone'
import { weighPanels } from './panels'

/** Bytes of a feature's code, before minifying, that may load before the first scene. */
const AT_START = 20e3
/** Its model hears pushes from the login on. */
const WORLD_AT_START = 65e3

let visits: Awaited<ReturnType<typeof measureVisits>>
let errors: string[]

beforeAll(async () => {
  const phone = await Phone.begin()
  errors = phone.errors
  visits = await measureVisits(phone).finally(phone.end)
})

test('the game starts and plays without an error', () => {
  expect(errors).toEqual([])
})

test('the island comes although every file fails to come at first', async () => {
  const phone = await Phone.begin()
  const asked = new Set<string>()
  await phone.page.route(/\.(webp|woff2|json|txt|js)\b/, route => {
    const { pathname } = new URL(route.request().url())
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
  expect(asked.size).toBeGreaterThan(20)
})

test('when a script of the start is never answered, the page offers to load again', async () => {
  const phone = await Phone.begin()
  const { page } = phone
  let isMute = true
  await page.route(/\/renderer-[\w-]+\.js$/, route => (isMute ? undefined : route.continue()))
  // The page's patience ends after one second.
  await page.addInitScript(() => {
    const { setInterval } = window
    Object.assign(window, { setInterval: (call: () => void, pause: number) => setInterval(call, pause / 20) })
  })
  try {
    await phone.open()
    const offer = page.getByText('LOAD AGAIN')
    await offer.waitFor()
    isMute = false
    await offer.click()
    await page.waitForFunction(() => performance.getEntriesByName('scene Home').length > 0)
  } finally {
    await phone.end()
  }
})

test('a first visit is small, and few of its requests wait for others', () => {
  expect(bytesOf(visits.firstVisit)).toBeLessThanOrEqual(LIMITS.firstVisit)
  expect(visits.firstVisit.length, describeRounds(visits.rounds)).toBeLessThanOrEqual(LIMITS.requests)
  expect(visits.rounds.length, describeRounds(visits.rounds)).toBeLessThanOrEqual(LIMITS.rounds)
})

test('a second visit fetches no table, text, script or picture again', () => {
  expect(visits.fetchedAgain).toEqual([])
})

test('the island that the player has left is forgotten', () => {
  expect(visits.keepsIsland).toBe(false)
})

test('pictures fit the memory, at Home and after a tour', () => {
  expect(visits.texturesAtHome).toBeLessThanOrEqual(LIMITS.texturesAtHome)
  expect(visits.decodedAfterTour).toBeLessThanOrEqual(LIMITS.decodedAfterTour)
})

test("each panel's own files are light", async () => {
  // The client's timings would bury the answer.
  vi.spyOn(console, 'log').mockImplementation(() => {})
  const panels = await weighPanels(visits.firstVisit)
  expect(panels.some(({ files }) => files.some(path => path.endsWith('.webp')))).toBe(true)
  expect(panels.filter(({ bytes }) => bytes > LIMITS.panel)).toEqual([])
})

test('no feature.ts pulls a prefab, the kit or much of its feature into the start', () => {
  const modules = startModules()
  const views = modules.filter(([path]) => /^assets\/(kit|ko_prefab|scenes)\//.test(path))
  expect(views).toEqual([])
  const sizes = new Map<string, number>()
  for (const [path, bytes] of modules) {
    const feature = /^src\/features\/(\w+)\//.exec(path)?.[1]
    if (feature) sizes.set(feature, (sizes.get(feature) ?? 0) + bytes)
  }
  const heavy = [...sizes].filter(
    ([feature, bytes]) => bytes > (feature === 'world' ? WORLD_AT_START : AT_START),
  )
  expect(
    heavy,
    'Use `provideLazily` and `import type`; dist/scripts.json lists the modules of "index"',
  ).toEqual([])
})
