import { setTimer } from '../host/timers'
import type { Soon } from './soon'

/** Receives either an error or the asset; the other argument is null. */
export type Loaded<T> = (error: Error | null, asset: T | null) => void

/** Calls back once, on a later tick, so that the caller can finish its setup first. */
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
