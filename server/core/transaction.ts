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
  const waiting: object[] = []
  collect([state], waiting)
  for (let one = waiting.pop(); one; one = waiting.pop()) {
    if (saved.has(one) || SAVES_ITSELF in one) continue
    saved.add(one)
    undo.push(copyOf(one, waiting))
  }
}

/** Returns what restores one object's own contents, and adds the objects among these to `inner`. */
function copyOf(one: object, inner: object[]): () => void {
  // Typed arrays hold terrain and the like, which no request changes.
  if (ArrayBuffer.isView(one) || Object.isFrozen(one)) return () => {}
  if (one instanceof Map) {
    const [keys, values] = [[...one.keys()], [...one.values()]]
    collect(keys, inner)
    collect(values, inner)
    return () => {
      if (isSame(one.keys(), keys) && isSame(one.values(), values)) return
      one.clear()
      for (const [i, key] of keys.entries()) one.set(key, values[i])
    }
  }
  if (one instanceof Set || Array.isArray(one)) {
    const values = [...one]
    collect(values, inner)
    return () => isSame(one.values(), values) || refill(one, values)
  }
  const [keys, values] = [Object.keys(one), Object.values(one)]
  collect(values, inner)
  return () => {
    if (isSame(Object.keys(one), keys) && isSame(Object.values(one), values)) return
    for (const key of Object.keys(one)) if (!keys.includes(key)) Reflect.deleteProperty(one, key)
    for (const [i, key] of keys.entries())
      if (!Object.is(Reflect.get(one, key), values[i])) Reflect.set(one, key, values[i])
  }
}

function collect(values: unknown[], objects: object[]) {
  for (const value of values) if (typeof value === 'object' && value !== null) objects.push(value)
}

/** Most of what a refused request could have changed is as it was, and to look is quicker than to write. */
function isSame(now: Iterable<unknown>, before: unknown[]): boolean {
  let i = 0
  for (const value of now) if (i === before.length || !Object.is(value, before[i++])) return false
  return i === before.length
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
