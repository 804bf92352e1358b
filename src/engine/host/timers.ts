import { guarded } from '../failures'
import { host } from './Host'

/**
 * Wall-clock timers in milliseconds. They ignore time scale, pause, inactive nodes and dead owners.
 */
export const setTimer = (callback: () => void, ms = 0) =>
  host().setTimer(guarded(callback, 'setTimer'), ms, false)
export const setRepeatingTimer = (callback: () => void, ms: number) =>
  host().setTimer(guarded(callback, 'setRepeatingTimer'), ms, true)
export const clearTimer = (id: number) => host().clearTimer(id)
