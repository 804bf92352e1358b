import type { AppNativeCallback } from '../native/bridge'

type Callbacks = typeof AppNativeCallback

/** The game's answering functions are found by name, as the app of a phone finds them. */
export const gameCallbacks = (): Callbacks =>
  (globalThis as unknown as { AppNativeCallback: Callbacks }).AppNativeCallback
