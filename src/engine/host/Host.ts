/**
 * Everything the engine takes from the machine it runs on. Time, randomness and timers pass only through here, so a
 * test that installs a `FakeHost` controls all of the client's time.
 */
export interface Host {
  /** Wall-clock time in milliseconds since 1970. */
  now(): number
  /** Minutes that the local time zone lies behind UTC at a time, as `Date.getTimezoneOffset` counts them. */
  timeZoneOffset(time?: number): number
  /** 0 up to, but not including, 1. */
  random(): number
  /** Runs after `ms`, never inside this call; 0 means the next turn. */
  setTimer(callback: () => void, ms: number, repeat: boolean): number
  clearTimer(id: number): void
  /** Calls back once for each picture that the display can show. `now` is in milliseconds and never runs backwards. */
  eachRefresh(callback: (now: number) => void): void
}

let installed: Host | undefined

export function installHost(next: Host): void {
  installed = next
}

/** The host in use. */
export function host(): Host {
  installed ??= systemHost
  return installed
}

const systemHost: Host = {
  now: () => Date.now(),
  timeZoneOffset: (time = Date.now()) => new Date(time).getTimezoneOffset(),
  random: () => Math.random(),
  setTimer(callback, ms, repeat) {
    const timer = repeat ? setInterval(callback, ms) : setTimeout(callback, ms)
    return Number(timer)
  },
  clearTimer(id) {
    clearTimeout(id)
    clearInterval(id)
  },
  eachRefresh(callback) {
    const refresh = globalThis.requestAnimationFrame
    if (!refresh) return
    const next = (now: number) => {
      refresh(next)
      callback(now)
    }
    refresh(next)
  },
}
