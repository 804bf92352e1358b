/**
 * Pending work that the host's clock doesn't drive: module imports, files and responses. A test that moves time by hand
 * waits for it after each step: `await outsideWork()`.
 */
const underWay = new Set<Promise<unknown>>()

export function outside<T>(work: Promise<T>): Promise<T> {
  underWay.add(work)
  const over = () => void underWay.delete(work)
  work.then(over, over)
  return work
}

/** Resolves when nothing is under way and all that waited for it has gone on. */
export async function outsideWork(): Promise<void> {
  await turn()
  while (underWay.size > 0) {
    await Promise.allSettled(underWay)
    await turn()
  }
}

/** The real event loop's next tick, not the fake clock's. Only Node has the faster `setImmediate`. */
const turn = () => new Promise<void>(resolve => (globalThis.setImmediate ?? setTimeout)(resolve))
