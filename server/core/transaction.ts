/** What one request has touched, and what it wants to send. */
interface Transaction {
  saved: Set<object>
  undo: (() => void)[]
  outbox: (() => void)[]
}

let running: Transaction | null = null

/** Marks a class whose objects save their own state when it is asked for: a reference to one is not followed. */
export const SAVES_ITSELF = Symbol('saves itself')

/**
 * Runs an answer. If it throws, every slice that it has asked for is as before, its timers are off and none of its
 * pushes leaves. State is restored in place, so references to records stay good.
 */
export function allOrNothing<T>(work: () => T): T {
  if (running) return work()
  const transaction: Transaction = (running = { saved: new Set(), undo: [], outbox: [] })
  let result: T
  try {
    result = work()
  } catch (error) {
    for (const undo of transaction.undo.reverse()) undo()
    throw error
  } finally {
    running = null
  }
  for (const send of transaction.outbox) send()
  return result
}

/** Defers an irreversible action until the running request has succeeded. */
export function onSuccess(send: () => void): void {
  if (running) running.outbox.push(send)
  else send()
}

export function onRefusal(undo: () => void): void {
  running?.undo.push(undo)
}

/** Remembers the state and all that it refers to, before the running request can change it. */
export function save(state: unknown): void {
  if (!running) return
  const { saved, undo } = running
  const waiting = [state]
  while (waiting.length > 0) {
    const one = waiting.pop()
    if (!one || typeof one !== 'object' || saved.has(one) || SAVES_ITSELF in one) continue
    saved.add(one)
    undo.push(copyOf(one, waiting))
  }
}

/** Returns what restores one object's own contents, and adds these to `inner`. */
function copyOf(one: object, inner: unknown[]): () => void {
  // Typed arrays hold terrain and the like, which no request changes.
  if (ArrayBuffer.isView(one) || Object.isFrozen(one)) return () => {}
  if (one instanceof Map) {
    const entries = [...one]
    for (const [key, value] of entries) inner.push(key, value)
    return () => {
      one.clear()
      for (const [key, value] of entries) one.set(key, value)
    }
  }
  if (one instanceof Set || Array.isArray(one)) {
    const values = [...one]
    for (const value of values) inner.push(value)
    return () => refill(one, values)
  }
  const fields = { ...one }
  for (const value of Object.values(fields)) inner.push(value)
  return () => {
    for (const key of Object.keys(one)) if (!Object.hasOwn(fields, key)) Reflect.deleteProperty(one, key)
    for (const [key, value] of Object.entries(fields))
      if (!Object.is(Reflect.get(one, key), value)) Reflect.set(one, key, value)
  }
}

function refill(list: Set<unknown> | unknown[], values: unknown[]) {
  if (list instanceof Set) {
    list.clear()
    for (const value of values) list.add(value)
  } else {
    list.length = 0
    for (const value of values) list.push(value)
  }
}
