import { failed } from '../failures'

export type Listener = (...values: any[]) => void

interface Entry {
  callback: Listener
  receiver: unknown
  once: boolean
  removed: boolean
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
  /** A list is replaced, never changed in place, so that a running `emit` keeps its own. */
  private entries: Map<string, readonly Entry[]> | undefined

  on(type: string, callback: Listener, receiver?: unknown): void {
    this.add(type, callback, receiver, false)
  }

  once(type: string, callback: Listener, receiver?: unknown): void {
    this.add(type, callback, receiver, true)
  }

  /** Removes one listener or, without a callback, all of the type. */
  off(type: string, callback?: Listener, receiver?: unknown): void {
    const list = this.entries?.get(type)
    if (!list) return
    const gone = callback
      ? list.filter(entry => entry.callback === callback && entry.receiver === receiver).slice(0, 1)
      : list
    this.drop(type, gone)
  }

  offAll(): void {
    for (const type of [...(this.entries?.keys() ?? [])]) this.off(type)
  }

  emit(type: string, ...values: unknown[]): void {
    const list = this.entries?.get(type)
    if (!list) return
    for (const entry of list) {
      if (entry.removed || isDead(entry.receiver)) continue
      if (entry.once) this.drop(type, [entry])
      try {
        entry.callback.apply(entry.receiver, values)
      } catch (error) {
        failed(error, type, entry.receiver)
      }
    }
  }

  hasListener(type: string): boolean {
    return this.entries?.has(type) ?? false
  }

  protected add(type: string, callback: Listener, receiver: unknown, once: boolean): void {
    this.entries ??= new Map()
    const entry = { callback, receiver, once, removed: false }
    this.entries.set(type, [...(this.entries.get(type) ?? []), entry])
  }

  private drop(type: string, gone: readonly Entry[]) {
    if (gone.length === 0) return
    for (const entry of gone) entry.removed = true
    const left = this.entries!.get(type)?.filter(entry => !entry.removed) ?? []
    if (left.length > 0) this.entries!.set(type, left)
    else this.entries!.delete(type)
  }
}
