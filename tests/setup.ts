// Runs before each file of unit tests. They share a few threads, since to start one and to load the client there takes
// longer than most tests. Still each file has modules, globals and timers of its own.
import { afterAll, afterEach, vi } from 'vitest'

vi.resetModules()
const given = new Set(Reflect.ownKeys(globalThis))
const timers: NodeJS.Timeout[] = []

for (const name of ['setTimeout', 'setInterval'] as const) {
  const start: (...timing: any[]) => NodeJS.Timeout = globalThis[name]
  vi.stubGlobal(name, (...timing: unknown[]) => {
    const timer = start(...timing)
    timers.push(timer)
    return timer
  })
}

const LEVELS = ['debug', 'log', 'info', 'warn', 'error'] as const
const MOST_LINES = 4000
const printers = LEVELS.map(level => console[level])
let log: (() => void)[] = []

// The client logs a lot, and to hand each line to the reporter took a tenth of a play test: only a failed one's are.
// `LOG=1` prints all of them as they come.
if (!process.env.LOG)
  for (const [i, level] of LEVELS.entries())
    console[level] = (...words) => {
      if (log.length === 2 * MOST_LINES) log = log.slice(MOST_LINES)
      log.push(() => printers[i]!(...words))
    }

afterEach(({ task }) => {
  if (task.result?.state === 'fail') for (const print of log) print()
  log = []
})

afterAll(() => {
  // A hook that has failed before the first test.
  for (const print of log) print()
  for (const [i, level] of LEVELS.entries()) console[level] = printers[i]!
  timers.forEach(clearTimeout)
  vi.unstubAllGlobals()
  for (const name of Reflect.ownKeys(globalThis))
    if (!given.has(name)) Reflect.deleteProperty(globalThis, name)
})
