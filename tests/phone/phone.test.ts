// What the production build costs on a phone: `npm run build && npm run phone`.
import { beforeAll, expect, test } from 'vitest'
import { startModules } from './built'
import { bytesOf, describeRounds, LIMITS, measureVisits } from './figures'
import { Phone } from './Phone'

/** Bytes of a feature's code, before minifying, that may load before the first scene. */
const AT_START = 20e3
/** Its model hears pushes from the login on. */
const WORLD_AT_START = 65e3

/**
 * Measured once in `beforeAll` and only read by the tests, so their order doesn't matter.
 */
let visits: Awaited<ReturnType<typeof measureVisits>>
let errors: string[]

beforeAll(async () => {
  const phone = await Phone.begin()
  errors = phone.errors
  // The phone is ended even if measuring fails, and before the first test runs.
  visits = await measureVisits(phone).finally(phone.end)
})

test('the game starts and plays without an error', () => {
  expect(errors).toEqual([])
})

test('a first visit is small, and few of its requests wait for others', () => {
  expect(bytesOf(visits.firstVisit)).toBeLessThanOrEqual(LIMITS.firstVisit)
  // The description of the rounds is the message shown on failure.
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

test('no feature.ts pulls a prefab, the kit or much of its feature into the start', () => {
  const modules = startModules()
  // Checked apart from the sizes below: even a tiny module from these directories fails the test.
  const views = modules.filter(([path]) => /^assets\/(kit|ko_prefab|scenes)\//.test(path))
  expect(views).toEqual([])
  const sizes = new Map<string, number>()
  for (const [path, bytes] of modules) {
    // Takes the directory right below `features`: "src/features/world/map/a.ts" counts towards
    // "world". Modules elsewhere, or lying directly in `features`, are not counted.
    const feature = /^src\/features\/(\w+)\//.exec(path)?.[1]
    if (feature) sizes.set(feature, (sizes.get(feature) ?? 0) + bytes)
  }
  // The limit applies to a feature's sum, not to single modules: two of 12,000 bytes make 24,000,
  // too much for an ordinary feature but fine for "world".
  const heavy = [...sizes].filter(
    ([feature, bytes]) => bytes > (feature === 'world' ? WORLD_AT_START : AT_START),
  )
  // Comparing with an empty list makes a failure print each heavy feature with its bytes.
  expect(
    heavy,
    'Use `provideLazily` and `import type`; dist/scripts.json lists the modules of "index"',
  ).toEqual([])
})
