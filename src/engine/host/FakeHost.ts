import type { Host } from './Host'

interface Timer {
  id: number
  due: number
  every: number
  callback: () => void
}

/** One clock for frames, timers and the current time, moved by hand: `host.advance(2)` plays two seconds. */
export class FakeHost implements Host {
  private time: number
  private timers: Timer[] = []
  private refreshes: ((now: number) => void)[] = []
  private nextRefresh = 0
  private lastId = 0
  private seed = 1
  /** Hours that the device's clock is ahead of UTC. */
  timeZone = 0
  /** Pictures a second that the pretended display shows. */
  refreshRate = 60

  constructor(start = Date.UTC(2026, 0, 5, 12)) {
    this.time = start
  }

  now() {
    return this.time
  }

  timeZoneOffset() {
    return -60 * this.timeZone
  }

  /** The same sequence in every run. */
  random() {
    this.seed = (this.seed * 48271) % 2147483647
    return (this.seed - 1) / 2147483646
  }

  setTimer(callback: () => void, ms: number, repeat: boolean) {
    // A timer set by a running timer waits at least one millisecond, or a chain of zeros would never end.
    const wait = Math.max(ms || 0, 1)
    const id = ++this.lastId
    this.timers.push({ id, due: this.time + wait, every: repeat ? wait : 0, callback })
    return id
  }

  clearTimer(id: number) {
    this.timers = this.timers.filter(timer => timer.id !== id)
  }

  get pendingTimers() {
    return this.timers.length
  }

  eachRefresh(callback: (now: number) => void) {
    if (this.refreshes.length === 0) this.nextRefresh = this.time + 1000 / this.refreshRate
    this.refreshes.push(callback)
  }

  /** Calls back no more, as for a page that was closed. */
  endRefresh(callback: (now: number) => void) {
    this.refreshes = this.refreshes.filter(one => one !== callback)
  }

  /** Plays time: timers and frames come in the order in which they fall due. */
  advance(seconds: number) {
    this.play(seconds, this.refreshes.length > 0)
  }

  /** Plays the timers alone, as on a server while nobody plays. Days take milliseconds. */
  workOn(seconds: number) {
    this.play(seconds, false)
    this.nextRefresh = this.time
  }

  private play(seconds: number, hasDisplay: boolean) {
    const end = this.time + seconds * 1000
    for (;;) {
      const timer = this.firstTimer()
      const refresh = hasDisplay ? this.nextRefresh : Number.POSITIVE_INFINITY
      const next = Math.min(timer?.due ?? Number.POSITIVE_INFINITY, refresh)
      if (next > end + 1e-6) break
      this.time = Math.max(this.time, next)
      if (timer && timer.due <= refresh) this.fire(timer)
      else this.refresh()
    }
    this.time = end
  }

  private firstTimer() {
    let first: Timer | undefined
    for (const timer of this.timers) if (!first || timer.due < first.due) first = timer
    return first
  }

  private fire(timer: Timer) {
    if (timer.every > 0) timer.due += timer.every
    else this.clearTimer(timer.id)
    timer.callback()
  }

  private refresh() {
    this.nextRefresh += 1000 / this.refreshRate
    for (const callback of this.refreshes) callback(this.time)
  }
}
