/**
 * Work that no clock of ours drives: modules, files and answers that the machine brings when it likes. A test that
 * moves the time by hand waits for it after each step: `await outsideWork()`.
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

/** The machine's own next turn, not the clock's. Only Node has the quick way. */
const turn = () => new Promise<void>(resolve => (globalThis.setImmediate ?? setTimeout)(resolve))
