import { setTimer } from '../host/timers'
import type { Soon } from './soon'

/** Gets an error or what was asked for, and null in the place of the other. */
export type Loaded<T> = (error: Error | null, asset: T | null) => void

/** Calls back once, on a later turn: whoever asks may still set things up after the call. */
export function answer<T>(work: () => Soon<T>, callback: Loaded<T>): void {
  const good = (asset: T) => void setTimer(() => callback(null, asset))
  const bad = (error: unknown) =>
    void setTimer(() => callback(error instanceof Error ? error : new Error(String(error)), null))
  try {
    const asset = work()
    if (asset instanceof Promise) asset.then(good, bad)
    else good(asset)
  } catch (error) {
    bad(error)
  }
}
