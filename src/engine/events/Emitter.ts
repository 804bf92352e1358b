import { failed } from '../failures'

export type Listener = (...values: any[]) => void

interface Entry {
  callback: Listener
  receiver: unknown
  once: boolean
  removed: boolean
}

interface List {
  entries: Entry[]
  /** How many `emit`s are going through it: meanwhile it is replaced, not changed. */
  readers: number
}

/** A component or node that has been destroyed hears nothing more. */
const isDead = (receiver: unknown) =>
  (receiver as { isValid?: boolean } | null | undefined)?.isValid === false

/**
 * Listeners by event type. `emit` is synchronous, in the order of registration; listeners may add, remove
 * and emit meanwhile: a removed one is no longer called, an added one is called from the next time on. One that fails
 * keeps none of the others from running.
 */
export class Emitter {
  private lists: Map<string, List> | undefined

  on(type: string, callback: Listener, receiver?: unknown): void {
    this.add(type, callback, receiver, false)
  }

  once(type: string, callback: Listener, receiver?: unknown): void {
    this.add(type, callback, receiver, true)
  }

  /** Removes one listener or, without a callback, all of the type. */
  off(type: string, callback?: Listener, receiver?: unknown): void {
    const list = this.lists?.get(type)
    if (!list) return
    if (callback) {
      const at = list.entries.findIndex(entry => entry.callback === callback && entry.receiver === receiver)
      if (at >= 0) this.drop(type, at)
      return
    }
    for (const entry of list.entries) entry.removed = true
    this.lists!.delete(type)
  }

  offAll(): void {
    for (const type of [...(this.lists?.keys() ?? [])]) this.off(type)
  }

  emit(type: string, ...values: unknown[]): void {
    const list = this.lists?.get(type)
    if (!list) return
    list.readers++
    try {
      for (const entry of list.entries) {
        if (entry.removed || isDead(entry.receiver)) continue
        if (entry.once) this.drop(type, this.lists!.get(type)!.entries.indexOf(entry))
        try {
          entry.callback.apply(entry.receiver, values)
        } catch (error) {
          failed(error, type, entry.receiver)
        }
      }
    } finally {
      list.readers--
    }
  }

  hasListener(type: string): boolean {
    return this.lists?.has(type) ?? false
  }

  protected add(type: string, callback: Listener, receiver: unknown, once: boolean): void {
    this.lists ??= new Map()
    if (!this.lists.has(type)) this.lists.set(type, { entries: [], readers: 0 })
    this.changeable(type).push({ callback, receiver, once, removed: false })
  }

  private drop(type: string, at: number) {
    const entries = this.changeable(type)
    entries[at]!.removed = true
    entries.splice(at, 1)
    if (entries.length === 0) this.lists!.delete(type)
  }

  /** The type's listeners, as a copy while an `emit` is going through them. */
  private changeable(type: string): Entry[] {
    const list = this.lists!.get(type)!
    if (list.readers === 0) return list.entries
    const entries = [...list.entries]
    this.lists!.set(type, { entries, readers: 0 })
    return entries
  }
}
