/**
 * Hears of an error in the game's code that the engine ran: a hook, a listener, a timer. `place` names the callback,
 * `owner` is the component, node or receiver that it belongs to, where there is one.
 */
export type FailureReport = (error: unknown, place: string, owner?: unknown) => void

let report: FailureReport | null = null

/** From now on such an error ends only its own callback. Until then it is thrown, as a test wants it. */
export function reportFailures(to: FailureReport | null): void {
  report = to
}

/** What the engine does with an error that it has caught. */
export function failed(error: unknown, place: string, owner?: unknown): void {
  if (!report) throw error
  report(error, place, owner)
}

/** The callback, in a form that the device may call: its errors are reported. */
export const guarded =
  <V extends unknown[]>(callback: (...values: V) => void, place: string) =>
  (...values: V): void => {
    try {
      callback(...values)
    } catch (error) {
      failed(error, place)
    }
  }
