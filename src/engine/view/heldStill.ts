import { FakeHost } from '../host/FakeHost'
import { installHost } from '../host/Host'
import type { View } from './View'

/** What tests find in the page. */
export interface Handles {
  clock: FakeHost
  view: View
  engine: typeof import('..')
}

/**
 * With `?still` in its address a page of the development server waits for tests: time passes only when they move
 * `clock`, and chance repeats itself.
 */
const clock = import.meta.env.DEV && new URLSearchParams(location.search).has('still') ? new FakeHost() : null

/** Whether only tests move the time. */
export const isHeldStill = clock !== null

export function holdStill(): void {
  if (clock) installHost(clock)
}

export async function handOver(view: View): Promise<void> {
  if (clock) Object.assign(window, { clock, view, engine: await import('..') } satisfies Handles)
}
