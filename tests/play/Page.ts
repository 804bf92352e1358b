import type { FakeHost, Host } from '@/engine'

/** The world's clock as one client hears it. Closed, it forgets that client. */
export class Page implements Host {
  private open = true
  private readonly timers = new Set<number>()
  private readonly refreshes: ((now: number) => void)[] = []

  constructor(private readonly host: FakeHost) {}

  close(): void {
    this.open = false
    for (const timer of this.timers) this.host.clearTimer(timer)
    for (const refresh of this.refreshes) this.host.endRefresh(refresh)
  }

  now() {
    return this.host.now()
  }

  timeZoneOffset() {
    return this.host.timeZoneOffset()
  }

  random() {
    return this.host.random()
  }

  setTimer(callback: () => void, ms: number, repeat: boolean) {
    // A client still hears that its line is lost, and would try again.
    if (!this.open) return 0
    const timer = this.host.setTimer(
      () => {
        if (!repeat) this.timers.delete(timer)
        callback()
      },
      ms,
      repeat,
    )
    this.timers.add(timer)
    return timer
  }

  clearTimer(id: number) {
    this.timers.delete(id)
    this.host.clearTimer(id)
  }

  eachRefresh(callback: (now: number) => void) {
    this.refreshes.push(callback)
    this.host.eachRefresh(callback)
  }
}
