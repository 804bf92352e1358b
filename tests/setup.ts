// Runs before each file of unit tests. They share a few threads, since to start one and to load the client there takes
// longer than most tests. Still each file has modules, globals and timers of its own.
import { afterAll, vi } from 'vitest'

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

afterAll(() => {
  timers.forEach(clearTimeout)
  vi.unstubAllGlobals()
  for (const name of Reflect.ownKeys(globalThis))
    if (!given.has(name)) Reflect.deleteProperty(globalThis, name)
})
